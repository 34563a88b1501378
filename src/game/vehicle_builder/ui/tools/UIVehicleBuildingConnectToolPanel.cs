namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;

/// <summary>The page of the connect tool: beam or rope, and the buttons that weld and remove.</summary>
public sealed class UIVehicleBuildingConnectToolPanel : UIBuilderPanel
{
    [Authored] internal UIHighlightedButton _beamButton = null!;
    [Authored] internal UIHighlightedButton _ropeButton = null!;
    [Authored] internal UIHighlightedButton _beamToolButton = null!;
    [Authored] internal UIHighlightedButton _ropeToolButton = null!;
    [Authored] internal UIHighlightedButton _deleteButton = null!;

    private VehicleBuildingGameplayController _controller = null!;
    private VehicleBuildingConnectTool _tool = null!;

    public void Construct(VehicleBuildingGameplayController controller) =>
        (_controller, _tool) = (controller, controller.GetToolByType<VehicleBuildingConnectTool>()!);

    protected override void WhenShown()
    {
        OnClick(_deleteButton, _tool.DeleteConnection);
        OnClick(_beamButton, _tool.Weld);
        OnClick(_ropeButton, _tool.Weld);
        OnClick(_beamToolButton, () => Choose(WeldMode.Beam));
        OnClick(_ropeToolButton, () => Choose(WeldMode.Rope));
        _tool.HasWeldTargetChanged += LightWeldButtons;
        _tool.HasDeleteConnectionChanged += _deleteButton.SetHighlighted;
        UndoWhenHidden(() =>
        {
            _tool.HasWeldTargetChanged -= LightWeldButtons;
            _tool.HasDeleteConnectionChanged -= _deleteButton.SetHighlighted;
            _tool.Deactivate();
        });

        _controller.ActivateTool(_tool);
        LightWeldButtons(false);
        ApplyViewByWeldMode(_tool.CurrentWeldMode);
    }

    private void Choose(WeldMode mode)
    {
        _tool.SetMode(mode);
        ApplyViewByWeldMode(mode);
    }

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
