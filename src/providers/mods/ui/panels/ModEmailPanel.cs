/*
 * Checks the form of the typed address, runs the inherited Attempt, and stores the address under
 * AddressKey only when that succeeds.
 */
namespace Tarnwick.Providers.Mods.UI;

using System.Net.Mail;
using Tarnwick.Engine.UI;

/// <summary>Signs in and notes an e-mail address for the profile. The address stays on this machine.</summary>
public sealed class ModEmailPanel : ModSignInStep
{
    public const string AddressKey = "ModioEmail";

    [Authored] internal TextField _address = null!;
    [Authored] internal SceneObject _complaint = null!;

    public void Submit() => SignIn(_address.Text.Trim()).Unawaited();

    protected override void WhenCreated()
    {
        _address.Submitted += _ => Submit();
        Opened += _address.Focus;
    }

    /// <summary>
    /// Clears a complaint left from the last time the panel was shown.
    /// </summary>
    protected override void WhenEnabled() => _complaint.SetActive(false);

    private async Task SignIn(string address)
    {
        bool isAddress = MailAddress.TryCreate(address, out _);
        _complaint.SetActive(!isAddress);
        if (!isAddress)
            return;

        // Attempt closes only the panel it runs on, so the sign-in panel has to be closed here.
        ModPanels.Find<ModSignInPanel>()?.Close();
        if (await Attempt())
            Preferences.SetString(AddressKey, address);
    }
}
