/*
 * Plays the whole game with simulated clicks to check when ads, their countdowns and the banner
 * appear, and that requests are answered once. Start launches a game, lets it settle and hands out
 * its advertising service, which the tests steer directly or through windows. Outcomes are read
 * from the service, from text on the screen, from logged lines, and from _answers, where the
 * callbacks of ad requests write. Several tests end by checking that the interstitial cooldown was
 * not left paused.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using CodeBase.Utilities;
using Tarnwick.Data;
using Tarnwick.Providers;

public sealed class AdvertisingTests
{
    private readonly List<string> _answers = [];

    [Fact]
    public void TheCooldownWaitsForPausesThenLeadsThroughTheAdToAdFreeTime()
    {
        using PlayedGame game = Start(showsAds: true, out AdvertisingService ads);
        SceneDirector.SceneContainer.AddTo<InterstitialTrigger>(new SceneObject("Trigger"));
        game.Click("SETTINGS");
        // The timer is read with the settings window open and must be the same three seconds
        // later, because the window pauses the cooldown and takes the banner away.
        int before = ads.InterstitialTimer;
        game.Run(3f);
        Assert.InRange(before, 170, AdvertisingService.FIRST_INTER_CD);
        Assert.Equal((before, false), (ads.InterstitialTimer, ads.BannerActive));

        game.Click("Close");
        Assert.True(ads.BannerActive);
        // Ending the cooldown early starts the countdown, which leads to the offer. By then the
        // timer has been set again to its regular length.
        ads.DropInterCooldown();
        game.WaitFor("Ad break in");
        game.WaitFor("Watch video");
        Assert.InRange(ads.InterstitialTimer, 119, AdvertisingService.REGULAR_INTER_CD);

        game.Run(1f);
        game.Click("Watch video");
        // Watching the video starts the ad-free time, which hides the banner and must not leave
        // the interstitial cooldown paused.
        game.RunUntil(() => ads.AdsDisabled);
        Assert.Equal((1200, false, false), (ads.AdsDisabledTimer, ads.BannerActive, ads.IsInterstitialCooldownPaused));

        // The cooldown that the ad-free time cut off must not refuse the next interstitial.
        ads.DropDisableAdsCooldown();
        game.WaitFor("Ad break in");
        game.WaitFor("Watch video");
        Assert.Equal(0, game.CountLines("Reason: Cooldown"));
    }

    [Fact]
    public void ARefusedInterstitialTakesItsCountdownOffTheScreen()
    {
        using PlayedGame game = Start(showsAds: true, out _);
        // The window is opened by hand while the first cooldown is still running, so the request
        // at the end of its countdown is refused. The refusal has to close the window as well.
        game.Finish(game.Service<UIService>().OpenWindow<UIInterstitialWindow>());
        game.Run(3.5f);
        Assert.Equal(1, game.CountLines("Reason: Cooldown"));
        Assert.False(game.Sees("Ad break in") || game.Sees("Watch video"));
    }

    /// <summary>
    /// With an ad to show, the second request fails while the first is still playing, so its answer
    /// comes first. Without one, both fail in the order they were asked.
    /// </summary>
    [Theory]
    [InlineData(true, "second failed", "first rewarded")]
    [InlineData(false, "first failed", "second failed")]
    public void EachOfTwoOverlappingRequestsGetsItsOwnAnswer(bool hasFill, string early, string late)
    {
        using PlayedGame game = Start(showsAds: true, out AdvertisingService ads);
        ((LocalProviders)OutsideServices.Current).Ads.Rewarded.HasFill = hasFill;
        Ask(ads, "first");
        Ask(ads, "second");
        game.Run(4f);
        Assert.Equal([early, late], _answers);
        Assert.False(ads.IsInterstitialCooldownPaused);
    }

    [Fact]
    public void APlaceholderThatGoesWithItsSceneOrCannotOpenIsAFailedAd()
    {
        using PlayedGame game = Start(showsAds: false, out AdvertisingService ads);
        ads.SetFakeAdsIsEnabled(true);
        game.Click("SETTINGS");
        Ask(ads, "cut off");
        game.WaitFor("Grant reward");
        // Changing the scene destroys the open placeholder before anyone answered it, and its
        // request must then be reported as failed.
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.MainMenu)!);
        game.WaitFor("Test banner");

        // The new scene builds nothing, so no window can open in it and the interstitial must fail
        // at once, without a frame being run.
        SceneDirector.Load(new SceneAsset(() => { }));
        ads.ShowInterstitialAds(() => _answers.Add("completed"), () => _answers.Add("no windows"));
        Assert.Equal(["cut off failed", "no windows"], _answers);
        Assert.False(ads.IsInterstitialCooldownPaused);
    }

    [Fact]
    public void LeavingASceneWhileAnInterstitialIsHeldBackLeavesNoWindowBehind()
    {
        using PlayedGame game = Start(showsAds: true, out AdvertisingService ads);
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.Sandbox)!);
        game.Finish(game.Service<UIService>().OpenWindow<UIInterstitialWindow>());
        // The interstitial window is closed as soon as it opens, and the settings window then
        // holds back the ad that the dropped cooldown would start.
        game.Service<UIService>().CloseWindow<UIInterstitialWindow>();
        game.Finish(game.Service<UIService>().OpenWindow<UISettingsWindow>());
        ads.DropInterCooldown();
        game.Run(2f);

        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.MainMenu)!);
        game.WaitFor("PLAY");
        // Inactive objects are searched too, since a hidden leftover window would otherwise go
        // unnoticed.
        Assert.Null(Scene.Find<UIInterstitialWindow>(includeInactive: true));
        Assert.True(ads.ReadyToShowInter);
    }

    [Fact]
    public void TheBannerReturnsWithTheLastResumeUnlessItWasHiddenMeanwhile()
    {
        using PlayedGame game = Start(showsAds: true, out AdvertisingService ads);
        ads.PauseBannerAds();
        ads.PauseBannerAds();
        ads.ResumeBannerAds();
        Assert.False(ads.BannerActive);
        ads.ResumeBannerAds();
        // One resume more than there were pauses. It must not be saved up, or the single pause
        // below would fail to hide the banner.
        ads.ResumeBannerAds();
        Assert.True(ads.BannerActive);

        ads.PauseBannerAds();
        Assert.False(ads.BannerActive);
        // Hiding during a pause outlasts it: the resume ends the pause but does not bring the
        // banner back.
        ads.HideBannerAds();
        ads.ResumeBannerAds();
        Assert.False(ads.BannerActive);
    }

    private static PlayedGame Start(bool showsAds, out AdvertisingService ads)
    {
        var game = PlayedGame.Start(new GameOptions { Providers = new ProviderOptions { ShowsAds = showsAds } });
        // Two seconds let the game start up before a test clicks or asks for ads. The caller owns
        // the game and disposes of it.
        game.Run(2f);
        ads = game.Service<AdvertisingService>();
        return game;
    }

    /// <summary>
    /// The name is part of the answer, so overlapping requests can be told apart in _answers.
    /// </summary>
    private void Ask(AdvertisingService ads, string who) =>
        ads.ShowRewardAds(() => _answers.Add($"{who} rewarded"), () => _answers.Add($"{who} failed"), "Reset");
}
