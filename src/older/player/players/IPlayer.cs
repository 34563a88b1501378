using Game.InteractiveSystem;

/// <summary>A player who controls one capability entity at a time.</summary>
public interface IPlayer : IDisposable
{
    /// <summary>Raised with nothing after a release.</summary>
    event Action<IInteractable?>? BindedInteractableChanged;

    event Action? ControlledInteractableDead;

    Transform Root { get; }

    IPlayerDetector<IInteractive<IInteractable>> PlayerDetector { get; }

    IPlayerCamera PlayerCamera { get; }

    IInteractable? BindedInteractable { get; }

    /// <summary>What was bound before the current entity.</summary>
    IInteractable? LastInteractable { get; set; }

    /// <summary>The body that the player was given, dead or alive, until it is destroyed.</summary>
    IInteractable? OwnBody { get; }

    /// <summary>Where leaving the bound entity leads: the last one before it that is still there, and is no emptied seat.</summary>
    IInteractable? WayBack { get; }

    /// <summary>Keeps the player out of other minds.</summary>
    bool MindControlBlocked { get; set; }

    IInteractableController? CurrentInteractableController { get; }

    /// <summary>Going back gets out of the seats and minds on the way. Given nothing, the player gives up control.</summary>
    void BindInteractable(IInteractable? interactable);

    void ReleaseInteractable();
}
