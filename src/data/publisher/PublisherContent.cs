/*
 * Registers, by path, what the SDK and its local providers load: settings, remote defaults, debug
 * templates and the legal pages. Each path gets a factory, so nothing is built during Register
 * itself.
 */
namespace Tarnwick.Data.Publisher;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Debug;
using OstrelSDK.Module.FirebaseRemoteConfig;
using OstrelSDK.Module.GameAnalytics;
using OstrelSDK.Module.RemoteConfig;

/// <summary>The settings, pages and windows of the publisher's SDK and of its local providers.</summary>
public static class PublisherContent
{
    public static void Register()
    {
        Assets.ByPath.Register(OstrelConstants.SettingsAssetName, PublisherSettings.Build);
        // Plain text with the full name of one type on each line. It is taken from the types, so
        // it follows a change of name or namespace.
        Assets.ByPath.Register(RemoteDataTypes.ResourceName, () => $"{typeof(FilterData).FullName}\n{typeof(AbTestData).FullName}");
        Assets.ByPath.Register(nameof(RemoteConfigDefaults), PublisherSettings.RemoteDefaults);
        Assets.ByPath.Register(nameof(FirebaseRemoteConfigSettings), () => new FirebaseRemoteConfigSettings());
        Assets.ByPath.Register(GameAnalyticsConstants.ServiceName, () => new SceneObject(GameAnalyticsConstants.ServiceName));
        Assets.ByPath.Register(DebugConstants.DebugObjectsResourcesPath, DebugPanelTemplates.Build);
        Assets.ByPath.Register(LegalPages.PrivacyPolicyAddress, LegalPages.PrivacyPolicy);
        Assets.ByPath.Register(LegalPages.TermsOfUseAddress, LegalPages.TermsOfUse);
    }
}
