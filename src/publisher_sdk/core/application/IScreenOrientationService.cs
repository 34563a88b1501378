namespace OstrelSDK.Module.Core;

using Tarnwick.Providers;

/// <summary>Follows the size and the orientation of the screen.</summary>
public interface IScreenOrientationService
{
    event Action<ScreenOrientation>? OnOrientationChanged;

    event Action<ScreenOrientation>? OnEngineOrientationChanged;

    event Action<Vector2>? OnScreenSizeChanged;

    event Action<float>? AspectChanged;

    /// <summary>What the screen's shape suggests.</summary>
    ScreenOrientation CurrentOrientation { get; }

    /// <summary>How the device says that it is held.</summary>
    ScreenOrientation CurrentEngineOrientation { get; }

    Vector2 ScreenSize { get; }

    float AspectRatio { get; }
}
