using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;

/// <summary>Plays particles for as long as it runs.</summary>
public sealed class PlayParticles : GraphAction<ParticleEmitter>
{
    public override string Description => $"Play {Agent}";

    protected override void WhenStarted() => Agent.Play();

    protected override void WhenStopped() => Agent.Stop();
}
