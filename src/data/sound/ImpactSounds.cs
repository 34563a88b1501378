/*
 * Synthesises impacts and explosions by adding up layers: a low thump, a ringing strike and
 * filtered noise or crackle. Thump is shared with BodySounds; it starts at 2.4 times its pitch and
 * drops with a time constant of a tenth of its length. A thump of 100 over 0.2 seconds thus starts
 * at 240 and is near 152 after 0.02 seconds. The takes of a sound differ through s.Between and the
 * noise.
 */
namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;
using static Contour;

/// <summary>Things being hit, by what they are made of, and things blowing up. Each comes in several takes.</summary>
public static class ImpactSounds
{
    public static SoundClip[] Stone { get; } = Synth.Takes("Stone hit", 3, 0.3f, s =>
        Thump(s, s.Between(85, 115), 0.12f) + s.Noise().BandPass(s.Between(900, 1500), 0.8f).Decay(0.07f).Level(0.9f)
        + s.Crackle(500).BandPass(3000).Decay(0.28f).Level(0.3f));

    public static SoundClip[] Earth { get; } = Synth.Takes("Earth hit", 3, 0.3f, s =>
        Thump(s, s.Between(60, 80), 0.16f) + s.Noise().LowPass(Glide(1400, 300, 0.04f)).Decay(0.2f, 0.004f).Level(0.7f));

    public static SoundClip[] Wood { get; } = Synth.Takes("Wood hit", 3, 0.3f, s =>
        s.Strike(s.Between(170, 240), 0.16f, 1.6f, 2.3f, 3.4f, 5.1f) + s.Noise().BandPass(1300, 1.5f).Decay(0.04f).Level(0.7f));

    /// <summary>
    /// The strike is given 0.7 seconds against 0.16 for wood, so the clip has to be longer too.
    /// Drive applies to the strike alone, as the noise and thump are added after it.
    /// </summary>
    public static SoundClip[] Metal { get; } = Synth.Takes("Metal hit", 3, 0.8f, s =>
        s.Strike(s.Between(260, 400), 0.7f, 1.47f, 2.09f, 2.76f, 3.9f, 5.4f, 7.1f, 8.9f, 11.3f).Drive(1.5f)
        + s.Noise().HighPass(1800).Decay(0.04f) * 0.7f + Thump(s, 110, 0.08f) * 0.6f);

    public static SoundClip[] Glass { get; } = Synth.Takes("Glass hit", 3, 0.35f, s =>
        s.Strike(s.Between(1900, 2600), 0.28f, 1.52f, 2.3f, 3.1f) + s.Noise().HighPass(5000).Decay(0.015f) * 0.5f, 0.6f);

    public static SoundClip[] Plastic { get; } = Synth.Takes("Plastic hit", 3, 0.18f, s =>
        s.Strike(s.Between(330, 460), 0.08f, 1.9f, 3.2f) + s.Noise().BandPass(2400).Decay(0.025f).Level(0.6f), 0.7f);

    public static SoundClip[] Rubber { get; } = Synth.Takes("Rubber hit", 2, 0.3f, s =>
        Thump(s, s.Between(105, 135), 0.2f) + s.Strike(620, 0.15f, 1.5f) * 0.12f, 0.7f);

    public static SoundClip[] Flesh { get; } = Synth.Takes("Flesh hit", 4, 0.25f, s =>
        Thump(s, s.Between(65, 90), 0.14f) + s.Noise().LowPass(Glide(s.Between(1600, 2600), 300, 0.02f), 1.6f).Decay(0.11f).Level(0.8f));

    /// <summary>
    /// The brackets matter: thump and noise are summed first and driven together, so they distort
    /// as one blow.
    /// </summary>
    public static SoundClip[] Punch { get; } = Synth.Takes("Punch", 3, 0.3f, s =>
        (Thump(s, s.Between(70, 95), 0.18f) + s.Noise().BandPass(Glide(2600, 700, 0.02f), 1).Decay(0.08f).Level()).Drive(2.5f));

    /// <summary>
    /// The whine falls towards 1300. From 4000 it is down to about 2290 after 0.18 seconds, with a
    /// fast, slight wobble on top.
    /// </summary>
    public static SoundClip[] Ricochet { get; } = Synth.Takes("Ricochet", 3, 0.45f, s =>
        s.Sine(Glide(s.Between(3400, 4600), 1300, 0.18f).Wobble(70, 0.03f)).Decay(0.42f, 0.01f) * 0.35f
        + s.Noise().HighPass(1500).Decay(0.03f) + s.Strike(900, 0.12f, 2.7f, 4.1f) * 0.5f, 0.65f);

    /// <summary>
    /// Adds twelve shards to a burst of noise. Each is quieter than the one before, from 0.5 down
    /// to 0.115, and the last starts 0.22 to 0.66 seconds in. Every shard draws its own spacing, so
    /// neighbours may swap places. With more than fifteen shards the level would turn negative.
    /// </summary>
    public static SoundClip[] Shatter { get; } = Synth.Takes("Shatter", 2, 1, s => Enumerable.Range(0, 12)
        .Select(i => s.Strike(s.Between(2200, 6000), 0.16f, 1.6f).Delay(i * s.Between(0.02f, 0.06f)) * (0.5f - i * 0.035f))
        .Aggregate(s.Noise().HighPass(2400).Decay(0.35f), (sum, shard) => sum + shard));

    public static SoundClip[] Splinter { get; } = Synth.Takes("Splinter", 2, 0.55f, s =>
        s.Crackle(Glide(900, 40, 0.1f)).BandPass(s.Between(1000, 1500), 3).Decay(0.6f).Drive(3) + Thump(s, 130, 0.15f) * 0.7f);

    /// <summary>
    /// Drive and reverb cover only the bracketed blast. The crackle of debris is added afterwards,
    /// so it stays dry, and it swells in while the blast fades.
    /// </summary>
    public static SoundClip[] Explosion { get; } = Synth.Takes("Explosion", 2, 2.6f, s =>
        (Thump(s, s.Between(34, 44), 1.1f) + s.Noise().LowPass(Glide(5000, 170, 0.13f)).Decay(2.2f).Level(1.3f)
         + s.Noise().LowPass(110).Decay(2.4f, 0.08f).Level(0.7f)).Drive(3).Reverb(1)
        + s.Crackle(Glide(260, 10, 0.6f)).BandPass(1700, 1).Swell(0.25f, 2.4f).Level(0.2f), 0.95f);

    /// <summary>The low body of a blow: a tone that drops to its pitch.</summary>
    public static Signal Thump(Synth synth, float pitch, float seconds) =>
        synth.Sine(Glide(pitch * 2.4f, pitch, seconds / 10)).Decay(seconds);
}
