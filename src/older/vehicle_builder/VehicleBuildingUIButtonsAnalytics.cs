/// <summary>Reports presses of the builder's buttons to the older analytics service, where a scene has one. It is on no template.</summary>
public sealed class VehicleBuildingUIButtonsAnalytics : Component
{
    [Authored] internal OrderedDictionary<UIButton, VehicleCraftingWindowButtonID> _trackedButtons = [];

    private IAnalyticsService? _analyticsService;

    public void Construct(IAnalyticsService? analyticsService = null) => _analyticsService = analyticsService;

    protected override void WhenEnabled()
    {
        foreach (UIButton button in _trackedButtons.Keys)
            button.ButtonClicked += Report;
    }

    protected override void WhenDisabled()
    {
        foreach (UIButton button in _trackedButtons.Keys)
            button.ButtonClicked -= Report;
    }

    private void Report(UIButton button) =>
        _analyticsService?.SendVehicleCraftingWindowButtonPressed(_trackedButtons.GetValueOrDefault(button));
}
