using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Rails;

/// <summary>Has a locomotive chuff as fast as it runs, and fall silent with its engines.</summary>
public sealed class EngineBeat : Component
{
    private const float SpeedOfClip = 9f;
    private const float SlowestPitch = 0.4f;

    [Authored] internal Locomotive _locomotive = null!;
    [Authored] internal SoundSource _sound = null!;

    protected override void EachFrame()
    {
        _sound.Volume = Maths.MoveTowards(_sound.Volume, _locomotive.EnginesOn ? 1f : 0f, Clock.DeltaTime);
        _sound.Pitch = MathF.Max(SlowestPitch, _locomotive.Speed / SpeedOfClip);
    }
}
