/*
 * Follows one mod at a time, chosen by the client's FileStateChanged event. OnFileStateChanged
 * switches to whichever mod last reported a transfer, and that mod's own Changed event then drives
 * Refresh. When the followed mod stops transferring, it is let go and HideWhenIdle begins its
 * delay. The user passed to Show plays no part.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>A small indicator that follows the latest transfer, and goes away a moment after the last.</summary>
public sealed class CustomUserPropertyDownloadQueue : IUserProperty, IFollowsView
{
    [Authored] internal List<Image> _progressBars = [];
    [Authored] internal TextAdapter? _progressPercentText;
    [Authored] internal TextAdapter? _progressSizesText;
    [Authored] internal TextAdapter? _operationCountText;
    [Authored] internal TextAdapter? _speedText;
    [Authored] internal SceneObject? _disableIfNoOperations;
    [Authored] internal SceneObject? _showForDownloadOnly;
    [Authored] internal SceneObject? _showForInstallOnly;
    [Authored] internal float _hideAfterSecondsOfInactivity = 2f;

    /// <summary>
    /// Null while nothing is followed, which is how HideWhenIdle tells that it may hide the
    /// indicator.
    /// </summary>
    private Mod? _mod;

    public void Show(ModUser? user)
    {
    }

    public void ViewEnabled()
    {
        _disableIfNoOperations?.SetActive(false);
        SwitchView(isDownload: false);
        ModClient.Current.FileStateChanged += OnFileStateChanged;
    }

    public void ViewDisabled()
    {
        ModClient.Current.FileStateChanged -= OnFileStateChanged;
        // Also removes the handler from the followed mod, which would otherwise go on refreshing a
        // disabled view.
        Follow(null);
    }

    private static bool IsTransferring(Mod mod) =>
        mod.File.State is ModFileState.Downloading or ModFileState.Installing or ModFileState.Updating or ModFileState.Uninstalling;

    private void OnFileStateChanged(Mod mod)
    {
        if (IsTransferring(mod))
        {
            Follow(mod);
            _disableIfNoOperations?.SetActive(true);
            SwitchView(mod.File.State == ModFileState.Downloading);
            Refresh();
        }
        else if (mod == _mod)
        {
            // Must come before Follow(null), because Refresh writes no progress once there is no
            // mod.
            Refresh();
            Follow(null);
            HideWhenIdle().Unawaited();
        }
    }

    /// <summary>
    /// Removes the old handler before adding the new one, so following the same mod again still
    /// leaves a single handler.
    /// </summary>
    private void Follow(Mod? mod)
    {
        _mod?.Changed -= Refresh;
        _mod = mod;
        _mod?.Changed += Refresh;
    }

    private void Refresh()
    {
        _operationCountText?.Text = $"{ModClient.Current.PendingOperations}";
        // The count above is updated regardless, but a failed file leaves the bars and texts at
        // their last values.
        if (_mod is not { File: { State: not ModFileState.Failed } file })
            return;

        // Downloads are measured against the archive, other operations against the installed size.
        // A quarter of a 200 MB archive reads as 50 of 200 MB.
        long total = file.State == ModFileState.Downloading ? _mod.Listing.ArchiveBytes : _mod.Listing.InstalledBytes;
        _progressBars.ForEach(bar => bar.FillAmount = file.Progress);
        _progressPercentText?.Text = WorkshopFormats.Percent(file.Progress);
        _progressSizesText?.Text = $"{Brief((long)(file.Progress * total))} / {Brief(total)}";
        _speedText?.Text = file.BytesPerSecond >= 1 ? $"({Brief(file.BytesPerSecond)}/s)" : "";

        static string Brief(long bytes) => WorkshopFormats.WithUnit(bytes, isAdaptive: true);
    }

    private void SwitchView(bool isDownload)
    {
        _showForDownloadOnly?.SetActive(isDownload);
        _showForInstallOnly?.SetActive(!isDownload);
    }

    private async Task HideWhenIdle()
    {
        await Wait.RealSeconds(_hideAfterSecondsOfInactivity);
        // A transfer that began during the wait has set _mod again, so the indicator stays. The
        // object may also have been destroyed meanwhile, hence IfAlive.
        if (_mod is null)
            _disableIfNoOperations.IfAlive()?.SetActive(false);
    }
}
