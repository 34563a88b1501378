namespace OstrelSDK.Module.Analytics;

/// <summary>A provider that delivers such data.</summary>
public interface IConversionSource
{
    event Action<IConversionSource, EventData>? OnConversionDataReceived;

    string ServiceName { get; }
}
