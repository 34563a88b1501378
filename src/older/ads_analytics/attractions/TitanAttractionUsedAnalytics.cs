/*
 * Listens to the interactable's IMindController from enable to disable and turns its
 * MindControllerSet event into an attraction report.
 */
using Game.InteractiveSystem;

/// <summary>Reports the titan's mind being taken over.</summary>
public sealed class TitanAttractionUsedAnalytics : AttractionEventBase
{
    [Authored] internal InteractableObject _interactable = null!;

    protected override void WhenEnabled() => _interactable.GetInteractive<IMindController>()?.MindControllerSet += ReportController;

    protected override void WhenDisabled() => _interactable.GetInteractive<IMindController>()?.MindControllerSet -= ReportController;

    private void ReportController(IMindController? controller)
    {
        // The event can carry null, which means nobody holds the mind, so it is not counted.
        if (controller is not null)
            ReportUse();
    }
}
