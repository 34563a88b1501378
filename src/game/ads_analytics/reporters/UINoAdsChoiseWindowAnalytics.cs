namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports the answer to the question whether ads should be removed.</summary>
public sealed class UINoAdsChoiseWindowAnalytics : WindowReporter
{
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Button _watchAdButton = null!;

    protected override string EventName => AnalyticsService.NoAdsFreeWindow;

    protected override void ListenToControls()
    {
        Report(_closeButton, "Button", "Close");
        Report(_watchAdButton, "Button", "WatchAd");
    }
}
