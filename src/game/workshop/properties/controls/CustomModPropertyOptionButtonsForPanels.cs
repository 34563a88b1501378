/*
 * Connects a mod's secondary buttons to panels, search and client. Refresh listens again on every
 * showing without doubling handlers, and the handlers read Mod at the click, so a card reused for
 * another mod acts on that one. A panel or search that is not found makes the click do nothing.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>The lesser things that can be done with a mod.</summary>
public sealed class CustomModPropertyOptionButtonsForPanels : ModProperty
{
    [Authored] internal Button? _viewModButton;
    [Authored] internal Button? _moreFromCreatorButton;
    [Authored] internal Button? _reportModButton;
    [Authored] internal Button? _retryDownloadButton;
    [Authored] internal Button? _uninstallButton;

    protected override void Refresh()
    {
        _viewModButton.Listen(View);
        _moreFromCreatorButton.Listen(ShowMoreFromCreator);
        _reportModButton.Listen(OnReportClicked);
        _retryDownloadButton.Listen(Retry);
        _uninstallButton.Listen(Uninstall);
    }

    /// <summary>
    /// Takes the mod as an argument, so that the report concerns the clicked mod even if the card
    /// changes during sign-in.
    /// </summary>
    private static async Task Report(Mod mod)
    {
        if (await PropertyControls.EnsureSignedIn())
            ModPanels.Find<ModReportPanel>()?.Open(mod);
    }

    private void View() => ModPanels.Find<ModPagePanel>()?.Open(Mod);

    private void ShowMoreFromCreator() => ModSearch.Default?.ShowModsOf(Mod.Creator);

    private void OnReportClicked() => Report(Mod).Unawaited();

    private void Retry() => ModErrorPanel.Watch(Client.Retry(Mod));

    private void Uninstall() => Client.Uninstall(Mod);
}
