namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>One request of a pre-bid adapter.</summary>
public interface ICustomAdapterRequestAdData
{
    string Mediation { get; }

    string Adapter { get; }

    AdType AdType { get; }

    /// <summary>Real seconds since the request began.</summary>
    float Time { get; }

    int ErrorCode { get; }

    string? ErrorMessage { get; }

    EventData? Data { get; }
}

/// <summary>Such a request, as an adapter fills it in.</summary>
public sealed record CustomAdapterRequestAdData(
    string Mediation, string Adapter, AdType AdType, float Time, int ErrorCode = 0, string? ErrorMessage = null, EventData? Data = null)
    : ICustomAdapterRequestAdData;
