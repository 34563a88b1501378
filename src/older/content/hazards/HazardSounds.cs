/*
 * Synthesises the looping clips once, when the class is first used, and shares them between all
 * the entities that sound them. AddDrone gives an owner its own source for such a clip, so volume
 * and reach can differ from hazard to hazard.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;

/// <summary>The drones of the older hazards and machines.</summary>
internal static class HazardSounds
{
    public static SoundClip Hum { get; } = Synth.Loop("Mains hum", 1, s => s.Saw(100).LowPass(700) + s.Sine(50) + s.Sine(1203) * 0.06f);

    public static SoundClip Motor { get; } =
        Synth.Loop("Winch", 1, s => s.Saw(140).LowPass(1100) + s.Sine(562) * 0.3f + s.Noise().LowPass(500) * 0.4f);

    /// <summary>
    /// The tones at 41 and 43.5 beat 2.5 times a second. A length of 4 holds 174 whole cycles of
    /// 43.5, so that tone's ends meet when the clip repeats.
    /// </summary>
    public static SoundClip Abyss { get; } = Synth.Loop("Abyss", 4, s => s.Sine(41) + s.Sine(43.5f) + s.Saw(62).LowPass(220) * 0.6f);

    public static SoundClip Gale { get; } = Synth.Loop("Gale", 4, s => s.Noise().LowPass(160) * 3f + s.Noise().LowPass(900) * 0.6f);

    public static SoundClip Chuffing { get; } = Synth.Loop("Chuffing", 1, s => Enumerable.Range(0, 4)
        .Select(beat => (s.Noise().LowPass(beat == 0 ? 2400 : 1400).Decay(0.18f, attack: 0.01f) + ImpactSounds.Thump(s, 70, 0.08f) * 0.4f)
            .Delay(beat * 0.25f))
        .Aggregate((all, next) => all + next));

    /// <summary>
    /// The source starts whenever its owner is enabled, so switching the owner's object on and off
    /// is enough to control it. A reach of 20 gives a near distance of 2.5.
    /// </summary>
    public static SoundSource AddDrone(this SceneObject owner, SoundClip clip, float volume, float reach) =>
        owner.Add(new SoundSource
        {
            Clip = clip,
            Loops = true,
            PlaysWhenEnabled = true,
            Volume = volume,
            NearDistance = reach / 8f,
            FarDistance = reach,
        });
}
