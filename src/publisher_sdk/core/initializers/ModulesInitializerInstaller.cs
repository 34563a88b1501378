namespace OstrelSDK.Module.Core;

/// <summary>Binds the modules initializer ahead of the modules that register with it.</summary>
public sealed class ModulesInitializerInstaller : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.ModulesInitializer;

    public override void Install() => ServiceLocator.Bind<IModulesInitializer>()?.AsSingleton<ModulesInitializer>();
}
