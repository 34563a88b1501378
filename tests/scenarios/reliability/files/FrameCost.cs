namespace Tarnwick.Scenarios.Reliability;

/// <summary>The most that any one frame has cost: in processor time, which a busy machine does not stretch, and in new memory.</summary>
public readonly record struct FrameCost(TimeSpan Time, long Bytes)
{
    /// <summary>What a file may cost before it is refused.</summary>
    public static FrameCost Limit { get; } = new(TimeSpan.FromSeconds(2), 500L * BoundedFile.Megabyte);

    internal static FrameCost SoFar => new(Environment.CpuUsage.TotalTime, GC.GetTotalAllocatedBytes());

    public FrameCost Max(FrameCost other) => new(Time > other.Time ? Time : other.Time, Math.Max(Bytes, other.Bytes));

    public override string ToString() => $"{Time.TotalSeconds:0.0} s and {Bytes / BoundedFile.Megabyte} MB";
}

/// <summary>Measures from frame to frame.</summary>
internal sealed class FrameMeter : Component
{
    private FrameCost _start = FrameCost.SoFar;

    public FrameCost Worst { get; private set; }

    public void Reset(FrameCost worst = default) => (_start, Worst) = (FrameCost.SoFar, worst);

    public void Lap()
    {
        FrameCost now = FrameCost.SoFar;
        (Worst, _start) = (Worst.Max(new FrameCost(now.Time - _start.Time, now.Bytes - _start.Bytes)), now);
    }

    protected override void EachFrame() => Lap();
}
