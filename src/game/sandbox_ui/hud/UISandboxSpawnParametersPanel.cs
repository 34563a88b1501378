namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Shows the spawn options that suit the item selected in the quick row.</summary>
public sealed class UISandboxSpawnParametersPanel : UIPanel
{
    [Authored] internal UIQuickSpawnPanel _quickSpawnPanel = null!;
    [Authored] internal UIPanel _spawnCharacterPanel = null!;
    [Authored] internal UIPanel _spawnVehiclePanel = null!;

    public override void Show()
    {
        _quickSpawnPanel.SelectedItemChanged -= QuickSpawnPanelOnSelectedItemChanged;
        _quickSpawnPanel.SelectedItemChanged += QuickSpawnPanelOnSelectedItemChanged;

        // Vehicles always come empty, so there is nothing to choose.
        _spawnVehiclePanel.Hide();
        QuickSpawnPanelOnSelectedItemChanged(_quickSpawnPanel.CurrentSelectedEntityButton?.CurrentResourceEntity);
        base.Show();
    }

    public override void Hide()
    {
        _quickSpawnPanel.SelectedItemChanged -= QuickSpawnPanelOnSelectedItemChanged;
        base.Hide();
    }

    private void QuickSpawnPanelOnSelectedItemChanged(IResource? item) =>
        _spawnCharacterPanel.SetShown(item is CharacterEntity or StickmanSave);
}
