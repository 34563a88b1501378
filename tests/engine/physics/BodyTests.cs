/*
 * Checks how a rigid body turns forces, damping, colliders and parenting into motion. Each test
 * builds a small scene with helpers from the base class, runs the engine and compares the body
 * with values worked out by hand. The expected numbers rest on a step of 0.02 s, so 50 steps make
 * one second. Forces show in the velocity only after a step, while the centre of mass and the
 * inertia are read straight after a collider or scale changes. World settings such as gravity are
 * static, so they are set before the run that depends on them.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

public sealed class BodyTests : PhysicsFixture
{
    // A cube of 1 m and 12 kg has a moment of 2 kg m² about each axis.
    [Theory]
    [InlineData(ForceKind.Force, 0.01f, 0.06f)]
    [InlineData(ForceKind.Impulse, 0.5f, 3f)]
    [InlineData(ForceKind.VelocityChange, 6f, 6f)]
    [InlineData(ForceKind.Acceleration, 0.12f, 0.12f)]
    public void EachKindOfForceActsForOneStepAndSurvivesAWriteOfTheVelocity(ForceKind kind, float speed, float spin)
    {
        Body body = Crate(Vector3.Zero, mass: 12f);
        body.UsesGravity = false;
        // With 12 kg and 2 kg m², Force gives 6 / 12 * 0.02 = 0.01 m/s and 6 / 2 * 0.02 = 0.06
        // rad/s. Impulse leaves out the step, Acceleration leaves out the mass, and VelocityChange
        // leaves out both.
        body.AddForce(Vector3.Right * 6f, kind);
        body.AddTorque(Vector3.Up * 6f, kind);
        // Written after the forces are queued, so it must not discard them: X gets the push while
        // Z keeps its 1.
        body.Velocity = Vector3.Forward;

        // The second pass expects the same numbers and fails if a force is applied again in the
        // next step.
        for (int step = 0; step < 2; step++)
        {
            Engine.RunSteps();
            Near(new Vector3(speed, 0f, 1f), body.Velocity);
            Near(Vector3.Up * spin, body.AngularVelocity);
        }
    }

    [Fact]
    public void OffCentreLocalAndExplosionForcesActWhereTheyShould()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        (Body struck, Body turned, Body blasted) = (Crate(Vector3.Zero, 12f), Crate(Vector3.Up * 9f), Crate(Vector3.Right * 20.5f));
        // An arm of 0.5 along X and an impulse of 12 along Z give -6 about Y; over 2 kg m² that is
        // -3 rad/s, beside 12 / 12 = 1 m/s.
        struck.AddForceAt(Vector3.Forward * 12f, Vector3.Right * 0.5f, ForceKind.Impulse);
        turned.Transform.Angles = new Vector3(0f, 90f, 0f);
        turned.AddLocalForce(Vector3.Forward, ForceKind.Impulse);
        // The nearest point of the crate is at x = 20, 3 m from the centre, so half of the radius
        // of 6 is left and the impulse is 10 * 0.5 = 5. Lift lowers only the origin of the
        // direction, to (17, -4, 0), which gives 5 * (3, 4, 0) / 5 = (3, 4, 0).
        blasted.AddExplosionForce(10f, Vector3.Right * 17f, radius: 6f, lift: 4f, ForceKind.Impulse);
        // Its nearest face is 16.5 m away, beyond the radius, so the velocities expected below are
        // those of the off-centre push alone.
        struck.AddExplosionForce(10f, Vector3.Right * 17f, radius: 6f, lift: 4f, ForceKind.Impulse);
        Engine.RunSteps();

        Near(Vector3.Forward, struck.Velocity);
        Near(Vector3.Up * -3f, struck.AngularVelocity);
        Near(Vector3.Right, turned.Velocity);
        Near(new Vector3(3f, 4f, 0f), blasted.Velocity);
    }

    [Fact]
    public void DampingCapsAndFrozenAxesHoldABodyBack()
    {
        (Body damped, Body stuck, Body frozen) = (Crate(Vector3.Zero), Crate(Vector3.Right * 5f), Crate(Vector3.Right * 10f));
        (damped.LinearDamping, damped.Velocity, damped.AngularVelocity) = (5f, Vector3.Right * 11f, Vector3.Up * 50f);
        (stuck.LinearDamping, stuck.MaxSpin, stuck.AngularVelocity) = (float.PositiveInfinity, 0f, Vector3.One);
        // After this turn the body's own X axis lies along world Z. That tells the two freezes
        // apart: position is frozen along world axes, which leaves Z, and rotation about the
        // body's own axes, which takes the spin about world Z.
        frozen.Transform.Angles = new Vector3(0f, 90f, 0f);
        (frozen.FrozenPosition, frozen.FrozenRotation) = (Axes.X | Axes.Y, Axes.X);
        frozen.AddForce(Vector3.One, ForceKind.VelocityChange);
        frozen.AddTorque(Vector3.One, ForceKind.VelocityChange);
        Engine.RunSteps();

        // Damping divides by 1 + 5 * 0.02 = 1.1 after gravity has been added, so 11 becomes 10 and
        // the fall of one step shrinks as well.
        Near(new Vector3(10f, -Gravity * 0.02f / 1.1f, 0f), damped.Velocity);
        Near(Vector3.Up * 7f, damped.AngularVelocity);
        // Exact equality, because infinite damping and a spin cap of zero must give no motion at
        // all, not a small one or NaN, though gravity is on.
        Assert.Equal(new Pose(Vector3.Right * 5f, Quaternion.Identity), stuck.Transform.Pose);
        Near(Vector3.Forward, frozen.Velocity);
        Near(new Vector3(1f, 1f, 0f), frozen.AngularVelocity);
    }

    [Fact]
    public void ForcesDoNotPileUpWhileTheClockIsHeld()
    {
        Body body = Crate(Vector3.Zero);
        Clock.Hold();
        for (int step = 0; step < 5; step++)
        {
            body.AddForce(Vector3.Right * 10f);
            Engine.RunSteps();
        }

        Assert.Equal(Vector3.Zero, body.Transform.Position);
        Clock.Release();
        body.AddForce(Vector3.Right * 10f);
        Engine.RunSteps();
        // One push on 1 kg gives 10 * 0.02 = 0.2 m/s; had the five held pushes been kept, it would
        // be 1.2.
        Near(new Vector3(0.2f, -Gravity * 0.02f, 0f), body.Velocity);
    }

    [Fact]
    public void ChildCollidersJoinTheNearestBodyAndLeaveItForOneOfTheirOwn()
    {
        Body body = Crate(Vector3.Zero, mass: 12f);
        BoxCollider child = At(Vector3.Right * 2f, body.Transform).Add<BoxCollider>();
        Assert.Same(body, child.Body);
        Near(Vector3.Right, body.CenterOfMass);
        // Two cubes of 6 kg have 1 kg m² each about their own centres, which gives 2 about X.
        // About Y and Z each also adds 6 * 1², as it lies 1 m from the common centre: 2 + 12 = 14.
        Near(new Vector3(2f, 14f, 14f), body.Inertia);

        body.Transform.LocalScale = Vector3.One * 2f;
        // The centre of mass is given with the scale applied: the child now stands 4 m away, so
        // the middle is at 2.
        Near(Vector3.Right * 2f, body.CenterOfMass);

        Body own = child.SceneObject.Add<Body>();
        Assert.Same(own, child.Body);
        Near(Vector3.Zero, body.CenterOfMass);

        own.DestroyComponentNow();
        Near(Vector3.Right * 2f, body.CenterOfMass);

        child.Transform.SetParent(null);
        // Without a body the collider is scenery, so it must stay put for this second. It keeps
        // its place at x = 4 and its doubled size, hence a top face at y = 1.
        Engine.Run(1f);
        Assert.Null(child.Body);
        Assert.True(Cast.Ray(new Vector3(4f, 5f, 0f), Vector3.Down, out RayHit hit));
        Near(new Vector3(4f, 1f, 0f), hit.Point);
    }

    [Fact]
    public void PrincipalAxesOfATiltedBarGiveBackItsMoments()
    {
        Body body = At(Vector3.Zero).Add(new Body { Mass = 12f });
        var tilt = Quaternion.FromAngles(new Vector3(20f, 35f, 50f));
        body.SceneObject.AddChild("Bar", Vector3.Zero, tilt).Add(new BoxCollider { Size = new Vector3(1f, 2f, 3f) });

        // Multiplies the inertia tensor by (1, 1, 1). Principal axes may come back in another
        // order or with other signs, so the tensors are compared by their effect and not axis by
        // axis.
        Vector3 Apply(Quaternion axes, Vector3 moments) => axes * (axes.Inverted * Vector3.One * moments);

        // For 12 kg and sides 1, 2 and 3 the moments are 4 + 9 = 13, 1 + 9 = 10 and 1 + 4 = 5.
        Near(Apply(tilt, new Vector3(13f, 10f, 5f)), Apply(body.InertiaAxes, body.Inertia), 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UnderAMovingBodyADynamicOneKeepsItsCourseAndAKinematicOneIsCarried(bool interpolates)
    {
        Ground();
        (Body resting, Body carried, Body parent) = (Crate(new Vector3(0f, 0.5f, 5f)), Crate(Vector3.Up * 9f), Crate(Vector3.Up * 5f));
        parent.Transform.LocalScale = Vector3.One * 2f;
        (parent.UsesGravity, parent.Interpolates, parent.Velocity, carried.IsKinematic) = (false, interpolates, Vector3.Right, true);
        resting.Transform.SetParent(parent.Transform);
        carried.Transform.SetParent(parent.Transform);
        // Frames and steps of different length fall out of line, so some frames end between two
        // steps, where interpolation matters.
        Engine.FrameLength = 1f / 60f;
        Engine.RunSteps(150);

        Assert.True(resting.IsSleeping);
        Near(new Vector3(0f, 0.5f, 5f), resting.Transform.Position, 0.02f);
        // 150 steps are 3 s at 1 m/s, so the kinematic child has gone 3 m with its parent while
        // the dynamic one stayed behind.
        Near(new Vector3(3f, 9f, 0f), carried.Position);

        // Unlike simulated motion, a written position takes the dynamic child along, and that is
        // visible without another step.
        parent.Position += Vector3.Forward * 10f;
        Near(new Vector3(0f, 0.5f, 15f), resting.Position, 0.03f);
    }

    [Fact]
    public void ABodyThatIsLetGoFallsAlsoInTheStepInWhichItWouldHaveDozedOff()
    {
        Body[] held = [.. Enumerable.Range(0, 70).Select(i => Crate(new Vector3(i * 2f, 10f, 0f)))];
        Array.ForEach(held, body => body.IsKinematic = true);
        // Lets one body go after each step, so over 70 steps some release meets the step in which
        // a still body would fall asleep. The last one then has 0.5 s to fall about 1.2 m, well
        // past the limit of 0.5 m.
        foreach (Body body in held)
        {
            Engine.RunSteps();
            body.IsKinematic = false;
        }

        Engine.Run(0.5f);
        Assert.All(held, body => Assert.True(body.Position.Y < 9.5f));
    }

    [Fact]
    public void AHigherSleepSpeedAlsoStopsABodyThatWasDriftingAlready()
    {
        Body body = Crate(Vector3.Zero);
        (body.UsesGravity, body.Velocity) = (false, Vector3.Right * 0.5f);
        Engine.Run(3f);
        Assert.False(body.IsSleeping);

        // Set while the body exists and drifts at 0.5 m/s, so the new threshold has to reach
        // bodies made earlier.
        PhysicsWorld.SleepSpeed = 1f;
        Engine.Run(3f);
        Assert.True(body.IsSleeping);
    }

    [Fact]
    public void AnInterpolatedBodyMovesEvenlyAndLosesNothingWhenItIsTurned()
    {
        Body body = Crate(Vector3.Zero);
        (body.UsesGravity, body.Interpolates, body.Velocity, Engine.FrameLength) = (false, true, Vector3.Right * 6f, 1f / 60f);
        Engine.RunFrames(3);
        for (int frame = 0; frame < 12; frame++)
        {
            Vector3 before = body.Transform.Position;
            // Writes the transform in every frame. The position shown is an interpolated one, and
            // writing a rotation must neither feed it back into the simulation nor break the even
            // 6 / 60 = 0.1 m per frame.
            body.Transform.Turn(Vector3.Up);
            Engine.RunFrames();
            Near(before + Vector3.Right * 0.1f, body.Transform.Position);
        }
    }

    [Fact]
    public void AKinematicPlatformCarriesItsLoadStopsWithItsOrdersAndFallsWhenLetGo()
    {
        Body platform = Block(Vector3.Down * 0.5f, new Vector3(8f, 1f, 8f)).SceneObject.Add(new Body { IsKinematic = true });
        Body load = Crate(Vector3.Up * 0.5f);
        Engine.Run(2f);
        for (int step = 0; step < 100; step++)
        {
            platform.MovePosition(platform.Position + Vector3.Right * 0.02f);
            Engine.RunSteps();
        }

        Near(Vector3.Right, load.Velocity, 0.01f);
        // No orders are given in this second, so the platform must stay at 100 * 0.02 = 2 m
        // instead of coasting on at 1 m/s.
        Engine.Run(1f);
        Near(new Vector3(2f, -0.5f, 0f), platform.Transform.Position);

        platform.IsKinematic = false;
        Engine.RunSteps(50);
        // Reads the load and not the platform: after 1 s it falls at full speed only if it was
        // awake and lost its support at once.
        Assert.Equal(-Gravity, load.Velocity.Y, 0.3f);
    }

    [Fact]
    public void ACopyHasTheSettingsButNotTheSolverStateOfItsOriginal()
    {
        Body original = Ball(Vector3.Zero, radius: 2f, mass: 7f);
        (original.CenterOfMass, original.UsesGravity, original.Velocity) = (Vector3.Up, false, Vector3.Right);
        Engine.RunSteps();
        Body copy = original.SceneObject.Instantiate(Vector3.Up * 10f, Quaternion.Identity).Get<Body>()!;
        original.SceneObject.DestroyNow();
        Engine.RunSteps(5);

        Assert.Equal(7f, copy.Mass);
        // The ball was placed at y = 10, so 11 shows the copied centre of mass. X = 0 after five
        // steps shows that the velocity was not copied, and the unchanged height that gravity
        // stayed off.
        Near(Vector3.Up * 11f, copy.WorldCenterOfMass);
        Assert.True(Cast.Ray(Vector3.Zero, Vector3.Up, out RayHit hit));
        // 10 minus the radius of 2; the ray starts where the original stood, so that one must be
        // gone.
        Assert.Equal(8f, hit.Distance, 0.001f);
    }

    [Fact]
    public void ACreatedHookFindsTheBodyReadyWhereverItStandsInTheTree()
    {
        SceneObject thing = At(Vector3.Zero);
        thing.SetActive(false);
        // Added before the body and the shape it depends on. Its hook may run only on activation,
        // when the body exists and already counts the child's collider; otherwise Get would find
        // nothing or the inertia would be wrong.
        InertiaReader reader = thing.Add<InertiaReader>();
        thing.Add(new Body { Mass = 12f });
        thing.AddChild("Shape").Add<BoxCollider>();
        thing.SetActive(true);

        Near(Vector3.One * 2f, reader.Inertia);
    }

    [Fact]
    public void ValuesThatAreNotNumbersAreRefusedAndHarmNothing()
    {
        Engine.ExpectError("not finite");
        Ground();
        (Body lower, Body upper) = (Crate(Vector3.Up * 0.5f), Crate(Vector3.Up * 1.5f));
        Engine.RunSteps(5);
        Action[] abuses =
        [
            () => lower.AddForce(Vector3.NaN),
            () => lower.AddTorque(Vector3.PositiveInfinity),
            () => lower.AddForceAt(Vector3.Up, Vector3.NaN),
            () => lower.Velocity = Vector3.NaN,
            () => lower.Mass = float.NaN,
            () => lower.Position = Vector3.NaN,
            () => lower.Transform.Position = Vector3.NaN,
            () => lower.MoveRotation(new Quaternion(float.NaN, 0f, 0f, 1f)),
            () => lower.Get<BoxCollider>()!.Size = Vector3.NaN,
        ];
        foreach (Action abuse in abuses)
        {
            abuse();
            // A step after each abuse gives a bad value the chance to reach the solver and spread
            // through the contact to the upper crate.
            Engine.RunSteps();
        }

        // Nine abuses, nine lines: each is reported once and not again in later steps.
        Assert.Equal(abuses.Length, Engine.CountLines("not finite"));
        Near(Vector3.Up * 1.5f, upper.Position, 0.03f);
    }

    private sealed class InertiaReader : Component
    {
        public Vector3 Inertia { get; private set; }

        protected override void WhenCreated() => Inertia = Get<Body>()!.Inertia;
    }
}
