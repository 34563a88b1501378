/*
 * Binds the given settings and, as a service of its own, the CoreSettings object they hold, as
 * soon as the installer is added to a locator.
 */
namespace OstrelSDK.Module.Core.Data;

using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Binds the settings asset and its core section.</summary>
public sealed class SettingsInstaller(Settings settings) : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.Instant;

    public override void Install()
    {
        ServiceLocator.Bind<Settings>()?.FromInstance(settings);
        ServiceLocator.Bind<CoreSettings>()?.FromInstance(settings.CoreSettings);
    }
}
