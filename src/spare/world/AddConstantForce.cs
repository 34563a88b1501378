using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>Adds to a body's velocity, along its own axes, in every update. It is in no graph.</summary>
public sealed class AddConstantForce : GraphAction<Body>
{
    internal Vector3 force;

    public override string Description => $"Add force to {Agent}";

    protected override void EachUpdate() => Agent.AddLocalForce(force, ForceKind.VelocityChange);
}
