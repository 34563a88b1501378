/*
 * Plays the map editor through its keys, mouse, buttons and sliders, and checks what ends up in
 * the scene. Each test starts a game of its own, usually straight in the editor, and then picks a
 * piece, aims the view and places it. Input takes effect as frames run, so some steps are followed
 * by a few frames before the result is read. Checks compare the bounds or root of the placed piece
 * with its preview, with the aimed spot or with the surface it should touch. The camera, the
 * cursor and the switch between editing and playing are tested in the same way.
 */
namespace Tarnwick.Scenarios.MapEditor;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using static EditorMoves;

public sealed class BuildingScenarios
{
    /// <summary>
    /// Finds the preview anew on each read, so a value has to be copied before a change that it is
    /// to be compared with. A preview without bounds gives an empty box; no preview at all throws.
    /// </summary>
    private static Bounds Ghost => Scene.Find<InteractableObjectGhost>()!.TryGetTotalBounds(out Bounds box) ? box : default;

    [Scenario("map-editor-shapes")]
    public void EveryShapeIsPreviewedReshapedPlacedInEachModeTurnedAndDeleted()
    {
        using var game = PlayedGame.Start();
        game.Click("EDITORS");
        game.Click("Map editor");
        game.WaitFor("Measures");
        game.Run(0.5f);
        game.Picture("start");

        foreach ((int index, PrimitiveEntity kind) in MapShapes.All.Index())
        {
            // Lays the shapes out five to a row. Index 7 gives X 0.3 and Z 10.2, which is off the
            // whole metres on purpose: the rounded spot (0, 0, 10) then differs from the aimed
            // one.
            var spot = new Vector3(index % 5 * 4f - 7.7f, 0f, index / 5 * 5f + 5.2f);
            game.Pick("Shapes", kind);
            // Mode and measures outlast a shape, as the loop below ends in another mode with a
            // changed slider, so both are put back before the next one.
            game.Press(Key.Digit7);
            game.Click("Reset");
            game.AimDownAt(spot);
            Vector3 sizeBefore = Ghost.Size;
            game.Slide(game.Placer.CurrentPrimitiveParams!.SliderFields[0].Name, 1.5f);
            Assert.True(Ghost.Size.X > sizeBefore.X + 0.3f, kind.Name);

            foreach (Key mode in (Key[])[Key.Digit6, Key.Digit7, Key.Digit8, Key.Digit9])
            {
                game.Press(mode);
                game.RunFrames(2);
                Bounds previewed = Ghost;
                PrimitiveInteractable placed = game.Place<PrimitiveInteractable>();
                Assert.InRange(Vector3.Distance(previewed.Center, placed.Bounds.Center), 0f, 0.01f);
                Assert.InRange(placed.Bounds.Min.Y, -0.01f, 0.03f);
                // Only the mode on key 8 snaps to whole metres. The comparison works both ways, so
                // the other three modes fail if they snap too.
                Assert.Equal(mode == Key.Digit8, placed.Root.Position == Vector3.Round(spot));

                // Aims at a point on the surface and not at the middle of the bounds, which is
                // empty in a shape such as a tube and would let the aim pass through.
                game.AimDownAt(placed.Root.PointToWorld(PointOnTop(placed)));
                game.Press(Key.X);
                game.AimDownAt(spot);
                Assert.False(placed.IsAlive(), $"{kind.Name} in mode {mode}");
            }

            game.Press(Key.Digit7);
            game.Press(Key.I);
            // One press turns the piece by -90 degrees, read as 270. As each shape expects the
            // same angle, the turn must not carry over: the second would otherwise stand at 180.
            Assert.Equal(270f, game.PlaceAt<PrimitiveInteractable>(spot).Root.Angles.Y, 0.1f);
        }

        game.Pick("Shapes", MapShapes.Arc);
        game.Aim(new Vector3(0f, 6f, -6f), new Vector3(0f, 0f, 2f));
        game.Picture("shapes");
        game.Press(Key.C);
        game.Run(0.5f);
        game.Picture("catalogue");
    }

    [Fact]
    public void ThePainterWithoutAPaintLeavesAShapeAsItIs()
    {
        using PlayedGame game = StartEditor();
        PrimitiveInteractable box = game.PlaceAt<PrimitiveInteractable>(new Vector3(0f, 0f, 5f));
        // The saved form as text serves as a snapshot, so one comparison covers whatever the save
        // data holds about the box.
        string before = FlatJson.Write(PrimitivesCreationHelper.ConstructSaveData(box));

        // As when its panel is shown before any of the samples has been made.
        game.Placer.Deactivate();
        game.Editor.GetToolByType<MapEditorPainterTool>()!.Activate();
        game.AimDownAt(box.Bounds.Center);
        game.Press(Key.F);

        Assert.Equal(before, FlatJson.Write(PrimitivesCreationHelper.ConstructSaveData(box)));
        // Looks at the renderer itself, since a missing material need not show in the save data.
        Assert.DoesNotContain(null, box.Renderer.Materials);
    }

    [Fact]
    public void SlidersAgreeWithTheShape()
    {
        using PlayedGame game = StartEditor();
        game.Slide("Height", 9f);
        game.Pick("Shapes", MapShapes.Tube);
        var tube = (RingTubeParams)game.Placer.CurrentPrimitiveParams!;
        // The 9 set on the earlier shape comes out as 5 on the tube, both in its parameters and on
        // the slider. It is not the tube's own default, which Reset shows to be 1.
        Assert.Equal((5f, 5f), (tube.Height, Measure("Height").Slider.Value));

        game.Slide("OuterRadius", 4f);
        game.Slide("InnerRadius", 3.5f);
        // Takes the outer radius below the inner one of 3.5. The inner radius has to follow down,
        // so that both end up equal and the tube never turns inside out.
        game.Slide("OuterRadius", 3f);
        Assert.Equal(tube.OuterRadius, tube.InnerRadius);

        game.Click("Reset");
        Assert.Equal((1f, 0.5f, 1f), (tube.OuterRadius, tube.InnerRadius, tube.Height));
        Assert.Equal(0.5f, Measure("InnerRadius").Slider.Value);
    }

    [Fact]
    public void OfOverlappingChoicesTheLastWinsAndAnEmptySpawnerPlacesNothing()
    {
        using PlayedGame game = StartEditor();
        // With the slider's asset released, its loading has to run again while the choices below
        // pile up.
        Assets.ByAddress.Release(nameof(UIPrimitiveParameterSlider));
        List<ResourceEntity> choices = [MapShapes.Box, Data.Building.Blocks.BrickWall, MapSpawners.Prop, MapShapes.Sphere];
        choices.ForEach(game.Placer.InjectEntity);
        game.RunFrames(6);
        // The four choices came without a frame between them. Inactive objects are counted too, so
        // a hidden preview left over from an earlier choice would fail this.
        Assert.Equal(MapShapes.Sphere.ID, Assert.Single(Scene.FindAll<InteractableObject>(includeInactive: true)).ResourceID);
        Assert.Equal("Radius", Assert.Single(Scene.FindAll<UIPrimitiveParameterSlider>()).Id);

        // No entity has been given to the spawner here, so F must place nothing and no loading
        // notice may stay on screen.
        game.Placer.InjectEntity(MapSpawners.Prop);
        game.Press(Key.F);
        game.RunFrames(4);
        Assert.Empty(Scene.FindAll<MapEditorSpawner>());
        Assert.False(game.Sees("Loading"));
    }

    [Fact]
    public void TheCameraFliesAtOneSpeedAndStandsStillUnderAPanel()
    {
        using PlayedGame game = StartEditor();
        Transform body = Scene.Find<SandboxInteractable>()!.Root;

        // D is held for exactly one second, so the distance returned is also the speed in metres
        // per second.
        float FlyOneSecond()
        {
            Vector3 from = body.Position;
            game.Hold(Key.D, seconds: 1f);
            return Vector3.Distance(from, body.Position);
        }

        Assert.Equal(8f, FlyOneSecond(), 0.3f);
        game.StartPlaying();
        Assert.True(Cursor.IsCaptured);
        // During play the same key must not move the editor's body at all, hence no tolerance.
        Assert.Equal(0f, FlyOneSecond());

        game.Press(Key.M);
        game.Click("Stop");
        game.Run(0.5f);
        Assert.False(Cursor.IsCaptured);
        // Back in the editor, the view must sit on the body again, or the camera would fly from
        // somewhere other than where it looks.
        Assert.InRange(Vector3.Distance(game.View.Position, body.Position), 0f, 0.01f);
        Assert.Equal(8f, FlyOneSecond(), 0.3f);

        game.Press(Key.F3);
        Assert.Equal(0f, FlyOneSecond());
    }

    [Fact]
    public void TheMouseLooksAndPlacesWhileTheRightButtonIsHeldOrAfterM()
    {
        using PlayedGame game = StartEditor();
        Vector2 middle = Host.ScreenSize / 2f;
        game.Drag(middle, middle + new Vector2(200f, 0f));
        Assert.InRange(game.View.Angles.Y, 5f, 90f);
        Assert.Empty(Shapes);

        // Queued directly so that the button stays down through the look and the click, until it
        // is released below.
        InputQueue.MouseButton(MouseButton.Right, true);
        game.Look(yaw: 90f);
        game.Press(MouseButton.Left);
        InputQueue.MouseButton(MouseButton.Right, false);
        game.RunFrames(2);
        // A view turned to 90 degrees looks along positive X, so the range shows that the piece
        // went where the camera looked and not where it first faced.
        Assert.InRange(Assert.Single(Shapes).Root.Position.X, 2f, 9f);
        Assert.False(Cursor.IsCaptured);

        game.Press(Key.M);
        game.Look(yaw: 90f);
        game.Press(MouseButton.Left);
        Assert.Equal(2, Shapes.Count);

        game.StartPlaying();
        // The editor's view was turned to 90 degrees, yet play has to begin looking roughly
        // forward.
        Assert.InRange(Maths.Angle(game.View.Forward, Vector3.Forward), 0f, 20f);

        game.Press(Key.F5);
        game.WaitFor("Play");
        game.Run(0.5f);
        // Looking was switched on with M before play began, and it must still be on after the
        // return.
        Assert.True(Cursor.IsCaptured);
    }

    [Fact]
    public void BuildingPiecesSnapToEachOtherAsSeenFromOnHigh()
    {
        using PlayedGame game = StartEditor();
        game.Pick("Blocks", Data.Building.Blocks.StoneFloor);
        game.Aim(new Vector3(0f, 20f, 0f), new Vector3(0.3f, 0f, 8.2f));
        BuildingPart floor = game.Place<BuildingPart>();
        Assert.InRange(floor.Root.Position.Y, -0.01f, 0.3f);
        BuildTrigger edge = floor.GetAllInChildren<BuildTrigger>().First(trigger => trigger.BuildType == BuildType.Wall);

        game.Pick("Blocks", Data.Building.Blocks.BrickWall);
        // The eye is slightly off the vertical above the edge, yet the wall's origin has to land
        // on the trigger to within a millimetre.
        game.Aim(edge.Transform.Position + new Vector3(0.1f, 20f, -0.2f), edge.Transform.Position);
        Assert.InRange(Vector3.Distance(edge.Transform.Position, game.Place<BuildingPart>().Root.Position), 0f, 0.001f);

        // Stairs rise from the floor the way one looks, also where no other floor is beside it.
        game.Pick("Blocks", Data.Building.Blocks.Stairs);
        // Looks from the negative X side, so the viewing direction along the ground is positive X,
        // which is the way the stairs must face.
        game.Aim(floor.Root.Position + new Vector3(-4f, 5f, 0f), floor.Root.Position);
        BuildingPart stairs = game.Place<BuildingPart>();
        Assert.InRange(Vector3.Distance(floor.Root.Position, stairs.Root.Position), 0f, 0.001f);
        Assert.InRange(Maths.Angle(stairs.Root.Forward, Vector3.Right), 0f, 0.1f);
    }

    [Fact]
    public void PiecesStandWhereOneAimsBetweenOthersAndFromALowEye()
    {
        using PlayedGame game = StartEditor();
        game.Slide("Height", 3f);
        Vector3[] spots = [new(-1.5f, 0f, 4f), new(1.5f, 0f, 4f), new(0f, 0f, 6f)];
        foreach (Vector3 spot in spots)
        {
            // From an eye only 1 m up, the third spot is seen between the two pieces already
            // placed. Each piece is 3 m high, so its middle belongs 1.5 m above the spot.
            game.Aim(new Vector3(0f, 1f, -1f), spot);
            Bounds box = game.Place<PrimitiveInteractable>().Bounds;
            Assert.InRange(Vector3.Distance(spot + Vector3.Up * 1.5f, box.Center), 0f, 0.02f);
        }

        // Aims at the upper part of the first piece's front. The new piece must still stand on the
        // ground, neither hanging there nor resting on top.
        game.Aim(new Vector3(0f, 4f, 0f), spots[0] + new Vector3(0.2f, 2.8f, -0.5f));
        Assert.InRange(game.Place<PrimitiveInteractable>().Bounds.Min.Y, -0.01f, 0.01f);

        // With the eye inside the last box, and no room on the ground below it.
        game.Aim(spots[2] + Vector3.Up, spots[2] + new Vector3(0.3f, 0f, 0.3f));
        Bounds buried = game.Place<PrimitiveInteractable>().Bounds;
        Assert.InRange(Vector3.Distance(spots[2] + new Vector3(0.3f, 1.5f, 0.3f), buried.Center), 0f, 0.02f);

        // At ground that is out of reach, and at the horizon.
        foreach (float height in new[] { 0f, 5f })
        {
            // The value is both the height aimed at and the sideways position. At 0 the view meets
            // the ground 300 m away; at 5 it is level and never meets it.
            game.Aim(new Vector3(height, 5f, 0f), new Vector3(height, height, -300f));
            Assert.InRange(game.Place<PrimitiveInteractable>().Bounds.Min.Y, -0.01f, 0.01f);
        }
    }

    [Fact]
    public void InARoomAPieceStandsOnTheFloorByTheWallThatIsAimedAtOrHangsHighUpOnIt()
    {
        using PlayedGame game = StartEditor();
        // Takes the height of the slab's underside and not of its middle. The wall with y 0.1 and
        // height 3 thus reaches from 0.1 to 3.1, with its near face at Z 2.9.
        PrimitiveSaveData Slab(float y, float z, float height, float depth) => PlayedGame.ShapeOf(
            MapShapes.Box, new Vector3(0f, y, z), new BoxParams { Width = 6f, Height = height, Depth = depth });

        // The wall's foot is in the floor, and the ceiling has two parts.
        game.Keep(PlayedGame.MapOf(
            "Room", Slab(0f, 0f, 0.2f, 6f), Slab(0.1f, 3f, 3f, 0.2f), Slab(3f, 1.5f, 0.2f, 3f), Slab(3f, -1.5f, 0.2f, 3f)));
        game.Load("Room");

        // Aimed low on the wall, the piece stands on the floor: 0.2 for the floor's top plus half
        // a metre gives 0.7, and 2.9 less half a metre gives 2.4.
        game.Aim(new Vector3(0f, 2.5f, -1f), new Vector3(0f, 1.2f, 2.9f));
        Assert.InRange(Vector3.Distance(new Vector3(0f, 0.7f, 2.4f), game.Place<PrimitiveInteractable>().Bounds.Center), 0f, 0.02f);

        game.Aim(new Vector3(0f, 2.5f, -1f), new Vector3(0f, 2.6f, 2.9f));
        // Aimed high, it hangs with its top at the aimed height: 2.6 less half a metre is 2.1.
        Assert.InRange(Vector3.Distance(new Vector3(0f, 2.1f, 2.4f), game.Place<PrimitiveInteractable>().Bounds.Center), 0f, 0.02f);
    }

    [Fact]
    public void OnASurfaceAPieceTurnsAboutItsUprightAndUprightSinksNothing()
    {
        using PlayedGame game = StartEditor();
        game.Press(Key.Digit9);
        game.Slide("Depth", 3f);
        game.AimDownAt(new Vector3(0f, 0f, 5f));
        game.Press(Key.I);
        PrimitiveInteractable turned = game.Place<PrimitiveInteractable>();
        // The 3 m depth now lies along X, so the piece has turned about its upright. Tipping it
        // over would have left X as it was.
        Assert.InRange(turned.Bounds.Size.X, 2.9f, 3.1f);

        game.Press(Key.R);
        Bounds upright = game.PlaceAt<PrimitiveInteractable>(new Vector3(5f, 0f, 5f)).Bounds;
        Assert.InRange(upright.Min.Y, -0.01f, 0.01f);
        // After R the depth is back along Z, and the piece still rests on the ground at its new
        // place.
        Assert.InRange(upright.Size.Z, 2.9f, 3.1f);
    }

    [Fact]
    public void TrapsStandOnTheFloorByTheirOriginAndSpawnersStayUpright()
    {
        using PlayedGame game = StartEditor();
        foreach ((int index, BuildEntity trap) in new[] { Data.Building.Traps.Bollard, Data.Building.Traps.Saw }.Index())
        {
            game.Pick("Traps", trap);
            // Checks the root and not the bounds, because a trap's parts may reach below its
            // origin.
            Assert.InRange(game.PlaceAt<BuildingPart>(new Vector3(6f + index * 6f, 0f, 5f)).Root.Position.Y, -0.01f, 0.03f);
        }

        game.Pick("Shapes", MapShapes.Box);
        Vector3 box = game.PlaceAt<PrimitiveInteractable>(new Vector3(0f, 0f, 5f)).Bounds.Center;
        game.Press(Key.Digit9);
        // The spawner needs its entity before it is picked; without one it places nothing.
        game.Placer.SpawnerEntity = game.Service<StaticDataService>().GetEntityById(Data.Props.PropsContent.All.First().ID);
        game.Placer.InjectEntity(MapSpawners.Prop);
        game.RunFrames(6);
        // Looks level at the box's side, a surface that faces sideways. A piece that took its tilt
        // from that surface would lie down, but the spawner must stay upright.
        game.Aim(box + Vector3.Back * 5f, box);
        Assert.InRange(Maths.Angle(game.Place<MapEditorSpawner>().Root.Up, Vector3.Up), 0f, 0.1f);
    }

    /// <summary>The middle of a triangle that faces up, in the shape's own space.</summary>
    private static Vector3 PointOnTop(PrimitiveInteractable shape)
    {
        Mesh mesh = shape.Require<Engine.Rendering.MeshVisual>().Mesh!;
        // Three indices in a row make one triangle. Only the normal of its first corner is
        // compared, and the triangle whose normal points up the most is taken.
        int[] corners = mesh.Triangles.Chunk(3).MaxBy(triangle => mesh.Normals[triangle[0]].Y)!;
        // The mean of the three corners lies inside the triangle, away from its edges. The caller
        // has to turn it into world space before aiming.
        return corners.Aggregate(Vector3.Zero, (sum, corner) => sum + mesh.Positions[corner]) / 3f;
    }
}
