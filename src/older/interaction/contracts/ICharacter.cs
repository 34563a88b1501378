using Game.Character;
using Game.InteractiveSystem;
using Game.WeaponSystem;

/// <summary>How a character carries its arms and its back.</summary>
public enum CharacterStandMode { Combat, FullRelax, Concentrated }

/// <summary>Whether a character faces where it looks, or where it goes.</summary>
public enum CharacterMoveMode { Strafe, Directional }

/// <summary>Everything that players, minds and tools can ask of a puppet character.</summary>
public interface ICharacter :
    IInteractive<IInteractable>, ILookable, IHealth, IMoveable, ICroucheable, IJumpable, IGrabber, IObserveable, IPuncher, IKicker,
    IDriver, IThrower, IShooter, IHitter, IAimer, ITarget, IMindController, IInteractor
{
    event Action? LoseBalance;

    event Action? RegainBalance;

    event Action<CharacterStandMode>? StandModeChanged;

    RagdollCharacterController RagdollCharacterController { get; }

    CharacterAnimator CharacterAnimator { get; }

    CharacterStandMode CurentCharacterStandMode { get; }

    CharacterMoveMode CurentCharacterMoveMode { get; }

    ObserveSetup TPPCombatCameraSetup { get; }

    ObserveSetup TPPLoseBalanceCameraSetup { get; }

    bool IsBalanced { get; }

    void ApplyCharacterSetup(CharacterStandMode standMode, CharacterMoveMode moveMode);
}
