using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Graphs;

/// <summary>Silences a source. It is in no graph.</summary>
public sealed class StopAudioClip : GraphAction<SoundSource>
{
    public override string Description => $"Stop {Agent}";

    protected override void WhenStarted()
    {
        Agent.Stop();
        End();
    }
}
