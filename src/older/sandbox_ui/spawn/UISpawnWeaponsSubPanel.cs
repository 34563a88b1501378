/*
 * Builds the cards of several tabs under one shared root and shows one tab's cards at a time.
 * BuildItems fills the groups in turn, then wires their buttons and opens the first, so the list
 * needs at least one group. A later click goes through ShowOnly, is reported, and ends in a
 * refresh.
 */
using Game.Older;

/// <summary>A category with a tab for each of several kinds of entity, of which one shows at a time.</summary>
public sealed class UISpawnWeaponsSubPanel : UISpawnCategorySubPanel
{
    [Authored] internal Transform _entitiesRoot = null!;
    [Authored] internal SceneObject _subCategoryButtonsRoot = null!;
    [Authored] internal List<SubGroup> _subGroups = [];

    public static bool IsOffered(ResourceEntity entity) => entity is { EntityStatus: not EntityStatus.Hidden, LockedForSandbox: false };

    /// <summary>
    /// Null while no tab is active, and also when the active tab has no cards.
    /// </summary>
    public override UIEntityItemButton? GetFirstItemButton() => _subGroups.Find(group => group.IsActive)?.UIItems.FirstOrDefault();

    protected override async Task BuildItems()
    {
        foreach (SubGroup group in _subGroups)
            group.Construct(await AddItems(entity => entity.EntityType == group.EntityType && IsOffered(entity), _ => _entitiesRoot));

        // The panel can be destroyed while the cards are awaited, in which case nothing is left to
        // wire.
        if (!_root.IsAlive())
            return;

        _subGroups.ForEach(group => group.GroupButton.ButtonClicked += _ => SubGroupButtonPressed(group));
        ShowOnly(_subGroups[0]);
    }

    protected override void ShowContent(bool isShown)
    {
        _subCategoryButtonsRoot.SetActive(isShown);
        base.ShowContent(isShown);
    }

    private void SubGroupButtonPressed(SubGroup group)
    {
        ShowOnly(group);
        AnalyticsService.SendSandboxSpawnSubPanelOpenedEvent(group.EntityType.ToString());
        RaiseNeedRefresh();
        Refresh();
    }

    private void ShowOnly(SubGroup chosen) => _subGroups.ForEach(group => group.SetActive(group == chosen));

    /// <summary>One tab and its cards.</summary>
    public sealed class SubGroup
    {
        public EntityType EntityType;
        public UIHighlightedButton GroupButton = null!;

        public bool IsActive { get; private set; }

        public List<UIEntityItemButton> UIItems { get; private set; } = [];

        public void Construct(List<UIEntityItemButton> uiItems) => UIItems = uiItems;

        public void SetActive(bool isActive)
        {
            // Cards share a root, so each is switched singly instead of hiding a parent.
            UIItems.ForEach(item => item.SetActive(isActive));
            GroupButton.SetHighlighted(isActive);
            IsActive = isActive;
        }
    }
}
