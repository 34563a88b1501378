namespace OstrelSDK.Module.Facebook;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Marks the social provider's adapter.</summary>
public interface IFacebookAnalytics : IAnalytics;
