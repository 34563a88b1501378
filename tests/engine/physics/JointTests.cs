/*
 * Checks joints by the state in which they settle, where the expected value follows from a balance
 * such as load over spring stiffness. Each test makes cubes without gravity, adds a joint that
 * takes the present pose as its rest pose, runs the engine and reads the bodies or the joint. A
 * cube's pose therefore has to be set before its joint is added or connected. The xUnit runner
 * makes a new instance for each case, so each one starts its own engine and disposes it
 * afterwards. Pushes last a single step, so steady loads are applied again before each step.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

public sealed class JointTests : IDisposable
{
    private const float Gravity = 9.81f;

    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(0, false, -1.1f)]
    [InlineData(1, false, -1.1f)]
    [InlineData(2, false, -1.1f)]
    [InlineData(2, true, -1.05f)]
    public void ALinearDriveSettlesAgainstItsTargetByLoadOverSpring(int axis, bool usesAcceleration, float settled)
    {
        Vector3 along = Vector3.Zero.WithElement(axis, 1f);
        Body body = Cube(mass: 2f);
        // Set along the driven axis, so the same load of 2 * 10 = 20 N pulls against the drive in
        // each case.
        PhysicsWorld.Gravity = along * -10f;
        body.UsesGravity = true;
        // Damping of 40 is critical for 2 kg on a spring of 200, as 2 * sqrt(200 * 2) = 40, so the
        // body settles without swinging.
        var drive = new AxisDrive(200f, 40f) { UsesAcceleration = usesAcceleration };
        body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            TargetPosition = along,
            DriveX = axis == 0 ? drive : default,
            DriveY = axis == 1 ? drive : default,
            DriveZ = axis == 2 ? drive : default,
        }).SetMoves(AxisFreedom.Free);

        _engine.Run(3f);

        // A target of +1 holds the body at -1, as targets count in the inverse sense. The load
        // adds 20 / 200 = 0.1, or 10 / 200 = 0.05 when the spring acts as an acceleration and the
        // mass drops out.
        Near(along * settled, body.Position, 0.005f);
    }

    [Fact]
    public void ADriveGivesNoMoreThanItsMaximumAndReachesItsTargetVelocity()
    {
        Body body = Cube(mass: 2f);
        body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            MoveX = AxisFreedom.Free,
            TargetVelocity = Vector3.Left * 3f,
            DriveX = new AxisDrive(0f, float.PositiveInfinity, MaxForce: 4f),
        });

        _engine.RunSteps(50);
        // 4 N on 2 kg makes 2 m/s after 1 s. Another second would bring 4, but the target stops it
        // at 3.
        Assert.Equal(2f, body.Velocity.X, 0.01f);
        _engine.RunSteps(50);
        Assert.Equal(3f, body.Velocity.X, 0.01f);
    }

    [Theory]
    [InlineData(RotationDriveKind.Slerp, 30f, 50f, -20f, false)]
    [InlineData(RotationDriveKind.PerAxis, 30f, 50f, -20f, false)]
    [InlineData(RotationDriveKind.PerAxis, 0f, 0f, 120f, false)]
    [InlineData(RotationDriveKind.Slerp, -70f, 10f, 40f, true)]
    public void RotationDrivesTakeTheirTargetInTheInverseSenseInJointSpace(RotationDriveKind kind, float x, float y, float z, bool inWorld)
    {
        Body body = Cube();
        // Comes before the joint, whose rest pose this rotation becomes; a target equal to it
        // would be the identity.
        Quaternion start = body.Transform.Rotation = Quaternion.FromAngles(10f, 80f, 0f);
        var wanted = Quaternion.FromAngles(x, y, z);
        // The joint's frame seen from outside: its X is Axis, its Y is SecondAxis and its Z is
        // their cross product, here up.
        var axes = Quaternion.Looking(Vector3.Cross(Vector3.Forward, Vector3.Right), Vector3.Right);
        var drive = new AxisDrive(50f, 5f);
        body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            Axis = Vector3.Forward,
            SecondAxis = Vector3.Right,
            AxesAreInWorld = inWorld,
            RotationDrive = kind,
            SlerpDrive = kind == RotationDriveKind.Slerp ? drive : default,
            TwistDrive = kind == RotationDriveKind.PerAxis ? drive : default,
            SwingDrive = kind == RotationDriveKind.PerAxis ? drive : default,
            TargetRotation = axes.Inverted * (inWorld ? start * wanted.Inverted : wanted.Inverted * start) * axes,
        }).SetTurns(AxisFreedom.Free);

        _engine.Run(3f);

        Assert.InRange(Maths.Angle(wanted, body.Rotation), 0f, 0.5f);
    }

    [Theory]
    [InlineData(1f, 0f, 0f, 50f)]
    [InlineData(-1f, 0f, 0f, 20f)]
    [InlineData(0f, 1f, 0f, 30f)]
    [InlineData(0f, 0f, -1f, 70f)]
    public void AngularLimitsStopATorque(float x, float y, float z, float degrees)
    {
        Body body = Cube();
        var axis = new Vector3(x, y, z);
        AxisJoint joint = body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            MinTwist = new(-20f),
            MaxTwist = new(50f),
            MaxSwingY = new(30f),
            MaxSwingZ = new(70f),
        });
        joint.SetTurns(AxisFreedom.Limited);

        Steps(100, () => body.AddTorque(axis));

        Assert.InRange(Maths.Angle(Quaternion.Around(axis, degrees), body.Rotation), 0f, 0.5f);
        // The measured angles have the same sign as the body's turn, unlike the targets of the
        // drives.
        Near(axis * degrees, joint.Angles, 0.5f);
    }

    [Fact]
    public void SoftLimitsYieldByLoadOverSpring()
    {
        Body body = Cube();
        var spring = new LimitSpring(10f, 2f);
        AxisJoint twisted = body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            TurnX = AxisFreedom.Limited,
            MaxTwist = new(10f),
            TwistSpring = spring,
        });
        Body other = Cube(Vector3.Right * 5f);
        AxisJoint swung = other.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            TurnY = AxisFreedom.Limited,
            MaxSwingY = new(10f),
            SwingSpring = spring,
        });

        Steps(200, () =>
        {
            body.AddTorque(Vector3.Right * 2f);
            other.AddTorque(Vector3.Up * 2f);
        });

        // A torque of 2 on a spring of 10 per radian yields 0.2 rad, or 11.46°, beyond the limit
        // of 10°: 21.46° in all.
        Assert.Equal(10f + 0.2f * Maths.RadiansToDegrees, twisted.Angles.X, 0.2f);
        Assert.Equal(10f + 0.2f * Maths.RadiansToDegrees, swung.Angles.Y, 0.2f);
    }

    [Theory]
    [InlineData(0f, 2f)]
    [InlineData(98.1f, 2.1f)]
    public void ARopeIsSlackUntilItIsTaut(float spring, float length)
    {
        Body body = Cube();
        body.UsesGravity = true;
        // A spring of 0 means a hard stop, not a limp one, so that case ends at exactly 2 m. With
        // 98.1 the weight of 9.81 N stretches the rope by 0.1 m.
        AxisJoint rope = body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked) { Reach = new(2f), ReachSpring = new(spring, 15f) });
        rope.SetMoves(AxisFreedom.Limited);

        _engine.RunSteps(20);
        // After 0.4 s the cube has fallen only about 0.8 m of the 2 m, so it must still be in free
        // fall.
        Assert.Equal(-Gravity * 0.4f, body.Velocity.Y, 0.01f);
        _engine.Run(3f);
        Assert.Equal(-length, body.Position.Y, 0.005f);
    }

    [Fact]
    public void AHingeReboundsFromItsLimitFollowsItsSpringAndRunsItsMotor()
    {
        Body body = Cube();
        Hinge hinge = body.SceneObject.Add(new Hinge { Axis = Vector3.Up, Limits = new(-10f, 40f, Bounciness: 0.5f) });
        // The hinge has to remove the spin about X and Z and keep the 4 rad/s about its axis.
        body.AngularVelocity = new Vector3(1f, 4f, 1f);
        _engine.RunSteps(15);
        // At 4 rad/s the limit of 40° is met after about 0.17 s and half the speed comes back. In
        // the remaining 0.13 s the cube turns about 14° back, still far from the other limit.
        Near(Vector3.Down * 2f, body.AngularVelocity, 0.05f);

        hinge.Spring = new HingeSpring(20f, 4f, TargetAngle: 25f);
        _engine.Run(3f);
        Assert.Equal(25f, hinge.Angle, 0.2f);
        Assert.Equal(25f, body.Rotation.Angles.Y, 0.2f);

        (hinge.Limits, hinge.Motor) = (null, new HingeMotor(-180f, MaxTorque: 5f));
        // The limits had to go, or the cube would stop at -10°. The spring is still set, so an
        // even spin of -180° per second, or -π rad/s, shows that the motor takes its place.
        _engine.Run(3f);
        Near(Vector3.Down * MathF.PI, body.AngularVelocity, 0.01f);
    }

    [Theory]
    [InlineData(100f, 200f, 1f, false)]
    [InlineData(96f, 200f, 1f, true)]
    [InlineData(100f, 192f, 1f, true)]
    [InlineData(100f, 200f, 0.1f, false)]
    [InlineData(96f, 200f, 0.1f, true)]
    public void AWeldBreaksUnderItsLoadAndTellsItsObjectOnce(float breakForce, float breakTorque, float timeScale, bool breaks)
    {
        // 10 kg at the end of a 2 m arm: 98.1 N and 196.2 N m.
        (Clock.Scale, Clock.Step) = (timeScale, Clock.DefaultStep * timeScale);
        Body body = Cube(mass: 10f);
        body.UsesGravity = true;
        WeldJoint weld = body.SceneObject.Add(new WeldJoint
        {
            Anchor = Vector3.Left * 2f,
            BreakForce = breakForce,
            BreakTorque = breakTorque,
        });
        BreakCounter counter = body.SceneObject.Add(new BreakCounter());

        _engine.RunSteps(100);

        Assert.Equal(breaks ? 1 : 0, counter.Count);
        Assert.Equal(!breaks, weld.IsAlive());
        // Even the short run of 100 * 0.002 = 0.2 s lets a freed cube fall about 0.2 m, well past
        // this margin.
        Assert.Equal(breaks, body.Position.Y < -0.01f);
    }

    [Fact]
    public void ABreakForceOfZeroBreaksEvenASleepingJoint()
    {
        Body body = Cube();
        WeldJoint weld = body.SceneObject.Add(new WeldJoint());
        _engine.RunUntil(() => body.IsSleeping);

        // Without gravity the weld carries no load and its body sleeps, so the break has to come
        // from the new limit itself and not from a measured force.
        weld.BreakForce = 0f;
        _engine.RunSteps();

        Assert.False(weld.IsAlive());
    }

    [Fact]
    public void ConnectingAgainTakesANewRestPoseAndKeepsTheSpin()
    {
        Body hull = Cube(mass: 1000f);
        Body wheel = Cube(Vector3.Right * 2f);
        // A body starts with a spin cap of 7 rad/s, which would cut the 25 set below.
        wheel.MaxSpin = 30f;
        wheel.AngularDamping = 0f;
        AxisJoint axle = wheel.SceneObject.Add(new AxisJoint(AxisFreedom.Locked) { ConnectedBody = hull, TurnX = AxisFreedom.Free });
        wheel.AngularVelocity = Vector3.Right * 25f;

        float steering = 0f;
        Steps(60, () =>
        {
            steering = MathF.Min(steering + 1f, 30f);
            // Letting go and connecting again, with no step in between, makes the new direction of
            // the wheel the rest pose. Otherwise the locked turns would pull it back to the old
            // one.
            axle.ConnectedBody = null;
            Vector3 steered = Quaternion.Around(Vector3.Up, steering) * Vector3.Right;
            // Turns only the axle into the steered direction, by the shortest way, and so leaves
            // the angle the wheel has rolled to as it was.
            wheel.Rotation = Quaternion.FromTo(wheel.Rotation * Vector3.Right, steered) * wheel.Rotation;
            axle.ConnectedBody = hull;
        });

        Assert.Equal(30f, Maths.Angle(hull.Rotation * Vector3.Right, wheel.Rotation * Vector3.Right), 1.5f);
        Assert.InRange(wheel.AngularVelocity.Length(), 24.5f, 25.1f);
        // Sixty new connections must not let the anchor creep.
        Assert.Equal(2f, Vector3.Distance(hull.Position, wheel.Position), 0.002f);
    }

    [Fact]
    public void JoinedBodiesCollideOnlyWhenAskedAndALostBodyLetsGo()
    {
        Body ground = Cube();
        ground.IsKinematic = true;
        // The cubes overlap by 0.3 m, which matters only once they may collide.
        Body body = Cube(Vector3.Up * 0.7f);
        body.UsesGravity = true;
        AxisJoint joint = body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            ConnectedBody = ground,
            MoveY = AxisFreedom.Limited,
            Reach = new(0.5f),
        });

        _engine.Run(1f);
        // The lower end of the reach, 0.7 - 0.5, deep inside the other cube.
        Assert.Equal(0.2f, body.Position.Y, 0.01f);
        joint.BodiesCollide = true;
        _engine.Run(2f);
        // The two half heights of 0.5 put the cube on top at 1, still within the upper end of 1.2.
        Assert.Equal(1f, body.Position.Y, 0.03f);

        ground.SceneObject.Destroy();
        _engine.Run(1f);
        // With the other body gone the joint must not hold on to the world: free fall for 1 s
        // leads from 1 to about -3.9.
        Assert.True(body.Position.Y < -3f);
    }

    [Fact]
    public void AMassScaleSharesTheMotionAsIfTheBodyWereLighter()
    {
        Body pulled = Cube();
        Body puller = Cube(Vector3.Right * 2f);
        pulled.SceneObject.Add(new WeldJoint { ConnectedBody = puller, MassScale = 9f });
        puller.Velocity = Vector3.Right * 10f;

        _engine.RunSteps(3);

        // The scale makes the pulled cube count as 1/9 kg, so the common speed is 10 / (1 + 1/9) =
        // 9 m/s. Equal masses would meet at 5.
        Assert.Equal(9f, pulled.Velocity.X, 0.05f);
        Assert.Equal(9f, puller.Velocity.X, 0.05f);
    }

    [Fact]
    public void ASettingThatIsNoNumberIsRefused()
    {
        Body body = Cube();
        AxisJoint joint = body.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
        {
            MoveX = AxisFreedom.Free,
            DriveX = new(10f, 1f),
            TargetRotation = default,
            Axis = default,
        });
        _engine.RunSteps();

        // Called only after a first step, so the message is awaited from the NaN target and not
        // from the default axis and rotation.
        _engine.ExpectError("not a number");
        joint.TargetPosition = new Vector3(float.NaN);
        _engine.RunSteps(5);

        Near(Vector3.Zero, body.Position, 1e-4f);
    }

    [Fact]
    public void SeveralBodiesThatCannotTurnHoldTheBodyTheyAreHingedTo()
    {
        Body hull = Cube(mass: 2000f);
        hull.Transform.Angles = new Vector3(7f, 31f, 3f);
        for (int i = 0; i < 6; i++)
        {
            Body wheel = Cube(mass: 30f);
            // Integer division makes three rows: i / 2 gives z = -1.5, 0 and 1.5, and i % 2 puts x
            // at -1.5 or 1.5, all turned with the hull.
            wheel.Transform.Position = hull.Transform.Rotation * new Vector3(i % 2 * 3f - 1.5f, 0f, i / 2 * 1.5f - 1.5f);
            wheel.MaxSpin = 0f;
            wheel.SceneObject.Add(new AxisJoint(AxisFreedom.Locked) { ConnectedBody = hull, TurnX = AxisFreedom.Free });
        }

        Steps(100, () => hull.AddForceAt(Vector3.Up * 2180f, hull.Position + Vector3.Forward));

        // 2180 N lift 2000 + 6 * 30 = 2180 kg at 1 m/s², which makes 2 m/s after 100 steps.
        Near(Vector3.Up * 2f, hull.Velocity, 0.1f);
        Near(Vector3.Zero, hull.AngularVelocity, 0.01f);
    }

    /// <summary>
    /// Gravity is off so that a joint carries only what a test puts on it; tests that need weight
    /// switch it on.
    /// </summary>
    internal static Body Cube(Vector3 position = default, float mass = 1f)
    {
        var cube = new SceneObject("Cube");
        cube.Transform.Position = position;
        cube.Add(new BoxCollider());
        return cube.Add(new Body { Mass = mass, UsesGravity = false });
    }

    /// <summary>
    /// Runs the action before every step, since a force lasts for one step only and a steady load
    /// has to be renewed.
    /// </summary>
    private void Steps(int count, Action beforeEach)
    {
        for (int i = 0; i < count; i++)
        {
            beforeEach();
            _engine.RunSteps();
        }
    }

    private sealed class BreakCounter : Component, IJointBreakListener
    {
        /// <summary>
        /// A count rather than a flag, so that a second report of the same break would be noticed.
        /// </summary>
        public int Count { get; private set; }

        public void WhenJointBroke(Joint joint) => Count++;
    }
}
