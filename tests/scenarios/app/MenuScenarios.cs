/*
 * Clicks through the menus as a player would, from the first launch and the settings to saving,
 * loading and the test launch's extras. Windows are found by the text they show, while services,
 * the log and the analytics journal confirm what happened behind them. OpenPauseMenu and Sent are
 * the shared helpers. Where a scenario needs data to outlast a game, it passes the same folder to
 * several launches, and each game has to be disposed before the next one starts.
 */
namespace Tarnwick.Scenarios;

using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Game.Settings;
using Tarnwick.Data;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers;

public sealed class MenuScenarios
{
    [Scenario("first-launch")]
    public void ANewcomerGetsFromThePrivacyWindowToALocationAndBack()
    {
        using var game = PlayedGame.Launch(prepare: () => Preferences.SetInt("ID_TUTORIAL_SPAWN_PHASE_STATE", 1));
        game.WaitFor("Continue");
        game.Picture("privacy");
        // No service may start before the privacy window is answered. After Continue, the log has
        // to hold exactly one such line for each service.
        Assert.Equal(0, game.CountLines("is initialized!"));

        game.Click("Continue");
        game.WaitFor("PLAY");
        game.Run(2.3f);
        game.Picture("main-menu");
        Assert.Equal(Scene.FindAll<IService>().Count, game.CountLines(" is initialized!"));
        Assert.Equal(1, Sent("game_start"));

        game.Click("PLAY");
        Array.ForEach(["PLANE", "TOWN", "AIRFIELD"], location => game.WaitFor(location));
        game.Run(0.5f);
        game.Picture("locations");

        bool wasCovered = false;
        // The handler is attached before the click and looks at the screen in the very moment the
        // change starts; checking afterwards could miss a cover that comes too late or has already
        // gone.
        game.Service<GameScenesService>().SceneChangingStarted += () => wasCovered = game.Sees("LOADING");
        game.Click("PLANE");
        game.RunUntil(() => game.ActiveScene!.Name == "Plane");
        Assert.True(wasCovered);
        game.WaitUntilPlayable();

        // A second open must not make one press act twice.
        OpenPauseMenu(game);
        OpenPauseMenu(game);
        game.Picture("pause");
        // The count so far is the baseline. One press may add a single scene load; handlers
        // attached twice by the two openings would add two.
        int loads = game.CountLines("Start loading scene");
        game.Click("Main menu");
        game.WaitFor("PLAY");
        Assert.Equal(loads + 1, game.CountLines("Start loading scene"));
        Assert.Equal(SceneTag.MainMenu, game.ActiveScene!.SceneTag);
        // Coming back to the menu must not report the game's start again.
        Assert.Equal((1, 1), (Sent("game_start"), Sent("MainMenu")));
        Assert.False(game.Service<AdvertisingService>().IsInterstitialPaused);
    }

    [Scenario("settings")]
    public void SettingsStepTakeEffectAndSurviveARestart()
    {
        // One folder is shared by three launches: the first changes settings, the second reads
        // them back and the third finds them damaged.
        string folder = Directory.CreateTempSubdirectory().FullName;
        using (var game = PlayedGame.Start(dataFolder: folder))
        {
            game.Click("SETTINGS");
            game.WaitFor("Medium");
            game.Picture("settings");
            Assert.False(game.Sees("Privacy settings"));

            game.Click("Higher quality");
            // The levels wrap round: from Medium, level 2, two steps up go to 3 and then to 0,
            // which is VeryLow with 30 frames a second. One step down from 0 then wraps back to
            // High, level 3, which the next launch expects.
            game.Click("Higher quality");
            Assert.True(game.Sees("VeryLow"));
            Assert.Equal((0, 30, 1f / 30f), (DrawingQuality.Level, Host.TargetFrameRate, Clock.Step));

            game.Click("Lower quality");
            // Nine presses take the sensitivity from 5 down to 0.5, half a unit each. That is the
            // lowest value, so the button has to be disabled afterwards.
            for (int press = 0; press < 9; press++)
                game.Click("Lower sensitivity");

            Assert.False(Scene.Find<UISettingsWindow>()!._decreaseSensetivityButton.IsInteractable);
            Assert.Equal(9, Sent("DecreaseSensitivity"));
            game.Press(Key.Escape);
            Assert.False(game.Sees("Graphics quality"));
        }

        using (var game = PlayedGame.Start(dataFolder: folder))
        {
            game.Click("SETTINGS");
            game.WaitFor("High");
            Assert.True(game.Sees("0.5"));
            Assert.Equal((3, 0.5f), (DrawingQuality.Level, GameplaySettings.Sensitivity));
        }

        // The file is damaged only after the second game is closed, so nothing the game writes on
        // its way out can repair it.
        File.WriteAllText(Directory.GetFiles(folder, "pref*").Single(), "{ broken");
        using (var game = PlayedGame.Start(dataFolder: folder))
        {
            // Unreadable preferences bring back the defaults, level 2 and sensitivity 5, with a
            // warning in the log and no failed start.
            Assert.Equal((2, 5f), (DrawingQuality.Level, GameplaySettings.Sensitivity));
            Assert.Contains(game.Lines, line => line.Severity == LogSeverity.Warning && line.Text.Contains("preferences"));
        }

        Directory.Delete(folder, recursive: true);
    }

    [Scenario("save-window")]
    public void ABadNameKeepsTheSaveWindowOpenAndAGoodOneCanBeLoaded()
    {
        using var game = PlayedGame.StartIn();
        FileManagementService files = game.Service<FileManagementService>();
        game.Run(1f);
        OpenPauseMenu(game);
        game.Click("New save");
        // An empty name, the name autosaves go by and a path leading out of the folder each have
        // to show the problem text and leave no file. The window stays open, so the next name goes
        // into the same field.
        foreach (string name in (string[])["", "AUTOSAVE", "../out"])
        {
            game.WaitFor("Save this location");
            Scene.Find<UISaveLocationWindow>()!._inputField.Text = name;
            game.Click("Save");
            Assert.True(Scene.Find<UISaveLocationWindow>()!._problemText.SceneObject.IsActive);
            Assert.Empty(files.GetAllSandboxSaveFiles());
        }

        game.Picture("refused");
        // The last refused name is still in the field, so it is selected first and the typing
        // replaces it.
        game.Press(Key.LeftCtrl, Key.A);
        game.Type("My tower");
        game.Press(Key.Enter);
        Assert.False(game.Sees("Save this location"));

        game.Click("New save");
        game.TypeInto("Save name", "My tower");
        game.Press(Key.Enter);
        // The name is already taken, which brings up a question. Answering No has to leave the
        // first save alone and let typing go on at once, so the new name makes a second file and
        // the count is 2.
        game.Click("No");
        game.Type("My hut");
        game.Press(Key.Enter);
        Assert.Equal(2, files.GetAllSandboxSaveFiles().Count);

        game.Click("Load save");
        game.Click("My tower");
        game.Click("Load");
        // The log line has to appear exactly once, so a save that is loaded twice does not pass.
        game.RunUntil(() => game.CountLines("LoadSave started. Save='My tower'") == 1);
        game.Run(1f);

        OpenPauseMenu(game);
        game.Click("Change map");
        game.Click("AIRFIELD");
        game.RunUntil(() => game.ActiveScene!.Name == "Airfield");
    }

    [Scenario("load-window")]
    public void SavesAreListedDeletedAndLoadedEvenWhenOneIsDamaged()
    {
        using var game = PlayedGame.Start();
        // The town is taken by its place in the list, so a change of order there would break the
        // clicks on TOWN below.
        SceneEntity town = game.Service<StaticDataService>().GetAllSandboxScenesData()[1];
        FileManagementService files = game.Service<FileManagementService>();
        files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = town.ID, SaveName = "Tower" });
        LocationSaveFile autosave = files.CreateLocationSaveFile(new LocationSaveData { LocationResourceID = town.ID, IsAutosave = true });
        game.Click("PLAY");
        game.Click("TOWN");
        game.WaitFor("AUTOSAVE");
        game.Run(0.3f);
        game.Picture("saves");
        UILocationSaveDataButton first = Scene.Find<UILocationSaveDataButton>()!;
        // The autosave comes first and is already highlighted although Tower was created before
        // it, and its delete button is not active at this point.
        Assert.Equal(("AUTOSAVE", true, false), (first.LocationSave.SaveName, first.IsHighlighted, first._deleteButton.IsActive));

        File.WriteAllText(autosave.SaveFile.FullName, "{ broken");
        // The list was built before the file was damaged, so the window is left and opened again
        // before the save is chosen.
        game.Press(Key.Escape);
        game.Click("TOWN");
        game.Click("AUTOSAVE");
        game.WaitFor("This save cannot be loaded");
        game.Picture("damaged");

        // Each row has a delete button of its own, so the click goes to the position of the one in
        // the highlighted row.
        game.ClickAt(Scene.FindAll<UILocationSaveDataButton>().Single(save => save.IsHighlighted)._deleteButton.Button.Rect.ScreenCenter);
        game.WaitFor("Delete this save?");
        game.Picture("delete");
        game.Press(Key.Enter);
        game.RunUntil(() => !game.Sees("AUTOSAVE"));
        Assert.Equal(["Tower"], files.GetLocationSaveFiles(town.ID).Select(save => save.SaveName));

        string? handedOver = null;
        GameScenesService scenes = game.Service<GameScenesService>();
        // The save's name is noted as the scene change starts, when it has to be in place already
        // for the location to pick up.
        scenes.SceneChangingStarted += () => handedOver = scenes.LocationSaveData?.SaveName;
        // Nothing is selected by hand after the deletion, so the remaining save has to have become
        // the chosen one.
        game.Click("Load");
        game.RunUntil(() => game.ActiveScene == town);
        Assert.Equal("Tower", handedOver);
    }

    /// <summary>Each window is made from its template, injected, opened and closed without an error.</summary>
    [Scenario("menu-windows")]
    public void EveryWindowOpens()
    {
        using var game = PlayedGame.Start(new GameOptions { Providers = new ProviderOptions { ShowsAds = true } });
        UIService windows = game.Service<UIService>();
        Type[] types =
        [
            typeof(UILoadingWindow), typeof(UIChooseEditorsWindows), typeof(UIEditorSelectorWindow), typeof(UISceneSelectionWindow),
            typeof(UILoadLocationWindow), typeof(UIBinaryOptionWindow), typeof(UIInterstitialWindow), typeof(UINoAdsChoiseWindow),
            typeof(UINoAdsFreeWindow), typeof(UIDisableAdsWindow), typeof(UIAdsDisabledWindow), typeof(UIFailedToLoadAdsWindow),
        ];
        foreach (Type type in types)
        {
            // Each type is opened with the same two arguments. It is closed again before the next
            // one, so each picture shows its window without the earlier ones from this list.
            Assert.True(game.Finish(windows.OpenWindow(type, "nowhere", "Leave for the map editor?"))!.IsOpen);
            game.Run(0.2f);
            game.Picture(type.Name);
            windows.CloseWindow(type);
        }

        game.Click("PLAY");
        game.Click("Workshop");
        game.Click("My maps");
        game.WaitFor("Open the map editor");
        game.Picture("no-maps");
    }

    [Scenario("test-launch")]
    public void ATestLaunchHasPlaceholderAdsAndATrayOfTheLatestEvents()
    {
        using var game = PlayedGame.Start(new GameOptions { IsTest = true });
        AnalyticsService analytics = game.Service<AnalyticsService>();
        game.WaitFor("Test banner");

        // The start-up's own events are over by then.
        game.Run(2f);
        // At size 0 the tray keeps nothing, and raising the size to 3 afterwards must not bring
        // the dropped event back. Of the next four events the oldest, "one", is pushed out.
        analytics.SetEventsAmountInTray(0);
        analytics.SendGameplayEvent("dropped");
        analytics.SetEventsAmountInTray(3);
        Array.ForEach(["one", "two", "three", "<four>"], analytics.SendGameplayEvent);
        game.RunFrames();
        // The text in angle brackets has to come out as it was sent and not be taken for markup.
        Assert.Equal(
            ["gameplay | two", "gameplay | three", "gameplay | <four>"],
            Scene.FindAll<EventTrayItem>().Select(line => line._text.PlainText));

        bool isRewarded = false;
        game.Service<AdvertisingService>().ShowRewardAds(() => isRewarded = true, null, "Reset");
        game.WaitFor("Grant reward");
        game.Picture("placeholders");
        game.Click("Grant reward");
        Assert.True(isRewarded);
    }

    private static void OpenPauseMenu(PlayedGame game)
    {
        // Opening is asynchronous, so it is run to its end first, and then the wait makes sure the
        // menu's buttons are on screen for the caller's next click.
        game.Finish(game.Service<UIService>().OpenWindow<UIPauseMenuWindow>());
        game.WaitFor("Change map");
    }

    /// <summary>How many events with that key have reached the analytics provider.</summary>
    private static int Sent(string key) =>
        ((LocalProviders)OutsideServices.Current).Journal.Entries.Count(entry => entry.PayloadText.Contains($"\"{key}\""));
}
