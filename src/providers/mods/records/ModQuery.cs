namespace Tarnwick.Providers.Mods;

/// <summary>Which mods to list. Whatever is left unset does not narrow the list.</summary>
[Shared]
public sealed record ModQuery
{
    /// <summary>Counted from 0.</summary>
    public int Page { get; init; }

    public int PageSize { get; init; } = 24;

    public ModSort Sort { get; init; }

    public string Text { get; init; } = "";

    /// <summary>A mod must carry all of them.</summary>
    public IReadOnlyList<string> Tags { get; init; } = [];

    public IReadOnlyCollection<long>? Ids { get; init; }

    public IReadOnlyCollection<long>? Creators { get; init; }

    public ModReview? Review { get; init; }

    public ModPage<ModListing> Apply(IEnumerable<ModListing> mods)
    {
        List<ModListing> found =
            [.. mods.Where(Matches).OrderByDescending(Rank).ThenByDescending(mod => mod.Published).ThenBy(mod => mod.Id)];
        return new ModPage<ModListing>([.. found.Skip(Page * PageSize).Take(PageSize)], found.Count);
    }

    private bool Matches(ModListing mod) =>
        Tags.All(mod.Tags.Contains)
        && Ids?.Contains(mod.Id) != false
        && Creators?.Contains(mod.Creator.Id) != false
        && (Review ?? mod.Review) == mod.Review
        && Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).All(word =>
            $"{mod.Name} {mod.Summary} {mod.Creator.Name} {string.Join(' ', mod.Tags)}".Contains(word, StringComparison.OrdinalIgnoreCase));

    private long Rank(ModListing mod) => Sort switch
    {
        ModSort.Featured => mod.Prominence,
        ModSort.Rating => mod.Likes - mod.Dislikes,
        ModSort.Downloads => mod.Downloads,
        _ => 0,
    };
}

/// <summary>Each puts the highest first, and of equals the newest.</summary>
public enum ModSort
{
    Featured,
    Rating,
    Newest,
    Downloads,
}

/// <summary>One page of a search, and how many mods there are on all its pages.</summary>
public sealed record ModPage<T>(IReadOnlyList<T> Mods, int Total);
