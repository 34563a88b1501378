namespace Tarnwick.Providers;

using System.Runtime.InteropServices;

/// <summary>What the machine is made of. What cannot be found out keeps its plain default.</summary>
public sealed record Hardware
{
    public const string Unknown = "Unknown";

    private const int BytesInMegabyte = 1 << 20;

    /// <summary>As much as can be told without a window.</summary>
    public static Hardware OfThisMachine { get; } = new()
    {
        Model = "Desktop",
        ProcessorType = RuntimeInformation.ProcessArchitecture.ToString(),
        ProcessorCount = Environment.ProcessorCount,
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte),
    };

    public string Model { get; init; } = Unknown;

    /// <summary>From 0 to 1, or -1 where it is not known.</summary>
    public float BatteryLevel { get; init; } = -1f;

    public string BatteryStatus { get; init; } = Unknown;

    public string GraphicsName { get; init; } = Unknown;

    public string GraphicsVendor { get; init; } = Unknown;

    public string GraphicsApi { get; init; } = Unknown;

    public bool IsGraphicsMultithreaded { get; init; }

    public int GraphicsMegabytes { get; init; }

    public string ProcessorType { get; init; } = Unknown;

    public int ProcessorCount { get; init; }

    public int ProcessorMegahertz { get; init; }

    public int MemoryMegabytes { get; init; }

    public float DotsPerInch { get; init; } = 96f;

    public float Brightness { get; init; } = 1f;
}
