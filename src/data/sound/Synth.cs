namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;

/// <summary>
/// Makes clips from recipes. A recipe is handed a synthesiser whose sources all last as long as the clip. Its chance is seeded by
/// the clip's name, so a clip always sounds the same, and the result is levelled, so it never clips.
/// </summary>
public sealed class Synth
{
    private const float UsualPeak = 0.85f;
    private const float FadeSeconds = 0.02f;
    private const float LoopOverlapSeconds = 0.1f;
    private const float LoopRunUpSeconds = 1;
    private const float LowestAudible = 20;

    private readonly Random _random;
    private readonly float _seconds;

    private Synth(string name, float seconds)
    {
        _random = new Random(name.Aggregate(17, (hash, letter) => unchecked(hash * 31 + letter)));
        _seconds = seconds;
    }

    public static SoundClip Clip(string name, float seconds, Func<Synth, Signal> recipe, float peak = UsualPeak) => new(name, seconds, () =>
    {
        var fades = Contour.Through((0, 0), (0.0003f, 1), (seconds - FadeSeconds, 1), (seconds, 0));
        return (recipe(new Synth(name, seconds)).HighPass(LowestAudible) * fades).Level(peak).Samples;
    });

    /// <summary>Several takes of one recipe, which differ wherever it leaves something to chance.</summary>
    public static SoundClip[] Takes(string name, int count, float seconds, Func<Synth, Signal> recipe, float peak = UsualPeak) =>
        [.. Enumerable.Range(1, count).Select(take => Clip($"{name} {take}", seconds, recipe, peak))];

    /// <summary>A clip whose end runs into its start without a click. Steady tones should fit it a whole number of times.</summary>
    public static SoundClip Loop(string name, float seconds, Func<Synth, Signal> recipe, float peak = UsualPeak) => new(name, seconds, () =>
    {
        // The run-up, which is thrown away, lets filters and echoes settle.
        float[] run = recipe(new Synth(name, LoopRunUpSeconds + seconds + LoopOverlapSeconds)).HighPass(LowestAudible).Samples;
        int start = CountFor(LoopRunUpSeconds);
        float[] loop = run[start..(start + CountFor(seconds))];
        int overlap = Math.Min(loop.Length, run.Length - start - loop.Length);
        CrossFade(run.AsSpan(start + loop.Length, overlap), loop.AsSpan(0, overlap));
        return new Signal(loop).Level(peak).Samples;
    });

    public float Between(float least, float most) => float.Lerp(least, most, _random.NextSingle());

    public Signal Noise() => Generate(_ => Between(-1, 1));

    /// <summary>Sparse clicks of uneven strength, so many a second: gravel, fire, splintering.</summary>
    public Signal Crackle(Contour rate) => Generate(time => Between(0, Mixer.SampleRate) < rate[time] ? Between(-1, 1) : 0);

    public Signal Sine(Contour pitch) => Oscillate(pitch, (phase, _) => MathF.Sin(MathF.Tau * phase));

    public Signal Triangle(Contour pitch) => Oscillate(pitch, (phase, _) => 4 * MathF.Abs(phase - 0.5f) - 1);

    public Signal Saw(Contour pitch) => Oscillate(pitch, SawAt);

    /// <param name="duty">The share of each cycle that is high; a small one gives a train of puffs, as from an engine.</param>
    public Signal Square(Contour pitch, float duty = 0.5f) =>
        Oscillate(pitch, (phase, step) => SawAt(phase, step) - SawAt((phase + duty) % 1, step));

    /// <summary>A struck thing: overtones at these multiples of a pitch, the higher ones weaker and shorter.</summary>
    public Signal Strike(float pitch, float seconds, params float[] overtones) => overtones
        .Select(ratio => Sine(pitch * ratio * Between(0.98f, 1.02f)).Decay(seconds / MathF.Sqrt(ratio)) * (Between(0.5f, 1) / ratio))
        .Aggregate(Sine(pitch).Decay(seconds), (sum, overtone) => sum + overtone)
        .Level();

    /// <summary>A throat at a pitch, through a mouth that moves from one vowel to another over the clip.</summary>
    /// <param name="rasp">0 sings, 1 is hoarse.</param>
    public Signal Voice(Contour pitch, Vowel from, Vowel to, float rasp = 0.3f)
    {
        float[] jitter = Noise().LowPass(60).Level(0.015f + rasp * 0.09f).Samples;
        var unsteady = new Contour(time => pitch[time] * (1 + jitter[Math.Min(CountFor(time), jitter.Length - 1)]));
        Signal throat = Saw(unsteady).LowPass(3500) + Noise() * (rasp * 0.45f);
        return (Formant(from.Low, to.Low, 5) + Formant(from.Middle, to.Middle, 7) * 0.8f + Formant(from.High, to.High, 9) * 0.5f).Level();

        Signal Formant(float first, float last, float sharpness) =>
            throat.BandPass(Contour.Through((0, first), (_seconds, last)), sharpness);
    }

    private static int CountFor(float seconds) => (int)MathF.Round(seconds * Mixer.SampleRate);

    // The jump is rounded over one sample on each side, or high notes would alias.
    private static float SawAt(float phase, float step)
    {
        float nearJump = MathF.Max(0, 1 - MathF.Min(phase, 1 - phase) / step);
        return 2 * phase - 1 + (phase < 0.5f ? nearJump : -nearJump) * nearJump;
    }

    // Noise loses power half-way through a straight fade and a tone does not, so the fade is corrected by how alike the two are.
    private static void CrossFade(ReadOnlySpan<float> leaving, Span<float> entering)
    {
        float shared = 0;
        float power = 1e-9f;
        for (int i = 0; i < entering.Length; i++)
        {
            shared += leaving[i] * entering[i];
            power += (leaving[i] * leaving[i] + entering[i] * entering[i]) / 2;
        }

        float unlikeness = 1 - Maths.Clamp01(shared / power);
        for (int i = 0; i < entering.Length; i++)
        {
            float t = (float)i / entering.Length;
            entering[i] = float.Lerp(leaving[i], entering[i], t) / MathF.Sqrt(1 - 2 * t * (1 - t) * unlikeness);
        }
    }

    private Signal Oscillate(Contour pitch, Func<float, float, float> wave)
    {
        double phase = 0;
        return Generate(time =>
        {
            float step = Math.Clamp(pitch[time] * Signal.SecondsPerSample, 1e-7f, 0.5f);
            phase = (phase + step) % 1;
            return wave((float)phase, step);
        });
    }

    private Signal Generate(Func<float, float> sampleAt)
    {
        float[] samples = new float[CountFor(_seconds)];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = sampleAt(i * Signal.SecondsPerSample);

        return new Signal(samples);
    }
}
