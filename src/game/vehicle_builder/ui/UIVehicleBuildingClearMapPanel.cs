/*
 * Runs the window's Clear and closes itself when the clear button is pressed, or only closes; the
 * base class drops these click handlers on Hide.
 */
namespace CodeBase.UI.Crafts;

/// <summary>Asks before the craft is thrown away.</summary>
public sealed class UIVehicleBuildingClearMapPanel : UIBuilderPanel
{
    [Authored] internal UIVehicleBuildingWindow _uiVehicleBuildingWindow = null!;
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _clearButton = null!;

    protected override void WhenShown()
    {
        OnClick(_closeButton, Hide);
        OnClick(_clearButton, _uiVehicleBuildingWindow.Clear);
        OnClick(_clearButton, Hide);
    }
}
