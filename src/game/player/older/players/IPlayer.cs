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

    IInteractableController? CurrentInteractableController { get; }

    /// <summary>Given nothing, the player gives up control.</summary>
    void BindInteractable(IInteractable? interactable);

    void ReleaseInteractable();
}
