/// <summary>Opens the HUD of an older sandbox location.</summary>
public sealed class UISandboxBootstraper : UIScenesBootstraper
{
    private IUIService _uiService = null!;

    public void Construct(IUIService uiService) => _uiService = uiService;

    public override void Bootstrap()
    {
        _uiService.CloseAllWindows();

        // Whatever was pressed while the scene was built arrives in its first frame, and must not reach the HUD.
        _uiService.OpenWindow<Game.Older.UILoadingWindow>().Unawaited();
        _uiService.OpenWindow<UISandboxMainButtonsWindow>().Unawaited();
        _uiService.OpenWindow<UIPlayerWindow>().Unawaited();
    }
}
