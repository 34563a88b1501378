/*
 * Binds the privacy settings and service, and holds its place in the start-up until the privacy
 * steps are over.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The first module of the start-up.</summary>
public sealed class PrivacyPolicyModuleInstaller : AbstractModuleInstaller
{
    public PrivacyPolicyModuleInstaller() =>
        ServiceLocator.Bind<PrivacyPolicySettings>()?.FromInstance(Ostrel.Settings.PrivacyPolicySettings);

    public override ModuleType Module => ModuleType.PrivacyPolicy;

    public override IEnumerator<Wait> Initialize()
    {
        yield return Wait.For(ServiceLocator.Require<IPrivacyPolicyService>().InitializeGDPR());
        // Set only once InitializeGDPR has run to its end, including the player's answer where one
        // is due.
        IsInitialized = true;
    }

    protected override void InstallModule() => ServiceLocator.Bind<IPrivacyPolicyService>()?.AsSingleton<PrivacyPolicyService>();
}
