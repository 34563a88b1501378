using Tarnwick.Engine.Physics;

/// <summary>Turns a kinematic body about its up axis, whatever is in the way, and fells the people that it strikes.</summary>
public sealed class Turnstile : Component
{
    /// <summary>Whoever has fallen beside it can get up, although it goes on brushing them.</summary>
    private const float BrushingSpeed = 1.6f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _degreesPerSecond;
    [Authored] internal Callback _felled = new();

    protected override void EachPhysicsStep() =>
        _rigidbody.MoveRotation((_rigidbody.Rotation * Quaternion.FromAngles(0f, _degreesPerSecond * Clock.Step, 0f)).Normalized);

    protected override void WhenContactBegins(Contact contact)
    {
        bool isBlow = Vector3.Dot(contact.RelativeVelocity, contact.Normal) > BrushingSpeed;
        if (isBlow && contact.Body is { } body && Havoc.KnockLoose(body))
            _felled.Invoke();
    }
}
