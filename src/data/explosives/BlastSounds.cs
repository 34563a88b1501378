/*
 * Mixes the sounds of launching, flight and bursting out of filtered noise, low thumps and swept
 * tones, once, when the class is first used. Single clips serve one-off sounds, arrays of takes
 * serve launches, and loops serve motors, hums and the lock tone. The launchers and missile
 * templates then share these ready clips, so a change here is heard wherever a clip is used.
 */
namespace Tarnwick.Data.Explosives;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;
using static Tarnwick.Data.Sound.ImpactSounds;

/// <summary>The sounds of explosions, and of what carries them.</summary>
public static class BlastSounds
{
    /// <summary>A crack, a deep boom, its echo, and rubble coming down.</summary>
    public static SoundClip Boom { get; } = Synth.Clip("Boom", 3.4f, s =>
        (s.Noise().HighPass(900).Decay(0.07f).Level(0.9f) + Thump(s, 38, 1.3f).Level(1.2f)
         + s.Noise().LowPass(Glide(6000, 150, 0.16f)).Decay(2.4f).Level(1.4f)
         + s.Noise().LowPass(95).Decay(3.2f, 0.1f).Level(0.8f)).Drive(3.5f).Echo(0.31f, 0.22f).Reverb(1.2f).Level()
        + s.Crackle(Glide(320, 8, 0.8f)).BandPass(1500, 1).Swell(0.5f, 3.2f).Level(0.16f), 0.97f);

    /// <summary>
    /// The crackle is added after the drive and reverb, so it stays crisp over the distorted boom.
    /// </summary>
    public static SoundClip EnergyBoom { get; } = Synth.Clip("Energy boom", 3f, s =>
        (Thump(s, 32, 1.5f).Level(1.2f) + s.Saw(Glide(1400, 45, 0.22f).Wobble(31, 0.12f)).LowPass(3200).Decay(1.6f).Level(0.7f)
         + s.Noise().LowPass(Glide(8000, 200, 0.2f)).Decay(2.2f).Level()).Drive(3).Reverb(1.3f).Level()
        + s.Crackle(Glide(900, 20, 0.6f)).HighPass(3000).Decay(2.6f).Level(0.25f), 0.95f);

    /// <summary>
    /// The thump's pitch is drawn between 60 and 70, which lets the two takes differ.
    /// </summary>
    public static SoundClip[] RocketLaunch { get; } = Synth.Takes("Rocket launch", 2, 1.3f, s =>
        (Thump(s, s.Between(60, 70), 0.25f) + s.Noise().BandPass(Glide(3200, 500, 0.3f), 0.8f).Decay(1.2f, 0.015f).Level(1.1f))
        .Drive(3).Reverb(0.6f));

    /// <summary>
    /// The noise band rises from 500 to 1800, where the rocket's falls, which gives a pop instead
    /// of a roar.
    /// </summary>
    public static SoundClip[] TubeLaunch { get; } = Synth.Takes("Tube launch", 2, 0.7f, s =>
        (Thump(s, s.Between(85, 95), 0.22f) + s.Noise().BandPass(Glide(500, 1800, 0.1f), 1.2f).Decay(0.45f).Level(0.6f)).Drive(2)
            .Reverb(0.4f));

    public static SoundClip[] EnergyLaunch { get; } = Synth.Takes("Energy launch", 2, 1.4f, s =>
        (Thump(s, 48, 0.6f) + s.Saw(Glide(s.Between(850, 950), 80, 0.16f).Wobble(24, 0.1f)).LowPass(2600, 2).Decay(1.2f).Level(0.8f))
        .Drive(2.5f).Reverb(0.8f));

    /// <summary>
    /// No layer decays, since a fade would be heard at each repeat.
    /// </summary>
    public static SoundClip Motor { get; } = Synth.Loop("Rocket motor", 1.5f, s =>
        s.Noise().BandPass(750, 0.7f).Level() + s.Noise().LowPass(160).Level(0.8f) + s.Crackle(500).HighPass(2000).Level(0.3f), 0.7f);

    /// <summary>
    /// The saws at 55 and 57 beat twice a second. All three pitches complete whole cycles in the
    /// one-second loop, so its ends meet.
    /// </summary>
    public static SoundClip EnergyHum { get; } = Synth.Loop("Energy hum", 1f, s =>
        (s.Saw(55) + s.Saw(57) + s.Sine(220) * 0.4f).LowPass(700, 2).Level() + s.Crackle(90).HighPass(2500).Level(0.4f), 0.7f);

    /// <summary>Two close pitches, which beat eight times a second.</summary>
    public static SoundClip LockTone { get; } = Synth.Loop("Lock tone", 0.5f, s => s.Sine(1320) + s.Sine(1328), 0.35f);

    public static SoundClip Hiss { get; } =
        Synth.Clip("Hiss", 0.5f, s => s.Noise().BandPass(Glide(2500, 5200, 0.2f), 1).Swell(0.3f, 0.5f), 0.5f);

    /// <summary>How far a bang carries.</summary>
    public static SoundSource Reach { get; } = new() { NearDistance = 25f, FarDistance = 600f };
}
