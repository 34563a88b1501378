/*
 * Shows a button that opens the mod browser and closes the sandbox selection window.
 */
namespace _Tarnwick._0._CodeBase.UI.Workshop;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Stands in for an empty list, and leads to the browser.</summary>
public sealed class UIWorkshopNoItemsPanel : UIPanel
{
    [Authored] internal UIButton _openWorkshopButton = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void WhenCreated() => _openWorkshopButton.ButtonClicked += OpenWorkshopButtonOnButtonClicked;

    private void OpenWorkshopButtonOnButtonClicked(UIButton button)
    {
        // The opening is only started here; the selection window is closed in the same press,
        // without waiting for the browser to finish opening.
        _uiService.OpenWindow<UIModioBrowserWindow>().Unawaited();
        _uiService.CloseWindow<UISandboxSelectionWindow>();
    }
}
