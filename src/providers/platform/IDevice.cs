namespace Tarnwick.Providers;

/// <summary>Facts about the machine and the build.</summary>
public interface IDevice
{
    bool IsDevelopmentBuild { get; }

    string ProductName { get; }

    ScreenOrientation Orientation { get; }

    /// <summary>The part of the screen that nothing covers, in pixels from the bottom left.</summary>
    Rect SafeArea { get; }

    Hardware Hardware { get; }

    /// <summary>The system's language and region. The game itself runs in the invariant culture.</summary>
    string Locale { get; }
}

/// <summary>How the screen is turned.</summary>
public enum ScreenOrientation
{
    Unknown,
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
}
