namespace Tarnwick.Data.Sound;

using Tarnwick.Engine.Audio;

/// <summary>One layer of a sound being made. Every operation gives a new signal; layers are added with <c>+</c>.</summary>
public sealed class Signal(float[] samples)
{
    internal const float SecondsPerSample = 1f / Mixer.SampleRate;

    private const int SamplesPerFilterTuning = 16;

    private static readonly float[] RoomEchoes = [0.0297f, 0.0371f, 0.0411f, 0.0437f, 0.0613f, 0.0839f];

    private enum Band
    {
        Low,
        Middle,
        High,
    }

    internal float[] Samples { get; } = samples;

    public static Signal operator +(Signal first, Signal second) => first.Map((sample, i) => sample + second.Samples[i]);

    public static Signal operator *(Signal first, Signal second) => first.Map((sample, i) => sample * second.Samples[i]);

    public static Signal operator *(Signal signal, Contour gain) => signal.Map((sample, i) => sample * gain[i * SecondsPerSample]);

    /// <summary>Rises quickly, then dies away: after <paramref name="seconds"/> a hundredth is left.</summary>
    public Signal Decay(float seconds, float attack = 0.001f) =>
        this * new Contour(time => time < attack ? time / attack : MathF.Pow(0.01f, (time - attack) / seconds));

    /// <summary>Rises smoothly to a peak at one time and is gone at another.</summary>
    public Signal Swell(float peak, float end)
    {
        var ramp = Contour.Through((0, 0), (peak, 1), (end, 0));
        return this * ramp * ramp;
    }

    public Signal Delay(float seconds)
    {
        int shift = (int)(seconds * Mixer.SampleRate);
        return Map((_, i) => i < shift ? 0 : Samples[i - shift]);
    }

    public Signal LowPass(Contour cutOff, float resonance = 0.7f) => Filter(Band.Low, cutOff, resonance);

    public Signal HighPass(Contour cutOff, float resonance = 0.7f) => Filter(Band.High, cutOff, resonance);

    public Signal BandPass(Contour centre, float resonance = 2) => Filter(Band.Middle, centre, resonance);

    /// <summary>Scales the loudest sample to this, which makes layers easy to balance after filtering.</summary>
    public Signal Level(float peak = 1)
    {
        float loudest = 1e-9f;
        foreach (float sample in Samples)
            loudest = MathF.Max(loudest, MathF.Abs(sample));

        return Map((sample, _) => sample * peak / loudest);
    }

    /// <summary>Squashes the peaks, for grit and weight. 1 is mild and 10 is harsh.</summary>
    public Signal Drive(float amount) => Level().Map((sample, _) => MathF.Tanh(sample * amount));

    /// <summary>Adds a tail of dull echoes that lasts about this long.</summary>
    public Signal Reverb(float seconds, float share = 0.3f)
    {
        Signal tail = RoomEchoes.Select(gap => Delay(gap).Echo(gap, MathF.Pow(0.01f, gap / seconds))).Aggregate((sum, echo) => sum + echo);
        return this + tail.LowPass(2500) * (share / 2);
    }

    /// <summary>Repeats the signal every <paramref name="gap"/> seconds, each time at this share of the last.</summary>
    public Signal Echo(float gap, float feedback)
    {
        int shift = Math.Max(1, (int)(gap * Mixer.SampleRate));
        float[] result = [.. Samples];
        for (int i = shift; i < result.Length; i++)
            result[i] += result[i - shift] * feedback;

        return new Signal(result);
    }

    private Signal Map(Func<float, int, float> change)
    {
        float[] result = new float[Samples.Length];
        for (int i = 0; i < result.Length; i++)
            result[i] = change(Samples[i], i);

        return new Signal(result);
    }

    // A state-variable filter with trapezoidal integrators, which stays stable however fast it is swept.
    private Signal Filter(Band band, Contour frequency, float resonance)
    {
        float damping = 1 / resonance;
        float tuning = 0;
        float middleState = 0;
        float lowState = 0;
        return Map((sample, i) =>
        {
            if (i % SamplesPerFilterTuning == 0)
                tuning = MathF.Tan(MathF.PI * Math.Clamp(frequency[i * SecondsPerSample] * SecondsPerSample, 0.0001f, 0.45f));

            float middle = (middleState + tuning * (sample - lowState)) / (1 + tuning * (tuning + damping));
            float low = lowState + tuning * middle;
            middleState = 2 * middle - middleState;
            lowState = 2 * low - lowState;
            return band switch
            {
                Band.Low => low,
                Band.Middle => middle * damping,
                _ => sample - damping * middle - low,
            };
        });
    }
}
