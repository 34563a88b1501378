/*
 * Shows the enable controls only for a mod that is installed and subscribed, and only where the
 * client offers disabling. Each Refresh sets visibility and state anew, and clicks go through
 * SetEnabled to the client.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>Switches an installed mod on and off, where the platform offers that.</summary>
public sealed class CustomModPropertyEnabled : ModProperty
{
    [Authored] internal Toggle? _enabledToggle;
    [Authored] internal Button? _enableButton;
    [Authored] internal Button? _disableButton;
    [Authored] internal SceneObject? _showIfInstalledWhenEnabledNotAvailable;

    protected override void Refresh()
    {
        bool isEligible = Mod.File.State == ModFileState.Installed && Mod.IsSubscribed;
        // Must precede the narrowing below, or this substitute would never show.
        _showIfInstalledWhenEnabledNotAvailable?.SetActive(isEligible && !Client.OffersDisabling);
        isEligible &= Client.OffersDisabling;
        _enabledToggle.Offer(isEligible, Mod.IsEnabled, SetEnabled);
        _enableButton.Offer(isEligible && !Mod.IsEnabled, Flip);
        _disableButton.Offer(isEligible && Mod.IsEnabled, Flip);
    }

    private void SetEnabled(bool isEnabled) => Client.SetEnabled(Mod, isEnabled);

    private void Flip() => SetEnabled(!Mod.IsEnabled);
}
