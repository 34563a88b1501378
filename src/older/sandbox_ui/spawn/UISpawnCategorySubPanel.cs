/*
 * Keeps the cards of one spawn category, made once and then shown or hidden. Construct has to come
 * first, as both Activate and Deactivate use the button it hands over. Activate awaits the build,
 * shows the content and refreshes the cards; derived classes supply BuildItems, usually through
 * AddItems. A click on a card reaches ItemClicked only while the category is open.
 */
using Game.Older;

/// <summary>Makes a category's cards when it is first opened, and reports clicks on them while it is open.</summary>
public abstract class UISpawnCategorySubPanel : ISpawnerSubPanel
{
    [Authored] internal string _name = "";
    [Authored] internal SceneObject _root = null!;

    private UIHighlightedButton _button = null!;
    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    /// <summary>
    /// Kept after the build has finished, as the sign that the cards exist.
    /// </summary>
    private Task? _building;
    private bool _isOpen;

    public event Action? NeedRefresh;

    public event Action<UIEntityItemButton>? ItemClicked;

    protected List<UIEntityItemButton> UIItems { get; } = [];

    protected IAnalyticsService AnalyticsService { get; private set; } = null!;

    public void Construct(
        IStaticDataService staticDataService, IAnalyticsService analytics, UIFactory uiFactory, UIHighlightedButton button) =>
        (_staticDataService, AnalyticsService, _uiFactory, _button) = (staticDataService, analytics, uiFactory, button);

    public async Task Activate()
    {
        _isOpen = true;
        // A call made during the build awaits the same task, and a later one goes straight on.
        // Starting a new build each time would double the cards.
        await (_building ??= BuildItems());
        ShowContent(true);
        Refresh();
        AnalyticsService.SendSandboxSpawnPanelOpenedEvent(_name);
    }

    public void Deactivate()
    {
        _isOpen = false;
        ShowContent(false);
    }

    public void Refresh() => UIItems.ForEach(item => item.Refresh());

    /// <summary>
    /// Null when the category has no cards, or none yet.
    /// </summary>
    public virtual UIEntityItemButton? GetFirstItemButton() => UIItems.FirstOrDefault();

    protected abstract Task BuildItems();

    protected virtual void ShowContent(bool isShown)
    {
        _button.SetHighlighted(isShown);
        _root.SetActive(isShown);
    }

    protected void RaiseNeedRefresh() => NeedRefresh?.Invoke();

    /// <summary>Makes a card for each descriptor that fits, in the catalogue's order.</summary>
    protected async Task<List<UIEntityItemButton>> AddItems(Predicate<ResourceEntity> fits, Func<ResourceEntity, Transform> parentOf)
    {
        // Marks where this call's cards begin. With 4 cards there and 3 added, the result holds
        // those at 4 to 6.
        int first = UIItems.Count;
        foreach (ResourceEntity entity in _staticDataService.GetAllEntitiesData().FindAll(fits))
        {
            // Awaited one at a time, which keeps the cards in order.
            UIEntityItemButton item = await _uiFactory.CreateEntityItem(entity, parentOf(entity), rounded: false);
            item.ButtonClicked += _ => Report(item);
            UIItems.Add(item);
        }

        return UIItems[first..];
    }

    private void Report(UIEntityItemButton item)
    {
        // Deactivate leaves the cards' handlers on, so this flag is what silences a closed
        // category.
        if (_isOpen)
            ItemClicked?.Invoke(item);
    }
}
