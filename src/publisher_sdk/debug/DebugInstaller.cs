namespace OstrelSDK.Module.Debug;

using OstrelSDK.Module.Core;

/// <summary>Where a debug build would bind the module and fill the SDK's tabs. As shipped there is nothing to do.</summary>
public sealed class DebugInstaller : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.Debug;

    public override void Install() { }

    public void InitializeAllDebugRegistrars() { }
}
