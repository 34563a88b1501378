namespace Tarnwick.Providers.Analytics;

using System.Collections;

/// <summary>One event, with its payload in the form in which its provider was given it.</summary>
public sealed record JournalEntry(AnalyticsSink Sink, string Name, object? Payload)
{
    public string PayloadText => TextOf(Payload);

    public override string ToString() => $"{Sink} {Name} {PayloadText}".TrimEnd();

    private static string TextOf(object? payload) => payload is IEnumerable items and not string
        ? string.Join(" ", items.Cast<object?>().Select(TextOf))
        : $"{payload}";
}

/// <summary>The providers that take analytics.</summary>
public enum AnalyticsSink
{
    Events,
    TypedEvents,
    Progress,
    Social,
    Attribution,
    Collector,
}
