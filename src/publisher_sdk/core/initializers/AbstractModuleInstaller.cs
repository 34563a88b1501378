namespace OstrelSDK.Module.Core;

using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Binds a module's services and enters the module in the start-up.</summary>
public abstract class AbstractModuleInstaller : AbstractServiceInstaller, IModuleInitializer
{
    private CoreSettings? _coreSettings;

    public override InstallerPriority Priority => InstallerPriority.Module;

    public bool IsInitialized { get; protected set; }

    public abstract ModuleType Module { get; }

    protected CoreSettings? CoreSettings => _coreSettings ??= ServiceLocator.Resolve<CoreSettings>();

    public override void Install()
    {
        if (!IsModuleNeedToBeInstalled())
            return;

        InstallModule();
        ServiceLocator.ModulesInitializer()?.AddInitializer(this);
    }

    public abstract IEnumerator<Wait> Initialize();

    public virtual void PostInitialize()
    {
    }

    /// <summary>Binds the module's services. Those of other modules may not be bound yet.</summary>
    protected abstract void InstallModule();

    protected virtual bool IsModuleNeedToBeInstalled() => true;
}
