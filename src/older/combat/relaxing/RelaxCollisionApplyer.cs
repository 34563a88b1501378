using Tarnwick.Engine.Physics;

/// <summary>Relaxes the body part that it touches.</summary>
public sealed class RelaxCollisionApplyer : BodyCollisionReaction
{
    [Authored] internal RelaxInfo _relaxInfo = new(0f);

    protected override void React(Body other) => other.Get<IRelaxable>()?.Relax(_relaxInfo);
}
