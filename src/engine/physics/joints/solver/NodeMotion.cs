namespace Tarnwick.Engine.Physics;

/// <summary>How a <see cref="JointNode"/> moves and gives way, during one sub-step.</summary>
internal struct NodeMotion
{
    /// <summary>The body alone.</summary>
    public Mobility Alone;

    /// <summary>The body with the branches that have been folded into it so far.</summary>
    public Mobility Loaded;

    /// <summary>The velocity read from the body, and the same before the tree is solved and as the solve goes on.</summary>
    public SpatialVector ReadVelocity;
    public SpatialVector StartVelocity;
    public SpatialVector Velocity;

    public SpatialVector Impulse;

    /// <summary>A round starts from the velocity as it is.</summary>
    public void Begin() => (StartVelocity, Impulse) = (Velocity, default);
}
