namespace Tarnwick.Scenarios.Reliability;

using System.Text;

/// <summary>Spoils sound files, by accident as a disk does and on purpose as a stranger might. One seed always spoils them alike.</summary>
internal sealed partial class Mutator(Random random, IReadOnlyList<string> knownIds)
{
    private readonly List<string> _done = [];

    /// <summary>What was done since this was last asked.</summary>
    public string TakeNotes()
    {
        string notes = string.Join("; ", _done);
        _done.Clear();
        return notes;
    }

    public bool OneIn(int times) => random.Next(times) == 0;

    public T Any<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>Mostly keeps the text well formed, as only such a file gets past the parser.</summary>
    public byte[] Json(string sound) =>
        Bloats ? BloatedJson(sound) : OneIn(4) ? Bytes(Encoding.UTF8.GetBytes(sound)) : Encoding.UTF8.GetBytes(Restructure(sound));

    public byte[] Bytes(byte[] sound)
    {
        int at = random.Next(sound.Length), length = random.Next(1, Math.Min(64, sound.Length - at) + 1);
        return random.Next(12) switch
        {
            0 or 1 => Noted($"cut off at {at}", sound[..at]),
            2 => Noted($"{length} bytes dropped at {at}", [.. sound[..at], .. sound[(at + length)..]]),
            3 => Noted($"spliced at {at}", [.. sound[..at], .. sound[random.Next(sound.Length)..]]),
            4 => Noted($"{length} zeros at {at}", [.. sound[..at], .. new byte[length], .. sound[(at + length)..]]),
            5 => Noted($"{length} stray bytes at {at}", [.. sound[..at], .. Noise(length), .. sound[at..]]),
            6 => Noted("replaced", Any<byte[]>([[], Noise(200), "null"u8.ToArray(), [.. Enumerable.Repeat((byte)'[', 100_000)]])),
            _ => Flipped(sound),
        };
    }

    private byte[] Flipped(byte[] sound)
    {
        byte[] bytes = [.. sound];
        for (int left = random.Next(1, 5); left > 0; left--)
        {
            int at = random.Next(bytes.Length);
            bytes[at] ^= (byte)(1 << random.Next(8));
            _done.Add($"byte {at} = {bytes[at]}");
        }

        return bytes;
    }

    private byte[] Noise(int length)
    {
        byte[] bytes = new byte[length];
        random.NextBytes(bytes);
        return bytes;
    }

    private byte[] Noted(string note, byte[] bytes)
    {
        _done.Add(note);
        return bytes;
    }
}
