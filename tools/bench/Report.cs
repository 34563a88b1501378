namespace Tarnwick.Bench;

/// <summary>Prints figures, one a line, and remembers whether any was over its limit.</summary>
internal sealed class Report
{
    public bool HasMissedALimit { get; private set; }

    public void Figure(string name, double value, string unit, double? limit = null)
    {
        bool isMissed = limit is { } most && !(value <= most);
        HasMissedALimit |= isMissed;
        Console.WriteLine($"{name}: {value:0.###} {unit}{(limit is null ? "" : $" (limit {limit:0.###})")}{(isMissed ? " MISSED" : "")}");
    }
}
