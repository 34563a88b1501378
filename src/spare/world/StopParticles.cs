using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;

/// <summary>Stops particles. It is in no graph.</summary>
public sealed class StopParticles : GraphAction<ParticleEmitter>
{
    public override string Description => $"Stop {Agent}";

    protected override void WhenStarted()
    {
        Agent.Stop();
        End();
    }
}
