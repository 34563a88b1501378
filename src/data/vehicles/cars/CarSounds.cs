/*
 * Synthesises car audio from oscillators, noise and filters, with no recorded samples. The shared
 * clips are built once, when the class is initialised, and then handed out as the same objects.
 * Horn and Engine take a car's own figures and synthesise afresh on each call, so a caller should
 * keep what they return. The three crash sets go through one recipe, Crashes, which scales with
 * length and peak.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Sound.Contour;

/// <summary>The sounds that all cars share.</summary>
public static class CarSounds
{
    /// <summary>
    /// The cast turns the constant 1 into a contour so that it can wobble too. Multiplying by it
    /// makes the loudness throb at the same rate of 11 as the pitch.
    /// </summary>
    public static SoundClip Start { get; } = Synth.Clip("Engine start", 0.8f, s =>
        (s.Saw(Glide(70, 120, 0.5f).Wobble(11, 0.25f)).LowPass(900) * ((Contour)1).Wobble(11, 0.7f)).Swell(0.1f, 0.75f), 0.5f);

    public static SoundClip Stop { get; } =
        Synth.Clip("Engine stop", 0.7f, s => s.Square(Glide(40, 12, 0.4f), 0.2f).LowPass(350).Decay(0.6f), 0.5f);

    public static SoundClip Turbo { get; } = Synth.Loop("Turbo", 1, s => s.Sine(2800) * 0.4f + s.Noise().BandPass(3400, 9).Level(), 0.2f);

    public static SoundClip BlowOff { get; } = Synth.Clip("Blow-off", 0.45f, s =>
        s.Noise().BandPass(Glide(5200, 2400, 0.3f), 2).Decay(0.4f, 0.01f) * ((Contour)1).Wobble(24, 0.5f));

    public static SoundClip Boost { get; } =
        Synth.Loop("Boost", 1, s => s.Noise().LowPass(500).Level() + s.Noise().BandPass(2600, 1).Level(0.5f), 0.6f);

    /// <summary>
    /// The thump's pitch is drawn inside the recipe, so the three takes need not sound alike.
    /// </summary>
    public static SoundClip[] Backfires { get; } = Synth.Takes("Backfire", 3, 0.3f, s =>
        (s.Noise().LowPass(Glide(4000, 400, 0.04f)).Decay(0.1f) + ImpactSounds.Thump(s, s.Between(70, 100), 0.1f)).Drive(3), 0.6f);

    public static SoundClip RollOnRoad { get; } = Synth.Loop("Tyres on road", 2, s => s.Noise().BandPass(320, 0.8f).LowPass(1200), 0.3f);

    public static SoundClip RollOnGravel { get; } = Synth.Loop("Tyres on gravel", 2, s =>
        s.Noise().LowPass(300).Level(0.6f) + s.Crackle(260).BandPass(1700, 1).Level(), 0.45f);

    /// <summary>
    /// The wobble rates are whole numbers, so a two-second loop holds whole wobbles (18, 4 and 26)
    /// and its end meets its start.
    /// </summary>
    public static SoundClip Squeal { get; } = Synth.Loop("Tyre squeal", 2, s =>
        s.Triangle(((Contour)880).Wobble(9, 0.02f).Wobble(2, 0.03f)) * 0.5f + s.Sine(((Contour)1310).Wobble(13, 0.02f)) * 0.25f
        + s.Noise().BandPass(1050, 6).Level(0.8f), 0.4f);

    public static SoundClip SlideOnGravel { get; } = Synth.Loop("Sliding on gravel", 2, s =>
        s.Noise().BandPass(750, 0.7f).Level(0.7f) + s.Crackle(900).BandPass(2400, 1).Level(), 0.55f);

    public static SoundClip Scrape { get; } = Synth.Loop("Scraping metal", 2, s =>
        (s.Noise().BandPass(((Contour)2100).Wobble(7, 0.15f), 5).Level() + s.Crackle(500).BandPass(900, 3).Level()).Drive(2), 0.7f);

    /// <summary>From the lightest to the hardest.</summary>
    public static SoundClip[] Thumps { get; } =
    [
        .. new[] { 1f, 2f, 3f }.Select(weight => Synth.Clip($"Suspension {weight}", 0.35f, s =>
            ImpactSounds.Thump(s, 90 - 12 * weight, 0.08f * weight)
                + s.Noise().BandPass(600, 3).Decay(0.04f * weight) * 0.5f, 0.2f * weight)),
    ];

    public static SoundClip[] LightCrashes { get; } = Crashes("Bump", seconds: 0.35f, peak: 0.45f);

    public static SoundClip[] MediumCrashes { get; } = Crashes("Crash", seconds: 0.7f, peak: 0.7f);

    public static SoundClip[] HeavyCrashes { get; } = Crashes("Smash", seconds: 1.2f, peak: 0.85f);

    /// <summary>
    /// The two ranges do not overlap, so the pitch climbs in each take, by at least 10 and at most
    /// 60.
    /// </summary>
    public static SoundClip[] Creaks { get; } = Synth.Takes("Creak", 2, 0.6f, s =>
        s.Saw(Glide(s.Between(30, 50), s.Between(60, 90), 0.5f)).BandPass(700, 6).Swell(0.15f, 0.55f), 0.5f);

    public static SoundClip DoorOpen { get; } = Synth.Clip("Door opening", 0.3f, s =>
        s.Strike(900, 0.05f, 2.3f, 3.7f) + s.Strike(420, 0.12f, 1.9f).Delay(0.06f), 0.5f);

    public static SoundClip DoorShut { get; } = Synth.Clip("Door shutting", 0.3f, s =>
        ImpactSounds.Thump(s, 75, 0.15f) + s.Noise().BandPass(1300, 2).Decay(0.05f), 0.7f);

    /// <summary>
    /// At a rate of 0.5 the two-second loop holds exactly one rise and fall; another rate must
    /// still fit whole cycles, or the seam is heard.
    /// </summary>
    public static SoundClip Siren { get; } = Synth.Loop("Siren", 2, s => s.Square(((Contour)950).Wobble(0.5f, 0.32f)).LowPass(2400), 0.4f);

    /// <summary>
    /// Two saws about a major third apart: a pitch of 500 adds one at 630. The envelope is back at
    /// zero by 0.48, before the clip ends at 0.5, so it does not click.
    /// </summary>
    public static SoundClip Horn(float pitch) => Synth.Clip("Horn", 0.5f, s =>
        (s.Saw(pitch) + s.Saw(pitch * 1.26f)).BandPass(1300, 0.8f).Drive(2) * Through((0, 0), (0.02f, 1), (0.4f, 1), (0.48f, 0)), 0.55f);

    /// <summary>An engine's low, middle and high layers.</summary>
    /// <param name="pitch">Firings a second; a multiple of four, so that the loop closes.</param>
    /// <param name="growl">From 0, a sewing machine, to 1.</param>
    public static SoundClip[] Engine(float pitch, float growl) =>
    [
        .. new[] { 1f, 2f, 3.5f }.Select(brightness => Synth.Loop($"Engine {pitch} {brightness}", 1, s =>
            (s.Saw(pitch) + s.Square(pitch / 2, duty: 0.3f) * growl + s.Square(pitch / 4, duty: 0.2f) * (growl / brightness)
             + s.Noise().BandPass(450 * brightness, 1) * s.Square(pitch, duty: 0.25f) * 0.9f)
            .Drive(1.5f + 2 * growl).LowPass(pitch * 5 * brightness, 1.3f), 0.17f + 0.04f * brightness)),
    ];

    /// <summary>
    /// The times inside are shares of the length, so a longer crash stretches as a whole. At 0.7
    /// seconds the thump gets 0.28, the noise 0.42, the struck metal 0.49 and the debris 0.63,
    /// which leaves the debris to fade last.
    /// </summary>
    private static SoundClip[] Crashes(string name, float seconds, float peak) => Synth.Takes(name, 3, seconds, s =>
        (ImpactSounds.Thump(s, s.Between(55, 80), seconds * 0.4f)
         + s.Noise().LowPass(Glide(6000, 900, seconds / 4)).Decay(seconds * 0.6f) * 0.7f
         + s.Crackle(Glide(900, 40, seconds / 2)).BandPass(1500, 3).Level().Decay(seconds * 0.9f)
         + s.Strike(s.Between(170, 280), seconds * 0.7f, 1.7f, 2.9f, 4.3f) * 0.35f).Drive(2.5f), peak);
}
