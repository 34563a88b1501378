/// <summary>Opens the HUD of an older sandbox location.</summary>
public sealed class UISandboxBootstraper : UIScenesBootstraper
{
    private IUIService _uiService = null!;

    public void Construct(IUIService uiService) => _uiService = uiService;

    public override void Bootstrap()
    {
        // Closing comes first, or it could take the new windows with it. Neither opening is
        // awaited, so Bootstrap does not wait for them.
        _uiService.CloseAllWindows();
        _uiService.OpenWindow<UISandboxMainButtonsWindow>().Unawaited();
        _uiService.OpenWindow<UIPlayerWindow>().Unawaited();
    }
}
