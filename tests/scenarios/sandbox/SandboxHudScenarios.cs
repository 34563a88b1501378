/*
 * Plays through the sandbox's on-screen controls: the catalogue, the spawn and tool keys, the
 * quick row and the pause menu. A test starts its own game, sends keys and clicks, lets game time
 * run and then asserts on the scene or on the fields of the UI objects. The camera helpers, the
 * common target Spot and the test ball come from SandboxMoves. Where an effect takes time, the run
 * or wait after the input is part of the test, and removing it would make the next check look too
 * early.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Input;
using Tarnwick.Providers;
using static SandboxMoves;

public sealed class SandboxHudScenarios
{
    /// <summary>
    /// Searches the scene on every access, so it may only be read once the panel exists; a missing
    /// panel surfaces as a null reference at the first use.
    /// </summary>
    private static UIQuickSpawnPanel QuickRow => Scene.Find<UIQuickSpawnPanel>()!;

    [Scenario("catalogue")]
    public void TheCatalogueShowsEveryEntryOnceWithItsPicture()
    {
        using var game = PlayedGame.StartIn(furnished: true);
        game.Picture("on-foot");
        game.EnterSandboxMode();
        game.Look(yaw: 0f, pitch: 15f);
        game.Picture("flying");
        game.Press(Key.C);
        game.WaitFor("Catalogue window");
        Assert.False(Cursor.IsCaptured);

        UISandboxEntitiesGrid catalogue = Scene.Find<UISandboxEntitiesGrid>()!;
        // Collects what any tab has shown, so that after the loops it can be compared with
        // everything that should be reachable. Being a set, it holds an entry listed under two
        // tabs once.
        var seen = new HashSet<IResource>();
        foreach ((UIHighlightedButton category, UIPanel row) in catalogue._selectCategoryButtons)
        {
            // The key is read from the category's own shortcut, so a changed binding doesn't break
            // the test.
            game.Press(category.Require<KeyShortcut>().Key);
            foreach ((UIHighlightedButton tab, ResourceTag tag) in ((UIEntitiesCategoryPanel)row)._selectCategoryButtons)
            {
                // The tabs belong to the row that the key has just opened, and can be clicked only
                // once they run.
                game.RunUntil(() => tab.IsRunning);
                game.Click(tab.SceneObject.Name);
                game.Run(1f);
                game.Picture(tag.ToString());

                // The grid also keeps buttons that aren't running, such as those of another tab,
                // so only running ones with an entity count as shown.
                var shown = catalogue._entitiesGrid.ResourceButtons
                    .Where(entry => entry is { Key.IsRunning: true, Value: ResourceEntity })
                    .ToList();
                // Sorting both sides makes the order on screen irrelevant, but not the number: a
                // card shown twice lengthens the right-hand list and fails the check.
                Assert.Equal(Offered(game, tag).Select(entry => entry.Name).Order(), shown.Select(entry => entry.Value.Name).Order());
                Assert.All(shown, entry => Assert.NotNull(((UIEntityItemButton)entry.Key)._avatar.Sprite));
                seen.UnionWith(shown.Select(entry => entry.Value));
            }
        }

        ResourceTag[] spawnable = [ResourceTag.Creature, ResourceTag.Vehicle, ResourceTag.Weapon, ResourceTag.Prop, ResourceTag.Cloth];
        // Catches entities that pass the filter but that no tab displays. Comparing names instead
        // of a count makes a failure say which are missing.
        Assert.Empty(spawnable.SelectMany(tag => Offered(game, tag)).Except(seen).Select(entry => entry.Name));

        // One Escape must only close the catalogue and capture the cursor again, without also
        // reaching the pause menu.
        game.Press(Key.Escape);
        game.RunFrames(2);
        Assert.True(Cursor.IsCaptured);
        Assert.False(game.Sees("Main menu"));
    }

    [Scenario("sandbox-hud")]
    public void APlayerSpawnsArmsDeletesAndTakesOverFromTheHud()
    {
        using var game = PlayedGame.StartIn();
        ResourceEntity gun = game.FirstTagged(ResourceTag.Weapon);
        game.PickFromCatalogue(gun);
        game.PressAndSpawn(Key.T);
        Assert.Single(PlayedGame.EntitiesOf(gun.ID));

        InteractableObject ball = game.SpawnFromCatalogue(Ball, Spot);
        game.Run(1f);
        // X deletes what the camera looks at, so the view has to be brought onto the ball first.
        game.Overview(ball.Root.Position);
        game.Press(Key.X);
        game.RunFrames(2);
        Assert.Empty(Balls);

        game.PickFromCatalogue(CharactersContent.Chef);
        game.Press(Key.O);
        Array.ForEach([Key.I, Key.I, Key.M], key => game.Press(key));
        game.Click("Turn left");
        game.Press(Key.M);
        game.Press(Key.R);
        Assert.False(game.Tool<SandboxSpawnerTool>().SpawnWithAI);
        var chef = (Humanoid)game.SpawnFromCatalogue(CharactersContent.Chef, Spot);
        // The dot product of two unit vectors is 1 only when they point the same way, so the range
        // allows for a slight deviation.
        Assert.InRange(Vector3.Dot(chef.Root.Forward, Vector3.Back), 0.99f, 1.01f);
        game.Run(1f);
        game.Press(Key.F5);
        game.Picture("spawning");
        game.Press(Key.F5);

        game.Press(Key.V);
        game.Overview(PlayedGame.PositionOf(chef) + Vector3.Up);
        game.Run(0.3f);
        game.Picture("controlling");
        game.Press(MouseButton.Left);
        game.RunFrames(3);
        Assert.Same(chef, game.Controlled);
        Assert.False(game.Sees("Catalogue"));
    }

    [Scenario("builder-hud")]
    public void TimeKeysLeaveTheChosenToolAloneAndNothingActsTwice()
    {
        using var game = PlayedGame.StartIn();
        game.Overview(Spot);
        game.Service<PersistentDataService>().SaveTutorialState(TutorialPhase.Building, false);
        game.PickBuildingPart(Blocks.BrickWall);
        game.Picture("building");
        game.Press(Key.C);
        game.Run(1f);
        game.Picture("parts");
        game.Press(Key.Escape);

        // Slash toggles the pause, so three presses leave it on, and the wall must be placeable in
        // that state. F1 is pressed an even number of times.
        Array.ForEach([Key.Slash, Key.F5, Key.Slash, Key.Slash, Key.F1, Key.F1], key => game.Press(key));
        game.Press(Key.F);
        game.Run(0.5f);
        // One wall shows that F was handled once. One Humanoid, the player, shows that the spawn
        // tool didn't answer the same key as well.
        Assert.Single(PlayedGame.EntitiesOf(Blocks.BrickWall.ID));
        Assert.Single(Scene.FindAll<Humanoid>());

        game.Press(Key.Digit2);
        Assert.True(game.Sees("Remove"));
        Array.ForEach([Key.Z, Key.B], key => game.Press(key));
        Assert.Equal((true, false), (game.Sees("Place"), game.Sees("Remove")));

        // Every key comes in a pair, and the left click afterwards must still add exactly one
        // person to the player, making two.
        Array.ForEach([Key.Z, Key.Z, Key.C, Key.C, Key.F5, Key.F5], key => game.Press(key));
        game.Overview(Spot + Vector3.Right * 5f);
        game.Press(MouseButton.Left);
        game.Run(0.5f);
        Assert.Equal(2, Scene.FindAll<Humanoid>().Count);

        game.Press(Key.F8);
        game.Run(0.5f);
        Assert.Equal([game.Player], Scene.FindAll<Humanoid>());
    }

    [Scenario("spawner-gun-catalogue")]
    public void OnFootTheCatalogueOpensOnlyToLoadASpawnerGun()
    {
        using var game = PlayedGame.StartIn();
        game.Press(Key.C);
        Assert.False(game.Sees("Catalogue window"));

        // T puts the gun into the player's hands, and Tab then returns from flight to the body, so
        // the catalogue is next opened on foot.
        game.PickFromCatalogue(SpawnerGuns.SpawnerGun);
        game.PressAndSpawn(Key.T);
        game.Press(Key.Tab);
        game.Run(1f);
        game.Picture("armed");

        game.Press(Key.C);
        game.Click("Props");
        game.Click(Ball.Name.ToUpperInvariant());
        game.Run(0.5f);
        game.Press(Key.V);
        game.Run(0.6f);
        // Holding the button may release more than one ball, hence a check for some and not for a
        // single one.
        game.Hold(MouseButton.Left, seconds: 1f);
        Assert.NotEmpty(Balls);
    }

    [Fact]
    public void EscapeOpensThePauseMenuInBothModesAndTheFourthRespawnIsAnnounced()
    {
        using var game = PlayedGame.StartIn(options: new GameOptions { Providers = new ProviderOptions { ShowsAds = true } });
        // Rounds 0 and 2 open the menu on foot, rounds 1 and 3 from sandbox mode. The notice is
        // checked before the respawn key is pressed, so it has to appear after three completed
        // respawns, in round 3.
        for (int reset = 0; reset < 4; reset++)
        {
            if (reset % 2 == 1)
                game.EnterSandboxMode();

            game.Press(Key.Escape);
            game.WaitFor("Main menu");
            game.Press(Key.Escape);
            Assert.Equal(reset == 3, game.Sees("AD"));

            Humanoid old = game.Player;
            game.Press(Key.Equals);
            // A new body alone isn't enough: the cursor must be captured again too, or the next
            // round's keys would come too early.
            game.RunUntil(() => game.Controlled is Humanoid body && body != old && Cursor.IsCaptured);
            Assert.False(game.Sees("Catalogue"));
        }
    }

    [Fact]
    public void TheQuickRowKeepsTheLastFivePicksOnceEachUnderTheDigits()
    {
        using var game = PlayedGame.StartIn();
        game.EnterSandboxMode();
        List<ResourceEntity> picks = [.. Offered(game, ResourceTag.Cloth).Take(5)];
        // The same entity goes in twice, and the later picks include it a third time; it must
        // still fill one slot only.
        QuickRow.InjectEntityToButton(picks[0]);
        QuickRow.InjectEntityToButton(picks[0]);
        game.Run(0.2f);
        Assert.Equal(2, QuickRow._buttonsRoot.Children.Count);

        picks.ForEach(game.PickFromCatalogue);
        // Comparing the sequences also fixes the order: the earliest pick comes first, so Digit2
        // stands for picks[1].
        Assert.Equal(picks, QuickRow.Buttons.Select(slot => slot.CurrentResourceEntity));

        var events = new List<string>();
        // Subscribed only after the picks, so that the list holds nothing but what the digit key
        // sends.
        game.Service<AnalyticsService>().OnEventSended += (line, _) => events.Add(line);
        game.Press(Key.Digit2);
        Assert.Same(picks[1], game.Tool<SandboxSpawnerTool>().CurrentResourceEntity);
        Assert.Contains($"Item {picks[1].Name}", Assert.Single(events));
    }

    [Fact]
    public void OfOverlappingCategoriesTheLastIsShownAndNoCardIsMadeTwice()
    {
        using var game = PlayedGame.StartIn();
        game.EnterSandboxMode();
        game.Press(Key.C);
        UISandboxEntitiesGrid catalogue = Scene.Find<UISandboxEntitiesGrid>()!;
        List<UIHighlightedButton> categories = [.. catalogue._selectCategoryButtons.Keys];

        // No frame runs between these clicks, so the categories' loading overlaps. The last one is
        // clicked again and the catalogue shown anew to provoke a second load of the same cards.
        categories.ForEach(category => category.SimulateClick());
        categories[^1].SimulateClick();
        catalogue.Show();
        game.Run(2f);

        UIEntitiesGrid grid = catalogue._entitiesGrid;
        Assert.Equal(Offered(game, ResourceTag.Cloth).Count(), grid.ResourceButtons.Count(entry => entry.Key.IsRunning));
        // If a resource got two cards, the content root would have more children than there are
        // distinct resources.
        Assert.Equal(grid.ResourceButtons.DistinctBy(entry => entry.Value).Count(), grid._contentRoot.Children.Count);
        Assert.Single(catalogue._selectCategoryButtons.Values, row => row.IsShowed);
    }

    /// <summary>
    /// Uses the grid's own filter, so a change to what is offered moves the tests' expectation with
    /// it.
    /// </summary>
    private static IEnumerable<ResourceEntity> Offered(PlayedGame game, ResourceTag tag) =>
        game.Service<StaticDataService>().GetEntitiesByTag(tag).Where(UIEntitiesGrid.IsOffered);
}
