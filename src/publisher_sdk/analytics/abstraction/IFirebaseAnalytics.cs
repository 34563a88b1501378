namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The adapter that knows the installation's analytics id.</summary>
public interface IFirebaseAnalytics : IAnalytics
{
    /// <summary>Calls back only with an id; a failure is logged.</summary>
    void GetAnalyticsInstanceIdAsync(Action<string>? callback);
}
