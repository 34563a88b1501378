using Tarnwick.Engine.Physics;

/// <summary>Rocks the body that carries the gun. It is on no template.</summary>
public sealed class PushRigidbodyBackAfterShot : ShotReactor
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _force;

    public override string Name => "PUSH RIGIDBODY";

    public override void ReactOnShot(ShotData shotData) => _rigidbody.AddLocalForce(new Vector3(0f, 0f, -_force), ForceKind.Impulse);
}
