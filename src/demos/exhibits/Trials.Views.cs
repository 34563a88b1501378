/*
 * Builds four stands: cameras that chase a runner, small sums with transforms, two figures to pose
 * and paint, and a crowd of dummies. Each Build method makes its objects first, then wires the
 * trial components to them, and last gives the stand buttons that call those components or flip
 * their fields. Lights, pieces and the runner are kept moving by Circling, so the trials have
 * something to follow. The camera trials share the stand's one camera, and BuildCameras therefore
 * switches them so that a single way of following is on at a time.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using TestAimingTransform = Core.Systems.InteractableSystem.TestAimingTransform;
using TestApplyDismemberDamage = Core.Systems.InteractableSystem.TestApplyDismemberDamage;
using TestCameraLookAtTarget = Core.Systems.InteractableSystem.TestCameraLookAtTarget;

// Cameras, transforms and figures.
internal static partial class Trials
{
    private static void BuildCameras(Stand stand)
    {
        var runner = new SceneObject("Runner");
        RigAnimator figure = Figure(runner, SkinID.Player, ExhibitMotions.Led);
        // The motion is fed the speed of the runner on the circle below: 2π × 5 / 7.1 is about 4.4
        // units a second. Change the radius or the time and this number must follow, or the feet
        // will slide.
        stand.WhenStarted(() => figure.Set("Z", 4.4f));
        runner.Transform.Circling(stand, V(5f, 0f, 0f), V(0f, 0f, 5f), seconds: 7.1f);
        Transform chest = runner.AddChild("Chest", Vector3.Up * 1.3f).Transform;

        // A child of the runner, so it swings round with it in the bend. The offsets of the two
        // other ways are added in world space and do not turn.
        Transform behind = runner.AddChild("Behind", V(0.5f, 1.8f, -3f)).Transform;
        SceneObject view = stand.Camera.SceneObject;
        // Each inner array is one way of following, with the components that must be on together.
        // The second needs two, one to place the camera and one to turn it. Its _updateType
        // replaces the PerPhysicsStep that the constructor of MoveCamera sets, because an
        // initialiser runs after the constructor.
        Component[][] ways =
        [
            [view.Add(new ChickenCamera { target = chest, offset = V(0f, 1f, -6f) })],
            [
                view.Add(new MoveCamera { cameraPosition = chest, _offset = V(3f, 3f, -3f), _updateType = UpdateType.AfterFrame }),
                view.Add(new TestCameraLookAtTarget { _target = chest, _updateType = UpdateType.AfterFrame }),
            ],
            [view.Add(new TestCamera { _targetPosition = behind, _targetRotation = chest })],
        ];
        // Leaves only the first way on. Without this call all three would write to the same camera
        // from the start.
        Use(0);
        stand.Offer("Drift after", () => Use(0));
        stand.Offer("Fixed offset", () => Use(1));
        stand.Offer("Ride behind", () => Use(2));

        // The aim point is kept 300 units ahead, so the marker has to be large: a radius of 2
        // there looks like 0.02 at a distance of 3.
        Transform aim = Marker(Vector3.Zero, Red, radius: 2f);
        // Not one of the ways, so it goes on working whichever of them is chosen, as does the ring
        // below.
        view.Add(
            new TestAimingTransform { _aimingTransform = aim, _cameraTransform = view.Transform, _updateType = UpdateType.AfterFrame });
        Node ring = Ui.Ring(70f, 4f, Yellow).Named("Ring").At(Spot.Center);
        // The layer fills the screen to lend its size to the projection, and lets clicks through
        // so that it does not cover the buttons. The ring is anchored at its middle: on a layer
        // 1600 wide, a target at 0.75 of the width gets an offset of 0.75 × 1600 - 800 = 400.
        Node layer = Ui.Layer(ring).Fill().ClickThrough();
        stand.Overlay(layer);
        view.Add(
            new CameraProjectionTest { _camera = stand.Camera, _target = chest, _canvasRect = layer.Rect, _rectTransform = ring.Rect });

        // Sets every component each time, on or off, so it does not matter which way was on
        // before. A number outside the array would switch them all off.
        void Use(int chosen)
        {
            for (int way = 0; way < ways.Length; way++)
                Array.ForEach(ways[way], part => part.IsEnabled = way == chosen);
        }
    }

    private static void BuildPoints(Stand stand)
    {
        SceneObject axes = Marker(V(-3f, 0.7f, 0f), Charcoal).SceneObject;
        axes.Transform.Angles = V(0f, 35f, 0f);
        Transform light = Marker(V(-3f, 1.3f, 0f), Green).Circling(stand, V(1f, 0f, 0f), V(0f, 0.3f, 1f), seconds: 7f);
        TestVector vector = axes.Add(new TestVector { _target = light });
        Transform halo = Fixture("Halo", Torus(0.2f, 0.02f).Glow(Pink)).Transform;
        axes.Add(new TransformsPiner { _initialTransform = light, _folowingTransform = halo });
        LineRendererTesting line = axes.Add(new LineRendererTesting
        {
            _lineRenderer = axes.Add(new LineVisual { Width = 0.03f, StartColor = Purple, EndColor = Purple }),
            _firstPoint = axes.Transform,
            _secondPoint = light,
        });

        // Board returns the piece and not the board, so it is the piece that circles here.
        Transform piece = Board(-1.3f, tilt: 0f, Blue).Circling(stand, V(0.25f, 0f, 0f), V(0f, 0f, 0.25f), seconds: 3f);
        TransformPointTesting points =
            axes.Add(new TransformPointTesting { firstPoint = Board(-0.2f, tilt: -50f, Sky), secondPoint = piece });

        SceneObject pointer = Fixture("Pointer", Cone(0.1f, 0.35f).AlongZ().Gloss(Red), V(1.5f, 1.7f, 0f));
        // The tilt of 68 stays while the yaw grows by 60 degrees a second, so the tip sweeps a
        // cone once in 6 seconds. From a height of 1.7 its line meets the height 0 about 0.69 to
        // the side.
        stand.EachFrame(() => pointer.Transform.Angles = V(68f, Clock.Time * 60f, 0f));
        Marker(Vector3.Zero, Red, radius: 0.1f).SceneObject.Add(
            new TestMove { _position = pointer.Transform, _direction = pointer.Transform });

        // The slats reach 0.23 + 0.035 = 0.265 from the axis. Two rollers need about 0.535 between
        // their axes, corners included, and have 0.54, so thicker slats would cut into each other.
        Shape roller = Cylinder(0.22f, 0.9f).Metal(Steel) + Box(0.07f, 0.85f, 0.07f).At(0.23f, 0, 0).Around(8).Gloss(Orange);
        Fixture("Frame", Structures.Block(0.1f, 1.4f, 0.5f).At(0.52f, 0, 0).MirrorX().Matte(Slate), V(3.3f, 0f, 0f)).Add(new Rotations
        {
            rotateSpeed = 90f,
            leftColumn = Fixture("Roller", roller.AlongX(), V(3.3f, 0.5f, 0f)).Transform,
            rightColumn = Fixture("Roller", roller.AlongX(), V(3.3f, 1.04f, 0f)).Transform,
        });

        foreach ((string text, float x) in new[] { ("Vector", -3f), ("Same place", -0.75f), ("Cast", 1.5f), ("Rollers", 3.3f) })
            Caption(text, x, z: -1.3f);

        stand.View(V(0f, 2.8f, -5.8f), V(0f, 1f, 0f));
        stand.Offer("Other ray", () => vector.drawInitialRay = !vector.drawInitialRay);
        stand.Offer("Stretch the line", line.Apply);
        stand.Offer("Log the points", () =>
        {
            points.ShowTransformPoint();
            points.ShowInverseTransformPoint();
        });

        static Transform Board(float x, float tilt, Color color)
        {
            SceneObject board = Fixture("Board", Box(0.9f, 0.04f, 0.9f).Matte(White), V(x, 0.6f, 0f));
            board.Transform.Angles = V(tilt, 0f, 0f);
            // As a child of the board the piece shares its tilt, so the same local place on two
            // boards is a different place in the world.
            return Cone(0.08f, 0.2f).AlongZ().Gloss(color).AddAsChild(board, "Piece", Vector3.Up * 0.1f).Transform;
        }
    }

    private static void BuildFigures(Stand stand)
    {
        RigAnimator reacher = Figure(Place("Reacher", V(-0.9f, 0f, 0f), FacingVisitor), SkinID.Player, ExhibitMotions.Idle);
        // The figure faces the visitor, so its left is at +X. That is why the hand's light circles
        // at -0.55, to the right of the figure's own -0.9 on the screen, and nearer the visitor.
        IKTesting hands = reacher.SceneObject.Add(new IKTesting
        {
            ikActive = true,
            leftHandObj = Marker(V(-0.55f, 1.45f, -0.35f), Yellow, 0.05f).Circling(stand, V(0.12f, 0f, 0f), V(0f, 0.15f, 0f), seconds: 3f),
            lookObj = Marker(V(-1.7f, 1f, -0.7f), Red, 0.05f).Circling(stand, V(0.3f, 0f, 0f), V(0f, 0.6f, 0f), seconds: 4f),
        });

        SkinnedVisual skin = SkinOf(Figure(Place("Dummy", V(0.9f, 0f, 0f), FacingVisitor), SkinID.Dummy, ExhibitMotions.Idle));
        PaintSurface surface = skin.Require<PaintSurface>();
        TestPaint nozzle =
            new SceneObject("Nozzle").Add(new TestPaint { _paintableTexture = surface, _decals = [new(Blue, 0.1f), new(Pink, 0.05f)] });
        SkinnedMeshDebug bones = skin.SceneObject.Add<SkinnedMeshDebug>();
        stand.View(V(0f, 1.6f, -3.2f), V(0f, 1.1f, 0f));
        stand.Offer("Hands on or off", () => hands.ikActive = !hands.ikActive);
        stand.Offer("Paint", () =>
        {
            // The nozzle is moved before it paints, to a random spot before the dummy's chest: x
            // from 0.8 to 1, height from 1 to 1.4. It is never turned, so it keeps facing +Z,
            // towards the body.
            nozzle.Transform.Position = V(0.9f + Chance.Range(-0.1f, 0.1f), Chance.Range(1f, 1.4f), -0.12f);
            nozzle.Paint();
        });
        // Works on the same surface as the nozzle, so wounds and paint land on one skin. The
        // component is added once, here, and each click only calls ApplyDamage.
        stand.Offer("Wound", skin.SceneObject.Add(
            new TestApplyDismemberDamage { _model = surface, _paintFill = Mannequin.StumpOf(PersonLimb.LeftArm) }).ApplyDamage);
        stand.Offer("Hide or show", nozzle.SceneObject.Add<SwapSkinnedMeshesVisual>().Swap);
        stand.Offer("Count bones", () =>
        {
            bones.ShowBones();
            stand.Report($"{bones._bones.Length} bones");
        });
    }

    private static void BuildDummies(Stand stand)
    {
        // One lap of radius 4 in 16 seconds is about 1.6 units a second, a walking pace that the
        // followers can hope to keep.
        Transform light = Marker(Vector3.Up, Yellow, radius: 0.12f).Circling(stand, V(4f, 0f, 0f), V(0f, 0f, 4f), seconds: 16f);
        // The gauges come before the spawner because they give out the two labels that it is
        // handed.
        stand.Overlay(Hud.Gauges(
            Hud.Readout(Icons.Person, "Standing", "0").As(out Label standing),
            Hud.Readout(Icons.Walk, "Walking", "0").As(out Label walking)));
        // Standers and walkers share this one template, follower included, so what sets them apart
        // is left to the spawner. The followers are all given the same light.
        SandboxSpawner spawner = new SceneObject("Spawner").Add(new SandboxSpawner
        {
            _standingDummiesText = standing,
            _walkingDummiesText = walking,
            _dummyPrefab = Template.Build(() =>
            {
                var root = new SceneObject("Dummy");
                root.Add(new MotorFollower { Controls = PersonPuppet.AddTo(root, SkinKits.All[SkinID.Dummy]).Controls, Target = light });
                return root;
            }),
        });
        stand.View(V(0f, 3.5f, -8f), V(0f, 1.5f, 0f));
        stand.Offer("Add a stander", spawner.SpawnStandingDummy);
        stand.Offer("Add a walker", spawner.SpawnWalkingDummy);
        stand.Offer("Remove a stander", spawner.DestroyStandingDummy);
        stand.Offer("Remove a walker", spawner.DestroyWalkingDummy);
    }
}
