namespace Tarnwick.Providers.Mods;

/// <summary>Everything that the service knows of one player. A mod's figures are the sums over these.</summary>
public sealed class PlayerRecord
{
    /// <summary>Absent until the player has accepted the terms.</summary>
    public ModUser? Account { get; set; }

    public HashSet<long> Downloaded { get; init; } = [];

    public HashSet<long> Subscriptions { get; init; } = [];

    public HashSet<long> FollowedUsers { get; init; } = [];

    public Dictionary<long, ModRating> Ratings { get; init; } = [];

    /// <summary>The reason given for each mod that the player has reported.</summary>
    public Dictionary<long, string> Reports { get; init; } = [];
}

public enum ModRating
{
    None,
    Positive,
    Negative,
}
