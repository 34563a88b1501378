namespace Tarnwick.Providers;

using System.Runtime.InteropServices;

/// <summary>A desktop: one landscape window, all of which is the game's.</summary>
public sealed class LocalDevice : IDevice
{
    private const int BytesInMegabyte = 1 << 20;

    public bool IsDevelopmentBuild { get; set; }

    public string ProductName => "Tarnwick";

    public ScreenOrientation Orientation { get; set; } = ScreenOrientation.LandscapeLeft;

    public Rect SafeArea => new(Vector2.Zero, Host.ScreenSize);

    public Hardware Hardware { get; set; } = new()
    {
        Model = "Desktop",
        ProcessorType = RuntimeInformation.ProcessArchitecture.ToString(),
        ProcessorCount = Environment.ProcessorCount,
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte),
    };
}
