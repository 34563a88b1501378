using Tarnwick.Engine.Physics;

/// <summary>Tears off the limb that it touches.</summary>
public sealed class DismemberOnCollision : BodyCollisionReaction
{
    protected override void React(Body other) => other.Get<IDetachable>()?.Detach(DetachType.Tear);
}
