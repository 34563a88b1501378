/*
 * Listens to a list of authored buttons while enabled, and on a press asks the advertising service
 * whether an interstitial is due. If so it opens the offer window without waiting for it;
 * otherwise the press has no effect here. Construct supplies both services.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;

/// <summary>Offers ad-free time when one of its buttons is pressed while an interstitial is due.</summary>
public sealed class SandboxGameplayControllerWindowInterstitialAds : Component
{
    [Authored] internal List<UIButton> _buttons = [];

    private AdvertisingService _advertisingService = null!;
    private UIService _uiService = null!;

    public void Construct(AdvertisingService advertisingService, UIService uiService) =>
        (_advertisingService, _uiService) = (advertisingService, uiService);

    protected override void WhenEnabled() => _buttons.ForEach(button => button.ButtonClicked += OfferAdFreeTime);

    /// <summary>
    /// Goes through the same list as the enabling, so a button taken out of it in between would
    /// keep its handler.
    /// </summary>
    protected override void WhenDisabled() => _buttons.ForEach(button => button.ButtonClicked -= OfferAdFreeTime);

    private void OfferAdFreeTime(UIButton button)
    {
        if (_advertisingService.ReadyToShowInter)
            _uiService.OpenWindow<UIDisableAdsWindow>(true).Unawaited();
    }
}
