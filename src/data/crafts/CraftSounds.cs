/*
 * Synthesises three looping clips by adding filtered waves and noise; each is made once, when the
 * class is initialised, and then shared by whoever reads it.
 */
namespace Tarnwick.Data.Crafts;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;

/// <summary>What the modules sound like while they run.</summary>
internal static class CraftSounds
{
    public static SoundClip Hover { get; } =
        Synth.Loop("Hover", 1, s => s.Saw(70).LowPass(400) + s.Sine(141) * 0.5f + s.Noise().LowPass(900));

    public static SoundClip Turbine { get; } =
        Synth.Loop("Turbine", 1, s => s.Noise().LowPass(2200) + s.Sine(1900) * 0.05f + s.Saw(95).LowPass(300) * 0.3f);

    /// <summary>
    /// The wave is high for only 15% of each cycle, which gives separate beats.
    /// </summary>
    public static SoundClip Propeller { get; } =
        Synth.Loop("Propeller", 1, s => s.Square(27, duty: 0.15f).LowPass(700) + s.Noise().LowPass(500));
}
