/*
 * Plays the sandbox's build tool as a player would: a part is injected, the camera is flown to an
 * aim point, a key is pressed, and the part's place is compared with the expected one. OpenBuilder
 * comes first in each test's use of the tool, because it switches the spawner off before it hands
 * over the BuildTool. All places are offsets from Spot. AssertStands insists on a single entity of
 * the part's ID, so a test that uses it builds each kind of part once.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Building;
using Tarnwick.Engine.Input;
using static SandboxMoves;

public sealed class BuilderScenarios
{
    [Scenario("sandbox-building")]
    public void FloorsWallsAndStairsSnapTogetherAndSurviveASave()
    {
        using var game = PlayedGame.StartIn();
        BuildTool tool = OpenBuilder(game);

        // Each is aimed a little off, so that only snapping puts it in its place.
        (BuildEntity Part, Vector3 Aim, Vector3 Place)[] house =
        [
            (Blocks.StoneFloor, Vector3.Zero, Vector3.Zero),
            (Blocks.WoodFloor, new(3.4f, 0f, 0.3f), new(3f, 0f, 0f)),
            (Blocks.WindowWall, new(0.4f, 0.1f, 1.6f), new(0f, 0f, 1.5f)),
            (Blocks.BrickWall, new(2.7f, 1.5f, 1.5f), new(3f, 0f, 1.5f)),
            (Blocks.GlassWall, new(0.3f, 4.2f, 1.5f), new(0f, 3f, 1.5f)),
            (Blocks.Stairs, new(-3.3f, 0f, 0.2f), new(-3f, 0f, 0f)),
            (Traps.JumpPad, new(3.4f, 0.1f, 0.3f), new(3.4f, 0.1f, 0.3f)),
        ];

        // The order matters, as later parts join onto earlier ones: the wood floor aimed at (3.4,
        // 0, 0.3) is drawn to (3, 0, 0) only because the stone floor already lies at zero. The
        // jump pad is the counter-case, with equal aim and place, so it must stay where it was
        // aimed.
        foreach ((BuildEntity part, Vector3 aim, Vector3 place) in house)
        {
            tool.InjectBuildEntity(part);
            // The eye moves along with the aim point, so every part is seen from the same angle
            // and only the target differs.
            game.FlyTo(Spot + aim + Overlook * 1.6f, Spot + aim);
            game.Run(0.7f);
            game.Picture(part.Name);
            game.Press(Key.F);
            AssertStands(part, place);
        }

        game.Service<SceneHandler>().MakeSave("House");
        game.LoadSave("House");
        game.Run(1f);
        // The same tolerance holds after loading, and each part must be there exactly once,
        // neither lost nor doubled.
        Array.ForEach(house, piece => AssertStands(piece.Part, piece.Place));

        OpenBuilder(game);
        game.Press(Key.Digit2);
        game.FlyTo(Spot + Overlook * 1.6f, Spot + new Vector3(3f, 1.5f, 1.5f));
        game.Picture("deleting");
        game.Press(Key.X);
        game.RunFrames();
        Assert.Empty(PlayedGame.EntitiesOf(Blocks.BrickWall.ID));
        // Seven parts were built and one deleted, so six remain. Inactive ones are counted too, so
        // a leftover preview would make the number wrong.
        Assert.Equal(house.Length - 1, Scene.FindAll<BuildingPart>(includeInactive: true).Count);
    }

    [Fact]
    public void OnlyTheLatestChoiceIsPreviewedAndAKeyBuildsItFarBelowTurnedAsAsked()
    {
        using var game = PlayedGame.StartIn();
        BuildTool tool = OpenBuilder(game);
        tool.InjectBuildEntity(Blocks.WoodWall);
        game.Press(Key.Digit2);
        tool.InjectBuildEntity(Blocks.DoorWall);
        // Gives a part that is still being made time to turn up, so that a late preview of either
        // wall would be caught below.
        game.Run(0.2f);
        Assert.Empty(Scene.FindAll<BuildingPart>(includeInactive: true));

        game.Press(Key.Digit1);
        game.Press(Key.Digit1);
        tool.InjectBuildEntity(Blocks.Stairs);
        tool.InjectBuildEntity(Blocks.BrickWall);
        game.Run(0.2f);
        Assert.Equal(Blocks.BrickWall.ID, Assert.Single(Scene.FindAll<BuildingPart>(includeInactive: true)).ResourceID);
        Assert.Single(Scene.Find<InteractableObjectGhost>()!.GhostRoot.Children);

        game.FlyTo(Spot + Overlook * 5f, Spot);
        Array.ForEach([Key.O, Key.O, Key.I, Key.F], key => game.Press(key));
        Assert.Equal(90f, Assert.Single(Scene.FindAll<BuildingPart>()).Root.Forward.Yaw, 0.1f);
        AssertStands(Blocks.BrickWall, Vector3.Zero);

        // At ground that is too far ahead.
        tool.InjectBuildEntity(Blocks.Stairs);
        game.FlyTo(Spot + new Vector3(0f, 3f, -5f), Spot + Vector3.Back * 50f);
        game.Press(Key.F);
        // The place fits a reach of 15 along the line of sight, dropped to the ground: the view
        // falls 3 over 45, so 15 along it is 14.97 ahead, and 5 + 14.97 = 19.97.
        AssertStands(Blocks.Stairs, Vector3.Back * 19.97f);
    }

    /// <summary>
    /// The gap at Spot lies evenly between both floors, so only the builder's side can decide the
    /// direction. From x = -6 the stairs must face yaw 90, from x = 6 yaw -90.
    /// </summary>
    [Fact]
    public void BetweenTwoFloorsStairsRiseAwayFromWhoeverBuildsThem()
    {
        using var game = PlayedGame.StartIn();
        Array.ForEach([-3f, 3f], x => game.Spawn(Blocks.StoneFloor, Spot + Vector3.Right * x));
        OpenBuilder(game).InjectBuildEntity(Blocks.Stairs);
        foreach (float side in (float[])[-1f, 1f])
        {
            game.FlyTo(Spot + new Vector3(side * 6f, 4f, 0f), Spot);
            game.Press(Key.F);
            game.RunFrames();
            // The first stairs are not removed before the second round, so the last entity in the
            // list is the one to check.
            Assert.Equal(side * -90f, PlayedGame.EntitiesOf(Blocks.Stairs.ID)[^1].Root.Forward.Yaw, 0.1f);
        }
    }

    /// <summary>
    /// Looks the tools up in the running game on each call, so it has to be called again after a
    /// save is loaded.
    /// </summary>
    private static BuildTool OpenBuilder(PlayedGame game)
    {
        game.Overview(Spot);
        game.Tool<SandboxSpawnerTool>().Deactivate();
        SandboxBuilderTool builder = game.Tool<SandboxBuilderTool>();
        builder.ActivateBuilding();
        return builder.GetToolByType<BuildTool>()!;
    }

    private static void AssertStands(BuildEntity part, Vector3 place)
    {
        Vector3 position = Assert.Single(PlayedGame.EntitiesOf(part.ID)).Root.Position - Spot;
        Assert.True(Vector3.Distance(place, position) < 0.02f, $"{part.Name} belongs at {place}, but is at {position}.");
    }
}
