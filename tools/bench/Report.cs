/*
 * Sends both kinds of figure, ceiling and floor, through Write, where one miss sets
 * HasMissedALimit for good; a skipped measurement leaves it alone.
 */
namespace Tarnwick.Bench;

/// <summary>Prints figures, one a line, and remembers whether any was over its limit.</summary>
internal sealed class Report
{
    public bool HasMissedALimit { get; private set; }

    public void Skipped(string name, string reason) => Console.WriteLine($"{name}: not measured, {reason}");

    public void FigureOfAtLeast(string name, double value, string unit, double least) =>
        Write(name, value, unit, $" (at least {least:0.###})", isMissed: !(value >= least));

    /// <summary>
    /// The negated comparison makes NaN a miss, which value &gt; most would let pass; a value equal
    /// to the limit passes.
    /// </summary>
    public void Figure(string name, double value, string unit, double? limit = null) =>
        Write(name, value, unit, limit is null ? "" : $" (limit {limit:0.###})", isMissed: limit is { } most && !(value <= most));

    private void Write(string name, double value, string unit, string limit, bool isMissed)
    {
        HasMissedALimit |= isMissed;
        Console.WriteLine($"{name}: {value:0.###} {unit}{limit}{(isMissed ? " MISSED" : "")}");
    }
}
