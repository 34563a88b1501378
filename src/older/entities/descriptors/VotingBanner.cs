using Game.Older;

/// <summary>Two entities that players choose between.</summary>
public sealed class VotingBanner : Asset
{
    public required ResourceEntity FirstEntity { get; set; }

    public required ResourceEntity SecondEntity { get; set; }
}
