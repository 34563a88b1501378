/*
 * Passes clicks on five buttons to one connect tool and shows that tool's state on them. Attach
 * subscribes to the buttons and the tool and draws the current mode; Detach takes the same
 * handlers off. Between the two, Clicked sorts each click into deleting, welding or choosing a
 * mode.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;

/// <summary>The buttons of a connect tool: beam or rope, and those that weld and remove.</summary>
public sealed class WeldButtons
{
    [Authored] internal UIHighlightedButton _beamButton = null!;
    [Authored] internal UIHighlightedButton _ropeButton = null!;
    [Authored] internal UIHighlightedButton _beamToolButton = null!;
    [Authored] internal UIHighlightedButton _ropeToolButton = null!;
    [Authored] internal UIHighlightedButton _deleteButton = null!;

    private VehicleBuildingConnectTool? _tool;

    /// <summary>
    /// Call Detach before attaching again: a second subscription would make one click weld or
    /// delete twice.
    /// </summary>
    public void Attach(VehicleBuildingConnectTool tool)
    {
        _tool = tool;
        Array.ForEach(All(), button => button.ButtonClicked += Clicked);
        tool.HasWeldTargetChanged += LightWeldButtons;
        tool.HasDeleteConnectionChanged += _deleteButton.SetHighlighted;
        // Both weld buttons start unlit, and light up once the tool reports a target.
        LightWeldButtons(false);
        ApplyViewByWeldMode(tool.CurrentWeldMode);
    }

    public void Detach()
    {
        Array.ForEach(All(), button => button.ButtonClicked -= Clicked);
        _tool?.HasWeldTargetChanged -= LightWeldButtons;
        _tool?.HasDeleteConnectionChanged -= _deleteButton.SetHighlighted;
    }

    private UIHighlightedButton[] All() => [_beamButton, _ropeButton, _beamToolButton, _ropeToolButton, _deleteButton];

    private void Clicked(UIButton button)
    {
        if (button == _deleteButton)
            _tool!.DeleteConnection();
        else if (button == _beamButton || button == _ropeButton)
            _tool!.Weld();
        else
            Choose(button == _beamToolButton ? WeldMode.Beam : WeldMode.Rope);
    }

    private void Choose(WeldMode mode)
    {
        _tool!.SetMode(mode);
        ApplyViewByWeldMode(mode);
    }

    /// <summary>
    /// Keeps one weld button visible at a time: for WeldMode.Beam, _beamButton shows, _ropeButton
    /// hides and only _beamToolButton of the two tool buttons is lit.
    /// </summary>
    private void ApplyViewByWeldMode(WeldMode mode)
    {
        _beamButton.SetActive(mode == WeldMode.Beam);
        _ropeButton.SetActive(mode == WeldMode.Rope);
        _beamToolButton.SetHighlighted(mode == WeldMode.Beam);
        _ropeToolButton.SetHighlighted(mode == WeldMode.Rope);
    }

    private void LightWeldButtons(bool hasTarget)
    {
        _beamButton.SetHighlighted(hasTarget);
        _ropeButton.SetHighlighted(hasTarget);
    }
}
