namespace Tarnwick.Engine.Physics;

/// <summary>A component that hears when a joint on its own object breaks, also while it is disabled.</summary>
public interface IJointBreakListener
{
    /// <summary>Called after the physics step. The joint already holds nothing, and is destroyed right afterwards.</summary>
    void WhenJointBroke(Joint joint);
}
