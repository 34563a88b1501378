/*
 * Checks which virtual camera the main one shows, and where an orbiting one places it. The
 * constructor gives the main object a Camera and a CameraDirector; each test then makes views with
 * Fixed or Orbit, lets the engine run frames, and reads the result from _main. Orbiting views
 * follow _target, so a test moves that to move them. Nothing reaches _main until a frame has run.
 */
namespace Tarnwick.Toolkit.Tests.Cameras;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

public sealed class VirtualCameraTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly Transform _main = new SceneObject("Main").Transform;
    private readonly Transform _target = new SceneObject("Target").Transform;

    public VirtualCameraTests()
    {
        _main.SceneObject.Add(new Camera());
        _main.SceneObject.Add(new CameraDirector());
        // The look action is static and shared by the orbits, so it is set and enabled before a
        // test builds one.
        OrbitAim.LookInput = new InputAction("Look", ActionKind.Value, "<Touchscreen>/touch9/delta");
        OrbitAim.LookInput.Enable();
        Cursor.IsCaptureWanted = true;
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void TheHighestPriorityIsShownThenTheLatestAndSwitchesBlendEvenWhilePaused()
    {
        // Game time all but stands still here, so the blend below can only advance on real time.
        Clock.Scale = 0.001f;
        Fixed(x: 1f);
        VirtualCamera latest = Fixed(x: 11f);
        // Made last, yet it loses: priority outranks recency. The other two tie, and the later
        // one, at 11, wins.
        Fixed(x: 50f).Priority = -1;
        _engine.RunFrames();
        Assert.Equal(11f, _main.Position.X);

        // Only the view at 1 is left to take over. Halfway from 11 to 1 is 6, hence the range
        // around it, and 0.47 seconds in all must complete the blend exactly.
        latest.SceneObject.SetActive(false);
        _engine.Run(0.17f);
        Assert.InRange(_main.Position.X, 4f, 8f);
        _engine.Run(0.3f);
        Assert.Equal(1f, _main.Position.X);
    }

    [Fact]
    public void LookTurnsTheOrbitWithinItsLimitsAndRecentringBringsItBehindTheTarget()
    {
        OrbitAim aim = Orbit().Stage<OrbitAim>()!;
        // The yaw passes unchanged, while a pitch of 200 goes beyond the limit and has to stop at
        // Pitch.Max.
        _engine.Look(yaw: 90f, pitch: 200f);
        Assert.Equal(90f, _main.Rotation.Angles.Y, 0.1f);
        Assert.Equal(aim.Pitch.Max, _main.Rotation.Angles.X, 0.1f);

        _target.Rotation = Quaternion.FromAngles(0f, 200f, 0f);
        // Switching recentring on doesn't turn the view at once: after half a second the yaw is
        // still 90. RecenterNow starts the turn towards the target's 200.
        aim.Yaw.IsRecentering = true;
        _engine.Run(0.5f);
        Assert.Equal(90f, aim.Yaw.Value, 0.1f);
        aim.Yaw.RecenterNow();
        _engine.Run(2f);
        Assert.Equal(200f, _main.Rotation.Angles.Y, 1f);
    }

    [Fact]
    public void APoseForcedOnAnInactiveCameraIsWhereItsOrbitCarriesOn()
    {
        VirtualCamera camera = Orbit();
        _engine.RunFrames();
        camera.SceneObject.SetActive(false);
        // The target moves while the camera is off, so on its return it must be framed at once,
        // with no glide from the old place.
        _target.Position = new Vector3(100f, 0f, 0f);
        var rotation = Quaternion.FromAngles(-20f, 250f, 0f);
        camera.ForcePose(Vector3.Zero, rotation);
        camera.SceneObject.SetActive(true);
        _engine.RunFrames();

        // Directions are compared because the same rotation can be written with different angles,
        // such as 250 and -110. The forced position doesn't last: four units ahead of the camera
        // must lie the tracked point, 1.5 above the target.
        Assert.True(Vector3.Distance(rotation * Vector3.UnitZ, _main.Forward) < 0.001f);
        Assert.True(Vector3.Distance(new Vector3(100f, 1.5f, 0f), _main.Position + _main.Forward * 4f) < 0.001f);
    }

    [Fact]
    public void TheCameraStaysOnTheTargetsSideOfWallsAndFloorButLooksThroughLooseThings()
    {
        Blocks.Floor();
        // The wall's near face is at z = -1. The target's z swings between -0.7 and 0.1, so it
        // stays in front while the mouse swings the orbit towards wall and floor. The limits in
        // the loop demand 0.15 of clearance from both.
        Blocks.Box(new Vector3(0f, 5f, -1.05f), new Vector3(40f, 10f, 0.1f));
        Blocks.Crate(new Vector3(0f, 1.5f, 2f));
        Orbit().SceneObject.Add(new OffsetStage { Offset = new Vector3(0.5f, 0f, 0f) });
        _engine.RunFrames();

        for (int frame = 0; frame < 600; frame++)
        {
            _target.Position = new Vector3(MathF.Sin(frame / 20f) * 3f, 0f, MathF.Sin(frame / 7f) * 0.4f - 0.3f);
            InputQueue.MouseMovedBy(new Vector2(37f, MathF.Sin(frame / 25f) * 60f));
            _engine.RunFrames();
            Assert.True(_main.Position is { Z: > -0.85f, Y: > 0.15f }, $"In frame {frame} the camera is at {_main.Position}.");
        }

        _target.Position = Vector3.Zero;
        // Facing 180 puts the camera on the +Z side with the crate in between. A full distance of
        // 4 shows that the crate didn't pull it in.
        VirtualCamera.Live!.ForcePose(Vector3.Zero, Quaternion.FromAngles(0f, 180f, 0f));
        _engine.RunFrames();
        Assert.Equal(4f, _main.Position.Z, 0.01f);

        // A crown around the camera itself does count as an obstacle, and draws it in from 4 to 3
        // or nearer.
        new SceneObject("Tree").Add(new Foliage { Crowns = [(_main.Position, 1f)] });
        _engine.RunFrames();
        Assert.InRange(_main.Position.Z, 2f, 3f);
    }

    [Fact]
    public void AnExtensionAddedLateHasTheLastWordAndAShakeDiesAway()
    {
        VirtualCamera camera = Orbit();
        _engine.RunFrames();
        // Added after the first frame, the pin still overrides the orbit's position. The small
        // distance left over is the shake, which is applied on top and outlives its destroyed
        // source.
        camera.SceneObject.Add(new PinToOrigin());
        ShakeSource source = new SceneObject("Bomb").Add(new ShakeSource());
        source.Shake(Vector3.One);
        source.SceneObject.Destroy();
        _engine.RunFrames();
        Assert.InRange(_main.Position.Length(), 0.005f, 0.15f);

        _engine.Run(0.5f);
        Assert.Equal(Vector3.Zero, _main.Position);
    }

    private static VirtualCamera Fixed(float x)
    {
        VirtualCamera camera = new SceneObject("View").Add(new VirtualCamera());
        camera.Transform.Position = new Vector3(x, 0f, 0f);
        return camera;
    }

    private VirtualCamera Orbit()
    {
        // The tests' expected positions rest on these measures: 4 units back from a point 1.5
        // above the target.
        VirtualCamera camera = new SceneObject("View").Add(new VirtualCamera { Follow = _target });
        camera.SceneObject.Add(new FramingStage { TrackedOffset = new Vector3(0f, 1.5f, 0f), Distance = 4f });
        camera.SceneObject.Add(new OrbitAim());
        return camera;
    }

    private sealed class PinToOrigin : CameraExtension
    {
        public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime) => state.Position = Vector3.Zero;
    }
}
