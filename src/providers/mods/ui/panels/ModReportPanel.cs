/*
 * Open resets the form for one mod, and Send closes it, reports the mod and shows either the error
 * or a thank-you message.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>Asks what is wrong with a mod, and sends that to the service.</summary>
public sealed class ModReportPanel : ModPanel
{
    [Authored] internal Dropdown _reason = null!;
    [Authored] internal TextField _details = null!;

    private Mod _mod = null!;

    public void Open(Mod mod)
    {
        (_mod, _reason.Value, _details.Text) = (mod, 0, "");
        Open();
    }

    public void Send() => Report().Unawaited();

    private async Task Report()
    {
        Close();
        // An option "Broken" with no details is sent as "Broken." because Trim takes off the
        // trailing space.
        if (await ModClient.Current.Report(_mod, $"{_reason.Options[_reason.Value]}. {_details.Text}".Trim()) is { } error)
            ModErrorPanel.Show(error);
        else
            ModPanels.Find<ModMessagePanel>()?.Open("Thank you. The mod is now marked for review.");
    }
}
