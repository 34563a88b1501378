namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;

/// <summary>The page of the connect tool: beam or rope, and the buttons that weld and remove.</summary>
public sealed class UIVehicleBuildingConnectToolPanel : UIBuilderPanel
{
    [Authored] internal WeldButtons _buttons = new();

    private VehicleBuildingGameplayController _controller = null!;
    private VehicleBuildingConnectTool _tool = null!;

    public void Construct(VehicleBuildingGameplayController controller) =>
        (_controller, _tool) = (controller, controller.GetToolByType<VehicleBuildingConnectTool>()!);

    protected override void WhenShown()
    {
        _controller.ActivateTool(_tool);
        _buttons.Attach(_tool);
        UndoWhenHidden(_buttons.Detach);
        UndoWhenHidden(_tool.Deactivate);
    }
}
