namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>The sounds of tanks and cannons.</summary>
internal static class ArmourSounds
{
    /// <summary>A diesel at idle, with the rattle of the tracks over it.</summary>
    public static SoundClip Engine { get; } = Synth.Loop("Tank engine", 2f, s =>
        (s.Square(34, duty: 0.22f).LowPass(420).Level() + s.Saw(68).LowPass(700).Level(0.5f) + s.Noise().LowPass(220).Level(0.5f)).Drive(2)
            .Level() + (s.Noise().BandPass(1900, 3) * s.Square(8.5f, duty: 0.15f).HighPass(30)).Level(0.22f));

    public static SoundClip Motor { get; } = Synth.Loop("Turret motor", 1f, s =>
        s.Saw(140).BandPass(560, 2).Level() + s.Sine(840).Level(0.2f) + s.Noise().BandPass(1300, 2).Level(0.25f));

    public static SoundClip Bump { get; } = Synth.Clip("Tank bump", 0.6f, s =>
        ImpactSounds.Thump(s, 60, 0.3f) + GunSounds.Clack(s, 380, 0.02f) * 0.4f + GunSounds.Clack(s, 520, 0.09f) * 0.25f);

    /// <summary>The report, and then the breech opening and closing.</summary>
    public static SoundClip Gun { get; } = Synth.Clip("Tank gun", 2.6f, s =>
        GunSounds.Report(s, 48, 0.7f) + (GunSounds.Clack(s, 420, 0.75f) + GunSounds.Clack(s, 300, 1.45f)) * 0.12f);

    public static SoundClip Clang { get; } = Synth.Clip("Armour hit", 1.5f, s =>
        (s.Strike(210, 0.8f, 2.3f, 3.9f, 6.1f).Level() + ImpactSounds.Thump(s, 80, 0.2f)).Drive(2).Level()
        + s.Sine(Glide(2600, 700, 0.3f)).Decay(0.7f).Level(0.2f));

    public static SoundClip[] FieldGun { get; } = Synth.Takes("Field gun", 2, 2f, s => GunSounds.Report(s, 62, 0.5f));

    /// <summary>A cork out of a very large bottle, and a slide whistle.</summary>
    public static SoundClip[] Showpiece { get; } = Synth.Takes("Circus cannon", 2, 1.2f, s =>
        (s.Sine(Glide(260, 55, 0.06f)).Decay(0.4f) + s.Noise().LowPass(Glide(3000, 300, 0.05f)).Decay(0.3f)).Drive(2).Level()
        + s.Sine(Glide(700, s.Between(1700, 2000), 0.4f)).Swell(0.25f, 0.9f).Level(0.18f));
}
