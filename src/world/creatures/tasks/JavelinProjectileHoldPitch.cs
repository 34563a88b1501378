/*
 * Steers by the yaw towards the target and a pitch from the subclass, so the target's height has
 * no effect. The direction is renewed on each update, and the override is cleared on stopping, so
 * that it does not outlast the action.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Flies the missile on the target's bearing, at some pitch.</summary>
public abstract class JavelinProjectileHoldPitch : GraphAction
{
    internal Variable<JavelinProjectile> _projectile = new();
    internal Variable<Vector3> _targetPosition = new();

    protected abstract float Pitch { get; }

    protected override void EachUpdate()
    {
        float bearing = VectorUtility.MakeYawAngle(_targetPosition.Value - _projectile.Value.Position);
        _projectile.Value.SetTargetDirectionOverride(VectorUtility.MakeDirectionFromPitchYaw(Pitch, bearing));
    }

    protected override void WhenStopped() => _projectile.Value.ClearTargetDirectionOverride();
}
