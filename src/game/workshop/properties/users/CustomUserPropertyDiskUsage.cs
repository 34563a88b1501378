/*
 * Compares the space that mods take, queued ones included, with the space they could have. It
 * ignores which user is shown and recalculates when the client starts or a file changes state, but
 * only between ViewEnabled and ViewDisabled, which must stay paired.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows how much room the mods take, and of how much.</summary>
public sealed class CustomUserPropertyDiskUsage : IUserProperty, IFollowsView
{
    [Authored] internal TextAdapter? _text;
    [Authored] internal Image? _fillImage;
    [Authored] internal SceneObject? _enableIfAvailableSpaceSupported;
    [Authored] internal SceneObject? _disableIfAvailableSpaceSupported;

    private static ModClient Client => ModClient.Current;

    public void Show(ModUser? user) => Refresh();

    public void ViewEnabled()
    {
        Client.Started += Refresh;
        Client.FileStateChanged += OnFileStateChanged;
    }

    public void ViewDisabled()
    {
        Client.Started -= Refresh;
        Client.FileStateChanged -= OnFileStateChanged;
    }

    private void OnFileStateChanged(Mod mod) => Refresh();

    private void Refresh()
    {
        (long reserved, long available) = (Client.DiskUsage(withQueued: true), Client.Storage.FreeBytes);
        // Space already used counts as room. With 6 GB free, 4 GB installed and 1 GB queued, room
        // is 10 GB, reserved is 5 GB and the fill is 0.5.
        long room = Math.Max(available, 0) + Client.DiskUsage(withQueued: false);
        _text?.Text = WorkshopFormats.WithUnit(reserved) + (available > 0 ? $" / {WorkshopFormats.WithUnit(room)}" : "");
        // Dividing by the larger value keeps the fill at 1 or below when the queue exceeds the
        // room.
        _fillImage?.FillAmount = reserved > 0 ? (float)reserved / Math.Max(room, reserved) : 0f;
        _enableIfAvailableSpaceSupported?.SetActive(available > 0);
        _disableIfAvailableSpaceSupported?.SetActive(available <= 0);
    }
}
