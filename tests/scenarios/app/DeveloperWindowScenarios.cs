/*
 * Works through the developer window's pages for ads, events, mods and data, checking that the
 * controls first show the services' present state and then change it. A second scenario checks
 * that the way into the window is there only in a test launch.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Data;
using Tarnwick.Engine.Input;
using Tarnwick.Providers.Mods;

public sealed class DeveloperWindowScenarios
{
    [Scenario("developer-window")]
    public void ItShowsTheServicesAsTheyAreAndSwitchesThem()
    {
        using var game = PlayedGame.StartIn(options: new GameOptions { IsTest = true });
        ModSettings environment = ModClient.Current.Settings;
        game.Press(Key.F12);
        game.Run(0.5f);
        game.Picture("ads");
        UITestingWindow window = Scene.Find<UITestingWindow>()!;
        Assert.True(window._fakeAdsIsEnabledToggle.IsOn);
        // Opening the window sets its toggles, and that must not count as a switch: the mod
        // settings have to be the very same object as before.
        Assert.Same(environment, ModClient.Current.Settings);

        game.Click("Rewarded");
        game.Click("Grant reward");
        game.Click("Interstitial");
        game.WaitFor("Test interstitial");
        game.Picture("interstitial");
        game.Click("Continue");
        int wait = game.Service<AdvertisingService>().InterstitialTimer;
        // Seconds are written without a leading zero, so 65 seconds reads 1:5.
        Assert.Equal($"{wait / 60}:{wait % 60}", Scene.Find<CodeBase.UI.UIInterTimerView>()!._timer.Text);
        game.Click("Interstitials");
        game.WaitFor("RDY", seconds: 2f);
        game.Click("Placeholder ads switch");
        Assert.False(game.Service<AdvertisingService>().FakeAdsIsEnabled);

        game.Click("Events");
        window._eventsAmount.Value = 7.9f;
        game.Click("Events tray switch");
        game.Picture("events");
        // The slider's 7.9 is cut down to 7, not rounded to 8, in both service and label.
        Assert.Equal((7, "7"), (game.Service<AnalyticsService>().EventsInTray, window._eventsAmountLabel.Text));
        Assert.Null(game.Service<UIService>().GetWindow<UIEventsTrayWindow>());

        game.Click("Mods");
        game.Click("Upload the first craft");
        Assert.Equal(1, game.CountLines("There is no saved craft to upload."));
        game.Click("Test environment switch");
        // Switching restarts the mod client, so the wait is for a started client that also has
        // another game id; the old one would satisfy the first half at once.
        game.RunUntil(() => ModClient.Current.IsStarted && ModClient.Current.Settings.GameId != environment.GameId);

        game.Click("Data");
        game.Click("Delete everything");
        Assert.False(game.Service<PersistentDataService>().LoadMainMenuTutorialState());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyATestLaunchOffersIt(bool isTest)
    {
        using var game = PlayedGame.Start(new GameOptions { IsTest = isTest });
        Assert.Equal(isTest, game.Sees("Developer"));
    }
}
