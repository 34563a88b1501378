namespace OstrelSDK.Module.AppsFlyer;

using Tarnwick.Providers.Analytics;

/// <summary>The attribution provider's results, as events.</summary>
public interface IAppsFlyerListener
{
    event Action<string>? InviteLinkGenerated;

    event Action<string>? InviteLinkGeneratedFailure;

    event Action<string>? ConversionDataSuccess;

    event Action<string>? ConversionDataFail;

    event Action<string>? CrossPromoLinkGenerated;

    event Action<DeepLink?>? DeepLinkReceived;

    /// <summary>Where the provider delivers; null once that has been destroyed.</summary>
    AppsFlyerListener? Component { get; }
}
