namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Enters the privacy module in the start-up, and lets the game replace its texts.</summary>
public static class PrivacyPolicyModuleConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new PrivacyPolicyModuleInstaller());

    /// <summary>Call this before the SDK starts.</summary>
    public static Configuration SetPrivacyPolicyTexts(this Configuration configuration, PrivacyPolicyTexts texts)
    {
        if (Ostrel.ServiceLocator.Resolve<PrivacyPolicyTexts>() is { } bound)
            bound.FillTexts(texts);
        else
            Ostrel.ServiceLocator.Bind<PrivacyPolicyTexts>()?.FromInstance(texts);

        return configuration;
    }
}
