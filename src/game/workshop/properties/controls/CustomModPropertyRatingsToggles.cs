/*
 * Offers two vote toggles on a subscribed mod and sends their changes as a rating. Switching a
 * toggle on votes that way, and switching it off withdraws the vote to None.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>The two votes on a mod.</summary>
public sealed class CustomModPropertyRatingsToggles : ModProperty
{
    [Authored] internal Toggle? _positiveVoteToggle;
    [Authored] internal Toggle? _negativeVoteToggle;

    protected override void Refresh()
    {
        _positiveVoteToggle.Offer(Mod.IsSubscribed, Mod.Rating == ModRating.Positive, OnPositiveToggled);
        _negativeVoteToggle.Offer(Mod.IsSubscribed, Mod.Rating == ModRating.Negative, OnNegativeToggled);
    }

    private void OnPositiveToggled(bool isOn) => Vote(Mod, isOn ? ModRating.Positive : ModRating.None).Unawaited();

    private void OnNegativeToggled(bool isOn) => Vote(Mod, isOn ? ModRating.Negative : ModRating.None).Unawaited();

    private async Task Vote(Mod mod, ModRating rating)
    {
        // Puts the toggles back to the recorded rating before sign-in, which may be refused.
        if (!Client.IsSignedIn)
            Refresh();

        if (!await PropertyControls.EnsureSignedIn())
            return;

        // An existing vote can be changed without a subscription; a first vote needs one.
        if (mod.Rating != ModRating.None || mod.IsSubscribed)
        {
            ModErrorPanel.Watch(Client.Rate(mod, rating));
            return;
        }

        Refresh();
        ModPanels.Find<ModMessagePanel>()?.Open("You have to subscribe to this mod to rate it.");
    }
}
