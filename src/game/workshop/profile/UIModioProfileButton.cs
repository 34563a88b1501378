/*
 * Signs the player in if necessary and then opens the account window; a press starts this without
 * waiting for it.
 */
using CodeBase.Infrastructure.Services;

/// <summary>Opens the account window, after a sign-in if need be.</summary>
public sealed class UIModioProfileButton : UIHighlightedButton
{
    private UIService _UIService = null!;
    private ModIOService _modIOService = null!;

    public void Construct(UIService uiService, ModIOService modIOService) => (_UIService, _modIOService) = (uiService, modIOService);

    protected override void Press()
    {
        base.Press();
        OpenProfile().Unawaited();
    }

    private async Task OpenProfile()
    {
        // The button may be destroyed while sign-in is pending, hence the check afterwards.
        if (await _modIOService.RequestAuthentication() && this.IsAlive())
            await _UIService.OpenWindow<UIModioProfileWindow>();
    }
}
