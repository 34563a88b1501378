/*
 * Plays maps out of the editor and checks that stopping brings back what was built. A scenario
 * places spawners, blocks or shapes, starts play with F5, changes the world, and stops with F5
 * again. What was spawned, fired or broken in play must then be gone or mended, while the placed
 * objects stay. Some scenarios also play the same map from a save, since both ways must give the
 * same result. The others cover where the player starts, how shapes collide, and a play that
 * cannot start.
 */
namespace Tarnwick.Scenarios.MapEditor;

using Tarnwick.Engine.Physics;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using static EditorMoves;

public sealed class PlayingScenarios
{
    [Scenario("map-editor-playing")]
    public void PlaySpawnsAndStopRestoresAndTheMapPlaysFromTheMenu()
    {
        using PlayedGame game = StartEditor();
        ResourceEntity car = game.Service<StaticDataService>().GetEntitiesByTag(ResourceTag.Vehicle)[0];
        (SpawnerEntity Spawner, ResourceEntity Content)[] cast =
        [
            (MapSpawners.Character, CharactersContent.Chef), (MapSpawners.Prop, Breakables.Crate),
            (MapSpawners.Weapon, Firearms.Pistol), (MapSpawners.Vehicle, car),
        ];
        // Sets the four spawners in a row at X -5, -2, 1 and 4, clear of the wall that is placed
        // behind them.
        foreach ((int index, (SpawnerEntity spawner, ResourceEntity content)) in cast.Index())
        {
            game.Pick("Spawners", spawner, content);
            game.PlaceAt<MapEditorSpawner>(new Vector3(index * 3f - 5f, 0f, 6f));
        }

        game.Pick("Blocks", Blocks.BrickWall);
        BuildingPart wall = game.PlaceAt<BuildingPart>(new Vector3(0f, 0f, 11f));
        game.Aim(new Vector3(0f, 4f, -5f), new Vector3(-7f, 0f, 12f));
        game.Run(0.3f);
        game.Picture("markers");
        // Holds the objects themselves, so the comparison after each stop fails if one was
        // rebuilt, lost or added.
        List<InteractableObject> built = Scene.FindAll<InteractableObject>();

        // The second round shows that a stop leaves the map fit to be played again.
        for (int round = 0; round < 2; round++)
        {
            game.StartPlaying();
            // Must come before the loose crate is spawned, as that has the same id as the prop
            // spawner's crate and would make two.
            Assert.All(cast, role => Assert.Single(PlayedGame.EntitiesOf(role.Content.ID)));
            game.Spawn<DestructibleObject>(Breakables.Crate, new Vector3(9f, 0f, 0f)).Demolish(withExplode: false);
            wall.Demolish(withExplode: true);
            game.Run(0.4f);
            if (round == 0)
                game.Picture("playing");

            game.Press(Key.F5);
            game.RunFrames(3);
            Assert.False(wall.IsDemolished);
            Assert.Equal(built, Scene.FindAll<InteractableObject>());
            // Pieces of the crate and the wall would show up here as bodies left behind.
            Assert.Empty(Scene.FindAll<Body>());
        }

        // A sky other than the default is saved, so that the check after the menu can tell a
        // restored sky from an untouched one.
        game.Press(Key.B);
        game.Click("Night");
        game.SaveAs("Stage");
        game.Press(Key.Escape);
        game.Click("Main menu");
        game.Click("PLAY");
        game.Click("My maps");
        game.Click("STAGE");
        game.RunUntil(() => game.ActiveScene == MapScenes.Playmode);
        game.WaitUntilPlayable();
        game.Picture("from-the-menu");
        Assert.All(cast, role => Assert.Single(PlayedGame.EntitiesOf(role.Content.ID)));
        Assert.All(Scene.FindAll<MapEditorSpawner>(), spawner => Assert.False(spawner._visualContainer.IsActive));
        Assert.Equal(("Night", MapSkies.Night.Intensity), (Atmosphere.Current.Sky.AssetName, Light.Sun!.Intensity));

        // Here the map runs outside the editor. The key clears away what the spawners made, but
        // the four spawners stay.
        game.Press(Key.F8);
        game.RunFrames(2);
        Assert.All(cast, role => Assert.Empty(PlayedGame.EntitiesOf(role.Content.ID)));
        Assert.Equal(cast.Length, Scene.FindAll<MapEditorSpawner>().Count);
    }

    /// <summary>
    /// Fires twice at a wall 25 away. The first rocket flies for 3 seconds and must bring the wall
    /// down; the second is cut off after 0.1 seconds, and the 3 seconds that follow would be enough
    /// for it to hit if it had outlived the stop.
    /// </summary>
    [Fact]
    public void ARocketInFlightGoesWhenPlayStops()
    {
        using PlayedGame game = StartEditor();
        game.Pick("Blocks", Blocks.BrickWall);
        BuildingPart wall = game.PlaceAt<BuildingPart>(new Vector3(0f, 0f, 25f));

        // First left to fly, which shows that the shot is a hit.
        foreach (bool stopsAtOnce in (bool[])[false, true])
        {
            game.StartPlaying();
            SandboxSpawnerTool.TryHandOver(game.Spawn(ExplosivesContent.RocketLauncher, Vector3.One), (Humanoid)game.Controlled!);
            game.Run(1f);
            // Turns the view by the opposite of its pitch, which levels it, so the rocket flies
            // straight at the wall.
            game.Look(pitch: -game.View.Angles.X);
            game.Press(MouseButton.Left);
            game.Run(0.5f);
            game.Press(MouseButton.Left);
            game.Run(stopsAtOnce ? 0.1f : 3f);
            Assert.Equal(!stopsAtOnce, wall.IsDemolished);

            game.Press(Key.F5);
            game.Run(3f);
            // In the first pass this shows that the wall was mended, in the second that it was not
            // hit after the stop.
            Assert.False(wall.IsDemolished);
        }
    }

    [Scenario("map-editor-saved-entries")]
    public void StickmenAndCraftsComeThroughASaveAndGoWholeWhenPlayStops()
    {
        using PlayedGame game = StartEditor();
        StaticDataService data = game.Service<StaticDataService>();
        (SpawnerEntity Spawner, string Tab, IResource Save)[] cast =
        [
            (MapSpawners.Character, "Stickmen", data.GetUnlockedStickmanEntities()[0].GetOrLoadSave()!),
            (MapSpawners.Vehicle, "Crafts", data.GetUnlockedVehicleCraftEntities()[0].GetOrLoadSave()!),
        ];
        foreach ((int index, (SpawnerEntity spawner, string tab, IResource save)) in cast.Index())
        {
            // Picks the spawner alone, because saved entries lie behind a tab, and Pick can click
            // only a category and resource cards.
            game.Pick("Spawners", spawner);
            game.Click(tab);
            game.Run(0.3f);
            game.Picture(tab);
            game.Click(save.Name.ToUpperInvariant());
            game.RunFrames(8);
            game.PlaceAt<MapEditorSpawner>(new Vector3(index * 5f - 2f, 0f, 7f));
        }

        // Enters the scene anew, so that what is played is the restored map and not the spawners
        // just placed.
        game.EnterEditor();
        game.Picture("markers");
        game.StartPlaying();
        game.Picture("playing");
        // The order is that of placing: first the stickman, then the craft, which appears as a
        // chair. Single also makes sure that no spawner made two.
        Assert.Collection(
            Scene.FindAll<MapEditorSpawner>().Select(spawner => Assert.Single(spawner.SpawnedEntities)),
            stickman => Assert.True(stickman is Humanoid { IsStickman: true }),
            seat => Assert.IsType<Chair>(seat));

        game.Press(Key.F5);
        game.RunFrames(3);
        Assert.Empty(Scene.FindAll<Body>());

        game.SaveAs("Both");
        game.PlayMap(game.SavedMaps[0].GetLocationSaveData());
        // Waits until the two spawners have made one entity each, now from the saved map.
        game.RunUntil(() => Scene.FindAll<MapEditorSpawner>().Sum(spawner => spawner.SpawnedEntities.Count) == cast.Length);
    }

    [Fact]
    public void StoppingFromBehindTheWheelLeavesNothingAndLeavingFromPlayLosesNothing()
    {
        using PlayedGame game = StartEditor();
        game.Pick("Spawners", MapSpawners.Vehicle, game.Service<StaticDataService>().GetEntitiesByTag(ResourceTag.Vehicle)[0]);
        game.PlaceAt<MapEditorSpawner>(new Vector3(2f, 0f, 0f));
        game.StartPlaying();
        game.Press(Key.G);
        game.RunUntil(() => game.Controlled is Vehicle);
        game.Press(Key.F5);
        game.Run(0.5f);
        // The car is gone although the player was controlling it when play stopped, and its
        // spawner is all that is left.
        Assert.IsType<MapEditorVehicleSpawner>(Assert.Single(Scene.FindAll<InteractableObject>()));
        // The view is back at the height of 7 that AimDownAt gave it above a spot on the ground.
        Assert.InRange(game.View.Position.Y, 6.9f, 7.1f);

        game.PlaceAt<MapEditorSpawner>(new Vector3(9f, 0f, 0f));
        game.StartPlaying();
        // Leaves while play is still running. The two objects found afterwards are the two
        // spawners, without the cars they made.
        game.EnterEditor();
        Assert.Equal(2, Scene.FindAll<InteractableObject>().Count);
    }

    /// <summary>
    /// The box is 6 wide and deep and stands over the start. At 0.3 high the player starts on top
    /// of it, at Y 0.3; at 4 high the start moves to the ground, at Y 0. Play from the editor and
    /// play from the save must agree.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.3f)]
    [InlineData(4f, 0f)]
    public void PlayStartsOnTheStageOrBesideTheTowerThatCoversTheStart(float height, float startsAt)
    {
        using PlayedGame game = StartEditor();
        var measures = new BoxParams { Width = 6f, Height = height, Depth = 6f };
        LocationSaveData map = PlayedGame.MapOf("Yard", PlayedGame.ShapeOf(MapShapes.Box, Vector3.Zero, measures));
        game.Keep(map);
        game.Load("Yard");
        game.StartPlaying();
        Assert.Equal(startsAt, game.PlayerPosition.Y, 0.05f);

        game.PlayMap(map);
        game.Run(1f);
        Assert.Equal(startsAt, game.PlayerPosition.Y, 0.05f);
    }

    [Fact]
    public void ABallFallsThroughATube()
    {
        using PlayedGame game = StartEditor();
        game.Press(Key.Digit8);
        game.Pick("Shapes", MapShapes.Tube);
        game.PlaceAt<PrimitiveInteractable>(new Vector3(6f, 0f, 0f));

        game.StartPlaying();
        // One ball drops down the middle and has to reach the ground, the other lands 0.75 to the
        // side and has to rest on the wall at about Y 1. Both are needed: a solid tube would stop
        // the first, and one without collision would let the second through.
        InteractableObject inside = game.Spawn(Playthings.BowlingBall, new Vector3(6f, 2f, 0f));
        InteractableObject onTheRim = game.Spawn(Playthings.BowlingBall, new Vector3(6.75f, 1.1f, 0f));
        game.Run(1.5f);
        Assert.InRange(inside.Root.Position.Y, -0.05f, 0.3f);
        Assert.InRange(onTheRim.Root.Position.Y, 0.95f, 1.3f);
    }

    /// <summary>
    /// The steps rise by 0.2, 0.4 and 0.2. The goal is 0.15 below the top, which is less than one
    /// rise, so standing on the last step but one is not enough.
    /// </summary>
    [Theory]
    [InlineData(1f, 1f, 5f)]
    [InlineData(2f, 4f, 5f)]
    [InlineData(4f, 4f, 20f)]
    public void APersonWalksUpAStair(float height, float depth, float steps)
    {
        using PlayedGame game = StartEditor();
        game.Pick("Shapes", MapShapes.Stair);
        foreach ((string measure, float value) in new[] { ("Height", height), ("Depth", depth), ("StepCount", steps) })
            game.Slide(measure, value);
        game.PlaceAt<PrimitiveInteractable>(new Vector3(0f, 0f, 4f));

        game.StartPlaying();
        // The key is held down and not released, so the person keeps walking until the height is
        // reached or the 5 seconds run out.
        game.KeyDown(Key.W);
        game.RunUntil(() => game.PlayerPosition.Y > height - 0.15f, seconds: 5f);
    }

    [Fact]
    public void StoppingWithNothingChosenLeavesTheToolWorking()
    {
        using PlayedGame game = StartEditor();

        // The quick row always chooses something, so no key leads here.
        typeof(MapEditorSpawnerTool).GetProperty(nameof(MapEditorSpawnerTool.CurrentResourceEntity))!.SetValue(game.Placer, null);
        game.StartPlaying();
        game.Press(Key.F5);
        game.RunFrames(3);

        // Choosing again after the empty choice must work as usual, so the placed object has to
        // carry the id of the tube.
        game.Pick("Shapes", MapShapes.Tube);
        Assert.Equal(MapShapes.Tube.ID, game.PlaceAt<PrimitiveInteractable>(new Vector3(6f, 0f, 0f)).ResourceID);
    }

    [Fact]
    public void APlayThatCannotStartReturnsToEditing()
    {
        using PlayedGame game = StartEditor();
        // Without the player's prefab, play fails on its way in. The error is announced before the
        // key is pressed, since it comes while the frames run.
        Assets.ByAddress.Unregister(CharactersContent.Player.PrefabReference.Address!);
        game.ExpectError("Failed to start playing");
        game.Press(Key.F5);
        game.RunFrames(5);

        Assert.False(game.Editor.IsInPlaymode);
        // Placing a shape shows that the tool answers again, which the playmode flag alone would
        // not.
        Assert.NotNull(game.Place<PrimitiveInteractable>());
    }
}
