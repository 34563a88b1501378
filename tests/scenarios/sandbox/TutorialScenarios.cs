/*
 * Follows a newcomer through the guided first steps, from the main menu to the first spawned
 * person, with the mouse, with the keys, and by skipping. A stage shows a TutorialFinger, and
 * WaitForStage must have seen it before the next input is sent. ClickStage then clicks where the
 * finger points, while the key tests use StageKeys in order. AssertIsOver checks the saved state
 * and that cursor, keys and buttons are free again.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

public sealed class TutorialScenarios
{
    /// <summary>
    /// The order is that of the stages: the key at each position completes the stage of the same
    /// position, so entries can't be rearranged.
    /// </summary>
    private static readonly Key[] StageKeys = [Key.Tab, Key.C, Key.Enter, Key.Digit1, Key.F];

    [Scenario("tutorial")]
    public void ANewcomerIsLedFromTheMenuToTheFirstSpawnWithTheMouse()
    {
        using var game = PlayedGame.Launch();
        game.Click("Continue");
        ClickStage(game, "PLAY", "menu");
        ClickStage(game, "PLANE", "locations");
        game.RunUntil(() => game.ActiveScene!.Name == "Plane");
        game.WaitUntilPlayable();
        // Counted before the tutorial's spawn, so that the end can demand exactly one person more.
        int people = Scene.FindAll<Humanoid>().Count;

        // A slow click is no tap of the key, and must switch the mode all the same.
        WaitForStage(game);
        game.Picture("1-mode");
        game.Hover("Switch mode");
        game.Hold(MouseButton.Left, seconds: 1f);
        ClickStage(game, "Catalogue", "2-catalogue");
        ClickStage(game, CharactersContent.Citizen.Name.ToUpperInvariant(), "3-card");
        ClickStage(game, "Citizen", "4-slot");
        ClickStage(game, "NEW", "5-spawn");

        game.Run(1.5f);
        game.Picture("6-done");
        Assert.Equal(people + 1, Scene.FindAll<Humanoid>().Count);
        Assert.True(game.Service<PersistentDataService>().LoadMainMenuTutorialState());
        AssertIsOver(game);

        Assert.True(game.Sees("Got it"));
        // The closing message stays until Enter dismisses it.
        game.Press(Key.Enter);
        Assert.False(game.Sees("Got it"));
    }

    [Fact]
    public void EachStageTakesItsOwnKeyAndNoOther()
    {
        using PlayedGame game = StartAsNewcomer();
        foreach (Key key in StageKeys)
        {
            WaitForStage(game);
            bool wasFlying = game.Sandbox.IsActive;
            // Tries the other four stage keys and four unrelated ones, eight in all. None may
            // change the mode or pause the game while this stage waits.
            foreach (Key stray in StageKeys.Concat([Key.Slash, Key.B, Key.F1, Key.Equals]).Where(stray => stray != key))
                game.Press(stray);

            Assert.Equal((wasFlying, false), (game.Sandbox.IsActive, game.Sandbox.IsPaused));
            game.Hold(key, seconds: 0.05f);
        }

        game.Run(1f);
        // The player and the one person spawned by the last stage; a stray F that got through
        // would add another.
        Assert.Equal(2, Scene.FindAll<Humanoid>().Count);
        AssertIsOver(game);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void EscapeSkipsTheRestAndLeavesNothingBehind(int stagesDone)
    {
        using PlayedGame game = StartAsNewcomer();
        foreach (Key key in StageKeys.Take(stagesDone))
        {
            WaitForStage(game);
            game.Press(key);
        }

        WaitForStage(game);
        game.Press(Key.Escape);
        // The first Escape may end only the tutorial and leave the window open. The second is
        // pressed only then, as it would otherwise open the pause menu.
        if (game.Sees("Catalogue window"))
            game.Press(Key.Escape);

        game.RunFrames(3);
        AssertIsOver(game);
    }

    [Fact]
    public void EscapeOverTheLocationsSkipsTheMenusTutorialToo()
    {
        using var game = PlayedGame.Launch();
        game.Click("Continue");
        ClickStage(game, "PLAY", "menu");
        WaitForStage(game);
        game.Press(Key.Escape);
        // The first Escape removes the tutorial but keeps the choice of locations; the next one
        // leads back to the menu, where the settings must be clickable.
        Assert.True(game.Sees("Choose a location") && !game.Sees("Skip"));

        game.Press(Key.Escape);
        game.Click("SETTINGS");
        game.WaitFor("Settings");
    }

    private static PlayedGame StartAsNewcomer()
    {
        var game = PlayedGame.StartIn();
        // The saved progress has to go before the object is switched on again, or the tutorial
        // would count as done.
        game.Service<PersistentDataService>().DropTutorialStates();
        SceneObject tutorial = Scene.Find<SandboxGameplayControllerTutorial>()!.SceneObject;

        // Twice, since a tutorial that was cut off has to start afresh.
        for (int start = 0; start < 2; start++)
        {
            tutorial.SetActive(false);
            tutorial.SetActive(true);
            WaitForStage(game);
        }

        return game;
    }

    /// <summary>
    /// The two frames let the finger of a finished stage disappear before the next one is looked
    /// for. The cursor must be free, as a stage can be completed by mouse.
    /// </summary>
    private static void WaitForStage(PlayedGame game)
    {
        game.RunFrames(2);
        game.RunUntil(() => Scene.Find<TutorialFinger>() is not null);
        game.Run(0.3f);
        Assert.False(Cursor.IsCaptured);
    }

    private static void ClickStage(PlayedGame game, string target, string picture)
    {
        game.WaitFor(target);
        WaitForStage(game);
        game.Picture(picture);
        // Clicks the finger's centre and not the target itself, so a finger pointing at the wrong
        // place fails the scenario.
        game.ClickAt(Scene.Find<TutorialFinger>()!.Require<UiRect>().ScreenCenter);
    }

    private static void AssertIsOver(PlayedGame game)
    {
        Assert.True(game.Service<PersistentDataService>().LoadTutorialState(TutorialPhase.Spawning));
        Assert.True(Cursor.IsCaptured);
        Assert.False(KeyGate.IsShut);
        // Inactive buttons are included, so a Canvas left on a hidden button is found as well.
        Assert.DoesNotContain(Scene.FindAll<UIButton>(includeInactive: true), button => button.Get<Canvas>() is not null);
    }
}
