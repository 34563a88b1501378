/*
 * Sets the character's stance and leaves aiming and the rhythm of fire to FiringTask. It ends when
 * the gun is missing at the start, the target is gone, balance is lost or someone grabs the
 * character.
 */
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>A character with a gun stands and fights the nearest target, while it can keep its feet.</summary>
public sealed class Combat : FiringTask
{
    internal Variable<RagdollCharacterController> _character = new();

    private RagdollCharacterController Character => _character.Value;

    protected override void WhenStarted()
    {
        if (Character.CurentShootable is null)
        {
            End();
            return;
        }

        Character.ApplyCharacterSetup(CharacterStandMode.Combat, CharacterMoveMode.Strafe);
        // One round lasts 1.25 + 1 + 0.2 = 2.45 seconds, of which the trigger is held for one.
        OpenFire(Character, aiming: 1.25f, burst: 1f, rest: 0.2f);
        Character.Grabbed += BreakOff;
    }

    protected override void EachUpdate()
    {
        base.EachUpdate();
        if (!Character.IsBalanced)
            End();
    }

    protected override void WhenStopped()
    {
        HoldFire();
        Character.Grabbed -= BreakOff;
        // HoldFire may cut the routine off in mid-burst, before its own StopShooting.
        Character.StopShooting();
        Character.StopMoving();
        Character.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
    }

    protected override void AimAt(Transform point) => Character.LookTarget = point;

    private void BreakOff(GrabData grab) => End();
}
