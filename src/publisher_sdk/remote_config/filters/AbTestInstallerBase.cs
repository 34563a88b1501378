namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Base of the installers that read the A/B tests from a remote service after each fetch.</summary>
public abstract class AbTestInstallerBase : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.Default;

    protected IRemoteConfig RemoteConfig { get; private set; } = null!;

    public override void Install()
    {
        RemoteConfig = ServiceLocator.Require<IRemoteConfig>();
        RemoteConfig.StatusChanged += status =>
        {
            if (status != RemoteConfigStatus.NotInitialized)
                UpdateABTestData();
        };
    }

    protected abstract void UpdateABTestData();
}
