using Tarnwick.Engine.Physics;

/// <summary>Gives a body a push of random strength along this object's forward axis.</summary>
public sealed class AddForce : Component
{
    /// <summary>None for the one on this object.</summary>
    [Authored] internal Body? _selfRigidbody;
    [Authored] internal Vector2 _forceRange;
    [Authored] internal bool _addForceOnEnable;

    public void AddForceToRigidbody() =>
        (_selfRigidbody ?? Require<Body>()).AddForce(Transform.Forward * Chance.Range(_forceRange.X, _forceRange.Y), ForceKind.Impulse);

    protected override void WhenEnabled()
    {
        if (_addForceOnEnable)
            AddForceToRigidbody();
    }
}
