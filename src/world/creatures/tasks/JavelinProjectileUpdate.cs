/*
 * Multiplies the missile's rotation speed once, when the boost is enabled and the action has run
 * for the delay.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Makes the missile turn more tightly after a while, once.</summary>
public sealed class JavelinProjectileUpdate : GraphAction
{
    internal Variable<JavelinProjectile> _projectile = new();
    internal Variable<bool> _rotationSpeedBoostIsEnabled = new();
    internal Variable<float> _rotationSpeedBoostDelay = new();
    internal Variable<float> _rotationSpeedBoostScale = new();

    private bool _rotationSpeedBoostIsActive;

    protected override void EachUpdate()
    {
        if (!_rotationSpeedBoostIsEnabled.Value || _rotationSpeedBoostIsActive || Elapsed < _rotationSpeedBoostDelay.Value)
            return;

        // Without this flag the scale would compound on each update: a speed of 2 scaled by 1.5
        // would become 3, then 4.5.
        _rotationSpeedBoostIsActive = true;
        _projectile.Value.RotationSpeed *= _rotationSpeedBoostScale.Value;
    }
}
