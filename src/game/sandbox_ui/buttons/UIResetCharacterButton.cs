namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Covers the screen while the player's character is being replaced, and wears a badge when the next reset shows an ad.</summary>
public sealed class UIResetCharacterButton : UIHighlightedButton
{
    [Authored] internal SceneObject _adsRoot = null!;

    private SandboxGameplayController _sandbox = null!;
    private PersistentDataService _persistentDataService = null!;
    private UIService _uiService = null!;
    private AdvertisingService _advertisingService = null!;

    public void Construct(
        SandboxGameplayController sandbox,
        PersistentDataService persistentDataService,
        UIService uiService,
        AdvertisingService advertisingService) =>
        (_sandbox, _persistentDataService, _uiService, _advertisingService) =
            (sandbox, persistentDataService, uiService, advertisingService);

    protected override void WhenEnabled()
    {
        _sandbox.ResetStarted += ResetStarted;
        _persistentDataService.PersistentDataChanged += RefreshBadge;
        RefreshBadge();
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        _sandbox.ResetStarted -= ResetStarted;
        _persistentDataService.PersistentDataChanged -= RefreshBadge;
        base.WhenDisabled();
    }

    private void RefreshBadge() => _adsRoot.SetActive(_advertisingService.ShowsAds && _persistentDataService.LoadResetButtonState());

    private void ResetStarted()
    {
        // Not tied to being enabled: the cover has to go even if the button is hidden meanwhile.
        _sandbox.ResetEnded += ResetEnded;
        _uiService.OpenWindow<UILoadingWithParamsWindow>("LOADING").Unawaited();
    }

    private void ResetEnded(bool succeeded)
    {
        _sandbox.ResetEnded -= ResetEnded;
        _uiService.CloseWindow<UILoadingWithParamsWindow>();
    }
}
