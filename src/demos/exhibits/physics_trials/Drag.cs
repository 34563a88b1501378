using Tarnwick.Engine.Physics;

/// <summary>Air resistance that grows with the square of its body's speed.</summary>
public sealed class Drag : Component
{
    public float DragFactor { get; set; } = 0.05f;

    private Body Body => field ??= Require<Body>();

    protected override void EachPhysicsStep() => Body.LinearDamping = Body.Velocity.Length() * DragFactor;
}
