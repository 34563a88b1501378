namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The adapter that knows the device's attribution id.</summary>
public interface IAppsFlyerAnalytics : IAnalytics
{
    string? GetUserId();
}
