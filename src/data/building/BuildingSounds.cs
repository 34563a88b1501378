/*
 * Synthesises the crash of stone pieces and the noises of the traps' moving parts. Static
 * initializers make each clip once, and its users then share it. A lambda describes the mix of
 * noise and tones, and the numbers beside it set the length. The loops' lengths are tied to their
 * pitches, and that of Mace also to the turning time in Traps.BuildMace, so change them together.
 */
namespace Tarnwick.Data.Building;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>The sounds of masonry and of the traps' machinery.</summary>
internal static class BuildingSounds
{
    public static SoundClip[] Collapse { get; } = Synth.Takes("Collapse", 3, 1.6f, s =>
        (s.Noise().LowPass(Glide(2600, 160, 0.35f)).Decay(1.2f) + ImpactSounds.Thump(s, 55, 0.4f)).Drive(2).Reverb(0.4f));

    /// <summary>
    /// Both tones fit whole cycles into the loop of one second, 220 and 110, so the wave meets
    /// itself at the seam.
    /// </summary>
    public static SoundClip Saw { get; } = Synth.Loop(
        "Saw", 1, s => s.Saw(220).BandPass(2400).Level(0.6f) + s.Saw(110).LowPass(500) + s.Noise().HighPass(5000).Level(0.15f));

    /// <summary>
    /// The tone fits 48 × 2 = 96 whole cycles into the loop.
    /// </summary>
    public static SoundClip Fan { get; } = Synth.Loop("Fan", 2, s => s.Noise().LowPass(700) + s.Triangle(48).Level(0.4f));

    /// <summary>Two heads pass in each turn of the arm.</summary>
    public static SoundClip Mace { get; } = Synth.Loop("Mace", 1.6f, s =>
        s.Noise().BandPass(((Contour)500).Wobble(1.25f, 0.45f), 2f) * ((Contour)0.6f).Wobble(1.25f, 0.6f));

    public static SoundClip Grow { get; } = Synth.Clip("Grow", 0.7f, s => s.Triangle(Glide(420, 130, 0.25f)).Swell(0.1f, 0.7f).Reverb(0.4f), 0.5f);

    public static SoundClip Shrink { get; } = Synth.Clip("Shrink", 0.7f, s => s.Triangle(Glide(190, 900, 0.25f)).Swell(0.1f, 0.7f).Reverb(0.4f), 0.5f);

    public static SoundClip Spring { get; } =
        Synth.Clip("Spring", 0.6f, s => s.Sine(Glide(110, 620, 0.12f)).Decay(0.5f) + ImpactSounds.Thump(s, 80, 0.1f));

    public static SoundClip PistonUp { get; } = Synth.Clip(
        "Piston up", 0.5f, s => s.Noise().BandPass(Glide(900, 3800, 0.1f)).Decay(0.35f) + ImpactSounds.Thump(s, 120, 0.1f));

    public static SoundClip PistonDown { get; } =
        Synth.Clip("Piston down", 0.6f, s => s.Noise().BandPass(Glide(3000, 600, 0.2f)).Decay(0.5f));
}
