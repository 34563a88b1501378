/*
 * Shows whether the player follows the mod's creator and sends changes to the service. A click or
 * switch ends in SetFollowed, which keeps the wish in _asked while the answer is awaited;
 * IsFollowing prefers that over the client's list, and Refresh draws from IsFollowing.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Follows a mod's creator. The change shows at once, and is taken back if the service refuses it.</summary>
public sealed class CustomModPropertyFollowToggle : ModProperty
{
    [Authored] internal Button? _followButton;
    [Authored] internal Toggle? _followToggle;
    [Authored] internal Button? _unfollowButton;
    [Authored] internal TextAdapter? _text;

    /// <summary>What has been asked for and not yet answered.</summary>
    private (ModUser Creator, bool Follows)? _asked;

    private bool IsFollowing =>
        _asked is { } asked && asked.Creator == Mod.Creator ? asked.Follows : Client.FollowedUsers.Contains(Mod.Creator.Id);

    protected override void Refresh()
    {
        _text?.Text = IsFollowing ? "UNFOLLOW" : "FOLLOW";
        _followToggle.Offer(!Mod.IsOwn, IsFollowing, Ask);
        // Without an unfollow button, this one stays visible and serves both directions.
        _followButton.Offer(!Mod.IsOwn && (_unfollowButton is null || !IsFollowing), AskForOpposite);
        _unfollowButton.Offer(!Mod.IsOwn && IsFollowing, AskForOpposite);
    }

    private void AskForOpposite() => Ask(!IsFollowing);

    private void Ask(bool follows) => SetFollowed(Mod.Creator, follows).Unawaited();

    private async Task SetFollowed(ModUser creator, bool follows)
    {
        // Undoes the switch the player just flipped, in case sign-in is refused.
        Refresh();
        if (!await PropertyControls.EnsureSignedIn())
            return;

        _asked = (creator, follows);
        Refresh();
        ModError? error = await Client.SetFollowed(creator, follows);
        // Cleared on success and refusal alike, so the next Refresh shows the client's own list.
        _asked = null;
        Refresh();
        if (error is { IsSilent: false })
            Log.Warning($"{ModClient.LogPrefix}Error {(follows ? "following" : "unfollowing")} user {creator.Name}: {error}");

        ModErrorPanel.Show(error);
    }
}
