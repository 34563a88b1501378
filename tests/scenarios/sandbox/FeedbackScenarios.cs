/*
 * Plays through keys, clicks and typed text, and takes the words on the screen as proof that the
 * player got an answer. Steps within a test build on each other: what was picked from the
 * catalogue or opened earlier decides what the next key does. Messages are awaited, not looked for
 * at once, since they may take some frames to appear.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Providers;

/// <summary>What a newcomer tries first must work, or say why it does not.</summary>
public sealed class FeedbackScenarios
{
    [Scenario("sandbox-feedback")]
    public void WhatLeavesNoOtherSignIsAnswered()
    {
        using var game = PlayedGame.StartIn();
        Vector3 spot = game.Ahead(8f);
        game.SpawnFromCatalogue(Cars.Taxi, spot);
        // The taxi is still the chosen entry, and it is neither a weapon nor clothing, so the key
        // must be answered with a refusal.
        game.Press(Key.T);
        game.WaitFor("Only weapons and clothes can be given to you");

        game.Press(Key.V);
        game.Run(1f);
        game.Press(Key.G);
        game.WaitFor("To drive it, walk up to it and get in");
        game.Picture("refused");

        game.Look(pitch: -70f);
        game.Press(Key.Z);
        game.Press(Key.F);
        game.WaitFor("Aim at the ground nearby, until the marker shows");

        // With a level view it goes onto the ground ahead.
        game.FlyTo(SandboxMoves.Spot + Vector3.Up * 3f, SandboxMoves.Spot + Vector3.Up * 3f + Vector3.Back);
        game.PressAndSpawn();

        game.Press(Key.Escape);
        game.Click("New save");
        game.WaitFor("Save this location");
        game.Press(Key.Escape);
        // Escape may close only the innermost window: the name prompt is gone while the menu
        // behind it stays open.
        Assert.True(game.Sees("Change map") && !game.Sees("Save this location"));

        game.Click("New save");
        game.TypeInto("Save name", "Rank");
        game.Press(Key.Enter);
        game.WaitFor("Saved as \"Rank\"");
        // The notice also has to go away without any input.
        game.RunUntil(() => !game.Sees("Saved as \"Rank\""));
    }

    [Scenario("sandbox-death")]
    public void ADeadPlayerIsShownTheWayOn()
    {
        using var game = PlayedGame.StartIn();
        game.SpawnFromCatalogue(Data.Characters.CharactersContent.Hooligan, game.Ahead(3f));
        game.Press(Key.Tab);
        // The death comes from the hooligan's own attack, which takes no fixed time, hence the
        // long limit.
        game.WaitFor("You are dead", seconds: 40f);
        game.Picture("dead");

        game.Press(Key.Tab);
        game.PickFromCatalogue(game.FirstTagged(ResourceTag.Weapon));
        game.Press(Key.T);
        game.WaitFor("You can be given things only as a living person on foot");
        game.Press(Key.Tab);
        game.Press(Key.Equals);
        // Both are needed: the notice must be gone and a living person controlled. The pattern
        // also fails when nobody is controlled.
        game.RunUntil(() => !game.Sees("You are dead") && game.Controlled is Humanoid { IsDead: false });
    }

    [Fact]
    public void ADamagedStickmanIsNamedOnce()
    {
        const string News = "The stickman \"Bob\" is damaged, and is left out";
        using var game = PlayedGame.Start();
        // An empty folder is enough to count as a damaged stickman. It has to exist before the
        // editor is opened, which is when the report is expected.
        Directory.CreateDirectory(Path.Combine(StickmanDatabase.DirectoryPath, "Bob"));
        game.Click("Editors");
        game.Click("Stickman editor");
        game.WaitFor(News);
        // Lets the first notice run out, so that seeing it again after the next key could only
        // mean a second report.
        game.Run(4f);

        game.Press(Key.O);
        game.WaitFor("No stickmen here yet");
        Assert.False(game.Sees(News));
    }

    [Fact]
    public void RunningIntoAParkedCarBarelyMovesIt()
    {
        using var game = PlayedGame.StartIn();
        InteractableObject taxi = game.Spawn(Cars.Taxi, game.Ahead(6f) + Vector3.Up * 0.3f);
        // The taxi is spawned 0.3 above the ground and must come to rest first, or its drop would
        // count as movement.
        game.Run(1f);
        Vector3 parked = taxi.Root.Position;
        game.Hold(Key.W, seconds: 2f);
        game.Run(1f);
        Assert.InRange(Vector3.Distance(parked, taxi.Root.Position), 0f, 1.2f);
    }

    /// <summary>
    /// Ads are shown only when the game is not under test, so each row names the overlays that its
    /// own setting brings up.
    /// </summary>
    [Theory]
    [InlineData(true, "Clear events", "Test banner")]
    [InlineData(false, "Advertisement")]
    public void ATestersTrayAndBannersCoverNoButtonOfTheHud(bool isTest, params string[] overlays)
    {
        var options = new GameOptions { IsTest = isTest, Providers = new ProviderOptions { ShowsAds = !isTest } };
        using var game = PlayedGame.StartIn(options: options);
        // The overlays must be there before the check, since without them nothing could be
        // covered.
        Array.ForEach(overlays, overlay => game.WaitFor(overlay));
        game.RunFrames();
        AssertNoneIsCovered();
        game.EnterSandboxMode();
        Assert.All(overlays, overlay => Assert.True(game.Sees(overlay)));
        AssertNoneIsCovered();

        // Tests the centre of each shown button. Buttons whose face lets the pointer through are
        // left out, because they could not be reached even if nothing lay over them.
        static void AssertNoneIsCovered() => Assert.All(
            UiSearch.Shown().Where(rect => rect.Get<Button>() is { Face: null or { BlocksPointer: true } }),
            button => Assert.True(UiSearch.Reaches(button, button.ScreenCenter), $"{button.SceneObject.Name} is covered."));
    }
}
