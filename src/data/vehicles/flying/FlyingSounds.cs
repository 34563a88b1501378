/*
 * Synthesises the flying sounds from summed and filtered layers, once, when the class is
 * initialised. Engines are loops meant to run on, while warnings, breakages and mechanisms are
 * single clips.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>Rotors, engines and cockpit warnings.</summary>
public static class FlyingSounds
{
    /// <summary>
    /// The wobble and the square wave share the rate of 11, which keeps the swell and the slap of
    /// the blades in step; change them together.
    /// </summary>
    public static SoundClip Rotor { get; } = Synth.Loop("Rotor", 2, s =>
        (s.Noise().LowPass(420).Level() + s.Sine(62) * 0.6f) * ((Contour)1).Wobble(11, 0.9f)
        + s.Square(11, duty: 0.12f).BandPass(130, 1.5f).Level(0.9f) + s.Sine(2300) * 0.015f
        + s.Noise().BandPass(3000, 2).Level(0.08f), 0.55f);

    public static SoundClip RotorSnap { get; } = Synth.Clip("Rotor snapping", 1.1f, s =>
        (s.Strike(240, 0.9f, 1.6f, 2.7f, 4.4f) + s.Crackle(Glide(900, 30, 0.5f)).BandPass(1800, 2).Level().Decay(0.8f)
         + ImpactSounds.Thump(s, 70, 0.3f)).Drive(3));

    /// <summary>
    /// The square at 36 runs at half the rate of the saw, and the noise is gated at the saw's own
    /// 72, so the layers beat together.
    /// </summary>
    public static SoundClip Propeller { get; } = Synth.Loop("Propeller", 1, s =>
        (s.Saw(72) + s.Square(36, duty: 0.3f) * 0.6f + s.Noise().BandPass(700, 1) * s.Square(72, duty: 0.3f)).Drive(2).LowPass(900), 0.4f);

    public static SoundClip Turbine { get; } = Synth.Loop("Turbine", 2, s =>
        s.Noise().LowPass(260).Level() + s.Noise().BandPass(1100, 0.7f).Level(0.45f) + s.Sine(1900) * 0.03f + s.Sine(2850) * 0.015f, 0.55f);

    /// <summary>
    /// The tone ends at 0.24 of a clip 0.4 long. The silence left over separates the beeps when it
    /// is played over and over.
    /// </summary>
    public static SoundClip Stall { get; } = Synth.Clip("Stall warning", 0.4f, s =>
        s.Square(820).LowPass(2500) * Through((0, 0), (0.01f, 1), (0.22f, 1), (0.24f, 0)), 0.25f);

    public static SoundClip Servo { get; } =
        Synth.Clip("Servo", 0.6f, s => s.Saw(Glide(170, 230, 0.4f)).BandPass(800, 2).Swell(0.1f, 0.55f), 0.1f);

    public static SoundClip Flare { get; } = Synth.Clip("Flare", 0.7f, s =>
        ImpactSounds.Thump(s, 130, 0.08f) + s.Noise().HighPass(2500).Decay(0.6f, 0.02f) * 0.4f, 0.35f);
}
