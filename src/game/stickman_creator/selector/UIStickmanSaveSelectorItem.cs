/*
 * Gives the selector one shape for local saves, workshop mods and installed mods, with a first
 * status that each From overload derives from its argument. The button that shows an item puts
 * itself in Button, and SetStatus redraws it through that link.
 */
namespace CodeBase.UI.Windows;

using Tarnwick.Providers.Mods;

/// <summary>A stickman that can be chosen: a local save, an installed mod, or a mod that is still in the workshop.</summary>
public sealed class UIStickmanSaveSelectorItem
{
    /// <summary>
    /// Null for a mod that is not installed, and for an installed one whose Saves list is empty.
    /// </summary>
    public StickmanSave? Save { get; private init; }

    public Mod? ModioMod { get; private init; }

    /// <summary>Set once the mod is installed.</summary>
    public StickmanMod? Mod { get; private init; }

    public StickmanModStatus Status { get; private set; }

    public UIStickmanSaveSelectorItemButton? Button { get; set; }

    public bool IsDeletionRequested { get; set; }

    public static UIStickmanSaveSelectorItem From(StickmanSave save) => new() { Save = save, Status = StickmanModStatus.LoadingSuccess };

    public static UIStickmanSaveSelectorItem From(Mod mod) => new()
    {
        ModioMod = mod,
        Status = mod.File.IsOnItsWay ? StickmanModStatus.Loading
            : mod.File.State == ModFileState.Failed ? StickmanModStatus.LoadingError
            : StickmanModStatus.None,
    };

    /// <summary>
    /// The order of the tests decides: an uninstall wins over an install, and both win over an
    /// empty Saves list, so a mod still being installed shows Loading and not LoadingError.
    /// </summary>
    public static UIStickmanSaveSelectorItem From(StickmanMod mod) => new()
    {
        Mod = mod,
        ModioMod = mod.InstalledMod,
        Save = mod.Saves.FirstOrDefault(),
        Status = StickmanDatabase.IsDeleting(mod.InstalledMod) ? StickmanModStatus.Deleting
            : StickmanDatabase.IsDownloading(mod.InstalledMod) ? StickmanModStatus.Loading
            : mod.Saves.Count == 0 ? StickmanModStatus.LoadingError
            : StickmanModStatus.LoadingSuccess,
    };

    public void SetStatus(StickmanModStatus status)
    {
        Status = status;
        // With no live button the status is only stored, and the next button given this item shows
        // it.
        Button.IfAlive()?.Sync();
    }

    public bool ShowsSameAs(UIStickmanSaveSelectorItem other) => (Save, ModioMod, Status) == (other.Save, other.ModioMod, other.Status);
}
