using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows the game's loading window while the sign-in panels wait for the service.</summary>
public sealed class ModioAuthenticationPanelCallbacks : Component
{
    [Authored] internal ModSignInPanel _authenticationPanel = null!;
    [Authored] internal ModEmailPanel _modioAuthenticationIEmailPanel = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    /// <summary>
    /// The panels go with this component, and the handlers are left on them: a sign-in that outlives the browser must still end.
    /// </summary>
    protected override void WhenStarted()
    {
        foreach (ModSignInStep panel in (ModSignInStep[])[_authenticationPanel, _modioAuthenticationIEmailPanel])
        {
            panel.LoadingBegan += OnOpenLoadingPanel;
            panel.LoadingEnded += CloseLoadingPanel;
        }
    }

    private void OnOpenLoadingPanel() => _uiService.OpenWindow<UILoadingWithParamsWindow>("Logging in Workshop").Unawaited();

    private void CloseLoadingPanel()
    {
        _uiService.CloseWindow<UILoadingWithParamsWindow>();
        ModPanels.Find<ModWaitingPanel>()?.Close();
    }
}
