using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Toolkit.Posing;

/// <summary>The capability of a creature that slides over the ground and shoots where its head looks.</summary>
public interface ISkibidi : IInteractive<IInteractable>, IMoveable, ILookable, IJumpable, IObserveable, IHealth, IMindController, IShooter
{
    /// <summary>Raised whenever the mode is set, changed or not.</summary>
    event Action<bool>? CombatModeChanged;

    bool CombatMode { get; set; }

    ObserveSetup TPPAimSetup { get; }

    HeadLook LookAtIK { get; }

    /// <summary>What the head looks at while nobody has given it another target.</summary>
    Transform Target { get; }

    void ResetTarget();
}
