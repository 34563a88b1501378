namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports the answer to the offer of ad-free time for a video.</summary>
public sealed class UINoAdsFreeWindowAnalytics : WindowReporter
{
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Button _watchAdsButton = null!;

    protected override string EventName => AnalyticsService.NoAdsFreeWindow;

    protected override void ListenToControls()
    {
        Report(_closeButton, "Button", "Close");
        Report(_watchAdsButton, "Button", "WatchAd");
    }
}
