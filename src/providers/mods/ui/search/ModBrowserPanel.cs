/*
 * Redraws what surrounds the cards from the state of one ModSearch. Typed text goes to the search
 * through ApplyText, the search raises Updated, and Refresh reads the whole state afresh, so the
 * panel keeps no copy of it. The subscriptions last only while the panel is enabled.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>
/// What surrounds the browser's cards: the search field, the banner, the heading, and the notices of an empty or failed search.
/// </summary>
public sealed class ModBrowserPanel : Component
{
    [Authored] internal ModSearch _search = null!;
    [Authored] internal TextField _searchField = null!;
    [Authored] internal ModView _banner = null!;
    [Authored] internal Label _heading = null!;
    [Authored] internal Label _count = null!;
    [Authored] internal SceneObject _leaveCreator = null!;
    [Authored] internal SceneObject _searching = null!;
    [Authored] internal SceneObject _empty = null!;
    [Authored] internal Label _emptyAdvice = null!;
    [Authored] internal SceneObject _failed = null!;
    [Authored] internal Label _failure = null!;
    /// <summary>
    /// Needs an entry for each shelf the search may be set to, since Refresh indexes it directly
    /// and a missing key throws.
    /// </summary>
    [Authored] internal Dictionary<ModShelf, ShelfTexts> _shelves = [];

    protected override void WhenEnabled()
    {
        _search.Updated += Refresh;
        _searchField.ValueChanged += _search.ApplyText;
        // Restart raises Updated before it asks for anything, so with Refresh subscribed first
        // this call already paints the searching state.
        _search.Restart();
        ModClient.Current.Started += _search.Restart;
    }

    protected override void WhenDisabled()
    {
        _search.Updated -= Refresh;
        _searchField.ValueChanged -= _search.ApplyText;
        ModClient.Current.Started -= _search.Restart;
    }

    private void Refresh()
    {
        (ShelfTexts? shelf, Mod? first) = (_shelves[_search.Shelf], _search.Results.ElementAtOrDefault(0));
        bool hasBanner = first is not null && _search is { Shelf: ModShelf.Featured, IsNarrowed: false };
        _banner.SceneObject.SetActive(hasBanner);
        _banner.Show(hasBanner ? first : null);

        // The search keeps trimmed text. Comparing trimmed text leaves the field alone when the
        // player has typed "tree " and the search holds "tree".
        if (_searchField.Text.Trim() != _search.Text)
            _searchField.SetQuietly(_search.Text);

        _heading.Text = _search.Creator is { } creator ? $"By {creator.Name}"
            : _search.Text.Length > 0 ? $"Results for \"{_search.Text}\"" : shelf.Heading;
        _count.Text = _search.Total switch { 0 => "", 1 => "1 mod", var total => $"{total} mods" };
        _leaveCreator.SetActive(_search.Creator is not null);

        _searching.SetActive(_search.IsSearching);
        // Both notices need an empty list, so an error on a later page leaves the cards standing
        // without one.
        _empty.SetActive(first is null && _search is { IsSearching: false, Error: null });
        _emptyAdvice.Text = _search.IsNarrowed ? "Nothing matches. Try other words, or another tag." : shelf.AdviceWhenEmpty;
        _failed.SetActive(first is null && _search.Error is not null);
        _failure.Text = _search.Error?.Message ?? "";
    }

    [Shared]
    internal sealed record ShelfTexts(string Heading, string AdviceWhenEmpty);
}
