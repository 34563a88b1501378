/*
 * Synthesises the sounds of guns from a few layered noises. Each property builds its clip or set
 * of takes once, when the class is first used, by passing a recipe to Synth. Recipes are sums of
 * signals: Report makes the shot, while Clack and Slide are small metal noises placed in time by
 * their last argument. Reload strings those into a sequence. GunTemplate.Build puts the handling
 * clips on a finished gun, choosing the reload by whether its hold is a pistol's.
 */
namespace Tarnwick.Data.Weapons.Kit;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>The reports of firearms, and the noises of handling them.</summary>
public static class GunSounds
{
    public static SoundClip[] Pistol { get; } =
        Synth.Takes("Pistol", 3, 0.6f, s => Report(s, pitch: 120, seconds: 0.16f) + Clack(s, 1900, 0.05f) * 0.15f);

    /// <summary>
    /// Among the shots, only this one is a bare Report, with no metal noise over it.
    /// </summary>
    public static SoundClip[] Rifle { get; } = Synth.Takes("Rifle", 4, 0.55f, s => Report(s, pitch: 92, seconds: 0.17f), 0.7f);

    public static SoundClip[] MachineGun { get; } =
        Synth.Takes("Machine gun", 4, 0.5f, s => Report(s, pitch: 68, seconds: 0.17f) + Clack(s, 1100, 0.035f) * 0.2f, 0.65f);

    /// <summary>
    /// After the report the pump is worked: back at 0.36 s with a clack at 0.44 s, then forward at
    /// 0.52 s with a higher clack at 0.6 s. The brackets let one factor of 0.3 keep all four under
    /// the shot.
    /// </summary>
    public static SoundClip[] Shotgun { get; } = Synth.Takes("Shotgun", 2, 1.1f, s =>
        Report(s, pitch: 56, seconds: 0.42f)
        + (Slide(s, 0.36f) + Clack(s, 900, 0.44f) + Slide(s, 0.52f) + Clack(s, 1300, 0.6f)) * 0.3f, 0.95f);

    /// <summary>
    /// Dull noise that starts 0.28 s late stands in for the echo from far off. The bolt is heard
    /// from 0.62 s to 0.92 s, so the clip has to be much longer than the shot itself.
    /// </summary>
    public static SoundClip[] Sniper { get; } = Synth.Takes("Sniper rifle", 2, 1.8f, s =>
        Report(s, pitch: 62, seconds: 0.5f) + s.Noise().LowPass(700).Decay(0.9f, 0.03f).Delay(0.28f).Level(0.16f)
        + (Clack(s, 1700, 0.62f) + Slide(s, 0.72f) + Clack(s, 1250, 0.92f)) * 0.22f, 0.95f);

    public static SoundClip Empty { get; } = Synth.Clip("Empty gun", 0.12f, s => Clack(s, 2400, 0f), 0.5f);

    public static SoundClip Grab { get; } =
        Synth.Clip("Gun taken", 0.3f, s => Slide(s, 0f) + Clack(s, 1400, 0.09f) + Clack(s, 1000, 0.16f), 0.55f);

    public static SoundClip Drop { get; } = Synth.Clip("Gun let go", 0.2f, s => Slide(s, 0f) + Clack(s, 700, 0.05f) * 0.5f, 0.35f);

    /// <summary>In time with the pistol's reload clip: magazine out, magazine in, slide.</summary>
    public static SoundClip PistolReload { get; } = Synth.Clip("Pistol reload", 1.35f, s => Reload(s, 1.25f, 0.12f, 0.77f, 1.08f), 0.7f);

    /// <summary>
    /// The same sequence as the pistol's, at unraised pitch and with later times. The last clack
    /// falls at 1.48 + 0.09 = 1.57 s, inside the 1.8 s of the clip.
    /// </summary>
    public static SoundClip LongReload { get; } = Synth.Clip("Long gun reload", 1.8f, s => Reload(s, 1f, 0.26f, 1.13f, 1.48f), 0.7f);

    /// <summary>A shot: a crack, a roar that dulls at once, and a thump at the given pitch, all overdriven.</summary>
    public static Signal Report(Synth s, float pitch, float seconds) =>
        (s.Noise().HighPass(2600).Decay(0.02f).Level(0.9f)
         + s.Noise().LowPass(Glide(9000, pitch * s.Between(7, 9), seconds / 7)).Decay(seconds * 1.5f).Level()
         + ImpactSounds.Thump(s, pitch * s.Between(0.94f, 1.06f), seconds) * 1.1f).Drive(3.5f).Reverb(seconds * 2.5f, 0.22f).Level();

    /// <summary>Steel meeting steel, after a delay.</summary>
    public static Signal Clack(Synth s, float pitch, float at) =>
        (s.Strike(pitch, 0.05f, 1.7f, 2.9f) + s.Noise().BandPass(pitch * 2, 1).Decay(0.02f).Level()).Level().Delay(at);

    /// <summary>
    /// A scrape of metal: the noise band climbs from 1500 to 3200 in 0.05 s. It starts after the
    /// given delay.
    /// </summary>
    private static Signal Slide(Synth s, float at) =>
        s.Noise().BandPass(Glide(1500, 3200, 0.05f), 2).Swell(0.04f, 0.1f).Level(0.4f).Delay(at);

    /// <summary>
    /// Times are in seconds from the start of the clip. Some parts lead their moment, so seated
    /// must be at least 0.09 and cocked at least 0.1 to keep delays from going negative. With the
    /// pistol's 0.77 and 1.08, the scrapes start at 0.68 and 0.98. The pitch scales the clacks
    /// alone; scrapes and thump stay as they are.
    /// </summary>
    private static Signal Reload(Synth s, float pitch, float pulled, float seated, float cocked) =>
        Clack(s, 1500 * pitch, pulled) * 0.6f + Slide(s, pulled + 0.03f)
        + Slide(s, seated - 0.09f) + Clack(s, 700 * pitch, seated) + ImpactSounds.Thump(s, 150, 0.06f).Delay(seated) * 0.6f
        + Slide(s, cocked - 0.1f) + Clack(s, 1700 * pitch, cocked) * 0.7f + Clack(s, 1100 * pitch, cocked + 0.09f);
}
