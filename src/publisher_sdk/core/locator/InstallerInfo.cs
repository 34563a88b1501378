/*
 * Wraps an installer with a flag that is raised only after Install returns, so one that throws
 * stays uninstalled and a later pass can run it again.
 */
namespace OstrelSDK.Module.Core;
/// <summary>Keeps an installer from running twice.</summary>
internal sealed class InstallerInfo(IServiceInstaller installer)
{
    public IServiceInstaller Installer { get; } = installer;

    public bool IsInstalled { get; private set; }

    public InstallerPriority Priority => Installer.Priority;

    public void Install(IServiceLocator serviceLocator)
    {
        if (IsInstalled)
            return;

        Installer.Install(serviceLocator);
        IsInstalled = true;
    }
}
