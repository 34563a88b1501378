namespace Tarnwick.Engine.Animation;

/// <summary>The name of a parameter, state or tag, hashed. A string converts to it; keep one in a static field to hash only once.</summary>
public readonly record struct MotionId
{
    private const uint HashSeed = 2166136261;
    private const uint HashPrime = 16777619;

    private readonly uint _hash;
    private readonly string? _name;

    public MotionId(string name)
    {
        _name = name;
        _hash = HashSeed;
        foreach (char letter in name)
            _hash = (_hash ^ letter) * HashPrime;
    }

    public bool IsNone => _name is null;

    public static implicit operator MotionId(string name) => new(name);

    public bool Equals(MotionId other) => _hash == other._hash;

    public override int GetHashCode() => (int)_hash;

    public override string ToString() => _name ?? "";
}
