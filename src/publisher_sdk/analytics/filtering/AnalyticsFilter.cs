/*
 * Keeps one event filter per provider in a static dictionary keyed by a fixed label, with a public
 * property for each label that goes through the same Get and Set. Setting logs first and then
 * stores the filter, null included, so reading it back gives null just as for a label that was
 * never set. The clearing of the dictionary is registered with Runtime.OnReset.
 */
namespace OstrelSDK.Module.Analytics.Filtering;

using OstrelSDK.Module.Core;

/// <summary>The filter of each provider. One that is set applies from the next event on.</summary>
public static class AnalyticsFilter
{
    private static readonly Dictionary<string, IEventFilter?> Filters = [];

    static AnalyticsFilter() => Runtime.OnReset(Filters.Clear);

    public static IEventFilter? QuentaFilter { get => Get("Quenta"); set => Set("Quenta", value); }

    public static IEventFilter? AppMetricaAnalyticsFilter { get => Get("AppMetrica"); set => Set("AppMetrica", value); }

    public static IEventFilter? GameAnalyticsFilter { get => Get("GameAnalytics"); set => Set("GameAnalytics", value); }

    public static IEventFilter? FacebookAnalyticsFilter { get => Get("Facebook"); set => Set("Facebook", value); }

    public static IEventFilter? FirebaseAnalyticsFilter { get => Get("Firebase"); set => Set("Firebase", value); }

    public static IEventFilter? AppsFlyerAnalyticsFilter { get => Get("AppsFlyer"); set => Set("AppsFlyer", value); }

    /// <summary>
    /// Names a and b give " a; b;", which fits straight after the colon in the log line; an empty
    /// list gives an empty string.
    /// </summary>
    internal static string ListBlockedEvents(IEventFilter filter) => string.Concat(filter.GetBlockedEvents().Select(name => $" {name};"));

    private static IEventFilter? Get(string label) => Filters.GetValueOrDefault(label);

    private static void Set(string label, IEventFilter? filter)
    {
        if (filter is null)
            Ostrel.Logger.LogWarning($"Set empty filter for {label}, check for proper json format of filter");
        else
            Ostrel.Logger.LogInfo($"Set filter for {label} with events:{ListBlockedEvents(filter)}");

        Filters[label] = filter;
    }
}
