/*
 * Drives the SDK from its bootstrap to Ostrel.IsInitialized, answering the privacy window and the
 * consent form by clicking their buttons. Most of the trouble is injected after Launch and before
 * the boot, either through a provider's Misbehaviour or through the settings. Tests about restarts
 * launch several rigs one after another on the same folder, and each rig is disposed before the
 * next one opens it. Errors that a test provokes are announced with ExpectError or tolerated.
 */
namespace OstrelSDK.Tests;

using OstrelSDK.Module.AdMob;
using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.FirebaseRemoteConfig;
using OstrelSDK.Module.PrivacyPolicy;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Consent;

/// <summary>From the bootstrap to the end of the start-up, with and without trouble.</summary>
public sealed class StartUpTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so the folder is shared by the
    /// rigs of one case but never between cases.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("tarnwick-").FullName;

    /// <summary>
    /// Built by reflection from the properties of LocalProviders whose type derives from StandIn,
    /// with three troubles for each. A provider added there is therefore tested without a change
    /// here, unless its name is put on the list of exceptions.
    /// </summary>
    public static TheoryData<string, Misbehaviour> Troubles
    {
        get
        {
            var troubles = new TheoryData<string, Misbehaviour>();
            string[] usedOnlyByTheGame = [nameof(LocalProviders.Mods), nameof(LocalProviders.GameServices), nameof(LocalProviders.Network)];
            foreach (string provider in typeof(LocalProviders).GetProperties().Where(p => p.PropertyType.IsSubclassOf(typeof(StandIn)))
                         .Select(p => p.Name).Except(usedOnlyByTheGame))
            {
                troubles.Add(provider, Misbehaviour.Throws);
                troubles.Add(provider, Misbehaviour.Stalls);
                troubles.Add(provider, Misbehaviour.Fails);
            }

            return troubles;
        }
    }

    /// <summary>
    /// Runs after the test method has returned, when the rigs declared in it with using are already
    /// disposed.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ThePrivacyWindowHoldsTheFirstStartOnly()
    {
        // The block ends the first run before the second launch below reads the same folder.
        using (var rig = SdkRig.Launch(dataFolder: _folder))
        {
            var progress = new List<float>();
            // Rounded because the steps are sums of floats and would not compare exactly.
            Ostrel.InitializationProgress += value => progress.Add(MathF.Round(value, 3));
            rig.Boot();
            foreach (string link in (string[])["Privacy Policy", "Terms of Use"])
            {
                rig.Click(link);
                Assert.Equal(link, rig.Providers.Pages.LastView?.Page?.Title);
                rig.Click("CLOSE");
                Assert.False(rig.Sees("CLOSE"));
            }

            // However long the player waits, progress stays at 0.1 until the window is answered.
            rig.Run(30f);
            Assert.Equal([0.1f], progress);

            rig.Click("Continue");
            rig.RunUntil(() => Ostrel.IsInitialized, seconds: 1f);
            // The remaining 0.9 is covered in four steps of 0.225, as in 0.1 + 0.225 = 0.325, and
            // 1 is then reported twice more.
            Assert.Equal([0.1f, 0.325f, 0.55f, 0.775f, 1f, 1f, 1f], progress);
            // The options do not require consent here, so no consent form may appear and no
            // consent key may be stored.
            Assert.False(
                Preferences.Has(PrivacyPolicyConstants.TcfGdprKey) || OstrelPrivacyPolicy.IsConsentFormAvailable || rig.Sees("Continue"));
            Assert.Contains("user_gdpr_time", Assert.Single(rig.Sent(AnalyticsSink.Collector, "ostrel_sdk_init")));
        }

        using var again = SdkRig.Launch(dataFolder: _folder);
        // No click follows: the stored acceptance has to be enough to finish within a second.
        again.Boot();
        again.RunUntil(() => Ostrel.IsInitialized, seconds: 1f);
    }

    [Fact]
    public void TheConsentFormFollowsTheWindowAndCanBeReopenedAfterAFailedLoad()
    {
        using var rig = SdkRig.Launch(new ProviderOptions { ConsentRequired = true, ShowsAds = true });
        rig.Boot();
        rig.Click("Continue");
        // Accepting the terms is not enough when consent is required; the start-up waits for an
        // answer to the form as well.
        rig.Run(30f);
        Assert.False(Ostrel.IsInitialized);
        rig.Click("Do not consent");
        rig.Run(1f);
        Assert.True(Ostrel.IsInitialized && OstrelPrivacyPolicy.IsConsentFormAvailable);
        Assert.False(ConsentString.AllowsStorage(Preferences.GetString(ConsentKeys.ConsentString)));

        rig.Providers.Consent.Misbehaviour = Misbehaviour.Stalls;
        OstrelPrivacyPolicy.ShowUpdateConsentForm();
        // Waits one second past the limit, so the stalled request has been given up before the
        // next one is made.
        rig.Run(AdMobConsentManager.AnswerTimeout + 1f);
        rig.Providers.Consent.Misbehaviour = Misbehaviour.None;
        OstrelPrivacyPolicy.ShowUpdateConsentForm();
        rig.WaitFor("Consent");
        // The form is open again but not yet answered, and the last stored answer is a refusal, so
        // no interstitial may be offered.
        Assert.False(OstrelAdvertising.IsAdAvailable(AdType.Interstitial, "Menu"));

        rig.Click("Consent");
        rig.RunFrames(2);
        Assert.True(OstrelAdvertising.IsAdAvailable(AdType.Interstitial, "Menu"));
        Assert.True(ConsentString.AllowsStorage(Preferences.GetString(ConsentKeys.ConsentString)));
        // Three forms were asked for: the one at the start, the stalled one and the one opened
        // again.
        Assert.Equal(3, Preferences.GetInt(AdMobConsentManager.FormNumberKey));
    }

    [Fact]
    public void IdsAndTheJournalAreKeptOnlyWhileStorageIsAllowed()
    {
        // The order matters: a first refusal, then consent, then its withdrawal, which has to
        // remove what the second run had stored.
        foreach (bool consents in (bool[])[false, true, false])
        {
            string id;
            using (var rig = SdkRig.Launch(new ProviderOptions { ConsentRequired = true }, dataFolder: _folder))
            {
                // Read before the boot, since this run will store a consent string itself. Only a
                // run without one shows the window; later runs have to reopen the form.
                bool isFirstRun = !Preferences.Has(ConsentKeys.ConsentString);
                rig.Boot();
                rig.Run(1f);
                if (isFirstRun)
                    rig.Click("Continue");
                else
                    OstrelPrivacyPolicy.ShowUpdateConsentForm();

                rig.Click(consents ? "Consent" : "Do not consent");
                rig.Run(1f);
                id = rig.Providers.Attribution.DeviceId;
            }

            // Read once the rig is disposed, so the files are seen as the run left them. The id
            // was taken earlier, while its provider was still alive.
            string preferences = File.ReadAllText(Path.Combine(_folder, Preferences.FileName));
            Assert.Equal((consents, consents), (preferences.Contains(id), preferences.Contains("Local.Analytics")));
            Assert.Equal(consents, File.Exists(Path.Combine(_folder, AnalyticsJournal.FileName)));
        }
    }

    [Fact]
    public void WithoutATemplateAPlainWindowAsks()
    {
        using var rig = SdkRig.Launch();
        rig.ExpectError("no privacy window");
        // The settings exist only after Launch, and the window is made during the boot, so the
        // template is removed between the two.
        Ostrel.Settings.PrivacyPolicySettings._privacyPolicyPrefab = null;
        rig.Boot();
        Assert.False(Preferences.Has(PrivacyPolicyConstants.GdprKey));
        rig.Click("Continue");
        rig.RunUntil(() => Ostrel.IsInitialized, seconds: 1f);
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void NoProviderCanStopTheStartUp(string provider, Misbehaviour trouble)
    {
        // Consent is required only when the consent provider is the troubled one; otherwise its
        // form would wait for an answer that this test does not give.
        using var rig = SdkRig.Launch(new ProviderOptions { ConsentRequired = provider == nameof(LocalProviders.Consent) });
        ((StandIn)typeof(LocalProviders).GetProperty(provider)!.GetValue(rig.Providers)!).Misbehaviour = trouble;
        // Which errors are logged depends on the provider and the trouble, so none of them fails
        // the test.
        rig.ToleratesError = static _ => true;
        rig.Boot();

        // Whatever the consent platform does, the player is still asked.
        rig.WaitFor("Continue", seconds: 12f);
        rig.Click("Continue");
        rig.RunUntil(() => Ostrel.IsInitialized, seconds: 12f);
        Assert.True(SdkRig.Service<IModulesInitializer>().IsModuleInitialized(ModuleType.Advertising));
    }

    [Fact]
    public void AMediatorThatAnswersTooLateStillServesAds()
    {
        using var rig = SdkRig.Started(prepare: rig =>
        {
            // Five seconds beyond the report limit: the start-up goes on without the mediator, and
            // its answer still arrives during the run below.
            rig.Providers.Ads.AnswerDelay = ServicesInitializer.ReportTimeout + 5f;
            rig.ExpectError(nameof(AppLovinAdvertisingServiceImplementor));
        });
        Assert.False(OstrelAdvertising.IsAdAvailable(AdType.RewardedVideo, "Load save"));

        // The service reports before its banner module has started, so this request has to be retried twice.
        SdkRig.Service<BannerController>().ShowBanner("Menu", null);
        rig.Run(6f);
        Assert.True(OstrelAdvertising.IsAdAvailable(AdType.RewardedVideo, "Load save"));
        // Retrying the request must not load the banner more than once.
        Assert.Equal(1, rig.Providers.Ads.Banners.LoadCount);
    }

    [Fact]
    public void RemoteValuesAreFetchedAndOutliveARestartWithoutAServer()
    {
        using (var rig = SdkRig.Started(prepare: rig => rig.Providers.RemoteValues.Publish("gravity", "1,5"), dataFolder: _folder))
        {
            // "1,5" is read as 1.5, so a decimal comma is accepted.
            Assert.Equal((RemoteConfigStatus.Remotes, 1.5f), (
                SdkRig.Service<IRemoteConfig>().Status, SdkRig.Service<IRemoteConfig>().GetFloat("gravity")));
            Assert.Single(rig.Sent(AnalyticsSink.Collector, "conversion_info"));
            Assert.Single(rig.Sent(AnalyticsSink.Collector, "sdk_appsflyer_id"));
        }

        using var offline = SdkRig.Started(dataFolder: _folder, prepare: rig =>
        {
            // Nothing is published in this run and the fetch fails, so 1.5 can come only from what
            // the first run stored in the folder.
            FirebaseRemoteConfigSettings.Instance._expirationTimeInSeconds = -1;
            rig.Providers.RemoteValues.Misbehaviour = Misbehaviour.Fails;
        });
        Assert.Equal((RemoteConfigStatus.Cached, 1.5f), (
            SdkRig.Service<IRemoteConfig>().Status, SdkRig.Service<IRemoteConfig>().GetFloat("gravity")));
        // The first run has already reported these two, and a restart on the same data must not
        // repeat them.
        Assert.Empty(offline.Sent(AnalyticsSink.Collector, "conversion_info"));
        Assert.Empty(offline.Sent(AnalyticsSink.Collector, "sdk_appsflyer_id"));
    }

    [Fact]
    public void WithoutARemoteServiceTheFirstOfEachDefaultIsServed()
    {
        using var rig = SdkRig.Started(prepare: rig =>
        {
            Ostrel.Settings.RemoteConfigSettings._preferredRemoteConfigService = RemoteConfigServiceType.GameAnalytics;
            // With the key given twice the first value, 3, is served and the duplicate is logged.
            // A key without a default, such as "x", reads as 0.
            RemoteConfigDefaults.Instance._pairs.AddRange([new("lives", "3"), new("lives", "9")]);
            rig.ExpectError("not bound");
            rig.ExpectError("There are keys duplicate in default remotes!");
        });

        IRemoteConfig remote = SdkRig.Service<IRemoteConfig>();
        Assert.Equal((RemoteConfigStatus.Defaults, true, 3, 0), (
            remote.Status, remote.IsFullyInitialized, remote.GetInt("lives"), remote.GetInt("x")));
    }
}
