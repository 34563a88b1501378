/*
 * Connects category buttons, one grid and the build tool. Show subscribes and, if the grid has no
 * selected resource, loads the first category and selects from it. A category click runs
 * ActivatePanelByButton, which opens the grid on that button's tag. The pick comes back through
 * EntitiesGridOnSelectedItemChanged, which folds the grid and hands a BuildEntity to the
 * BuildTool. Construct must run before anything can be picked.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The builder's catalogue. A category button unfolds the grid; a pick goes to the build tool and folds it again.</summary>
public sealed class UISandboxBuilderEntitiesGridPanel : UIPanel
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIPanel _loadingPanel = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, ResourceTag> _selectCategoryButtons = [];

    private UIHighlightedButton? _selectedCategoryButton;
    private SandboxBuilderTool _builderTool = null!;

    public UIEntitiesGrid EntitiesGrid => _entitiesGrid;

    public void Construct(SandboxGameplayController sandbox) => _builderTool = sandbox.GetSandboxToolByType<SandboxBuilderTool>()!;

    public override void Show()
    {
        base.Show();
        // Clears old highlights and handlers, so a repeated Show leaves one handler on each
        // button.
        Release();
        _entitiesGrid.SelectedItemChanged += EntitiesGridOnSelectedItemChanged;
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
            button.ButtonClicked += OnCategoryButtonClicked;

        // The selection handler is attached by now, so a first selection announced by this load
        // reaches the build tool too.
        if (_entitiesGrid.CurrentSelectedResource.Resource is null && _selectCategoryButtons.Count > 0)
            _entitiesGrid.LoadAndSelectFirst(_selectCategoryButtons.GetAt(0).Value, _loadingPanel).Unawaited();
    }

    public override void Hide()
    {
        Release();
        _entitiesGrid.HideAll();
        Fold();
        base.Hide();
    }

    /// <summary>
    /// Leaves the subscriptions in place, so a category click can unfold the grid again.
    /// </summary>
    public void Fold()
    {
        _entitiesGrid.SceneObject.SetActive(false);
        _selectedCategoryButton?.Unhighlight();
    }

    public async Task ActivatePanelByButton(UIHighlightedButton button)
    {
        _selectedCategoryButton?.Unhighlight();
        _selectedCategoryButton = button;
        button.Highlight();

        _entitiesGrid.SceneObject.SetActive(true);
        // The button must be a key of _selectCategoryButtons, or the lookup throws. Nothing is
        // selected automatically, because a selection would fold the grid that was just opened.
        await _entitiesGrid.ShowEntitiesByTag(_selectCategoryButtons[button], selectFirstEntity: false);
    }

    private void Release()
    {
        _entitiesGrid.SelectedItemChanged -= EntitiesGridOnSelectedItemChanged;
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
        {
            button.Unhighlight();
            button.ButtonClicked -= OnCategoryButtonClicked;
        }
    }

    private void OnCategoryButtonClicked(UIButton button) => ActivatePanelByButton((UIHighlightedButton)button).Unawaited();

    private void EntitiesGridOnSelectedItemChanged(UIHighlightedButton card, IResource? resource, bool isFirstSelection)
    {
        // Null and resources that are not a ResourceEntity leave the grid open. A ResourceEntity
        // that is no BuildEntity folds it without changing the build tool.
        if (resource is not ResourceEntity)
            return;

        Fold();
        if (resource is BuildEntity part)
            _builderTool.GetToolByType<BuildTool>()!.InjectBuildEntity(part);
    }
}
