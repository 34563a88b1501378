/*
 * Builds, connects and test drives crafts in the editor, then checks the parts, links and tool
 * state that result. BuilderMoves supplies the player's steps, while Place and Connect here add
 * the aiming and key presses for a part or a connection. Counts are taken after a few frames,
 * because the scene does not show a removal or placement at once. Describe turns the craft into
 * comparable text, which lets a scenario tell whether a test drive has changed it.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Sandbox;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using static BuilderMoves;

public sealed class CraftBuildingScenarios
{
    [Scenario("craft-building")]
    public void ACarIsBuiltFromABareSeatAndDrives()
    {
        using PlayedGame game = OpenEditor();
        VehicleBuildingSpawnTool tool = Scene.Find<VehicleBuildingSpawnTool>()!;
        game.Picture("ready");
        Assert.Equal(4, Scene.FindAll<MovingWheel>().Count);

        game.Press(Key.C);
        game.Run(0.6f);
        game.Picture("catalogue");
        game.Press(Key.C);

        game.PutInPlace(new CraftPlan("Bare"));
        game.AimAtFace(new(0f, 0.75f, 0.75f), Vector3.Forward);
        game.Press(Key.X);
        // X was aimed at the seat itself, which must not be removable.
        Assert.NotNull(Scene.Find<Chair>());

        game.Press(Key.Digit3);
        Place(game, new(0f, 0.75f, 0.75f), Vector3.Forward);
        Place(game, new(0f, 0.75f, -0.75f), Vector3.Back);

        game.Choose("Modules", CraftModules.SteeringWheel);
        game.AimAtFace(new(0.75f, 0.75f, 1f), Vector3.Right);
        Assert.Equal(14, Scene.Find<SnapPointMarkers>()!.ShownCount);
        Assert.Same(ToolLooks.Valid, tool.GhostMaterial);
        Assert.InRange(Vector3.Distance(tool._lineRenderer!.Points[1], tool._itemIconRenderer.Transform.Position), 0f, 0.01f);
        Assert.NotNull(tool._itemIconRenderer.Material!.Texture);
        game.Picture("snapping");
        game.Run(0.3f);
        // This wheel is placed with the mouse and the others through Place with F, so both ways of
        // placing are covered.
        game.Press(MouseButton.Left);
        Place(game, new(-0.75f, 0.75f, 1f), Vector3.Left);

        game.Press(Key.Digit2);
        Place(game, new(0.75f, 0.75f, -1f), Vector3.Right);
        Place(game, new(-0.75f, 0.75f, -1f), Vector3.Left);
        // The seat plus three pairs of parts makes seven, and each added part brings one link.
        Assert.Equal((7, 6), (Parts.Count, Links));

        // Beside the axle there is no room for a wheel.
        game.AimFrom(new(3f, 1.6f, 0f), new(0.25f, 0.75f, 0.5f));
        game.Press(Key.F);
        Assert.Same(ToolLooks.Invalid, tool.GhostMaterial);
        game.Picture("refused");
        // F was pressed on a spot marked invalid, so the count must still be seven.
        Assert.Equal(7, Parts.Count);

        game.Press(Key.Digit4);
        Place(game, new(0f, 0.75f, 1.25f), Vector3.Forward);
        game.Press(Key.X);
        game.RunFrames(2);
        // The part just placed is taken off again, and its link has to go with it: both counts
        // return to what they were.
        Assert.Equal((7, 6), (Parts.Count, Links));

        game.StartDrive();
        game.Hold(Key.W, 3f);
        game.Picture("driving");
        Assert.InRange(Seat.Transform.Position.Z, 8f, 35f);
        Assert.InRange(Seat.Transform.Position.X, -1f, 1f);
        game.Hold([Key.W, Key.D], 1f);
        Assert.InRange(Seat.Transform.Angles.Y, 25f, 170f);
        Assert.True(Seat.Transform.Up.Y > 0.9f);
    }

    [Scenario("craft-connecting")]
    public void BeamsRopesAndTuningOutliveATestDrive()
    {
        using PlayedGame game = OpenEditor();
        // Counted before anything is connected, so that later checks do not depend on how many
        // links the starting craft has.
        int welds = Links;
        game.Press(Key.V);
        Connect(game, new(0.5f, 1f, -1f), new(0.2f, 1f, 1f));
        game.Press(Key.Digit2);
        Connect(game, new(-0.5f, 1f, -1f), new(-0.3f, 1f, 0.85f));
        Connect(game, new(-0.6f, 1f, -1.1f), new(0f, 1f, 0.4f));
        Assert.Equal((welds + 1, 2), (Scene.FindAll<Jel>().Count, Scene.FindAll<Rope>().Count));
        game.AimFrom(new(-2.5f, 2.5f, 0f), Scene.Find<Rope>()!.Transform.Position);
        game.Picture("connected");
        game.Press(Key.X);
        game.RunFrames(2);
        Assert.Single(Scene.FindAll<Rope>());

        game.Press(Key.B);
        game.AimFrom(new(3.5f, 2f, -1f), new(1.2f, 0.8f, -1f));
        game.Press(Key.G);
        game.Picture("tuned");
        string before = Describe();
        // Splitting yields one piece more than there are matches, so four pieces mean three
        // occurrences of the text.
        Assert.Equal(3, before.Split("[false]").Length - 1);

        // Each way back is tried on the craft the former one restored, so a small loss in either
        // would show against the same description.
        foreach (Key wayBack in (Key[])[Key.B, Key.Escape])
        {
            game.StartDrive();
            game.Hold(Key.W, 1.5f);
            game.Press(Key.F);
            Assert.True(Seat.Transform.Position.Z > 0.5f);
            game.EndDrive(wayBack);
            // Inactive chairs may exist, but just one may be active; two would mean that the
            // driven craft and the edited one are both in the scene.
            Assert.Single(Scene.FindAll<Chair>(includeInactive: true), chair => chair.SceneObject.IsActiveInScene);
            Assert.Equal(before, Describe());
            Assert.True(Clock.IsHeld);
        }

        // The restored welds still follow their parts.
        game.AimFrom(new(3.5f, 2f, -1f), new(1.2f, 0.8f, -1f));
        game.Press(Key.X);
        game.RunFrames(2);
        Assert.Equal(welds + 1, Links);
    }

    [Scenario("craft-quick-row")]
    public void TheQuickRowSurvivesAMissingPartAndKeepsTheLastFivePicks()
    {
        using var game = PlayedGame.Launch(prepare: () => Preferences.SetInt("OstrelGDPR", 1));
        // Done before the game reaches the point where it reports the part, and the error is
        // declared as expected before the wait during which it may appear.
        Assets.ByPath.Unregister($"{StaticDataService.EntitiesFolder}/{CraftParts.Block.ID}");
        game.ExpectError(CraftParts.Block.ID);
        game.WaitFor("PLAY", seconds: 30f);
        game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.CraftEditor)!);
        game.WaitForBuilder();

        game.Choose("Frame", CraftParts.Plate);
        game.Choose("Modules", CraftModules.Hover);
        game.Choose("Modules", CraftModules.Saw);
        // The third slot holds the plate. Picking by digit leaves the order of the row alone, and
        // the choice must last through the drive, since F below still places a plate.
        game.Press(Key.Digit3);
        game.StartDrive();
        game.EndDrive();

        // New picks stand at the right-hand end, in the order they were made.
        Assert.Equal(
            ["Wheel", "Crossbar", "Plate", "Hover", "Saw"],
            Scene.Find<UIVehicleBuildingQuickSpawnPanel>()!.Buttons.Select(slot => slot.CurrentResourceEntity!.Name));
        game.AimFrom(new(3f, 3f, 0f), new(0f, 0f, 4f));
        game.Press(Key.F);
        game.Picture("plate");
        Assert.Single(PlayedGame.EntitiesOf(CraftParts.Plate.ID));
    }

    private static void Place(PlayedGame game, Vector3 point, Vector3 normal)
    {
        game.AimAtFace(point, normal);
        game.Press(Key.F);
        game.RunFrames(2);
        // The view is aimed slightly off the middle of the face, so a match within a millimetre
        // shows that the part snapped into place.
        Assert.Contains(Parts, part => Vector3.Distance(part.Root.Position, point) < 0.001f);
    }

    private static void Connect(PlayedGame game, params Vector3[] points)
    {
        foreach (Vector3 point in points)
        {
            // Looks almost straight down; the small offset keeps the view from being exactly
            // vertical, where its heading would be undefined. Each G sets one end, so points are
            // given in pairs.
            game.AimFrom(point + new Vector3(0.01f, 2.5f, 0.3f), point);
            game.Press(Key.G);
        }
    }

    // The craft's file without its save ids, which a copy does not keep, and without the last digits.
    private static string Describe()
    {
        // Numbers are turned into whole hundredths and wrapped at 36000, so an angle of 359.999
        // and one of 0.001 both become 0 and do not count as a change.
        string text = CraftJson.Write(Scene.Find<VehicleBuildingDataSaver>()!.Record("Craft"));
        text = System.Text.RegularExpressions.Regex.Replace(text, "SaveID\":\"\\d+", "");
        return System.Text.RegularExpressions.Regex.Replace(
            text, @"(?<="":)-?[\d.]+(E-\d+)?", number => $"{Maths.RoundToInt(float.Parse(number.Value) * 100f) % 36000}");
    }
}
