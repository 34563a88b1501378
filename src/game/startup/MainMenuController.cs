namespace CodeBase.Infrastructure;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Puts the main menu on screen, behind the loading window until it is ready.</summary>
public sealed class MainMenuController : Component
{
    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void WhenStarted() => Bootstrap().Unawaited();

    private async Task Bootstrap()
    {
        await _uiService.OpenWindow<UILoadingWindow>();
        await _uiService.OpenWindow<UIMainMenuWindow>();
        _uiService.CloseWindow<UILoadingWindow>();
    }
}
