/*
 * Synthesises the sounds of bodies from noise, voices and the thump in ImpactSounds. Each property
 * is filled once by its initialiser and then only read. Where there are several takes, s.Between
 * varies pitch or timing so that they differ. Cry is the shared recipe behind Pain.
 */
namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;
using static Contour;

/// <summary>What people sound like: steps, swings, cries and injuries.</summary>
public static class BodySounds
{
    /// <summary>
    /// The last layer starts 0.04 to 0.06 seconds late, which gives each step a second, softer
    /// contact.
    /// </summary>
    public static SoundClip[] Footsteps { get; } = Synth.Takes("Footstep", 5, 0.2f, s =>
        ImpactSounds.Thump(s, s.Between(80, 105), 0.06f) + s.Noise().BandPass(s.Between(700, 1100), 1).Decay(0.04f).Level(0.6f)
        + s.Noise().BandPass(s.Between(1800, 2600), 1).Decay(0.07f, 0.01f).Delay(s.Between(0.04f, 0.06f)).Level(0.25f), 0.35f);

    public static SoundClip Jump { get; } = Synth.Clip("Jump", 0.25f, s =>
        ImpactSounds.Thump(s, 75, 0.1f) + s.Noise().BandPass(Glide(700, 2000, 0.1f), 1).Swell(0.05f, 0.22f).Level(0.4f), 0.45f);

    /// <summary>
    /// The filter and the swell both peak at 0.14 seconds, so the sound is brightest when it is
    /// loudest. Change the two together.
    /// </summary>
    public static SoundClip[] Whooshes { get; } = Synth.Takes("Whoosh", 3, 0.34f, s =>
        s.Noise().BandPass(Through((0, 280), (0.14f, s.Between(1000, 1600)), (0.34f, 350)), 2.5f).LowPass(3000).Swell(0.14f, 0.34f), 0.55f);

    public static SoundClip[] Pain { get; } =
    [
        Cry("Ow", 0.42f, 215, Vowel.Ah, Vowel.Oo),
        Cry("Oof", 0.26f, 150, Vowel.Oh, Vowel.Oo),
        Cry("Ugh", 0.3f, 135, Vowel.Uh, Vowel.Oh),
        Cry("Argh", 0.55f, 240, Vowel.Ah, Vowel.Uh),
        Cry("Aye", 0.4f, 260, Vowel.Ah, Vowel.Eh),
    ];

    public static SoundClip[] FallScreams { get; } = Synth.Takes("Fall scream", 3, 0.7f, s =>
    {
        float top = s.Between(340, 440);
        // With a top of 400 the pitch runs from 260 up to 400, then through 372 down to 264,
        // before the wobble.
        Contour pitch = Through((0, top * 0.65f), (0.1f, top), (0.4f, top * 0.93f), (0.7f, top * 0.66f)).Wobble(s.Between(5, 7), 0.025f);
        return s.Voice(pitch, Vowel.Ah, Vowel.Uh, 0.45f).Drive(2) * Through((0, 0), (0.05f, 1), (0.4f, 0.8f), (0.7f, 0));
    }, 0.35f);

    /// <summary>
    /// The loudness starts and ends at zero, which avoids a click at either end. Its last point
    /// matches the length of the clip.
    /// </summary>
    public static SoundClip[] LastBreaths { get; } = Synth.Takes("Last breath", 2, 0.95f, s =>
        s.Voice(Glide(s.Between(160, 190), 62, 0.4f), Vowel.Ah, Vowel.Oh, 0.8f) * Through((0, 0), (0.04f, 1), (0.95f, 0)), 0.6f);

    /// <summary>
    /// The crackle thins out quickly: its rate falls from 1400 to about 610 after 0.15 seconds, on
    /// its way to 150.
    /// </summary>
    public static SoundClip[] Tearing { get; } = Synth.Takes("Tearing", 3, 0.55f, s =>
        s.Crackle(Glide(1400, 150, 0.15f)).BandPass(Glide(s.Between(1800, 2400), 700, 0.15f), 3).Drive(3).Decay(0.6f, 0.02f)
        + s.Noise().BandPass(Glide(1100, 300, 0.2f).Wobble(s.Between(19, 29), 0.45f), 6).Decay(0.5f, 0.03f).Level(0.7f)
        + ImpactSounds.Thump(s, 70, 0.15f) * 0.7f);

    /// <summary>A grip closing on something to swing.</summary>
    public static SoundClip Taking { get; } = Synth.Clip("Taking", 0.22f, s =>
        ImpactSounds.Thump(s, 130, 0.07f) + s.Noise().BandPass(Glide(2400, 900, 0.05f), 1.5f).Decay(0.12f, 0.01f).Level(0.5f), 0.4f);

    public static SoundClip Dressing { get; } = Synth.Clip("Dressing", 0.4f, s =>
        s.Noise().BandPass(Through((0, 900), (0.15f, 2600), (0.4f, 1200)), 1.2f).Swell(0.12f, 0.38f), 0.4f);

    public static SoundClip[] Splats { get; } = Synth.Takes("Splat", 3, 0.22f, s =>
        s.Noise().BandPass(Glide(s.Between(1700, 2400), 450, 0.04f).Wobble(45, 0.3f), 4).Decay(0.17f, 0.003f), 0.4f);

    /// <summary>
    /// The pitch rises for the first fifth and then sinks. "Ow", at 215 over 0.42 seconds, starts
    /// near 183, peaks at 0.084 seconds and ends at 129. The points must stay in order of time, so
    /// a cry has to last longer than 0.05 seconds.
    /// </summary>
    private static SoundClip Cry(string name, float seconds, float pitch, Vowel from, Vowel to) => Synth.Clip(name, seconds, s =>
        s.Voice(Through((0, pitch * 0.85f), (seconds * 0.2f, pitch), (seconds, pitch * 0.6f)), from, to, 0.45f).Drive(1.6f)
        * Through((0, 0), (0.025f, 1), (seconds * 0.5f, 0.8f), (seconds, 0)), 0.65f);
}
