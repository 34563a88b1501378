/*
 * Holds what a mod search asks for and gathers its results page by page. A change of criteria ends
 * in Restart, which empties the list, builds a query from the current state and fetches its first
 * page. LoadMore sends the same query with the next page number. Fetch raises Updated before the
 * request and again after an answer that is still wanted, and listeners read the new state from
 * the properties.
 */
namespace Tarnwick.Providers.Mods.UI;

/// <summary>A list of mods that is being looked at: what was asked for, and what has come so far.</summary>
public sealed class ModSearch : Component
{
    private readonly List<Mod> _results = [];

    private ModQuery _query = new();
    /// <summary>
    /// Once set, this outranks the creator and the shelf in MakeQuery.
    /// </summary>
    private Mod? _dependant;
    /// <summary>
    /// The number of the newest fetch, by which Fetch recognises an answer that has been overtaken.
    /// </summary>
    private int _request;

    public event Action? Updated;

    /// <summary>The browser's main search, while the browser is open.</summary>
    public static ModSearch? Default => ModPanels.Find<ModSearch>();

    public ModShelf Shelf { get; private set; }

    public string Text { get; private set; } = "";

    public IReadOnlyList<string> Tags { get; private set; } = [];

    /// <summary>Set while the list is narrowed to one user's mods.</summary>
    public ModUser? Creator { get; private set; }

    public IReadOnlyList<Mod> Results => _results;

    public int Total { get; private set; }

    public ModError? Error { get; private set; }

    public bool IsSearching { get; private set; }

    public bool IsLoadingMore { get; private set; }

    public bool IsNarrowed => Text.Length > 0 || Tags.Count > 0 || Creator is not null;

    private static ModClient Client => ModClient.Current;

    public void ShowShelf(ModShelf shelf)
    {
        (Shelf, Creator) = (shelf, null);
        Restart();
    }

    public void ApplyText(string text)
    {
        Text = text.Trim();
        Restart();
    }

    public void ApplyTags(IEnumerable<string> tags)
    {
        Tags = [.. tags];
        Restart();
    }

    /// <summary>
    /// Null goes back to the shelf's own list. The text is cleared either way, but the tags stay.
    /// </summary>
    public void ShowModsOf(ModUser? creator)
    {
        (Creator, Text) = (creator, "");
        Restart();
    }

    public void ShowDependenciesOf(Mod mod)
    {
        if (_dependant == mod)
            return;

        _dependant = mod;
        Restart();
    }

    public void Restart()
    {
        _results.Clear();
        (_query, Total, Error, IsSearching, IsLoadingMore) = (MakeQuery(), 0, null, true, false);
        // Fetch raises Updated before it first waits, so the reset above has to be complete by now
        // or listeners would see old results under the new query.
        Fetch().Unawaited();
    }

    /// <summary>Fetches the next page, if there is one.</summary>
    public void LoadMore()
    {
        // Pages count from 0. With 20 to a page and a total of 45, pages 1 and 2 are fetched, and
        // then 3 * 20 >= 45 stops it. The flags matter because ModGrid may call this each frame.
        // After an error only a Restart gets past this check.
        if (IsSearching || IsLoadingMore || Error is not null || (_query.Page + 1) * _query.PageSize >= Total)
            return;

        (_query, IsLoadingMore) = (_query with { Page = _query.Page + 1 }, true);
        Fetch().Unawaited();
    }

    private ModQuery MakeQuery()
    {
        var query = new ModQuery { Text = Text, Tags = Tags, Sort = ModSort.Newest };
        ModQuery own = query with { Creators = Client.User is { } user ? [user.Id] : [] };
        // The first matching arm wins: dependencies, then creator, then shelf. Recent and Library
        // fall through to the plain query, newest first.
        return Shelf switch
        {
            _ when _dependant is not null => query with { Ids = _dependant.Listing.Dependencies },
            _ when Creator is not null => query with { Creators = [Creator.Id] },
            ModShelf.Featured => query with { Sort = ModSort.Featured },
            ModShelf.Recommended => query with { Sort = ModSort.Rating },
            ModShelf.Trending => query with { Sort = ModSort.Downloads },
            ModShelf.Favorites => query with { Ids = [.. Client.LikedMods] },
            ModShelf.Follows => query with { Creators = [.. Client.FollowedUsers] },
            ModShelf.Approved => own with { Review = ModReview.Approved },
            ModShelf.InReview => own with { Review = ModReview.InReview },
            ModShelf.Declined => own with { Review = ModReview.Declined },
            _ => query,
        };
    }

    private async Task Fetch()
    {
        int request = ++_request;
        Updated?.Invoke();
        (ModPage<Mod>? page, ModError? error) =
            Shelf == ModShelf.Library && Creator is null ? Client.SearchLibrary(_query) : await Client.Search(_query);
        // A newer fetch may have begun during the wait, or the component may be gone. Going on
        // would mix the answers of two queries.
        if (request != _request || !this.IsAlive())
            return;

        // Except skips mods already listed, should a later page repeat them. Without a page
        // nothing is added and Total stays as it was.
        _results.AddRange([.. page?.Mods.Except(_results) ?? []]);
        (Total, Error, IsSearching, IsLoadingMore) = (page?.Total ?? Total, error, false, false);
        Updated?.Invoke();
    }
}
