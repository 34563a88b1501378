/*
 * Switches between category sub-panels and passes on what is picked in the shared grid. Show
 * renews the subscriptions and opens the last chosen category, or else the default one.
 * OnCategoryButtonClicked swaps the sub-panels, follows the new one for sub-category changes and
 * publishes its tag through CategoryChanged. A clicked card goes to the quick row, then
 * ItemSelected is raised. Construct must come before Show, Hide and destruction, since Unsubscribe
 * uses the data service.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The spawn catalogue: top-level categories, each with a sub-panel over one shared grid. A pick goes to the quick row.</summary>
public class UISandboxEntitiesGrid : UIPanel
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIQuickSpawnPanel? _quickSpawnPanel;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _selectCategoryButtons = [];
    [Authored] internal UIHighlightedButton? _defaultCategoryButton;

    /// <summary>
    /// Hide leaves this set, so the next Show returns to the same category.
    /// </summary>
    private UIHighlightedButton? _selectedCategoryButton;
    private UIEntitiesCategoryPanel? _subscribedCategoryPanel;
    private PersistentDataService _persistentDataService = null!;

    public event Action? ItemSelected;

    public Callback<ResourceTag> CategoryChanged { get; set; } = new();

    public virtual void Construct(PersistentDataService persistentDataService) => _persistentDataService = persistentDataService;

    public override void Show()
    {
        base.Show();
        // Dropping the handlers first keeps a repeated Show from attaching them twice, which would
        // handle each click twice.
        Unsubscribe();
        _persistentDataService.PersistentDataChanged += _entitiesGrid.UpdateButtonsStateByResourceStates;
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
        {
            button.Unhighlight();
            button.ButtonClicked += OnCategoryButtonClicked;
        }

        // With no authored default, the first category in order becomes the default. If there are
        // no categories, none is opened.
        _defaultCategoryButton ??= _selectCategoryButtons.Keys.FirstOrDefault();
        if ((_selectedCategoryButton ?? _defaultCategoryButton) is { } chosen)
            OnCategoryButtonClicked(chosen);

        _entitiesGrid.ItemClicked += EntitiesGridOnItemClicked;
        _entitiesGrid.UpdateButtonsStateByResourceStates();
    }

    public override void Hide()
    {
        Unsubscribe();
        _entitiesGrid.HideAll();
        base.Hide();
    }

    public void OnCategoryButtonClicked(UIButton newButton)
    {
        // A click on the category that is already selected also passes here, so its panel is
        // hidden and then shown again.
        if (_selectedCategoryButton is not null)
        {
            _selectedCategoryButton.Unhighlight();
            _selectCategoryButtons.GetValueOrDefault(_selectedCategoryButton)?.Hide();
        }

        _selectedCategoryButton = (UIHighlightedButton)newButton;
        _selectedCategoryButton.Highlight();

        UIPanel? panel = _selectCategoryButtons.GetValueOrDefault(_selectedCategoryButton);
        // Following starts before panel.Show, so a tag change raised while the panel opens is
        // already forwarded. A panel of another type is not followed, and ResourceTag.None is
        // published for it.
        Follow(panel as UIEntitiesCategoryPanel);
        CategoryChanged.Invoke(_subscribedCategoryPanel?.SelectedTag ?? ResourceTag.None);
        panel?.Show();
    }

    public void OnSubCategoryChanged(ResourceTag tag) => CategoryChanged.Invoke(tag);

    protected virtual void EntitiesGridOnItemClicked(UIHighlightedButton card, IResource? resource)
    {
        if (resource is null)
            return;

        _quickSpawnPanel?.Pick(resource);
        ItemSelected?.Invoke();
    }

    protected override void WhenDestroyed() => Unsubscribe();

    /// <summary>
    /// Releases the old sub-panel before taking the new one, so at most one is followed. Passing
    /// null only releases.
    /// </summary>
    private void Follow(UIEntitiesCategoryPanel? row)
    {
        _subscribedCategoryPanel?.CategoryChanged.Invoked -= OnSubCategoryChanged;
        _subscribedCategoryPanel = row;
        row?.CategoryChanged.Invoked += OnSubCategoryChanged;
    }

    private void Unsubscribe()
    {
        Follow(null);
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
            button.ButtonClicked -= OnCategoryButtonClicked;

        _persistentDataService.PersistentDataChanged -= _entitiesGrid.UpdateButtonsStateByResourceStates;
        _entitiesGrid.ItemClicked -= EntitiesGridOnItemClicked;
    }
}
