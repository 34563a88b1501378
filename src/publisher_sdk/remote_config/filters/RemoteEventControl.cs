namespace OstrelSDK.Module.RemoteConfig;

using System.Text.Json;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;

/// <summary>Keeps the providers' filters as the remote values say: the defaults at first, then whatever is fetched.</summary>
public sealed class RemoteEventControl
{
    private readonly IRemoteConfig _ostrelRemoteConfig = Ostrel.ServiceLocator.Require<IRemoteConfig>();

    public RemoteEventControl()
    {
        FilterData filters = Ostrel.ServiceLocator.Require<FilterData>();
        Apply(filters);
        _ostrelRemoteConfig.InvokeOnFullyInitialized(() =>
        {
            Apply(filters);
            filters.Updated += Apply;
        });
    }

    private static void Apply(FilterData filters)
    {
        AnalyticsFilter.QuentaFilter = CreateFilter("Quenta", filters.QuentaFilter);
        AnalyticsFilter.AppMetricaAnalyticsFilter = CreateFilter("AM", filters.AppMetricaAnalyticsFilter);
        AnalyticsFilter.FirebaseAnalyticsFilter = CreateFilter("FBS", filters.FirebaseAnalyticsFilter);
        AnalyticsFilter.AppsFlyerAnalyticsFilter = CreateFilter("AF", filters.AppsFlyerAnalyticsFilter);
    }

    private static EventFilter? CreateFilter(string label, string json)
    {
        if (Parse(json) is not { BlockedEvents: not null } config)
            return null;

        var filter = new EventFilter(config);
        Ostrel.Logger.LogInfo($"Set filter for {label} from {json} with events {AnalyticsFilter.ListBlockedEvents(filter)}");
        return filter;
    }

    private static EventConfig? Parse(string json)
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : RecordJson.Read<EventConfig>(json);
        }
        catch (JsonException error)
        {
            Ostrel.Logger.LogError($"Error during {json} parsing. Please check filter's json format.\n{error}");
            return null;
        }
    }
}
