namespace Tarnwick.Data.People;

/// <summary>What kind of person <see cref="PersonTemplate"/> is to build.</summary>
public sealed record PersonOptions(Mannequin Mannequin)
{
    public string Name { get; init; } = "Person";

    /// <summary>Tags the body as the player's own.</summary>
    public bool IsPlayer { get; init; }

    /// <summary>Flies, has laser eyes, and dashes instead of punching.</summary>
    public bool IsSuperHuman { get; init; }

    public bool HasRope { get; init; }

    /// <summary>Grows to a giant's size on arrival, and is not felled by bullets.</summary>
    public bool IsGiant { get; init; }

    /// <summary>Other looks, among which a descriptor's races choose.</summary>
    public IReadOnlyList<(Race Race, Mannequin Mannequin)> Skins { get; init; } = [];

    public float VoicePitch { get; init; } = 1f;

    public int Health { get; init; } = 100;

    /// <summary>Fast, or whoever strikes first would never let the other strike back.</summary>
    public float FlinchSpeed { get; init; } = 2f;
}
