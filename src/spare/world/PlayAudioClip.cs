using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Graphs;

/// <summary>Plays a clip, as the source's own or once over whatever that plays. It is in no graph.</summary>
public sealed class PlayAudioClip : GraphAction<SoundSource>
{
    internal Variable<SoundClip> clip = new();
    internal bool loop;
    internal bool oneShot;

    public override string Description => $"Play {Agent}";

    protected override void WhenStarted()
    {
        Agent.Loops = loop;
        if (oneShot)
        {
            Agent.PlayOnce(clip.Value);
        }
        else
        {
            Agent.Clip = clip.Value;
            Agent.Play();
        }

        End();
    }
}
