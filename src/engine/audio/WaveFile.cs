/*
 * Writes a 44-byte header and then the samples in one forward pass, so the sizes are worked out
 * from the sample count beforehand.
 */
namespace Tarnwick.Engine.Audio;

/// <summary>Encodes samples as a 16-bit WAV file, to listen to or measure outside the game.</summary>
public static class WaveFile
{
    /// <summary>
    /// Bytes that follow the RIFF size field, before the samples: 4 for WAVE, 8 + 16 for the format
    /// chunk, 8 for the data chunk's tag and size.
    /// </summary>
    private const int HeaderAfterSize = 36;
    private const int FormatSize = 16;
    private const short UncompressedFormat = 1;

    public static byte[] Encode(ReadOnlySpan<float> samples, int channels = 1)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        // The span holds all channels interleaved, so its length is not multiplied by the channel
        // count.
        int dataSize = samples.Length * sizeof(short);
        writer.Write("RIFF"u8);
        writer.Write(HeaderAfterSize + dataSize);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatSize);
        writer.Write(UncompressedFormat);
        writer.Write((short)channels);
        writer.Write(Mixer.SampleRate);
        writer.Write(Mixer.SampleRate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write((short)(sizeof(short) * 8));
        writer.Write("data"u8);
        writer.Write(dataSize);
        // Clamped first, as a louder sample would not fit a short; 1 becomes 32767 and -1 becomes
        // -32767.
        foreach (float sample in samples)
            writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));

        return stream.ToArray();
    }
}
