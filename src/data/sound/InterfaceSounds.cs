/*
 * Defines interface clips as short recipes handed to Synth.Clip, which scales the finished mix to
 * the given peak. Numbers inside a recipe therefore set only the balance between its layers, while
 * the last argument sets loudness. A clip's name seeds its noise and random detuning, so renaming
 * one changes how it sounds.
 */
namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;
using static Contour;

/// <summary>The soft, short sounds of buttons, windows and sandbox tools.</summary>
public static class InterfaceSounds
{
    private const float Quiet = 0.4f;

    public static SoundClip Click { get; } = Synth.Clip("Click", 0.08f, s =>
        s.Sine(Glide(1500, 820, 0.008f)).Decay(0.05f) + s.Noise().BandPass(4000).Decay(0.008f) * 0.6f, Quiet);

    public static SoundClip Tick { get; } = Synth.Clip("Tick", 0.05f, s => s.Strike(1900, 0.025f, 2.4f), Quiet / 2);

    public static SoundClip Open { get; } = Synth.Clip("Open", 0.25f, s => Notes(s, 0.05f, 0.14f, 523, 784), Quiet);

    public static SoundClip Close { get; } = Synth.Clip("Close", 0.25f, s => Notes(s, 0.05f, 0.14f, 659, 440), Quiet);

    public static SoundClip Success { get; } = Synth.Clip("Success", 0.9f, s => Notes(s, 0.085f, 0.55f, 523, 659, 784, 1047), Quiet);

    public static SoundClip Failure { get; } = Synth.Clip("Failure", 0.9f, s => Notes(s, 0.16f, 0.5f, 392, 330, 262), Quiet);

    /// <summary>
    /// The echo gap matches the decay, so one buzz has all but died when the next starts: pulses at
    /// 0, 0.12 and 0.24 s, at 1, 0.7 and 0.49.
    /// </summary>
    public static SoundClip Refusal { get; } = Synth.Clip("Refusal", 0.3f, s =>
        s.Square(165).LowPass(900).Decay(0.12f, 0.005f).Echo(0.12f, 0.7f), Quiet);

    public static SoundClip Spawn { get; } = Synth.Clip("Spawn", 0.22f, s =>
        s.Sine(Glide(170, 760, 0.04f)).Decay(0.16f, 0.004f) + s.Noise().BandPass(1800).Decay(0.03f) * 0.5f, 0.6f);

    public static SoundClip Remove { get; } = Synth.Clip("Remove", 0.3f, s =>
        s.Triangle(Glide(800, 110, 0.06f)).Decay(0.22f, 0.004f) + s.Noise().BandPass(Glide(4000, 500, 0.08f)).Decay(0.25f), 0.55f);

    /// <summary>
    /// Delay keeps the clip's length and drops what runs past the end, so gap * (notes - 1) + ring
    /// should fit: Success needs 0.255 + 0.55 = 0.805 of its 0.9 s. At least one pitch is required,
    /// because Aggregate has no seed.
    /// </summary>
    private static Signal Notes(Synth synth, float gap, float ring, params float[] pitches) =>
        pitches.Select((pitch, i) => synth.Strike(pitch, ring, 4).Delay(gap * i)).Aggregate((sum, note) => sum + note);
}
