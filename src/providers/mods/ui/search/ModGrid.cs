namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>A card for each result of a search. Cards are kept and given other mods.</summary>
public sealed class ModGrid : Component
{
    /// <summary>How near the end of the list, in canvas units, the next page is asked for.</summary>
    private const float Lookahead = 400f;

    [Authored] internal ModSearch _search = null!;
    [Authored] internal ModView _cardTemplate = null!;
    [Authored] internal ScrollView? _scroll;

    private readonly List<ModView> _cards = [];

    public event Action<ModView>? CardCreated;

    public IReadOnlyList<ModView> Cards => _cards;

    protected override void WhenEnabled()
    {
        _search.Updated += Fill;
        Fill();
    }

    protected override void WhenDisabled() => _search.Updated -= Fill;

    protected override void EachFrame()
    {
        if (_scroll is not null && _scroll.Range.Y - _scroll.Position.Y < Lookahead)
            _search.LoadMore();
    }

    private void Fill()
    {
        if (_search.IsSearching)
            _scroll?.ScrollToStart();

        while (_cards.Count < _search.Results.Count)
        {
            _cards.Add(SceneDirector.SceneContainer.Instantiate(_cardTemplate, Transform));
            CardCreated?.Invoke(_cards[^1]);
        }

        foreach ((int index, ModView card) in _cards.Index())
        {
            Mod? mod = _search.Results.ElementAtOrDefault(index);
            card.SceneObject.SetActive(mod is not null);
            card.Show(mod);
        }
    }
}
