namespace Tarnwick.Providers;

/// <summary>A desktop: one landscape window, all of which is the game's.</summary>
public sealed class LocalDevice : IDevice
{
    public bool IsDevelopmentBuild { get; set; }

    public string ProductName => "Tarnwick";

    public ScreenOrientation Orientation { get; set; } = ScreenOrientation.LandscapeLeft;

    public Rect SafeArea => new(Vector2.Zero, Host.ScreenSize);

    public Hardware Hardware { get; set; } = Hardware.OfThisMachine;

    public string Locale { get; init; } = "";
}
