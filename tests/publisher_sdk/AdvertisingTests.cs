/*
 * Plays whole ad requests on a simulated clock, with local providers that can be told to fail,
 * stall, lag or have nothing to show. Each test starts a rig, makes requests through
 * OstrelAdvertising, and lets time pass. It then compares the collected answers with what is on
 * screen, in the providers' counters or in the analytics that were sent. Answers may come at once
 * or only when an ad closes, so their order matters.
 */
namespace OstrelSDK.Tests;

using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Engine.Input;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;
using Tarnwick.Providers.Analytics;

/// <summary>Requests for ads, from the facade to the stand-in and back.</summary>
public sealed class AdvertisingTests
{
    /// <summary>
    /// Answers in the order in which they arrive. Tests compare the whole list, so a second answer
    /// to one request fails too.
    /// </summary>
    private readonly List<AdActionResultType> _results = [];

    [Theory]
    [InlineData("watched", AdActionResultType.Success)]
    [InlineData("late reward", AdActionResultType.Success)]
    [InlineData("too late a reward", AdActionResultType.Skip)]
    [InlineData("skipped", AdActionResultType.Skip)]
    [InlineData("cannot be shown", AdActionResultType.Error)]
    [InlineData("offline", AdActionResultType.NotAvailable)]
    public void ARewardedRequestGetsOneAnswerAndTheNextAdLoads(string course, AdActionResultType expected)
    {
        using var rig = SdkRig.Started(showsAds: true);
        LocalFullScreenAds ads = rig.Providers.Ads.Rewarded;
        // A reward that comes 0.3 s late still counts, and one that comes 0.7 s late does not, so
        // the time allowed must lie between the two.
        ads.RewardLag = course switch { "late reward" => 0.3f, "too late a reward" => 0.7f, _ => 0f };
        ads.Misbehaviour = course == "cannot be shown" ? Misbehaviour.Fails : Misbehaviour.None;
        rig.Providers.Network.IsReachable = course != "offline";
        // The trouble is set up before this call and removed right after it, with no frame
        // between, so that only this request meets it and the next ad can load.
        OstrelAdvertising.ShowRewardVideo("Load save", _results.Add);
        (ads.Misbehaviour, rig.Providers.Network.IsReachable) = (Misbehaviour.None, true);
        // The ad needs a few frames to open before its skip button can be clicked.
        rig.RunFrames(3);
        if (course == "skipped")
            rig.Click("Skip and lose the reward");

        // Long enough for the ad to end, the answer to come and the next ad to load.
        rig.Run(3f);
        Assert.Equal([expected], _results);
        Assert.True(OstrelAdvertising.IsAdAvailable(AdType.RewardedVideo, "Load save"));
    }

    [Fact]
    public void AnInterstitialHaltsTheGameHidesTheBannerAndRefusesASecondAd()
    {
        using var rig = SdkRig.Started(showsAds: true);
        OstrelAdvertising.DisplayBanner("Sandbox");
        rig.WaitFor("Banner");

        OstrelAdvertising.ShowInterstitialVideo("Break", _results.Add);
        // Asked for while the interstitial is on, this is refused at once. That is why
        // NotAvailable comes before Success in the results.
        OstrelAdvertising.ShowRewardVideo("Load save", _results.Add);
        rig.RunFrames(2);
        // Frames advance by real seconds, so the ad plays on although the game's clock is held. It
        // is still showing here and gone one second later.
        rig.Run(1.5f);
        Assert.Equal((true, false, true), (Clock.IsHeld, rig.Sees("Banner"), KeyGate.IsShut));

        rig.Run(1f);
        Assert.Equal([AdActionResultType.NotAvailable, AdActionResultType.Success], _results);
        Assert.True(!Clock.IsHeld && rig.Sees("Banner") && !KeyGate.IsShut);
        Assert.Contains("\"placement\":\"Break\"", Assert.Single(rig.Sent(AnalyticsSink.Events, "ad_inter_try_show")));
    }

    [Fact]
    public void ABannerThatWasHiddenWhileLoadingStaysHiddenAndEachLockNeedsItsUnlock()
    {
        using var rig = SdkRig.Started(showsAds: true);
        OstrelAdvertising.DisplayBanner("Sandbox");
        // The banner has not loaded yet, so there is nothing to hide and the answer is
        // NotAvailable. The wish must still be remembered when loading ends.
        OstrelAdvertising.HideBanner(_results.Add);
        rig.Run(1f);
        Assert.Equal([AdActionResultType.NotAvailable], _results);
        Assert.False(rig.Sees("Banner"));

        OstrelAdvertising.DisplayBanner("Sandbox");
        OstrelAdvertising.LockAd(AdType.Banner, "X");
        OstrelAdvertising.LockAd(AdType.Banner, "X");
        // Locks under the same name are counted: two locks and one unlock leave one, and the
        // banner stays away until the second unlock.
        OstrelAdvertising.UnlockAd(AdType.Banner, "X");
        Assert.False(rig.Providers.Ads.Banners.IsShowing);
        OstrelAdvertising.UnlockAd(AdType.Banner, "X");
        Assert.True(rig.Providers.Ads.Banners.IsShowing);
    }

    [Fact]
    public void WithoutFillRequestsAreRefusedAndLoadsBackOff()
    {
        using var rig = SdkRig.Started(prepare: rig => rig.Providers.Ads.Rewarded.HasFill = false);
        OstrelAdvertising.ShowRewardVideo("Load save", _results.Add);
        OstrelAdvertising.ShowInterstitialVideo("Break", _results.Add);
        // Asks the controller directly, past the facade, and must be refused in the same way.
        SdkRig.Service<RewardedVideoController>().ShowRewardedVideo("Load save", _results.Add);
        OstrelAdvertising.DisplayBanner("Sandbox");
        Assert.Equal(Enumerable.Repeat(AdActionResultType.NotAvailable, 3), _results);

        LocalFullScreenAds ads = rig.Providers.Ads.Rewarded;
        var waits = new List<int>();
        // Measures the time from one load to the next. The limit of 70 s leaves room for the
        // longest wait of 64 s.
        while (waits.Count < 7)
        {
            (int loads, float start) = (ads.LoadCount, Clock.Time);
            rig.RunUntil(() => ads.LoadCount > loads, seconds: 70f);
            waits.Add(Maths.RoundToInt(Clock.Time - start));
        }

        // The wait doubles from 2 s after each failure and stays at 64 s once it gets there.
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], waits);
        Assert.False(rig.Sees("Banner"));
        // The repeated loads do not ask for a new bid.
        Assert.Single(rig.Providers.PreBidder.Requests, bid => bid.SlotId == "rewarded");
    }

    [Fact]
    public void ASilentPreBidderDelaysTheFirstLoadsOnly()
    {
        using var rig = SdkRig.Started(showsAds: true, rig => rig.Providers.PreBidder.Misbehaviour = Misbehaviour.Stalls);
        rig.Run(15.5f);
        // By 15.5 s the rewarded ad has been loaded without a bid, while interstitials are still
        // waiting.
        Assert.Equal((1, 0), (rig.Providers.Ads.Rewarded.LoadCount, rig.Providers.Ads.Interstitials.LoadCount));
        rig.Run(15f);
        Assert.True(OstrelAdvertising.IsAdAvailable(AdType.Interstitial, "Break"));
        // Interstitials run into two timeouts, first for Video and then for Static, so their load
        // comes later.
        Assert.Collection(
            rig.Sent(AnalyticsSink.Collector, "custom_ad_inter_response_timeout"),
            first => Assert.Contains("Video", first),
            second => Assert.Contains("Static", second));
    }
}
