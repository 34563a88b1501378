namespace Tarnwick.Providers.Analytics;

/// <summary>Takes events as a name and a JSON text.</summary>
public interface IEventReporter
{
    void Start(string apiKey, bool? isVerbose);

    void Report(string name, string? json = null);

    void Flush();
}
