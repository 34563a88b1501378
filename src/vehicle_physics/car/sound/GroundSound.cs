namespace Kestrow;

using Tarnwick.Engine.Audio;

/// <summary>The loop that tyres make on one kind of ground, rolling or skidding.</summary>
public sealed class GroundSound
{
    private const float SkidSlip = 0.9f;
    private const float SilentSlip = 0.5f;
    private const float FadeRate = 10f;
    private const float Silence = 0.001f;

    public GroundType GroundType;
    public SoundClip? IdleGroundClip;
    public SoundClip? SlipGroundClip;

    public SoundSource? Source { get; internal set; }

    /// <summary>The largest slip among the wheels on this ground in this frame.</summary>
    public float Slip { get; private set; }

    public int WheelsCount { get; private set; }

    internal void Count(Wheel wheel) => (WheelsCount, Slip) = (WheelsCount + 1, MathF.Max(Slip, wheel.SlipNormalized));

    /// <summary>Sounds the wheels that were counted, and forgets them.</summary>
    internal void Play(float speedFactor)
    {
        if (Source is null)
            return;

        (SoundClip? clip, float volume) =
            Slip >= SkidSlip ? (SlipGroundClip, Maths.Clamp01(Slip - SilentSlip)) : (IdleGroundClip, speedFactor);
        if (clip is not null && clip != Source.Clip)
        {
            Source.Stop();
            Source.Clip = clip;
        }

        bool isHeard = WheelsCount > 0 && speedFactor > 0f && clip is not null;
        Source.Volume = Maths.Lerp(Source.Volume, isHeard ? volume : 0f, Clock.DeltaTime * FadeRate);
        Source.Pitch = Maths.Lerp(0.7f, 1.2f, Source.Volume);
        Source.KeepPlaying(Source.Volume > Silence);
        (Slip, WheelsCount) = (0f, 0);
    }
}
