/*
 * Turns its object towards the target in the phase that _updateType picks, and never when that is
 * None.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>Looks at a target.</summary>
public sealed class TestCameraLookAtTarget : PhasedTrial
{
    [Authored] internal Transform _target = null!;

    protected override void Act() => Transform.LookAt(_target.Position);
}
