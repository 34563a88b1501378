/*
 * Chooses which buttons a mod's card offers, from its owner, subscription, file state and any
 * pending request. The get button only raises SubscribeAttempted, and a listener such as the
 * browser window calls UpdateSubscribed once the mod is paid for. The download button, meant for
 * the player's own mods, subscribes directly. Subscribe redraws the strip before and after the
 * service's answer.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>A card's strip of actions: get, download, delete and play.</summary>
public sealed class CustomModPropertyOwnageAction : ModProperty
{
    [Authored] internal Button? _deleteButton;
    [Authored] internal Button? _freeButton;
    [Authored] internal Button? _downloadButton;
    [Authored] internal Button? _playButton;
    [Authored] internal Button? _installedButton;
    [Authored] internal Button? _downloadingButton;

    /// <summary>The mod that was asked for, until the service has answered.</summary>
    private Mod? _pendingInstall;

    /// <summary>Raised by the get button, which does not subscribe by itself.</summary>
    public event Action<CustomModPropertyOwnageAction>? SubscribeAttempted;

    /// <summary>
    /// Already true when UpdateSubscribed(true) returns, provided there is a mod, since Subscribe
    /// runs up to its await at once.
    /// </summary>
    public bool IsSubscribing => _pendingInstall is not null;

    public void UpdateSubscribed(bool shouldBeSubscribed)
    {
        if (Mod is not null)
            ModErrorPanel.Watch(shouldBeSubscribed ? Subscribe(Mod) : Client.Unsubscribe(Mod));
    }

    public void OnPlayButtonClicked() => new ModPlayRoad(Mod, nameof(CustomModPropertyOwnageAction)).Play().Unawaited();

    protected override void Refresh()
    {
        (bool isInstalled, bool isPending) = (Mod.File.State == ModFileState.Installed, _pendingInstall == Mod);
        // Another author's new mod offers get; once requested it counts as pending, so get
        // disappears and the downloading sign appears.
        bool offersGet = !Mod.IsOwn && !Mod.IsSubscribed && !isInstalled && !isPending;
        // One's own mod can be offered even when installed, as long as it is not subscribed.
        bool offersDownload = Mod.IsOwn && !Mod.IsSubscribed && !isPending;
        bool offersPlay = isInstalled && ModPlayRoad.IsPlayable(Mod);

        _deleteButton.Offer(isInstalled && Client.IsSignedIn, OnDeleteClicked);
        _freeButton.Offer(offersGet, OnFreeClicked);
        _downloadButton.Offer(offersDownload, OnDownloadClicked);
        _playButton.Offer(offersPlay, OnPlayButtonClicked);
        Indicate(_downloadingButton, Mod.File.IsOnItsWay || isPending);
        // The installed sign fills in when neither download nor play is there to be pressed, as
        // with an installed mod that is not playable.
        Indicate(_installedButton, isInstalled && !offersDownload && !(offersPlay && _playButton is not null));
    }

    private static void Indicate(Button? indicator, bool isShown)
    {
        indicator?.SceneObject.SetActive(isShown);
        // These are buttons used as signs, so they must not react to presses.
        indicator?.IsInteractable = false;
    }

    private async Task<ModError?> Subscribe(Mod mod)
    {
        _pendingInstall = mod;
        Refresh();
        ModError? error = await Client.Subscribe(mod);
        // Cleared before the redraw, or the card would still show the request as running. After an
        // error this brings the offer back.
        _pendingInstall = null;
        Refresh();
        return error;
    }

    private void OnDeleteClicked()
    {
        // An installed mod without a subscription has nothing to cancel, so its files are removed
        // directly.
        if (Mod.IsSubscribed)
            UpdateSubscribed(false);
        else
            Client.Uninstall(Mod);
    }

    private void OnFreeClicked() => SubscribeAttempted?.Invoke(this);

    private void OnDownloadClicked() => UpdateSubscribed(true);
}
