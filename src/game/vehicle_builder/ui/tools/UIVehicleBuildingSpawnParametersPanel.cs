/*
 * Fits the option panels to the part selected in the quick row, on showing and at each
 * SelectedItemChanged. The character panel is shown or hidden to match, whereas the vehicle panel
 * is only ever hidden here.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

/// <summary>Shows the options that go with the kind of thing selected in the quick row.</summary>
public sealed class UIVehicleBuildingSpawnParametersPanel : UIBuilderPanel
{
    [Authored] internal UIVehicleBuildingQuickSpawnPanel _quickSpawnPanel = null!;
    [Authored] internal UIPanel? _spawnCharacterPanel;
    [Authored] internal UIPanel? _spawnVehiclePanel;

    protected override void WhenShown()
    {
        _quickSpawnPanel.SelectedItemChanged += Apply;
        UndoWhenHidden(() => _quickSpawnPanel.SelectedItemChanged -= Apply);
        _spawnVehiclePanel?.Hide();
        // The event tells of later selections only, so the present one is applied by hand. With
        // nothing selected, null hides both panels.
        Apply(_quickSpawnPanel.CurrentSelectedEntityButton?.CurrentResourceEntity);
    }

    private void Apply(IResource? selection)
    {
        _spawnCharacterPanel?.SetShown(selection is CharacterEntity);
        if (selection is not VehicleEntity)
            _spawnVehiclePanel?.Hide();
    }
}
