/// <summary>The two followers of a flying creature, for its graph to choose between.</summary>
public sealed class FlyingCreaturePathFollower : Component
{
    public RootMotionMovementPathFollower GroundPathFollower { get; set; } = null!;

    public FlyingMovementPathFollower AirPathFollower { get; set; } = null!;
}
