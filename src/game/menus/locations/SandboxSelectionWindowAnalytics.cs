/*
 * Pairs the close button and the four map filters with the labels they are reported under, all
 * sharing the selection window's event name. The close button goes out as a "Button" and the
 * toggles as a "Filter", which keeps the two kinds of control apart in the reports.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports the selection window's close button and its filters.</summary>
public sealed class SandboxSelectionWindowAnalytics : WindowReporter
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal Toggle _allMapsButton = null!;
    [Authored] internal Toggle _basicMapsButton = null!;
    [Authored] internal Toggle _workshopMapsButton = null!;
    [Authored] internal Toggle _myMapsButton = null!;

    protected override string EventName => AnalyticsService.SandboxSelectionWindowEventName;

    protected override void ListenToControls()
    {
        Report(_closeButton, "Button", "Close");
        Report(_allMapsButton, "Filter", "All");
        Report(_basicMapsButton, "Filter", "Basic");
        Report(_workshopMapsButton, "Filter", "Workshop");
        Report(_myMapsButton, "Filter", "MyMaps");
    }
}
