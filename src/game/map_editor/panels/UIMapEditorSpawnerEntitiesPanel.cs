namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>The pop-up list of what one kind of spawner can stand for. Its owner listens to the grid; a choice closes it.</summary>
public sealed class UIMapEditorSpawnerEntitiesPanel : UIPanel
{
    [Authored] internal UIEntitiesCategoryPanel _categoryPanel = null!;
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal Button _closeButton = null!;

    public UIEntitiesGrid EntitiesGrid => _entitiesGrid;

    public override void Show()
    {
        if (IsShowed)
            return;

        _categoryPanel.Show();
        _closeButton.Clicked += Hide;
        _entitiesGrid.ItemClicked += OnItemClicked;
        _entitiesGrid.UpdateButtonsStateByResourceStates();
        base.Show();
    }

    public override void Hide()
    {
        _categoryPanel.Hide();
        _closeButton.Clicked -= Hide;
        _entitiesGrid.ItemClicked -= OnItemClicked;
        base.Hide();
    }

    private void OnItemClicked(UIHighlightedButton button, IResource? resource) => Hide();
}
