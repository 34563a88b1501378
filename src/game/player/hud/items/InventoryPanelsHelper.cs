/*
 * Listens to both inventory panels from start to destruction, and hides one when the other is
 * shown. A single handler serves both and tells them apart by the panel it is given.
 */
namespace CodeBase.UI.Windows;

/// <summary>Lets only one of the two inventories show at a time.</summary>
public sealed class InventoryPanelsHelper : Component
{
    [Authored] internal UIInventoryPanel _playerInventoryPanel = null!;
    [Authored] internal UIInventoryPanel _characterInventoryPanel = null!;

    protected override void WhenStarted()
    {
        _playerInventoryPanel.Showed += HideOther;
        _characterInventoryPanel.Showed += HideOther;
    }

    protected override void WhenDestroyed()
    {
        _playerInventoryPanel.Showed -= HideOther;
        _characterInventoryPanel.Showed -= HideOther;
    }

    private void HideOther(UIPanel shown)
    {
        UIPanel other = shown == _playerInventoryPanel ? _characterInventoryPanel : _playerInventoryPanel;
        // A panel that is already hidden is left alone.
        if (other.IsShowed)
            other.Hide();
    }
}
