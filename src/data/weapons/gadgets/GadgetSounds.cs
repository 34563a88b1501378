/*
 * Synthesises the gadget sounds from oscillators, noise, filters and envelopes instead of loading
 * recordings. The properties have plain initialisers, so using one of them sets up the whole
 * group. Synth.Clip gives a single sound, Synth.Loop the repeating hum and Synth.Takes an array of
 * variants, which differ because their recipes draw pitches with Between.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>Hums, warbles and pops.</summary>
internal static class GadgetSounds
{
    /// <summary>
    /// Whole-number frequencies complete whole cycles in the one-second loop, so the waves meet at
    /// the seam. The 223 sits 3 above the fourth harmonic of 55, which is 220, and so makes a slow
    /// beat of three a second.
    /// </summary>
    public static SoundClip Hum { get; } =
        Synth.Loop("Gravity hum", 1, s => s.Saw(55).LowPass(420, 2) + s.Sine(110) * 0.5f + s.Sine(223) * 0.2f, 0.3f);

    public static SoundClip Catch { get; } = Synth.Clip("Gravity catch", 0.5f, s =>
        s.Saw(Glide(60, 330, 0.1f)).LowPass(Glide(400, 2600, 0.1f), 3).Decay(0.42f, 0.01f).Level()
        + ImpactSounds.Thump(s, 70, 0.15f), 0.65f);

    public static SoundClip Miss { get; } =
        Synth.Clip("Gravity miss", 0.25f, s => s.Square(Glide(170, 80, 0.06f)).LowPass(900).Decay(0.2f), 0.35f);

    /// <summary>
    /// Falls from 300 to 45 where Catch climbs from 60 to 330, so letting go sounds like the
    /// reverse of grabbing.
    /// </summary>
    public static SoundClip Release { get; } =
        Synth.Clip("Gravity release", 0.45f, s => s.Saw(Glide(300, 45, 0.1f)).LowPass(1100, 3).Decay(0.4f), 0.5f);

    public static SoundClip Fling { get; } = Synth.Clip("Gravity fling", 0.9f, s =>
        (ImpactSounds.Thump(s, 48, 0.4f) + s.Noise().BandPass(Glide(4200, 300, 0.09f), 2).Decay(0.4f).Level()).Drive(3)
            .Reverb(0.6f), 0.85f);

    public static SoundClip[] PortalShots { get; } = Synth.Takes("Portal shot", 2, 0.8f, s =>
        (s.Sine(Glide(s.Between(1300, 1600), 180, 0.08f).Wobble(32, 0.12f)).Decay(0.35f) + ImpactSounds.Thump(s, 80, 0.14f))
            .Echo(0.09f, 0.35f), 0.65f);

    public static SoundClip Passage { get; } = Synth.Clip("Portal passage", 0.8f, s =>
        (s.Sine(Glide(140, 900, 0.2f).Wobble(18, 0.1f)) * 0.5f + s.Noise().BandPass(Glide(400, 3000, 0.2f), 3).Level()).Swell(0.1f, 0.5f)
            .Reverb(0.5f), 0.65f);

    /// <summary>
    /// Three blips, each quieter than the one before. The last starts at 0.15 seconds and decays
    /// over 0.11, which fits inside the 0.4 of the clip.
    /// </summary>
    public static SoundClip[] Bubbles { get; } =
        Synth.Takes("Bubbles", 3, 0.4f, s => Blip(s, 0f) + Blip(s, 0.07f) * 0.7f + Blip(s, 0.15f) * 0.5f, 0.6f);

    public static SoundClip Wrap { get; } =
        Synth.Clip("Bubble wrap", 0.6f, s => s.Sine(Glide(150, 520, 0.2f).Wobble(11, 0.14f)).Decay(0.55f, 0.02f), 0.6f);

    public static SoundClip Pop { get; } = Synth.Clip("Pop", 0.18f, s =>
        s.Sine(Glide(380, 1300, 0.015f)).Decay(0.06f) + s.Noise().HighPass(2500).Decay(0.025f) * 0.6f, 0.65f);

    public static SoundClip[] Puffs { get; } = Synth.Takes("Air puff", 3, 0.35f, s =>
        ImpactSounds.Thump(s, s.Between(130, 160), 0.14f) + s.Noise().BandPass(Glide(3000, 900, 0.06f), 1).Decay(0.22f).Level(0.6f), 0.7f);

    public static SoundClip Inflate { get; } = Synth.Clip("Inflate", 0.4f, s =>
        (s.Noise().BandPass(Glide(900, 3200, 0.2f), 5).Level() + s.Triangle(Glide(260, 760, 0.2f)) * 0.3f).Swell(0.2f, 0.38f), 0.45f);

    public static SoundClip Twang { get; } = Synth.Clip("String twang", 0.3f, s => s.Strike(290, 0.22f, 2, 3, 4.1f), 0.4f);

    public static SoundClip[] Quacks { get; } = Synth.Takes("Quack", 3, 0.35f, s =>
        s.Voice(Glide(s.Between(380, 460), 280, 0.1f), Vowel.Eh, Vowel.Ah, 0.6f).Drive(3).Swell(0.03f, 0.2f).Level(0.7f)
        + ImpactSounds.Thump(s, 95, 0.16f), 0.75f);

    /// <summary>
    /// The start and end ranges do not overlap, so the pitch always rises. Each call draws its own
    /// pair, so the blips within one take differ too.
    /// </summary>
    private static Signal Blip(Synth s, float at) =>
        s.Sine(Glide(s.Between(220, 380), s.Between(700, 1100), 0.05f)).Decay(0.11f, 0.004f).Delay(at);
}
