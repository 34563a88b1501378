/*
 * Runs stacks, balls, shells and planks for up to a minute and checks that they neither drift,
 * gain energy nor pass through thin things. Tests that vary the step call UseStep before they
 * build the scene. Stack returns its crates from the bottom up, so index ^1 is the top one, and it
 * needs a ground at height zero. Expected values come from simple mechanics or from the size of
 * the shapes.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

public sealed class StabilityTests : PhysicsFixture
{
    [Theory]
    [InlineData(0.02f, false)]
    [InlineData(0.02f, true)]
    [InlineData(1f / 30f, false)]
    [InlineData(1f / 30f, true)]
    public void TenStackedBoxesStandForAMinute(float step, bool isKeptAwake)
    {
        UseStep(step);
        Ground();

        // A tower that is flush to the last digit balances on a knife's edge: rounding alone decides whether it leans.
        Body top = Stack(10, lean: 0.005f)[^1];
        Vector3 start = top.Position;
        for (int frame = 0; frame < 60f / step; frame++)
        {
            // Waking the top crate each frame keeps the solver at work for the whole minute, so
            // drift cannot be hidden by sleep. The wider tolerance below is for this case.
            if (isKeptAwake)
                top.WakeUp();

            Engine.RunFrames();
        }

        Near(start, top.Position, isKeptAwake ? 0.3f : 0.1f);
        Assert.Equal(!isKeptAwake, top.IsSleeping);
    }

    [Fact]
    public void ACollapseEndsTheSameWayInEveryRun()
    {
        // Each run has an engine of its own, disposed before the next run starts. Positions are
        // copied out before that, and compared exactly.
        static List<Vector3> Collapse()
        {
            using var engine = TestEngine.Start();
            Ground();
            // With a lean of 0.2, the n crates above any level have their centre 0.1 * (n + 1) off
            // it. From five crates on that is beyond the half width of 0.5, so the stack must
            // fall.
            List<Body> crates = Stack(12, lean: 0.2f);
            engine.Run(4f);
            return crates.ConvertAll(crate => crate.Position);
        }

        Assert.Equal(Collapse(), Collapse());
    }

    [Fact]
    public void ASlidingBallSettlesIntoRollingAtFiveSeventhsOfItsSpeed()
    {
        Ground();
        Body ball = Ball(Vector3.Up * 0.5f);
        (ball.MaxSpin, ball.Velocity) = (100f, Vector3.Forward * 7f);
        Engine.Run(5f);

        // Friction acts at the contact point, so angular momentum about it is kept: 7 = v * (1 +
        // 2/5) for a solid ball, which gives v = 5.
        Near(Vector3.Forward * 5f, ball.Velocity, 0.15f);
        Assert.Equal(0.5f, ball.Position.Y, 0.015f);
    }

    [Theory]
    [InlineData(0.02f, false)]
    [InlineData(0.02f, true)]
    [InlineData(1f / 30f, false)]
    [InlineData(1f / 30f, true)]
    public void AShellHitsAThinWallAtFullSpeed(float step, bool wallHasBody)
    {
        UseStep(step);
        SceneObject wall = Block(Vector3.Forward * 47f, new Vector3(20f, 20f, 0.1f)).SceneObject;
        if (wallHasBody)
            wall.Add(new Body { Mass = 5000f, UsesGravity = false });

        // At 500 m/s the shell covers 10 m in a step of 0.02 s, a hundred times the wall's
        // thickness. Only against a wall with a body is it marked continuous; a wall without one
        // must stop it unmarked.
        Body shell = Ball(Vector3.Zero, radius: 0.05f);
        Listener ears = shell.SceneObject.Add<Listener>();
        (shell.IsContinuous, shell.Velocity) = (wallHasBody, Vector3.Forward * 500f);
        Engine.Run(0.3f);

        // The velocity reported is the one before the impact, seen from the shell, hence the minus
        // sign. The wall's near face is at 47 - 0.05 = 46.95.
        Assert.Equal(-500f, ears.Begun[0].RelativeVelocity.Z, 0.1f);
        Assert.Equal(46.95f, ears.Begun[0].Point.Z, 0.02f);
        Assert.InRange(shell.Position.Z, 45f, 47f);
    }

    [Fact]
    public void ThingsNeitherFallThroughAMeshFloorNorCatchOnItsSeams()
    {
        // The minimum rule makes friction zero whatever the crate's own material says, so the
        // crate should cover 4 m/s * 4 s = 16 m, from -8 to 8, across the diagonal seam.
        var ice = new PhysicsMaterial { Friction = 0f, FrictionMix = MixRule.Minimum };
        At(Vector3.Zero).Add(new MeshCollider { Mesh = Sheet(), Material = ice });
        (Body pebble, Body crate) = (Ball(new Vector3(3f, 30f, 7f), radius: 0.05f), Crate(new Vector3(-8f, 0.5f, 0f)));
        crate.Velocity = Vector3.Right * 4f;
        Engine.Run(4f);

        Near(new Vector3(3f, 0.05f, 7f), pebble.Position, 0.05f);
        Near(new Vector3(8f, 0.5f, 0f), crate.Position, 0.1f);
    }

    [Theory]
    [MemberData(nameof(StepLengths))]
    public void PlanksThatTumbleOntoAThinFloorStayOnItAndHardlySinkIn(float step)
    {
        UseStep(step);
        Block(Vector3.Zero, new Vector3(200f, 0.2f, 10f));
        List<Body> planks = [.. Enumerable.Range(0, 40).Select(i =>
        {
            Body plank = Block(new Vector3(i * 3f - 60f, 2f, 0f), new Vector3(0.7f, 1.4f, 0.18f)).SceneObject.Add(new Body());
            (plank.Velocity, plank.AngularVelocity) = (Vector3.Down * 5f, new Vector3(i % 7 - 3f, 0f, i % 5 - 2f));
            return plank;
        })];
        // Counts planks times frames in which a plank reaches more than 5 cm below the floor's top
        // at 0.1. The limit of two per plank allows brief sinking at impact; a plank that fell
        // through would be counted again in each frame.
        int sightings = 0;
        for (int frame = 0; frame < 4f / step; frame++)
        {
            Engine.RunFrames();
            sightings += planks.Count(plank => plank.Require<BoxCollider>().Bounds.Min.Y < 0.05f);
        }

        // A plank lying flat has its centre at 0.1 + 0.09 = 0.19.
        Assert.All(planks, plank => Assert.True(plank.Position.Y > 0.15f, $"{plank.Position}"));
        Assert.InRange(sightings, 0, planks.Count * 2);
    }

    [Theory]
    [MemberData(nameof(StepLengths))]
    public void PausingInMidCollapseHoldsEverythingAndAddsNoEnergy(float step)
    {
        UseStep(step);
        Ground();
        List<Body> crates = Stack(8, lean: 0.3f);

        // Energy per crate of mass 1: height, motion and spin. A unit cube has a moment of inertia
        // of 1/6, so half of that gives the 12.
        float Energy() => crates.Sum(crate =>
            Gravity * crate.Position.Y + crate.Velocity.LengthSquared() / 2f + crate.AngularVelocity.LengthSquared() / 12f);

        for (int round = 0; round < 8; round++)
        {
            Engine.Run(0.3f);
            (float energy, List<(Vector3 Position, Vector3 Velocity)> states) =
                (Energy(), crates.ConvertAll(crate => (crate.Position, crate.Velocity)));
            Pause(true, step);
            Engine.Run(1f);
            Assert.Equal(states, crates.ConvertAll(crate => (crate.Position, crate.Velocity)));

            Pause(false, step);
            Engine.RunSteps();
            Assert.InRange(Energy(), 0f, energy * 1.01f);
        }

        // Proves that the stack, whose top began at 7.5 m, really did collapse between the pauses.
        Assert.True(crates[^1].Position.Y < 2f);
    }

    [Fact]
    public void SuddenSlowMotionLeavesAStackCalm()
    {
        Ground();
        List<Body> crates = Stack(6);
        Engine.Run(0.8f);
        // The step shrinks along with the scale, without a transition. The last change is the
        // harshest, as the step grows fifty times from one step to the next.
        foreach (float scale in new[] { 0.6f, 0.35f, 0.2f, 0.02f, 1f })
        {
            (Clock.Scale, Clock.Step) = (scale, 0.02f * scale);
            for (int step = 0; step < 5; step++)
            {
                crates[0].WakeUp();
                Engine.RunSteps();
                Assert.InRange(crates[^1].Velocity.Length(), 0f, 0.3f);
            }
        }
    }

    private static List<Body> Stack(int count, float lean = 0f) =>
        [.. Enumerable.Range(0, count).Select(level => Crate(new Vector3(level * lean, level + 0.5f, 0f)))];
}
