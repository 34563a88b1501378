using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>
/// The catalogue grid: the cards of one category at a time, of which one is selected. What a pick is used for is up to its owner.
/// </summary>
public sealed partial class UIEntitiesGrid : Component
{
    [Authored] internal Transform _contentRoot = null!;

    private readonly OrderedDictionary<UIHighlightedButton, IResource> _resourceEntityButtons = [];
    private StaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;

    /// <summary>The flag is true when the grid made the selection itself, and false for a click.</summary>
    public event Action<UIHighlightedButton, IResource?, bool>? SelectedItemChanged;

    public event Action<UIHighlightedButton, IResource?>? ItemClicked;

    public event Action<IResource?>? ButtonClicked;

    /// <summary>All cards of the category are there.</summary>
    public event Action<ResourceTag>? CathegotyUpdated;

    public event Action? OnOpened;

    public event Action? OnClosed;

    public (UIHighlightedButton? Card, IResource? Resource) CurrentSelectedResource { get; private set; }

    public ResourceTag LastShownResourceTag { get; private set; } = ResourceTag.None;

    /// <summary>Every card, shown or not, oldest first.</summary>
    public IReadOnlyList<KeyValuePair<UIHighlightedButton, IResource>> ResourceButtons => _resourceEntityButtons;

    public void Construct(StaticDataService staticDataService, UIFactory uiFactory) =>
        (_staticDataService, _uiFactory) = (staticDataService, uiFactory);

    /// <summary>Whether the descriptor's card shows in its categories.</summary>
    public static bool IsOffered(ResourceEntity entity) =>
        entity is { Excluded: false, LacksItsMod: false, ResourceState: not ResourceState.Hidden };

    /// <param name="selectFirstEntity">Selects the oldest card of the whole grid, whatever its category.</param>
    public async Task ShowEntitiesByTag(ResourceTag resourceTag, bool selectFirstEntity)
    {
        await CreateCards(resourceTag);
        ShowSpecificEntities(resourceTag, selectFirstEntity);
        LastShownResourceTag = resourceTag;
        await UpdateDynamicEntities(resourceTag);
    }

    /// <summary>Shows a category and selects the first card, with the loading panel up meanwhile.</summary>
    public async Task LoadAndSelectFirst(ResourceTag resourceTag, UIPanel loadingPanel)
    {
        loadingPanel.Show();
        try
        {
            await ShowEntitiesByTag(resourceTag, selectFirstEntity: true);
        }
        finally
        {
            loadingPanel.IfAlive()?.Hide();
        }
    }

    public void UpdateButtonsStateByResourceStates()
    {
        foreach (UIEntityItemButton card in _resourceEntityButtons.Keys.OfType<UIEntityItemButton>())
            card.UpdateState();
    }

    public void HideAll()
    {
        foreach (UIHighlightedButton card in _resourceEntityButtons.Keys)
            card.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        StickmanDatabase.Changed += StickmanDatabaseOnChanged;
        OnOpened?.Invoke();
    }

    protected override void WhenDisabled()
    {
        StickmanDatabase.Changed -= StickmanDatabaseOnChanged;
        OnClosed?.Invoke();
    }

    protected override void WhenDestroyed()
    {
        foreach (UIHighlightedButton card in _resourceEntityButtons.Keys)
            card.ButtonClicked -= CardClicked;
    }

    private static bool BelongsTo(IResource resource, ResourceTag tag) =>
        resource is ResourceEntity entity && IsOffered(entity) && entity.ResourceTags.Contains(tag);

    private bool HasCard(IResource resource) => _resourceEntityButtons.ContainsValue(resource);

    private async Task CreateCards(ResourceTag tag)
    {
        foreach (ResourceEntity entity in _staticDataService.GetEntitiesByTag(tag).Where(entity => !HasCard(entity)))
        {
            UIEntityItemButton card = await _uiFactory.CreateEntityItem(entity, _contentRoot, rounded: true);
            card.UpdateState();
            Register(card, entity);
        }
    }

    /// <summary>The card is hidden until its category is shown.</summary>
    private void Register(UIHighlightedButton card, IResource resource)
    {
        card.SetActive(false);
        card.ButtonClicked += CardClicked;
        _resourceEntityButtons.Add(card, resource);
    }

    private void ShowSpecificEntities(ResourceTag tag, bool selectFirst)
    {
        foreach ((UIHighlightedButton card, IResource resource) in _resourceEntityButtons)
            card.SetActive(BelongsTo(resource, tag));

        if (tag != LastShownResourceTag)
            GetInChildren<ScrollView>()?.Position = Vector2.Zero;
        if (selectFirst && ResourceButtons is [var first, ..])
            SetSelectedItem(first.Key, first.Value, selectFirst: true);
    }

    private void SetSelectedItem(UIHighlightedButton card, IResource? resource, bool selectFirst)
    {
        CurrentSelectedResource.Card.IfAlive()?.Unhighlight();
        CurrentSelectedResource = (card, resource);
        card.Highlight();
        SelectedItemChanged?.Invoke(card, resource, selectFirst);
    }

    private void CardClicked(UIButton button)
    {
        var card = (UIHighlightedButton)button;
        IResource? resource = _resourceEntityButtons.GetValueOrDefault(card);
        SetSelectedItem(card, resource, selectFirst: false);
        ItemClicked?.Invoke(card, resource);
        ButtonClicked?.Invoke(resource);
    }
}
