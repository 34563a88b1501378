/*
 * Synthesises background loops from filtered noise and crackle.
 */
namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;

/// <summary>Loops that go on in the background.</summary>
public static class AmbientSounds
{
    /// <summary>
    /// The wobbles make 1, 3 and 2 whole swings in 8 seconds, so they meet at the seam. Keep rate
    /// times length a whole number.
    /// </summary>
    public static SoundClip Wind { get; } = Synth.Loop("Wind", 8, s =>
        s.Noise().BandPass(((Contour)420).Wobble(0.125f, 0.3f).Wobble(0.375f, 0.15f), 1.4f).LowPass(1200)
        * ((Contour)1).Wobble(0.25f, 0.3f), 0.6f);

    public static SoundClip Fountain { get; } = Synth.Loop("Fountain", 4, s =>
        s.Noise().BandPass(((Contour)2600).Wobble(0.75f, 0.2f), 0.8f).Level(0.5f) + s.Crackle(160).BandPass(1300, 2f).Level(0.6f), 0.5f);

    public static SoundClip Fire { get; } = Synth.Loop("Fire", 3, s =>
        s.Noise().LowPass(260).Level(0.6f) + s.Crackle(28).BandPass(2200, 1.2f).Level(), 0.6f);
}
