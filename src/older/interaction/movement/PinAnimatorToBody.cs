using Tarnwick.Engine.Physics;

/// <summary>Keeps an animated body at its rigid body's place, and leaves its turning alone.</summary>
public sealed class PinAnimatorToBody : Component
{
    [Authored] internal Body _rigidbody = null!;

    protected override void EachFrame() => Transform.Position = _rigidbody.Transform.Position;
}
