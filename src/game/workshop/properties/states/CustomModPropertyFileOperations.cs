/*
 * Turns the state of a mod's file into a single Operation and shows it if this part of the card is
 * set to cover it. Refresh tests Current against the authored mask, switches the two objects, and
 * only then fills in the name, progress, speed and failure texts. Current is worked out anew on
 * each read, so nothing here has to be kept in step with the mod.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows what is being done to a mod's file, and how far that is.</summary>
public sealed class CustomModPropertyFileOperations : ModProperty
{
    /// <summary>Those that this part of the card is for.</summary>
    [Authored] internal Operation _operations = ~Operation.Installed;
    [Authored] internal SceneObject? _noOperationActive;
    [Authored] internal SceneObject? _operationActive;
    [Authored] internal TextAdapter? _operationName;
    [Authored] internal LocalisedText? _operationNameLocalised;
    [Authored] internal TextAdapter? _progressPercent;
    [Authored] internal Image? _progressFill;
    [Authored] internal bool _invertProgressFill;
    [Authored] internal TextAdapter? _downloadSpeed;
    [Authored] internal TextAdapter? _failureReason;

    /// <summary>
    /// The values are single bits so that the authored mask can combine several, while Current
    /// yields just one.
    /// </summary>
    [Flags]
    public enum Operation
    {
        None = 0,
        Queued = 1,
        Downloading = 2,
        Installing = 4,
        Installed = 8,
        Updating = 16,
        Uninstalling = 32,
        FileOperationFailed = 64,
        InstalledByOtherUser = 128,
    }

    /// <summary>
    /// An installed file counts as Installed only if this user is subscribed. States not listed
    /// become None, which no mask can match.
    /// </summary>
    private Operation Current => Mod.File.State switch
    {
        ModFileState.Queued => Operation.Queued,
        ModFileState.Downloading => Operation.Downloading,
        ModFileState.Installing => Operation.Installing,
        ModFileState.Installed => Mod.IsSubscribed ? Operation.Installed : Operation.InstalledByOtherUser,
        ModFileState.Updating => Operation.Updating,
        ModFileState.Uninstalling => Operation.Uninstalling,
        ModFileState.Failed => Operation.FileOperationFailed,
        _ => Operation.None,
    };

    /// <summary>
    /// Most keys come from the enum name, so Downloading gives "modio_modstate_downloading" and
    /// renaming a member changes its key. A full disk has a key apart from other failures.
    /// </summary>
    private string TextKey => Current switch
    {
        Operation.InstalledByOtherUser => "modio_modstate_installed",
        Operation.FileOperationFailed =>
            Mod.File.Error?.Code == ModErrorCode.NoSpace ? "modio_error_storage_header" : "modio_modstate_error",
        var operation => $"modio_modstate_{operation.ToString().ToLowerInvariant()}",
    };

    protected override void Refresh()
    {
        // With the default mask, Installed gives 8 & ~8 = 0 and is inactive, but
        // InstalledByOtherUser gives 128 and is active.
        bool isActive = (_operations & Current) != Operation.None;
        _noOperationActive?.SetActive(!isActive);
        _operationActive?.SetActive(isActive);
        if (!isActive)
            return;

        float progress = Mod.File.Progress;
        _operationName?.Text = Current.ToString();
        _operationNameLocalised?.SetKey(TextKey);
        _failureReason?.Text = Mod.File.Error?.Message ?? "";
        _progressPercent?.Text = WorkshopFormats.Percent(progress);
        // A progress of 0.25 fills 0.75 of the image when inverted.
        _progressFill?.FillAmount = _invertProgressFill ? 1f - progress : progress;
        _downloadSpeed?.SceneObject?.SetActive(Current == Operation.Downloading);
        _downloadSpeed?.Text = $"{WorkshopFormats.WithUnit(Mod.File.BytesPerSecond, isAdaptive: true)}/s";
    }
}
