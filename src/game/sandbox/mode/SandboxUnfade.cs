namespace CodeBase.Gameplay.GameplayControllers;

using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Covers the start of a scene with the loading window, and fades in once the player has a character.</summary>
public sealed class SandboxUnfade : Component
{
    /// <summary>Long enough for the camera to reach the character.</summary>
    public const float CoverSeconds = 1f;

    [Authored] internal PlayerManagerInstaller _playerManagerInstaller = null!;

    private UIService _uiService = null!;

    public void Construct(UIService uiService) => _uiService = uiService;

    protected override void WhenEnabled() => _playerManagerInstaller.LoadingEnded += PlayerManagerInstallerOnLoadingEnded;

    protected override void WhenStarted() => _uiService.OpenWindow<UILoadingWindow>().Unawaited();

    protected override void WhenDisabled() => _playerManagerInstaller.LoadingEnded -= PlayerManagerInstallerOnLoadingEnded;

    private void PlayerManagerInstallerOnLoadingEnded() => StartRoutine(WaitForInfade());

    private IEnumerator<Wait> WaitForInfade()
    {
        _uiService.OpenWindow<UIUnfadeWindow>().Unawaited();
        yield return Wait.Seconds(CoverSeconds);

        // All that the location begins with is there by now. Later, moving it out of the way would stop play.
        GC.Collect();
        _uiService.CloseWindow<UILoadingWindow>();
    }
}
