/*
 * Starts the SDK on its local providers, raises game events or calls a provider's handlers
 * directly, and then reads from the journal what arrived at each sink under each name. Each test
 * owns its rig and disposes it at the end. The prepare callbacks run after the SDK is installed
 * and before it boots, so whatever the start-up reads, such as remote values, bindings, stored
 * consent or settings assets, has to be set there. Events raised after SdkRig.Started meet a fully
 * initialized SDK.
 */
namespace OstrelSDK.Tests;

using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.AppMetrica;
using OstrelSDK.Module.AppMetrica.Analytics.Advertising;
using OstrelSDK.Module.AppsFlyer;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using OstrelSDK.Module.GameAnalytics;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Consent;

/// <summary>What reaches each provider, and in which form.</summary>
public sealed class AnalyticsTests
{
    [Fact]
    public void AnEventReachesEachProviderInItsOwnForm()
    {
        using var rig = SdkRig.Started();
        // The level id is blank on purpose: the JSON below carries "5", the level number, in its
        // place. The null value under "by" checks that an empty parameter is kept and not dropped.
        CommonEvents.NotifyLevelCompleted(5, " ", completed: true, new Dictionary<string, object?> { ["won"] = true, ["by"] = null });

        const string Json = """{"level_number":5,"level_id":"5","won":true,"by":null}""";
        Assert.Equal([Json], rig.Sent(AnalyticsSink.Events, "game_complete_level"));
        Assert.Equal([Json], rig.Sent(AnalyticsSink.Collector, "game_complete_level"));
        // This sink gets the level as part of the event name, while attribution gets a fixed name
        // and the level as an added af_level parameter. Both print a null as nothing after the
        // comma.
        Assert.Equal(["[won, True] [by, ]"], rig.Sent(AnalyticsSink.TypedEvents, "af_level_achieved5"));
        Assert.Equal(["[won, True] [by, ] [af_level, 5]"], rig.Sent(AnalyticsSink.Attribution, "af_level_achieved"));
        Assert.Single(rig.Sent(AnalyticsSink.Social, "activation"));

        // Completing level 5 a second time adds another general event, giving 2, but the typed
        // event with the level in its name stays at one.
        CommonEvents.NotifyLevelCompleted(5, null, completed: true);
        Assert.Single(rig.Sent(AnalyticsSink.TypedEvents, "af_level_achieved5"));
        Assert.Equal(2, rig.Sent(AnalyticsSink.Events, "game_complete_level").Count);

        OstrelAdvertising.ShowRewardVideo("Load save");
        // The ad needs time to run to its end before its impression and revenue can be counted.
        rig.Run(3f);
        Assert.Single(rig.Sent(AnalyticsSink.Progress, "impression"));
        Assert.Single(rig.Sent(AnalyticsSink.Attribution, "revenue"));
        Assert.Contains("[ad_unit_name, video]", Assert.Single(rig.Sent(AnalyticsSink.TypedEvents, "ad_impression")));
        // The attempt to show an ad is withheld from the collector, although other events reach
        // it.
        Assert.Empty(rig.Sent(AnalyticsSink.Collector, "ad_reward_try_show"));
    }

    [Fact]
    public void RemoteValuesFilterOneProviderAndNameTheAbTests()
    {
        (string Key, string Value)[] values =
        [
            ("AMEventsFilter", """{"BlockedEvents":["game_start_level"]}"""),
            ("AbTestName1", "gravity"), (
                "AbTestGroup1", "low"), ("AbTestName2", "gravity"), ("AbTestGroup2", "high"), ("AbTestName3", "alone"),
        ];
        // Published before the boot, because the values are fetched during the start-up and both
        // the filter and the test groups are read from them.
        using var rig = SdkRig.Started(
            prepare: rig => Array.ForEach(values, pair => rig.Providers.RemoteValues.Publish(pair.Key, pair.Value)));
        CommonEvents.NotifyLevelStart(1);

        // The filter blocks the event for one sink only; the collector still receives it.
        Assert.Empty(rig.Sent(AnalyticsSink.Events, "game_start_level"));
        Assert.Single(rig.Sent(AnalyticsSink.Collector, "game_start_level"));
        // Names and groups are paired by their number. "gravity" comes twice, with "low" and then
        // "high", and the first group stays; "alone" has no group and is left out.
        Assert.Equal([null, "FBS", """{"gravity":"low"}"""], rig.Providers.Collector.LastCalls["setAbProperties"]);
    }

    [Fact]
    public void OnlyAReturnFromTheBackgroundIsReported()
    {
        using var rig = SdkRig.Started();
        var user = new PlainUser(SdkRig.Service<AppMetricaAnalyticsService>());
        SdkRig.Service<IAnalyticsUserService>().AddAnalyticsUser(user);
        // Nothing has gone to the background yet, so this call must leave no event. The single
        // entry expected below comes from the real loss and return of focus.
        user.SendAppForeground();
        Host.SetFocus(false);
        rig.Run(2f);
        Host.SetFocus(true);

        Assert.Equal(["""{"time_in_bg":2}"""], rig.Sent(AnalyticsSink.Events, "app_fg"));
        // The two seconds without focus are taken off the running time, so this clock stays 2
        // behind the real one.
        Assert.Equal(Clock.RealTime - 2f, AppState.RealtimeSinceStartupWithoutBackground, 0.01f);
    }

    [Fact]
    public void ConversionDataCompletesTheDeepLinkAndLosesItsAdvertisingId()
    {
        using var rig = SdkRig.Started(prepare: rig =>
        {
            // The link's map is empty and its source is filled, so the two ways of merging both
            // show: the conversion data supplies "Plane", but its "ad" does not replace "link".
            rig.Providers.Attribution.DeepLink = new(
                DeepLinkStatus.Found, new Dictionary<string, object?> { ["map"] = "", ["from"] = "link" });
            rig.Providers.Attribution.ConversionJson = """{"map":"Plane","from":"ad","IDFA":"1","at":5000000000}""";
        });

        ICombinedDeepLinkData combined = AppsFlyerEvents.CombinedDeepLinkData;
        Assert.Equal(("Plane", "link"), (combined["map"], combined["from"]));
        // The conversion event carries the conversion data alone, so "from" is still "ad" here.
        // IDFA is removed, and a number beyond the range of an int stays whole.
        Assert.Equal(
            ["""{"_service":"AppsFlyer","at":5000000000,"from":"ad","map":"Plane"}"""], rig.Sent(
                AnalyticsSink.Collector, "conversion_info"));
        Assert.Single(rig.Sent(AnalyticsSink.Events, "appsflyer_deeplink_received"));
    }

    [Fact]
    public void WithoutAListenerAnOfflineClickStillOpensAnEscapedAddress()
    {
        using var rig = SdkRig.Started(prepare: rig =>
        {
            rig.ExpectError("AppsFlyerListener must be non-null");
            // The locator keeps the first binding of a type and returns null for a later one, so
            // this factory has to be bound before the modules start.
            Ostrel.ServiceLocator.Bind<IAppsFlyerListenerFactory>()?.FromInstance(new NoListeners());
        });
        rig.Providers.Network.IsReachable = false;
        SdkRig.Service<ICrossPromoClickProcessor>().OnClick(new Promotion());

        // The slash and question mark of the app id are escaped, so they cannot change the path or
        // begin the query early; the ampersand in the creative name cannot split its parameter.
        Assert.StartsWith("https://store.example/..%2Fgame%3Fx?af_adset=None&af_ad=a%20%26%20b&", rig.Providers.Links.LastOpened);
    }

    [Fact]
    public void ARefusedInstanceIdIsOnlyAWarningAndIsNotReported()
    {
        using var rig = SdkRig.Started(prepare: rig =>
        {
            rig.Providers.Consent.Misbehaviour = Misbehaviour.Fails;
            Preferences.SetInt(ConsentKeys.GdprApplies, 1);
            Preferences.SetString(ConsentKeys.ConsentString, ConsentString.Encode(allowsStorage: false));
            // Follows the order of the ModuleType values: a module after Analytics makes the typed
            // provider fail, and one up to and including Analytics sets it working again.
            Ostrel.ModuleInitialized += module =>
                rig.Providers.TypedEvents.Misbehaviour = module > ModuleType.Analytics ? Misbehaviour.Fails : Misbehaviour.None;
        });

        Assert.Equal(1, rig.CountLines("Failed to get analytics instance id"));
        Assert.Empty(rig.Sent(AnalyticsSink.Collector, "sdk_fbs_app_instance_id"));
    }

    [Fact]
    public void TheProgressProvidersHandlersNumberTheirAdsAndHavePlainEventsRefused()
    {
        using var rig = SdkRig.Started();
        (IAnalyticsGameService game, GameAnalyticsService provider) =
            (SdkRig.Service<IAnalyticsGameService>(), SdkRig.Service<GameAnalyticsService>());
        var ad = new Promotion();
        ad.SetMediationName("house");
        ad.SetPlacement("menu");
        // Without a level id the name is built from the number: an uncompleted level 12 becomes
        // "Fail:level12".
        new GameAnalyticsGame(game, provider).NotifyLevelCompleted(12, null, completed: false);
        Assert.Single(rig.Sent(AnalyticsSink.Progress, "Fail:level12"));

        // Announced before the loop, because the handlers also try to send a plain event, which
        // this provider refuses with an error.
        rig.ExpectError("event sending not supported");
        (IAnalyticsMediationAds Handler, string Kind)[] handlers =
        [
            (new GameAnalyticsMediationInterstitialAds(game, provider), "Interstitial"),
            (new GameAnalyticsMediationRewardedAds(game, provider), "RewardedVideo"),
            (new GameAnalyticsMediationBannerAds(game, provider), "Banner"),
        ];
        foreach ((IAnalyticsMediationAds handler, string kind) in handlers)
        {
            for (int shown = 0; shown < 2; shown++)
            {
                handler.SendAdLoaded(ad);
                handler.SendAdShow(ad);
                handler.SendAdClosed(ad);
            }

            List<string> loads = rig.Sent(AnalyticsSink.Progress, $"Loaded:{kind}:house:menu");
            // Both rounds use the same ad, so the two payloads can differ only if the handler
            // numbers its loads.
            Assert.Equal(2, loads.Distinct().Count());
            Assert.All(loads, load => Assert.Contains("missing", load));
            Assert.Equal(2, rig.Sent(AnalyticsSink.Progress, $"Show:{kind}:house:menu").Count);
        }
    }

    [Fact]
    public void CrossPromotionCountsShowsAndTimeOutsForEachKindOfAd()
    {
        using var rig = SdkRig.Started();
        AppMetricaAnalyticsService provider = SdkRig.Service<AppMetricaAnalyticsService>();
        var ad = new Promotion();
        foreach (IAnalyticsCrossPromoAds handler in new IAnalyticsCrossPromoAds[]
            { new AppMetricaCrossPromoBannerAds(provider), new AppMetricaCrossPromoInGameAds(provider) })
        {
            handler.SendAdLoadingTimeout(ad);
            handler.SendAdShow(ad);
            handler.SendAdClicked(ad);
        }

        // The same three calls end at 1 for the banner handler and at 2 for the in-game handler,
        // and only the banner's payload names the mediation.
        Assert.StartsWith("""{"med":"house","num":1,""", Assert.Single(rig.Sent(AnalyticsSink.Events, "ad_banner_click")));
        Assert.StartsWith("""{"num":2,""", Assert.Single(rig.Sent(AnalyticsSink.Events, "ad_ingameads_click")));
    }

    [Fact]
    public void AProviderWithThresholdsOfItsOwnReportsOnlyThoseLevels()
    {
        const AnalyticsOverridableModule Module = AnalyticsOverridableModule.AppMetrica;
        // The settings asset is registered under its type name before the boot. Its list holds
        // only level 2, so the start of level 1 is kept from this provider while the collector
        // gets both.
        using var rig = SdkRig.Started(prepare: _ => Assets.ByPath.Register(nameof(AnalyticsEventsOverrideSettings), () =>
            new AnalyticsEventsOverrideSettings
            {
                ModulesToOverride = Module,
                _overridableModulesData = [new() { AnalyticsModule = Module, GameEventsOverride = [2] }],
            }));
        CommonEvents.NotifyLevelStart(1);
        CommonEvents.NotifyLevelStart(2);

        Assert.Contains("\"level_number\":2", Assert.Single(rig.Sent(AnalyticsSink.Events, "game_start_level")));
        Assert.Equal(2, rig.Sent(AnalyticsSink.Collector, "game_start_level").Count);
    }

    private sealed class PlainUser(IAnalytics service) : AbstractUserAnalytics(service);

    private sealed class NoListeners : IAppsFlyerListenerFactory
    {
        public IAppsFlyerListener? CreateListener() => null;
    }

    /// <summary>
    /// Serves both as a mediated ad and as a cross-promotion, so one object can be handed to either
    /// family of handlers.
    /// </summary>
    private sealed class Promotion : AbstractMediationAdActionParams, ICrossPromoAdActionParams
    {
        public CrossPromoAdType CrossPromoAdType => CrossPromoAdType.Banner;

        public string CreativeName => "a & b";

        public string AppName => "Game";

        public string CampaignName => "Spring";

        public string PlatformAppId => "../game?x";

        public string SourceType => "local";

        public int Retry => 0;

        public int Timeout => 0;

        /// <summary>
        /// Implemented explicitly, so a caller using the cross-promotion interface reads "house"
        /// even when SetMediationName was not called.
        /// </summary>
        string ICrossPromoAdActionParams.MediationName => "house";
    }
}
