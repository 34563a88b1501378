namespace OstrelSDK.Module.Facebook;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Installs the social provider's adapter, which has no handlers.</summary>
public sealed class FacebookInstaller()
    : AbstractAnalyticsInstaller<FacebookSDKSettings, FacebookAnalyticsService>(Ostrel.Settings.FacebookSDKSettings);
