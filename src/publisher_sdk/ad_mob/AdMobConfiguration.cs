/*
 * Binds AdMobConsentManager as the single IConsentManager, or does nothing when Bind returns null.
 */
namespace OstrelSDK.Module.AdMob;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Binds the consent manager.</summary>
public static class AdMobConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.Bind<IConsentManager>()?.AsSingleton<AdMobConsentManager>();
}
