/*
 * Keeps apart whether a banner was requested and whether it is shown, and turns repeated provider
 * callbacks into single opened and closed events. ShowBanner only records the request; the next
 * successful response then calls Invoke_OnAdShow, which raises the event if the banner is ready
 * and not yet shown. Invoke_OnAdHide resets that state. Revenue reports are held back briefly so
 * that they can follow their response.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Base of the banner modules. A banner reloads by itself, so it opens and closes once however often it loads.</summary>
public abstract class BannerModuleImplementor : EventAdsImplementor, IBanner
{
    /// <summary>Revenue may be reported just before the load it belongs to, and waits this long for it.</summary>
    public const float ImpressionMaxWaitingThreshold = 0.5f;

    /// <summary>
    /// Derived modules must set this: while it is false, Invoke_OnAdShow drops the opened event.
    /// </summary>
    protected bool isBannerReadyToShow;

    private bool _isBannerShowInvoked;
    private bool _isBannerShown;
    /// <summary>
    /// Negative infinity makes the time since the last load infinite, so before the first success
    /// no load counts as recent.
    /// </summary>
    private float _lastSuccessfulResponseTime = float.NegativeInfinity;
    private RealTimeWaiter? _impressionEventWaiter;

    public override AdType AdType => AdType.Banner;

    public bool IsBannerAvailable { get; protected set; }

    protected bool IsShowRequested => _isBannerShowInvoked;

    public virtual void ShowBanner(string? placementName) => (cachedPlacement, _isBannerShowInvoked) = (placementName, true);

    public virtual void HideBanner() => _isBannerShowInvoked = false;

    /// <summary>
    /// The request is cleared before LoadAd, so where the load gate requires IsShowRequested, the
    /// new load waits for the next ShowBanner.
    /// </summary>
    public virtual void DestroyBanner()
    {
        (cachedPlacement, _isBannerShowInvoked, IsBannerAvailable) = ("", false, true);
        LoadAd();
    }

    public override void Invoke_OnAdRespond(IMediationAdActionParamsWriter ad)
    {
        base.Invoke_OnAdRespond(ad);
        if (ad.ActionResultType != AdActionResultType.Success)
            return;

        _lastSuccessfulResponseTime = Clock.RealTime;
        // The response event has been raised by now, so revenue that was waiting for it may go
        // out.
        _impressionEventWaiter?.Skip();
        if (_isBannerShowInvoked)
            Invoke_OnAdShow(ad);
    }

    public override void Invoke_OnAdShow(IMediationAdActionParamsWriter ad)
    {
        // Three successful reloads of a visible banner thus raise one opened event, not three.
        if (_isBannerShown || !isBannerReadyToShow)
            return;

        _isBannerShown = true;
        base.Invoke_OnAdShow(ad);
    }

    public override void Invoke_OnAdHide(IMediationAdActionParamsWriter ad)
    {
        if (!_isBannerShown)
            return;

        _isBannerShown = false;
        base.Invoke_OnAdHide(ad);
    }

    public override void Invoke_OnImpressionDataReceive(IMediationAdActionParamsWriter ad) => MainThread.Post(() =>
    {
        // With a load 0.2 seconds ago the wait is 0; with one 2 seconds ago it is 0.5 seconds, cut
        // short if a successful response arrives meanwhile.
        bool isLoadRecent = Clock.RealTime - _lastSuccessfulResponseTime <= ImpressionMaxWaitingThreshold;
        _impressionEventWaiter = new RealTimeWaiter(isLoadRecent ? 0f : ImpressionMaxWaitingThreshold);
        CoroutineRunner.Run(_impressionEventWaiter.Then(() =>
        {
            _impressionEventWaiter = null;
            base.Invoke_OnImpressionDataReceive(ad);
        }));
    });

    public override void Invoke_OnAdNeeded(IMediationAdActionParamsWriter ad) { }

    public override void AdNeeded(string? placement) { }
}
