/*
 * Runs the catalogue of the spawn panel: one sub-panel per category button, with one card selected
 * across them. ShowCatalogue initializes on first use and opens the first category; after that the
 * category buttons switch, cover or uncover the content. Both a category change and a click on a
 * card end in Select, which moves the mark, tells the spawner what to spawn and raises the change.
 * Init and Dispose add and remove the same handlers on the sub-panels.
 */
using Game.Older;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;

public sealed partial class UISpawnPanel
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, ISpawnerSubPanel> _spawnSubPanels = [];
    [Authored] internal List<EntityCategory> _categories = [];
    [Authored] internal SceneObject _entitiesCategories = null!;
    [Authored] internal SceneObject _entitiesContentRoot = null!;
    [Authored] internal SceneObject _parametersButtonsRoot = null!;
    [Authored] internal ScrollView _itemsRoot = null!;
    [Authored] internal UIButton _hideEntitiesContentButton = null!;
    [Authored] internal UIButton _showEntitiesContentButton = null!;
    [Authored] internal SoundSource _selectedEntityChanged = null!;
    [Authored] internal SoundSource _categoryPanelClosed = null!;

    /// <summary>Stands in for the cards after the open category's button was pressed again.</summary>
    [Authored] internal SceneObject _cover = null!;

    /// <summary>
    /// Null until a category is first opened. It stays set while the content is folded or covered,
    /// so the same category can come back.
    /// </summary>
    private ISpawnerSubPanel? _curentSelectedSubCategory;
    private bool _isInitialized;

    public event Action<UIEntityItemButton?>? CurentSelectedObjectChanged;

    public event Action<UIEntityItemButton>? EntityItemClicked;

    public event Action<EntityCategory>? EntityCategoryChanged;

    public UIEntityItemButton? CurentSelectedEntity { get; private set; }

    public void Init()
    {
        _isInitialized = true;
        foreach ((UIHighlightedButton button, ISpawnerSubPanel subPanel) in _spawnSubPanels)
        {
            subPanel.Construct(_staticDataService, _analytics, _uiFactory, button);
            // Needs the button from Construct, so it comes after. It makes each category start
            // hidden and without a highlight.
            subPanel.Deactivate();
            button.ButtonClicked += SubCategoryButtonClicked;
            subPanel.NeedRefresh += SelectFirst;
            subPanel.ItemClicked += ItemClicked;
        }

        foreach (EntityCategory category in _categories)
        {
            category.Init();
            category.Selected += chosen => EntityCategoryChanged?.Invoke(chosen);
        }
    }

    public override void Dispose()
    {
        // Before Init the sub-panels have no button, and Deactivate would fail on it.
        if (!_isInitialized)
            return;

        _categories.ForEach(category => category.Dispose());
        foreach ((UIHighlightedButton button, ISpawnerSubPanel subPanel) in _spawnSubPanels)
        {
            button.ButtonClicked -= SubCategoryButtonClicked;
            subPanel.Deactivate();
            subPanel.NeedRefresh -= SelectFirst;
            subPanel.ItemClicked -= ItemClicked;
        }
    }

    public void HideEntitiesContentPanel() => ShowEntitiesContent(false);

    public void ShowEntitiesContentPanel() => ShowEntitiesContent(true);

    public void SetFirstSelectedObjectByCategory(ISpawnerSubPanel subPanel) => Select(subPanel.GetFirstItemButton());

    /// <summary>
    /// Does nothing for null, which stands for no former card or an empty category.
    /// </summary>
    private static void Mark(UIEntityItemButton? card, bool isSelected)
    {
        card?.ChangeState(isSelected ? UISpawnerObjectItemState.Selected : UISpawnerObjectItemState.Unselected);
        card?.SetHighlighted(isSelected);
    }

    private void ShowCatalogue()
    {
        if (!_isInitialized)
            Init();

        foreach (ISpawnerSubPanel subPanel in _spawnSubPanels.Values)
            subPanel.Refresh();
        // Opens a category only the first time, so a later showing keeps the category and the
        // selection. The list must hold at least one.
        if (_curentSelectedSubCategory is null)
            ActivateEntitiesCategory(_spawnSubPanels.GetAt(0).Value).Unawaited();
    }

    private void SubCategoryButtonClicked(UIButton button)
    {
        ISpawnerSubPanel subPanel = _spawnSubPanels[(UIHighlightedButton)button];
        // Pressing a category's button three times from another category opens it, covers it and
        // uncovers it again.
        if (subPanel != _curentSelectedSubCategory)
            ActivateEntitiesCategory(subPanel).Unawaited();
        else if (_entitiesContentRoot.IsActive)
            Cover();
        else
            ShowEntitiesContentPanel();
    }

    private async Task ActivateEntitiesCategory(ISpawnerSubPanel subPanel)
    {
        // The former category has to be closed before the field is overwritten, or its cards would
        // stay in view.
        _curentSelectedSubCategory?.Deactivate();
        _curentSelectedSubCategory = subPanel;
        ShowEntitiesContentPanel();
        await subPanel.Activate();
        // Waits for Activate, because on the first opening there are no cards to select until they
        // are built.
        SelectFirst();
    }

    /// <summary>
    /// Also answers a sub-panel's NeedRefresh. It needs an open category, since the field is used
    /// without a check for null.
    /// </summary>
    private void SelectFirst()
    {
        SetFirstSelectedObjectByCategory(_curentSelectedSubCategory!);
        _itemsRoot.ScrollToStart();
    }

    private void ItemClicked(UIEntityItemButton card)
    {
        // Selects before raising the event, so listeners already find the card in
        // CurentSelectedEntity and its entity set in the spawner.
        Select(card);
        EntityItemClicked?.Invoke(card);
    }

    private void Select(UIEntityItemButton? card)
    {
        // The former card may be gone by now, hence the check. It is unmarked before the new one
        // is marked, so a click on the card already selected leaves it marked.
        Mark(CurentSelectedEntity.IfAlive(), isSelected: false);
        Mark(CurentSelectedEntity = card, isSelected: true);
        // With no card, or a card for some other resource, the spawner keeps what it had.
        if (card?.Resource is ResourceEntity entity)
            _spawner.SetSpawningResource(entity);

        _selectedEntityChanged.Play();
        // Raised with null too, when the category has no card to select.
        CurentSelectedObjectChanged?.Invoke(card);
    }

    private void Fold(Action foldOrUnfold)
    {
        foldOrUnfold();
        _categoryPanelClosed.Play();
    }

    private void Cover()
    {
        HideEntitiesContentPanel();
        // Has to come after the hiding, which itself switches the cover off.
        _cover.SetActive(true);
    }

    /// <summary>
    /// Clears the cover in both directions, so only Cover leaves it showing. The hide and show
    /// buttons are opposites: just one of them is on.
    /// </summary>
    private void ShowEntitiesContent(bool isShown)
    {
        _cover.SetActive(false);
        _entitiesContentRoot.SetActive(isShown);
        _parametersButtonsRoot.SetActive(isShown);
        _hideEntitiesContentButton.SetActive(isShown);
        _showEntitiesContentButton.SetActive(!isShown);
    }
}
