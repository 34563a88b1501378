namespace OstrelSDK.Module.Analytics;

using Tarnwick.Providers;

/// <summary>The screen.</summary>
public interface IUserAnalyticsScreenInfo
{
    ScreenOrientation Orientation { get; }

    float Dpi { get; }

    int ScreenWidth { get; }

    int ScreenHeight { get; }

    float Brightness { get; }
}
