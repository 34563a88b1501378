namespace Tarnwick.Engine.Audio;

/// <summary>A sound: one channel at <see cref="Mixer.SampleRate"/>. Its samples are only made once something has to hear them.</summary>
public sealed class SoundClip : Asset
{
    /// <summary>A synthesiser goes through megabytes of memory, and the other cores have the game to run.</summary>
    private static readonly TaskFactory OneAtATime = new(new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);

    private readonly Lazy<float[]> _samples;

    /// <param name="generate">Makes <paramref name="seconds"/> of samples. It may be called on any thread.</param>
    public SoundClip(string name, float seconds, Func<float[]> generate)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        AssetName = name;
        Length = seconds;
        _samples = new Lazy<float[]>(generate);

        // Made ahead of time, so that the first explosion does not cost a frame.
        if (Mixer.IsOpen)
            OneAtATime.StartNew(MakeAhead);
    }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public float[] Samples => _samples.Value;

    private void MakeAhead()
    {
        try
        {
            _ = Samples;
        }
        catch (Exception)
        {
            // The failure is remembered, and is thrown again on the main thread when the clip is played.
        }
    }
}
