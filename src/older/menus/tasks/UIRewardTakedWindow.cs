/*
 * Shows a prize's icon and upper-case name; taking it then swaps the take button for the close
 * button, plays a sound and asks for an ad.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;

/// <summary>Presents the last of the <see cref="Reward"/>s among its parameters.</summary>
public sealed class UIRewardTakedWindow : UIServiceWindow
{
    [Authored] internal UIButton _takeButton = null!;
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal Image _rewardImage = null!;
    [Authored] internal Label _rewardName = null!;
    [Authored] internal SoundSource _rewardTakedSource = null!;

    private IAdvertisingService _advertisingService = null!;

    public void Construct(IAdvertisingService advertisingService) => _advertisingService = advertisingService;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_takeButton, OnTakeButtonClicked);
        OnClick(_closeButton, Dismiss);
        // With no reward, or one without a resource entity, the picture and the name stay as the
        // template has them.
        if (parameters.OfType<Reward>().LastOrDefault()?.ResourceEntity is { } prize)
            (_rewardImage.Sprite, _rewardName.Text) = (prize.UIIcon, prize.ResourceName.ToUpperInvariant());
    }

    private void OnTakeButtonClicked()
    {
        _takeButton.Deactivate();
        _closeButton.Activate();
        _rewardTakedSource.Play();
        // Both callbacks are null, so nothing here waits for the ad or depends on its outcome.
        _advertisingService.ShowRewardAds(null, null);
    }
}
