/*
 * Binds the given settings and logger as soon as it is added to a locator; a type bound earlier
 * keeps its binding, since Bind then answers null.
 */
namespace OstrelSDK.Module.Core;

using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Binds the logger and its settings.</summary>
public sealed class LoggerInstaller(LoggingSettings settings, ILogger logger) : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.Instant;

    public override void Install()
    {
        ServiceLocator.Bind<LoggingSettings>()?.FromInstance(settings);
        ServiceLocator.Bind<ILogger>()?.FromInstance(logger);
    }
}
