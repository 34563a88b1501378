using Tarnwick.Providers.Mods;

public enum StickmanModStatus { None, Loading, LoadingSuccess, LoadingError, Deleting }

/// <summary>An installed mod, with the stickman found in its folder if there is one.</summary>
public sealed class StickmanMod(Mod installedMod)
{
    public Mod InstalledMod { get; } = installedMod;

    public List<StickmanSave> Saves { get; } = [];

    public static StickmanModStatus ConvertStatus(ModOperation operation) => operation switch
    {
        ModOperation.Download or ModOperation.Install or ModOperation.Update => StickmanModStatus.Loading,
        ModOperation.Uninstall => StickmanModStatus.Deleting,
        _ => StickmanModStatus.None,
    };
}
