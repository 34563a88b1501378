/*
 * Walks through the store's screens as a player would: browsing, joining, liking, reporting,
 * unlocking the starter pack, and meeting a service that is down. The steps come from StoreMoves,
 * and the results are read both from the screen and from the client, the preferences or the log
 * behind it. Scenarios follow one long path each, so a later check often rests on the search text,
 * the filter or the account left by an earlier step. Only the starter pack scenario carries a data
 * folder from one game to the next.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data;
using Tarnwick.Engine.Input;
using Tarnwick.Providers;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;
using static StoreMoves;

public sealed class StoreScenarios
{
    [Scenario("workshop-store")]
    public void TheStoreIsBrowsedSearchedAndFiltered()
    {
        using var game = PlayedGame.Start();
        List<string> events = [];
        // Attached before the first click, so that the events of the first loading are caught too.
        game.Service<AnalyticsService>().OnEventSended += (line, _) => events.Add(line);
        game.Click("PLAY");
        game.Click("Workshop");
        game.Click("Browse the workshop");
        game.WaitOutLoading();
        game.Picture("store");
        Assert.InRange(Listed.Length, 12, 24);
        Assert.Equal("Stunt Valley", Listed[0]);

        game.Click("Recent");
        game.Click("Monster");
        game.RunFrames(4);
        Assert.Equal(["Bog Troll", "Ember Fiend"], Listed);
        game.Picture("monsters");
        // The monster filter is still on, and Troll Keep is no monster, so nothing is left.
        game.TypeInto("Search", "keep");
        game.WaitFor("Nothing here");
        // Lifts the filter but keeps the search text, which is why one mod is found and not the
        // whole list.
        game.Click("All");
        game.RunFrames(4);
        Assert.Equal(["Troll Keep"], Listed);

        game.Click("Troll Keep");
        game.WaitFor("Bog Troll");
        game.Click("See all their mods");
        game.WaitFor("By Tarnwick");
        game.Click("Show everyone's");

        game.Click("Help");
        game.Picture("help");
        game.Click("How do I remove a mod?");
        game.Click("OK");
        game.Press(Key.Escape);

        game.RunFrames(4);
        int searches = 0;
        // Counts an update only when it reports a search under way, so the update at a search's
        // end adds nothing.
        ModSearch.Default!.Updated += () => searches += ModSearch.Default.IsSearching ? 1 : 0;
        // Pulls the list by 45 percent of the screen's height, which must reload it exactly once,
        // however many frames the drag takes.
        game.Drag("Stunt Valley", new Vector2(0f, -Host.ScreenSize.Y * 0.45f));
        Assert.Equal(1, searches);

        // Single fails on none as well as on two, so each of these events must have been sent
        // exactly once.
        foreach (string reported in (string[])["FirstCatalogLoading", "Recent", "Monster", "Troll Keep", "IconLoading", "Question_5"])
            Assert.Single(events, line => line.Contains(AnalyticsService.WorkshopModioWindowEventName) && line.Contains(reported));

        game.Click("Create");
        game.Click("Craft editor");
        game.RunUntil(() => game.ActiveScene?.SceneTag == SceneTag.CraftEditor);
    }

    [Scenario("workshop-profile")]
    public void APlayerJoinsByLikingAndFindsTheModInTheProfile()
    {
        using var game = PlayedGame.Start();
        game.OpenStore();
        game.OpenPageOf("Troll Keep");
        game.Click("Get it free");
        game.WaitFor("Great");
        game.Click("Great");
        // Catches the download partway, past 40 percent, so that the label and the picture show it
        // in progress. The pattern also fails while another mod is being fetched.
        game.RunUntil(
            () => ModClient.Current.BusyMod is { Name: "Troll Keep", File: { State: ModFileState.Downloading, Progress: > 0.4f } });
        Assert.True(game.Sees("Downloading"));
        game.Picture("downloading");
        game.WaitFor("Play now");
        // Bog Troll was never asked for; it comes along because Troll Keep needs it.
        Assert.Equal(["Troll Keep", "Bog Troll"], Installed);

        // Liking needs an account, so the question about joining comes up here for the first time.
        game.Click("Like");
        game.WaitFor("Agree and join");
        game.Click("Agree and join");
        game.WaitOutLoading();
        game.Click("FOLLOW");
        game.WaitFor("100%");
        game.Press(Key.Escape);

        // A blank takes the place of the name that OpenPageOf typed, which would otherwise narrow
        // the profile's lists.
        game.TypeInto("Search", " ");
        game.Click("Profile");
        game.RunFrames(4);
        game.Picture("library");
        Assert.Equal(["Troll Keep", "Bog Troll"], Listed);
        game.Click("Favorites");
        game.RunFrames(4);
        // Only the liked mod is a favourite, although two are installed.
        Assert.Equal(["Troll Keep"], Listed);
        game.Click("Follows");
        game.RunFrames(4);
        // The follow was given to the creator, so that creator's other mods are listed, installed
        // or not.
        Assert.Contains("Blinky", Listed);

        game.Press(Key.Escape);
        game.WaitFor("IN THE SPOTLIGHT");
        game.Click("Profile");
        game.Click("Account");
        game.WaitFor("No Email");
        game.Click("Sign out");
        Assert.False(ModClient.Current.IsSignedIn);
        // Signing out ends the account and closes the browser, but leaves the downloaded mods in
        // place.
        Assert.Equal(["Troll Keep", "Bog Troll"], Installed);
        Assert.Null(game.Service<UIService>().GetWindow<UIModioBrowserWindow>());

        // What stayed on the machine is taken up again, after a question about what it needs.
        game.OpenStore();
        game.OpenPageOf("Troll Keep");
        game.Click("Add to my library");
        game.WaitFor("This mod needs others");
        game.Press(Key.Escape);
        // Escape has to mean no to the whole question, so not even the mod that was clicked may be
        // added.
        Assert.DoesNotContain(ModClient.Current.InstalledMods, mod => mod.IsSubscribed);
        game.Click("Add to my library");
        game.Click("Add them all");
        // Two, as the mod and the one it needs are added together.
        game.RunUntil(() => ModClient.Current.InstalledMods.Count(mod => mod.IsSubscribed) == 2);
        Assert.False(game.Sees("This mod needs others"));
    }

    [Fact]
    public void APlayerJoinsWithAnAddressAndReportsAMod()
    {
        using var game = PlayedGame.Start();
        game.OpenStore();
        game.Click("Sign in");
        game.Click("Add an e-mail address");
        game.Press(Key.Escape);
        // Escape closes the address panel alone; the button that opened it is still there to be
        // clicked again.
        Assert.False(game.Sees("Your e-mail address"));
        game.Click("Add an e-mail address");
        game.Type("nobody");
        game.Press(Key.Enter);
        game.WaitFor("That is not an e-mail address.");
        // A malformed address is turned down with a message, and no account is made on the way.
        Assert.False(ModClient.Current.IsSignedIn);
        game.TypeInto("E-mail", "me@example.org");
        game.Click("Agree and join");
        game.WaitOutLoading();
        Assert.True(ModClient.Current.IsSignedIn);
        Assert.False(game.Sees("Your e-mail address") || game.Sees("Join the workshop"));
        // The address is kept in the preferences once the player has joined.
        Assert.Equal("me@example.org", Preferences.GetString(ModEmailPanel.AddressKey));

        game.Click("Close the workshop");
        game.OpenStore();
        game.OpenPageOf("Gasp");
        game.Click("Report");
        game.WaitFor("Report this mod");
        game.Press(Key.Escape);
        // Leaving the question sends nothing and returns to the page, where the report can be
        // started again.
        Assert.False(game.Sees("Report this mod"));
        game.Click("Report");
        game.Click("Send report");
        game.WaitFor("Thank you. The mod is now marked for review.");
        game.Click("OK");
        // The mod's page is still open after the report, and the mod can still be fetched.
        Assert.True(game.Sees("Get it free"));
    }

    [Fact]
    public void OpeningTheOpenBrowserAgainEndsAtOnceAndKeysComeFromThePreferences()
    {
        const string Secret = "key-of-this-deployment";
        // The preferences are written in the prepare step, before the game starts, because the
        // client takes its key from them at its start.
        using var game = PlayedGame.Launch(prepare: () =>
        {
            Preferences.SetInt("OstrelGDPR", 1);
            Preferences.SetString("ID_WORKSHOP_LIVE_KEY", Secret);
            PlayedGame.MarkIntroductionsDone();
        });
        game.WaitFor("WORKSHOP", seconds: 30f);
        game.OpenStore();

        // A second Open on the open browser must give back a task that is already complete, or a
        // caller awaiting it would hang until the browser closes.
        Assert.True(Scene.Find<UIModioBrowserWindow>()!.Open().IsCompletedSuccessfully);
        Assert.Equal(Secret, ModClient.Current.Settings.ApiKey);
        // The key must not turn up in any line of the log.
        Assert.Equal(0, game.CountLines(Secret));
    }

    [Scenario("workshop-starter-pack")]
    public void AnUnlockedItemStaysUnlockedForItsProfileOnly()
    {
        // One folder serves two games in a row and so stands for one profile; the third game
        // starts without it.
        DirectoryInfo profile = Directory.CreateTempSubdirectory();
        using (var game = PlayedGame.Start(dataFolder: profile.FullName))
        {
            game.OpenStore();
            game.Click("Starter pack");
            game.Click("Shades");

            // Leaving the list during the wait must not leave the card stuck.
            game.Click("Crafts");
            game.Run(1.5f);
            game.Picture("crafts");
            // The wait was broken off by changing the list, so the item must still be locked.
            Assert.DoesNotContain("Shades", Unlocked(game));
            game.Click("Stickmen");
            game.Click("Shades");
            game.RunUntil(() => Unlocked(game).Contains("Shades"));
            game.Run(0.2f);
            game.Picture("stickmen");

            game.Click("Maps");
            game.WaitFor("DOWNLOAD");
            game.Picture("maps");
            game.Click("Skate Park");
            // The label goes when the map has been fetched, after which the same card starts it,
            // as the restarted game shows.
            game.RunUntil(() => !game.Sees("DOWNLOAD"));
        }

        using (var restarted = PlayedGame.Start(dataFolder: profile.FullName))
        {
            // Read before any window is opened, so the unlocking must come from the stored
            // profile.
            Assert.Contains("Shades", Unlocked(restarted));
            restarted.OpenStore();
            restarted.Click("Starter pack");
            restarted.Click("Maps");
            restarted.Click("Skate Park");
            restarted.RunUntil(() => restarted.ActiveScene?.Name == "Skate Park");
            restarted.WaitUntilPlayable();
            restarted.Picture("skate-park");
            Assert.Null(Scene.Find<UIWorkshopWindow>());
        }

        // Both games have been disposed of by now, so none still works in the folder.
        profile.Delete(recursive: true);
        using var other = PlayedGame.Start();
        Assert.DoesNotContain("Shades", Unlocked(other));
        other.Click("PLAY");
        other.Click("Workshop");
        other.WaitFor("No workshop maps yet");

        // Asks the service anew at each call, so it can be used inside a wait that looks for a
        // change.
        static IEnumerable<string> Unlocked(PlayedGame game) =>
            game.Service<StaticDataService>().GetUnlockedStickmanEntities().Select(item => item.Name);
    }

    [Theory]
    [InlineData(Misbehaviour.Fails)]
    [InlineData(Misbehaviour.Throws)]
    [InlineData(Misbehaviour.Stalls)]
    public void WithTheServiceDownEveryScreenEndsInAMessage(Misbehaviour trouble)
    {
        // Twice the client's own limit, so that a stalled request runs into that limit and shows
        // its message before the scenario gives up.
        const float Patience = 2f * ModClient.Patience;
        using var game = PlayedGame.Start();
        game.FrameLength = 0.1f;
        // The trouble begins only after the client has started, so that the screens meet it and
        // not the start itself.
        game.RunUntil(() => ModClient.Current.IsStarted);
        Server.Misbehaviour = trouble;
        game.OpenStore();
        game.WaitFor("Something went wrong", Patience);

        game.Click("Sign in");
        game.WaitFor("Agree and join");
        game.Click("Agree and join");
        game.WaitFor("That did not work", Patience);
        game.Click("OK");

        // The service comes back for a moment, because the list must fill before a mod's page can
        // be opened. The trouble then returns for the download.
        Server.Misbehaviour = Misbehaviour.None;
        game.Click("Try again");
        game.WaitFor("Monster", Patience);
        game.OpenPageOf("Gasp");
        Server.Misbehaviour = trouble;
        game.Click("Get it free");
        game.WaitFor("That did not work", Patience);
        // The failure must show before the video's end screen, so nobody watches a video for a mod
        // that cannot be had.
        Assert.False(game.Sees("Great"));
        game.Click("OK");
        Assert.True(game.Sees("Get it free"));
        game.Press(Key.Escape);
        game.Click("Close the workshop");
        // A last click in the main menu shows that no window was left in the way.
        game.Click("PLAY");
    }

    [Fact]
    public void WithoutTheVideoNothingIsDownloaded()
    {
        using var game = PlayedGame.Start();
        ((LocalProviders)OutsideServices.Current).Ads.Rewarded.HasFill = false;
        game.FrameLength = 0.1f;
        game.OpenStore();
        game.OpenPageOf("Gasp");
        game.Click("Get it free");
        // The log line marks the point where the missing video was noticed; exactly one attempt
        // may be reported.
        game.RunUntil(() => game.CountLines("Ad reward subscribe failed!") == 1, seconds: 30f);
        // Leaves time for a download to show up if one had been started after all.
        game.Run(2f);
        Assert.Empty(Installed);
    }
}
