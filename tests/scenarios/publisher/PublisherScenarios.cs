/*
 * Runs the publisher's SDK inside the real game, from the first consent windows and adverts to the
 * debug panel. The first test goes through the windows in the order that a newcomer meets them,
 * and asks for adverts only once the game is in a scene and they are reported available. The
 * second fills the panel with elements bound to local variables, then works them by clicks and
 * checks both the variables and the text on screen.
 */
namespace Tarnwick.Scenarios.Publisher;

using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Debug;
using OstrelSDK.Module.Debug.Configuration;
using OstrelSDK.Module.Debug.DebugCore;
using OstrelSDK.Module.Debug.DebugElements;
using OstrelSDK.Module.Debug.DebugPanel;
using Tarnwick.Data;
using Tarnwick.Providers;
using Tarnwick.Testing;

/// <summary>The windows of the publisher's SDK and of its providers, over the real game.</summary>
public sealed class PublisherScenarios
{
    [Scenario("publisher-first-start")]
    public void ANewcomerAcceptsTheTermsAndSeesEachKindOfAd()
    {
        // Consent and adverts are both requested through the options, so that their windows do
        // appear.
        using var game = PlayedGame.Launch(
            new GameOptions { Providers = new ProviderOptions { ConsentRequired = true, ShowsAds = true } });
        game.WaitFor("Continue");
        game.Picture("privacy-window");
        game.Click("Privacy Policy");
        game.Picture("privacy-page");
        game.Click("Read the Terms of Use");
        // Back has to return from the terms to the privacy page, not close both. The text looked
        // for next belongs to that page.
        game.Click("Back");
        Assert.True(game.Sees("What the game keeps"));
        game.Click("CLOSE");
        game.Click("Continue");
        game.WaitFor("Consent");
        game.Picture("consent-form");
        game.Click("Consent");
        game.RunUntil(() => game.ActiveScene is not null && OstrelAdvertising.IsAdAvailable(AdType.RewardedVideo, "Tour"));

        OstrelAdvertising.DisplayBanner("Tour");
        game.WaitFor("Banner");
        game.Run(1f);
        game.Picture("banner");
        // Null means that no answer has come yet. The callback sets it, and any answer but Success
        // leaves the wait below to run out.
        AdActionResultType? result = null;
        OstrelAdvertising.ShowRewardVideo("Tour", answer => result = answer);
        game.Run(1.2f);
        game.Picture("ad-card");
        game.RunUntil(() => result == AdActionResultType.Success);
    }

    [Scenario("publisher-debug-panel")]
    public void TheDebugPanelShowsEachKindOfElement()
    {
        const string Tab = DebugConfig.Application;
        using var game = PlayedGame.Start();
        (int presses, bool isVerbose, string name) = (0, false, "");
        OstrelDebugConsole panel = OstrelDebugConsole.Instance;
        // The element keeps a function and not a text, so it reads presses afresh, and a click on
        // the button can show up here.
        panel.CreateInfo(Tab, "State", "Presses", () => $"{presses} so far", () => true);
        panel.CreateStatus(Tab, "State", "SDK initialised", false, () => true, () => Ostrel.IsInitialized);
        panel.CreateButton(Tab, "Controls", "Count a press", null, () => true, () => presses++);
        panel.CreateToggle(Tab, "Controls", "Verbose", false, null, () => isVerbose, isOn => isVerbose = isOn);
        // The start of 12 lies above the maximum of 10, and the check below looks for 10.0, the
        // value held within the range.
        panel.CreateSlider(Tab, "Controls", "Lives", new SliderSetup(0, 10, 12), null, () => true, null);
        panel.CreateDropdown(Tab, "Controls", "Region", ["Everywhere", "Consent needed"], 1, null);
        panel.CreateInputField(Tab, "Controls", "Name", "tester", text => name = text);

        // A drag must move the widget and store its place without counting as a click, so the
        // panel stays shut until the real click that follows.
        game.Drag("Debug widget", new Vector2(120f, 80f));
        Assert.True(Preferences.GetFloat(DebugWidget.PositionY) > 0f && !game.Sees(DebugConfig.Commands));
        game.Picture("widget");
        game.Click("Debug widget");
        Assert.True(game.Sees(DebugConfig.PackageVersions));
        game.Click(DebugConfig.Commands);
        game.Click("Count a press");
        game.Click("Toggle");
        game.TypeInto("tester", "Ada");
        // The wait allows up to a second for the panel to show the new count.
        game.WaitFor("1 so far", seconds: 1f);
        Assert.True(isVerbose && game.Sees("10.0") && name.Contains("Ada"));
        game.Picture("elements");

        // Folds the second section found, then runs two frames so that the picture shows the new
        // layout.
        Scene.FindAll<ContentSection>()[1].ToggleFold();
        game.RunFrames(2);
        game.Picture("folded");
    }
}
