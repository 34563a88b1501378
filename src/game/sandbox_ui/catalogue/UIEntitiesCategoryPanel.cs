/*
 * Show subscribes to the category buttons and replays a click on the remembered one, or else on
 * the default or the first. Each click runs ActivateSubCategoryByButton, which moves the
 * highlight, announces the tag and has the grid show it. Hide unsubscribes but keeps the
 * remembered button.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A row of category buttons that drives a grid. Shown again, it returns to the category that it showed last.</summary>
public class UIEntitiesCategoryPanel : UIPanel
{
    [Authored] internal OrderedDictionary<UIHighlightedButton, ResourceTag> _selectCategoryButtons = [];
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIHighlightedButton? _defaultCategoryButton;

    private UIHighlightedButton? _selectedCategoryButton;

    public Callback<ResourceTag> CategoryChanged { get; set; } = new();

    public ResourceTag SelectedTag { get; private set; }

    public override void Show()
    {
        // Makes a repeated Show harmless: without it, each button would get a second handler and
        // load its category twice per click.
        ReleaseButtons();
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
            button.ButtonClicked += OnCategoryButtonClicked;

        if ((_selectedCategoryButton ?? _defaultCategoryButton ?? _selectCategoryButtons.Keys.FirstOrDefault()) is { } chosen)
            OnCategoryButtonClicked(chosen);

        base.Show();
    }

    public override void Hide()
    {
        ReleaseButtons();
        base.Hide();
    }

    public void OnCategoryButtonClicked(UIButton button) => ActivateSubCategoryByButton((UIHighlightedButton)button).Unawaited();

    public async Task ActivateSubCategoryByButton(UIHighlightedButton newButton)
    {
        _selectedCategoryButton?.Unhighlight();
        _selectedCategoryButton = newButton;
        newButton.Highlight();

        // A button that is not in the dictionary gives the default tag.
        SelectedTag = _selectCategoryButtons.GetValueOrDefault(newButton);
        // Listeners are told before the grid has loaded, so they can rely on SelectedTag but not
        // on the new cards.
        CategoryChanged.Invoke(SelectedTag);
        await _entitiesGrid.ShowEntitiesByTag(SelectedTag, selectFirstEntity: true);
    }

    private void ReleaseButtons()
    {
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
        {
            button.Unhighlight();
            button.ButtonClicked -= OnCategoryButtonClicked;
        }
    }
}
