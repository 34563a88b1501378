using Tarnwick.Engine.Physics;

/// <summary>Turns a kinematic body about its up axis, whatever is in the way, and fells the people that it meets.</summary>
public sealed class Turnstile : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _degreesPerSecond;
    [Authored] internal Callback _felled = new();

    protected override void EachPhysicsStep() =>
        _rigidbody.MoveRotation((_rigidbody.Rotation * Quaternion.FromAngles(0f, _degreesPerSecond * Clock.Step, 0f)).Normalized);

    protected override void WhenContactBegins(Contact contact)
    {
        if (contact.Body is { } body && Havoc.KnockLoose(Havoc.BehindCapsule(body)))
            _felled.Invoke();
    }
}
