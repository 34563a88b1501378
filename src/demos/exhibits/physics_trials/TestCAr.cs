/*
 * Adds a torque about each wheel's local right axis in every physics step, scaled by the clock's
 * delta and applied in the way _forceMode says.
 */
using Tarnwick.Engine.Physics;

/// <summary>Drives wheels about their own axles for ever.</summary>
public sealed class TestCAr : Component
{
    [Authored] internal Body[] _wheels = [];
    [Authored] internal float _speed;
    [Authored] internal ForceKind _forceMode;

    protected override void EachPhysicsStep()
    {
        foreach (Body wheel in _wheels)
            wheel.AddLocalTorque(Vector3.Right * (_speed * Clock.DeltaTime), _forceMode);
    }
}
