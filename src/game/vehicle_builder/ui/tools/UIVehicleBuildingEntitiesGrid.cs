/*
 * Shows the parts by category and sends a picked one to the quick row. One category is selected at
 * a time, and the field that holds it outlasts hiding, so the page reopens where the player left
 * it. The listed scene objects are switched off while the page is shown. A derived class can
 * change what a pick does by overriding EntitiesGridOnItemClicked.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The builder's catalogue. A picked card goes to the quick row.</summary>
public class UIVehicleBuildingEntitiesGrid : UIBuilderPanel
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIVehicleBuildingQuickSpawnPanel? _quickSpawnPanel;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _selectCategoryButtons = [];
    [Authored] internal UIHighlightedButton? _defaultCategoryButton;
    [Authored] internal List<SceneObject> _gameObjectsToDisableOnOpen = [];

    private UIHighlightedButton? _selectedCategoryButton;

    public event Action? ItemSelected;

    public void OnCategoryButtonClicked(UIHighlightedButton button)
    {
        // The previous panel is hidden before the new one is shown, so picking the same category
        // twice leaves it open.
        if (_selectedCategoryButton is { } previous)
        {
            previous.Unhighlight();
            _selectCategoryButtons[previous].Hide();
        }

        _selectedCategoryButton = button;
        button.Highlight();
        _selectCategoryButtons[button].Show();
    }

    protected override void WhenShown()
    {
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
            OnClick(button, () => OnCategoryButtonClicked(button));

        // On the first showing no category has been selected yet, so the default is taken, or else
        // the first key. With no default, an empty dictionary would make First throw.
        OnCategoryButtonClicked(_selectedCategoryButton ?? _defaultCategoryButton ?? _selectCategoryButtons.Keys.First());
        _entitiesGrid.ItemClicked += EntitiesGridOnItemClicked;
        _gameObjectsToDisableOnOpen.ForEach(covered => covered.SetActive(false));
        UndoWhenHidden(() =>
        {
            _entitiesGrid.ItemClicked -= EntitiesGridOnItemClicked;
            _entitiesGrid.HideAll();
            _gameObjectsToDisableOnOpen.ForEach(covered => covered.SetActive(true));
        });
    }

    protected virtual void EntitiesGridOnItemClicked(UIHighlightedButton card, IResource? resource)
    {
        // A card without a resource changes nothing and does not raise ItemSelected.
        if (resource is null)
            return;

        // A part already in the row is only selected there, while a new one gets a slot and is
        // saved to the tool. Without a quick row both calls fall away, and ItemSelected is still
        // raised.
        if (_quickSpawnPanel?.GetButtonByResource(resource) is { } slot)
            _quickSpawnPanel.SetSelectedButton(slot, notify: false).Unawaited();
        else
            _quickSpawnPanel?.InjectEntityToButton(resource, saveToTool: true);

        ItemSelected?.Invoke();
    }
}
