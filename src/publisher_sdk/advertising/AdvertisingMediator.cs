/*
 * Turns the opening and closing of web pages and of the consent form into ad locks. The
 * constructor looks both services up once and subscribes to those it finds, so they must be bound
 * before it runs. Each source has its own reason, so closing one does not lift the lock of the
 * other.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Keeps the banner and interstitials away while a web page or the consent form is open.</summary>
public sealed class AdvertisingMediator
{
    /// <summary>
    /// Rewarded videos are left out, so these locks do not touch them.
    /// </summary>
    private static readonly AdType[] IntrusiveKinds = [AdType.Banner, AdType.Interstitial];

    public AdvertisingMediator()
    {
        if (Ostrel.ServiceLocator.Resolve<IWebPresenter>() is IWebView webView)
        {
            webView.OnShowed += () => Lock(AdvertisingConstants.WebViewLockReason);
            webView.OnClosed += () => Unlock(AdvertisingConstants.WebViewLockReason);
        }

        if (Ostrel.ServiceLocator.Resolve<IConsentManager>() is { } consent)
        {
            consent.OnConsentFormShowed += () => Lock(AdvertisingConstants.ConcentFormLockReason);
            consent.OnConsentFormClosed += () => Unlock(AdvertisingConstants.ConcentFormLockReason);
        }
    }

    private IAdvertisingManager? Manager => field ??= Ostrel.ServiceLocator.Resolve<IAdvertisingManager>();

    private void Lock(string reason) => Array.ForEach(IntrusiveKinds, kind => Manager?.LockAd(kind, reason));

    private void Unlock(string reason) => Array.ForEach(IntrusiveKinds, kind => Manager?.UnlockAd(kind, reason));
}
