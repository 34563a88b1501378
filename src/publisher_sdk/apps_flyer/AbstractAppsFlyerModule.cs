/*
 * Stores the services handed in through the setters and gives every hook a default that does
 * nothing or offers nothing. AppsFlyerAnalyticsService calls SetDebug, SetAppsFlyerListener and
 * Init in that order while it prepares the provider, and Start once the provider has been started.
 * A subclass overrides the hooks it needs and can answer the TryGet methods through Offer.
 */
namespace OstrelSDK.Module.AppsFlyer;

using System.Diagnostics.CodeAnalysis;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Base of those extensions: keeps what it is given and offers nothing.</summary>
public abstract class AbstractAppsFlyerModule : IAppsFlyerModule
{
    /// <summary>
    /// Stays null if no listener could be created, because the service then skips the setter.
    /// </summary>
    protected IAppsFlyerListener? Listener { get; private set; }

    /// <summary>
    /// Null until its setter has run, like the services below, despite the non-nullable type; a
    /// subclass must not use them in its constructor.
    /// </summary>
    protected IAppsFlyerAnalytics Analytics { get; private set; } = null!;

    protected IAnalyticsMediationAdsService MediationAdsService { get; private set; } = null!;

    protected IAnalyticsCrossPromoAdsService CrossPromoService { get; private set; } = null!;

    protected IAnalyticsGameService GameService { get; private set; } = null!;

    protected IAnalyticsUserService UserService { get; private set; } = null!;

    public virtual void Install() { }

    public virtual void Init() { }

    public virtual void Start() { }

    public virtual void SetDebug(bool isDebug) { }

    public void SetAppsFlyerListener(IAppsFlyerListener listener) => Listener = listener;

    public void SetAnalytics(IAppsFlyerAnalytics analytics) => Analytics = analytics;

    public void SetAnalyticsMediationAdsService(IAnalyticsMediationAdsService service) => MediationAdsService = service;

    public void SetAnalyticsCrossPromoService(IAnalyticsCrossPromoAdsService service) => CrossPromoService = service;

    public void SetAnalyticsGameService(IAnalyticsGameService service) => GameService = service;

    public void SetAnalyticsUserService(IAnalyticsUserService service) => UserService = service;

    public virtual bool TryGetMediationAdsAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsMediationAds? handler) =>
        Offer(null, out handler);

    public virtual bool TryGetCrossPromoAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsCrossPromoAds? handler) =>
        Offer(null, out handler);

    public virtual bool TryGetGameAnalytics([NotNullWhen(true)] out IAnalyticsGame? handler) => Offer(null, out handler);

    public virtual bool TryGetUserAnalytics([NotNullWhen(true)] out IAnalyticsUser? handler) => Offer(null, out handler);

    /// <summary>
    /// Assigns and tests in one step, so the result is true exactly when the handler is not null:
    /// Offer(null, out handler) gives false and a null handler.
    /// </summary>
    protected static bool Offer<T>(T? offered, [NotNullWhen(true)] out T? handler) where T : class => (handler = offered) is not null;
}
