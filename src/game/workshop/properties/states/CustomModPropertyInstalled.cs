namespace CodeBase.UI;

using Tarnwick.Providers.Mods;

/// <summary>Shows one object for a mod that is installed, and another otherwise.</summary>
public sealed class CustomModPropertyInstalled : ModProperty
{
    [Authored] internal SceneObject? _notInstalledActive;
    [Authored] internal SceneObject? _installedActive;

    protected override void Refresh()
    {
        _installedActive?.SetActive(Mod.File.State == ModFileState.Installed);
        _notInstalledActive?.SetActive(Mod.File.State != ModFileState.Installed);
    }
}
