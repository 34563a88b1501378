/*
 * Aim passes a change on to the animator and the movement, and ignores a repeated value.
 */
namespace Game.Character;

/// <summary>Switches aiming on and off, and strafing with it.</summary>
public sealed class CharacterAiming : CharacterCapability
{
    [Authored] internal CharacterMovement _characterMovement = null!;

    private bool _aiming;

    public override string Name => "CHARACTER AIMING";

    public IAimable? Aimable { get; set; }

    public override void StopInteract()
    {
        Aim(false);
        // Aim returns early when aiming is already off, so this also ends strafing that was begun
        // elsewhere.
        _characterMovement.Strafe(false);
    }

    public void Aim(bool aim)
    {
        if (aim == _aiming)
            return;

        _aiming = aim;
        _characterAnimator.Aim(aim);
        _characterMovement.Strafe(aim);
    }
}
