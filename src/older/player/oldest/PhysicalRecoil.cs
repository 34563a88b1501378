using Tarnwick.Engine.Physics;

/// <summary>Kicks a body back and twists it, each time by another amount. Every range is a least and a greatest impulse.</summary>
public sealed class PhysicalRecoil : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Transform _direction = null!;
    [Authored] internal Vector2 _forward;
    [Authored] internal Vector2 _vertical;
    [Authored] internal Vector2 _horizontal;
    [Authored] internal Vector2 _twisted;

    public void Push()
    {
        _rigidbody.AddForce(_direction.Forward * Within(_forward), ForceKind.Impulse);
        _rigidbody.AddLocalTorque(new Vector3(Within(_vertical), Within(_horizontal), Within(_twisted)), ForceKind.Impulse);
    }

    private static float Within(Vector2 range) => Chance.Range(range.X, range.Y);
}
