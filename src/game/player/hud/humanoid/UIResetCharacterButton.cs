namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;

/// <summary>Shows whether the next reset costs an ad, and covers the screen while one runs. It is hidden outside the sandbox.</summary>
public sealed class UIResetCharacterButton : UIHighlightedButton
{
    [Authored] internal SceneObject _adsRoot = null!;

    private PersistentDataService _persistentDataService = null!;
    private UIService _uiService = null!;
    private SandboxGameplayController? _sandbox;

    public void Construct(PersistentDataService persistentDataService, UIService uiService, SandboxGameplayController? sandbox = null) =>
        (_persistentDataService, _uiService, _sandbox) = (persistentDataService, uiService, sandbox);

    protected override void WhenStarted() => SetActive(_sandbox is not null);

    protected override void WhenEnabled()
    {
        _sandbox?.ResetStarted += CoverReset;
        _persistentDataService.PersistentDataChanged += UpdateBadge;
        UpdateBadge();
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _sandbox?.ResetStarted -= CoverReset;
        _persistentDataService.PersistentDataChanged -= UpdateBadge;
        base.WhenDisabled();
    }

    /// <summary>A reset replaces the HUD, and this button with it, before it ends: so this depends on neither.</summary>
    private static async Task ShowLoadingUntilEnded(SandboxGameplayController sandbox, UIService uiService)
    {
        bool hasEnded = false;
        sandbox.ResetEnded += End;
        await uiService.OpenWindow<UILoadingWithParamsWindow>("LOADING");
        if (hasEnded)
            uiService.CloseWindow<UILoadingWithParamsWindow>();

        void End(bool succeeded)
        {
            hasEnded = true;
            sandbox.ResetEnded -= End;
            uiService.CloseWindow<UILoadingWithParamsWindow>();
        }
    }

    private void CoverReset() => ShowLoadingUntilEnded(_sandbox!, _uiService).Unawaited();

    private void UpdateBadge() => _adsRoot.SetActive(_persistentDataService.LoadResetButtonState());
}
