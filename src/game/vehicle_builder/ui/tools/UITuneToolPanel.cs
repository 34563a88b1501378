/*
 * Keeps the tune tool active while the page is shown, and lights the button while the tool has
 * something to tune. Construct fetches the tool once and WhenShown uses it unchecked, so the
 * controller must have it by then.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;

/// <summary>The page of the tune tool.</summary>
public sealed class UITuneToolPanel : UIBuilderPanel
{
    [Authored] internal UIHighlightedButton _tuneButton = null!;

    private VehicleBuildingGameplayController _controller = null!;
    private VehicleBuildingTuneTool _tuneTool = null!;

    public void Construct(VehicleBuildingGameplayController controller) =>
        (_controller, _tuneTool) = (controller, controller.GetToolByType<VehicleBuildingTuneTool>()!);

    protected override void WhenShown()
    {
        OnClick(_tuneButton, _tuneTool.Tune);
        _controller.ActivateTool(_tuneTool);
        // The event reports changes only, so the present state is read once after the tool is
        // activated.
        _tuneButton.SetHighlighted(_tuneTool.EntityForTuneDetected);
        _tuneTool.HasEntityToTuneChanged += _tuneButton.SetHighlighted;
        UndoWhenHidden(() =>
        {
            _tuneTool.HasEntityToTuneChanged -= _tuneButton.SetHighlighted;
            _tuneTool.Deactivate();
        });
    }
}
