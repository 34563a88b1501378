/*
 * Makes the start-up wait for the tracking permission when a service for it is bound. The install
 * check answers false here, and Initialize copes with a missing service: it skips the wait and
 * still marks the module initialized.
 */
namespace OstrelSDK.Module.Att;

using OstrelSDK.Module.Core;

/// <summary>The tracking-permission module, which declines to install on this platform.</summary>
public sealed class AttModuleInstaller : AbstractModuleInstaller
{
    private IAttService? _attService;

    public override ModuleType Module => ModuleType.Att;

    public override IEnumerator<Wait> Initialize()
    {
        _attService ??= ServiceLocator.Resolve<IAttService>();
        if (_attService is not null)
            yield return Wait.For(_attService.RequestAttAuthorization());

        IsInitialized = true;
    }

    protected override bool IsModuleNeedToBeInstalled() => false;

    protected override void InstallModule() => ServiceLocator.Bind<IAttService>()?.AsSingleton<AttService>();
}
