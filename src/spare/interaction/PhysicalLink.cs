using Tarnwick.Engine.Physics;

/// <summary>One joint between two bodies, remembered so that it can be removed.</summary>
public sealed record PhysicalLink(Body FirstRigidbody, Body SecondRigidbody, AxisJoint Joint) : IDestroyable
{
    public void DestroySelf() => Joint.IfAlive()?.DestroyComponent();
}
