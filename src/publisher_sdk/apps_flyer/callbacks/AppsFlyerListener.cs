/*
 * Turns what the attribution provider delivers into the events that AppsFlyerEvents attaches to.
 * Conversion data and generated links come in through the Receive methods, deep links through the
 * provider's own event, which is held from the start hook until destruction. Texts are passed on
 * as they come; parsing and checks for empty text are left to AppsFlyerEvents.
 */
namespace OstrelSDK.Module.AppsFlyer;

using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Receives the attribution provider's results.</summary>
public sealed class AppsFlyerListener : Component, IAppsFlyerListener, IAttributionReceiver
{
    private readonly IAttribution _attribution = OutsideServices.Current.Attribution;

    public event Action<string>? InviteLinkGenerated;

    public event Action<string>? InviteLinkGeneratedFailure;

    public event Action<string>? ConversionDataSuccess;

    public event Action<string>? ConversionDataFail;

    public event Action<string>? CrossPromoLinkGenerated;

    public event Action<DeepLink?>? DeepLinkReceived;

    AppsFlyerListener? IAppsFlyerListener.Component => this.IsAlive() ? this : null;

    public void ReceiveConversion(string json) => ConversionDataSuccess?.Invoke(json);

    public void ReceiveConversionFailure(string error) => ConversionDataFail?.Invoke(error);

    public void ReceiveInviteLink(string link) => InviteLinkGenerated?.Invoke(link);

    public void ReceiveInviteLinkFailure(string error) => InviteLinkGeneratedFailure?.Invoke(error);

    public void ReceiveStoreLink(string link) => CrossPromoLinkGenerated?.Invoke(link);

    protected override void WhenStarted() => _attribution.DeepLinkResolved += ReceiveDeepLink;

    protected override void WhenDestroyed()
    {
        // Without this the provider would keep a reference to the destroyed component and go on
        // calling it.
        _attribution.DeepLinkResolved -= ReceiveDeepLink;
        // With the events emptied, a Receive call that comes late does nothing.
        InviteLinkGenerated = InviteLinkGeneratedFailure = ConversionDataSuccess = ConversionDataFail = CrossPromoLinkGenerated = null;
        DeepLinkReceived = null;
    }

    private void ReceiveDeepLink(DeepLink link) => DeepLinkReceived?.Invoke(link);
}
