using Tarnwick.Engine.Physics;

/// <summary>Keeps a body in the one plane of the flat sandbox, and above the ground, which can be aimed at from the side.</summary>
public sealed class Sandbox2DRigidbodyFixer : Component
{
    public const float Depth = 0.5f;

    private Body? _rigidbody;

    public void Init(Body body) => _rigidbody = body;

    protected override void EachPhysicsStep()
    {
        if (_rigidbody.IsAlive())
            _rigidbody.Position = _rigidbody.Position with { Y = MathF.Max(_rigidbody.Position.Y, 0f), Z = Depth };
    }
}
