using Tarnwick.Engine.Physics;

/// <summary>Kicks a body away, and sets it spinning, when it is switched on. It is on no template.</summary>
public sealed class AddForceOnEnable : Component
{
    /// <summary>When the template names none, the body on the same object.</summary>
    [Authored] internal Body? _rigidbody;
    [Authored] internal ForceKind forceMode;
    [Authored] internal Vector3 _direction = Vector3.Forward;
    [Authored] internal float _force = 2500f;
    [Authored] internal float _rotationForce;

    protected override void WhenEnabled()
    {
        // A force acts for one step, and steps are shorter when time is slowed.
        float boost = Clock.Scale > 0f ? 1f / Clock.Scale : 1f;
        Body body = _rigidbody ?? Require<Body>();
        body.IsKinematic = false;
        body.AddLocalForce(_direction * _force * boost, forceMode);
        body.AddLocalTorque(new Vector3(Chance.Range(-1, 1), Chance.Range(-1, 1), Chance.Range(-1, 1)) * _rotationForce * boost, forceMode);
    }
}
