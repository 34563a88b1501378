/*
 * Forwards level and screen calls from static methods to the IAnalyticsGameService found in the
 * service locator. The service is looked up on first use and kept until the callback given to
 * Runtime.OnReset drops it. Without a service the call is lost, not queued for later.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;

/// <summary>Where game code reports progress. Calls do nothing until the analytics module is installed.</summary>
public static class CommonEvents
{
    private static IAnalyticsGameService? _service;

    static CommonEvents() => Runtime.OnReset(() => _service = null);

    /// <summary>
    /// A null result is not remembered, because the lookup is repeated while the field is null; a
    /// call made too early does not keep later ones from reaching the service.
    /// </summary>
    private static IAnalyticsGameService? Service => _service ??= Ostrel.ServiceLocator.Resolve<IAnalyticsGameService>();

    public static void NotifyLevelStart(int level, string? levelId = null, EventData? data = null) =>
        Service?.NotifyLevelStart(level, levelId, data);

    public static void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null) =>
        Service?.NotifyLevelContinue(level, levelId, data);

    public static void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null) =>
        Service?.NotifyLevelCompleted(level, levelId, completed, data);

    public static void SendScreenShow(string screenName, int? levelNumber = null, EventData? data = null) =>
        Service?.SendScreenShow(screenName, levelNumber, data);

    public static void SendScreenAction(string screenName, string screenActionName, int? levelNumber = null, EventData? data = null) =>
        Service?.SendScreenAction(screenName, screenActionName, levelNumber, data);
}
