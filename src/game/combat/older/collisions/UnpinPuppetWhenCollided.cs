using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Knocks the puppets that it runs into along its own forward axis.</summary>
public sealed class UnpinPuppetWhenCollided : CollisionActor
{
    [Authored] internal UnpinParameters _unpinParameters = null!;

    public override void CollisionAction(Contact collision)
    {
        bool isHard = collision.RelativeVelocity.Length() > _unpinParameters.MinMagnitude;
        if (isHard && Muscle.Of(collision.Collider) is { IsSevered: false } muscle)
            muscle.Hit(_unpinParameters.Unpin, Transform.Forward * _unpinParameters.Force, collision.Point);
    }
}
