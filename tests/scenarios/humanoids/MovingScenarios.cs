/*
 * Drives simulated people through running, jumping, climbing, falling, flying, rope swinging and
 * path following, and checks where they end up and how fast they move. Each test builds its own
 * Gym, adds blocks to the yard if it needs obstacles, spawns people and then advances time through
 * Steer, Halt or the engine's Run methods. Nothing moves between those calls, so a test's order of
 * calls is its timeline, and an assertion sees the state left by the last advance. Most
 * expectations are ranges or carry a tolerance, because the results come from stepped physics.
 * Pictures are taken at telling moments along the way.
 */
namespace Tarnwick.Scenarios.Humanoids;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;

public sealed class MovingScenarios
{
    [Scenario("humanoid-moving")]
    public void RunsWalksTurnsAndJumps()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        gym.Engine.Run(1f);
        gym.Picture("standing", person, new Vector3(1.5f, 0.4f, 3.5f));
        // Position starts at the origin, so its length is the drift after one idle second, at most
        // 3 cm in any direction.
        Assert.InRange(person.Transform.Position.Length(), 0f, 0.03f);

        gym.Steer(person, 0.35f);
        Assert.InRange(person.Rigidbody.Velocity.Z, 3.5f, 4.6f);
        // Facing 180 degrees turns forward into negative Z, so the same running speed is expected
        // with its sign reversed.
        gym.Steer(person, 0.6f, yaw: 180f);
        gym.Picture("running", person);
        Assert.InRange(person.Rigidbody.Velocity.Z, -4.6f, -3.5f);

        person.Walking = true;
        gym.Steer(person, 1f, yaw: 180f);
        gym.Picture("walking", person);
        Assert.Equal(-1.5f, person.Rigidbody.Velocity.Z, 0.2f);

        person.Walking = false;
        gym.Steer(person, 1.5f);
        person.Movement.Jump();
        // The second call comes before any time has passed. The upper limit of 2.4 m on the height
        // below also holds for this doubled request.
        person.Movement.Jump();
        (float highest, float slowest) = (0f, float.MaxValue);
        // Keeps running extremes in the two captured locals, so one measurement spans both Steer
        // calls with a picture taken between them. The slowest forward speed shows whether the
        // jump or the landing braked the run.
        void Measure() =>
            (highest, slowest) = (MathF.Max(highest, person.Transform.Position.Y), MathF.Min(slowest, person.Rigidbody.Velocity.Z));
        gym.Steer(person, 0.5f, eachFrame: Measure);
        gym.Picture("jumping", person);
        gym.Steer(person, 1.6f, eachFrame: Measure);
        Assert.InRange(highest, 2f, 2.4f);
        Assert.InRange(slowest, 3.5f, 4.6f);
        Assert.False(person.IsRagdollFalling);

        gym.Halt(person);
        Assert.InRange(person.Rigidbody.Velocity.Length(), 0f, 0.1f);
    }

    [Scenario("humanoid-climbing")]
    public void ClimbsStairsAndLedgesButNotWalls()
    {
        using var gym = new Gym();
        // A block's position is its middle, so a height of step * 0.2 around a middle of step *
        // 0.1 puts the bottom at 0. Step 10 is thus 2 m high and reaches from Z 4.85 to 5.15,
        // where the landing begins.
        for (int step = 1; step <= 10; step++)
            gym.Yard.Block(new Vector3(0f, step * 0.1f, 2f + step * 0.3f), new Vector3(2f, step * 0.2f, 0.3f));

        gym.Yard.Block(new Vector3(0f, 1f, 7.15f), new Vector3(2f, 2f, 4f));
        // Lies on the 2 m landing and makes a ledge with its top at 2.5 m, from Z 7.15 to 9.15.
        // The next block is a wall up to 3.5 m whose face is at Z 9.15.
        gym.Yard.Block(new Vector3(0f, 2.25f, 8.15f), new Vector3(2f, 0.5f, 2f));
        gym.Yard.Block(new Vector3(0f, 1.75f, 9.65f), new Vector3(2f, 3.5f, 1f));
        Humanoid person = gym.Person();
        gym.Steer(person, 1f);
        gym.Picture("stairs", person);
        gym.Steer(person, 1.7f);
        gym.Picture("ledge", person);
        Assert.Equal(2.5f, person.Transform.Position.Y, 0.05f);
        // The person is stopped 0.3 m short of the wall's face at 9.15, which shows that the ledge
        // was climbed and the wall was not.
        Assert.Equal(8.85f, person.Transform.Position.Z, 0.05f);

        int framesInAir = 0;
        // This first second back is left out of the count, since it takes in the half-metre drop
        // off the ledge. Only the way down the stairs is then limited to six frames in the air.
        gym.Steer(person, 1f, yaw: 180f);
        gym.Steer(person, 1.5f, yaw: 180f, eachFrame: () => framesInAir += person.RootMotionMovement.AirState == AirState.InAir ? 1 : 0);
        Assert.Equal(0f, person.Transform.Position.Y, 0.05f);
        Assert.InRange(framesInAir, 0, 6);
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(1f / 30f)]
    public void ClimbsSteepStairsAndGetsOntoWhatIsInTheWayWithoutFalling(float step)
    {
        using var gym = new Gym();
        // The physics step and the frame length are set together, so that one frame stays one
        // step, and before the person is made.
        Clock.Step = gym.Engine.FrameLength = step;
        // The three stairs rise by a third of a metre each, to 1/3, 2/3 and 1 m, and the last one
        // ends at Z 2.05, where the 1 m platform starts.
        for (int stair = 1; stair <= 3; stair++)
            gym.Yard.Block(new Vector3(0f, stair / 6f, 1f + stair * 0.3f), new Vector3(2f, stair / 3f, 0.3f));

        gym.Yard.Block(new Vector3(0f, 0.5f, 4.05f), new Vector3(2f, 1f, 4f));
        SceneObject chest = Template.Build(new EntityTemplate("Chest", Shapes.Box(2f, 1.5f, 2f)) { Mass = 400f }.Build);
        // The chest stands on the platform. Its 1.5 m on top of 1 m gives the 2.5 m expected once
        // the person has jumped onto it.
        chest.Instantiate(new Vector3(0f, 1f, 5f), Quaternion.Identity);
        Humanoid person = gym.Person();
        gym.Steer(person, 2f);
        // Two seconds of running would carry the person well past the chest, so a height of 1 m
        // means that it blocked the way without being climbed.
        Assert.Equal(1f, person.Transform.Position.Y, 0.05f);

        person.Movement.Jump();
        gym.Steer(person, 1f);
        gym.Halt(person);
        Assert.Equal(2.5f, person.Transform.Position.Y, 0.05f);

        // Drops the person 3.5 m onto the chest. The landing has to end standing at 2.5 m, not in
        // a ragdoll fall.
        person.RagdollAnimator.Teleport(new Vector3(0f, 6f, 5f));
        gym.Engine.Run(1.4f);
        Assert.Equal((2.5f, false), (MathF.Round(person.Transform.Position.Y, 1), person.IsRagdollFalling));

        gym.Steer(person, 0.3f);
        person.Movement.Jump();
        gym.Steer(person, 2f);
        // Rounding to one decimal lets height and falling state be compared as one pair, so a
        // failure shows both values.
        Assert.Equal((0f, false), (MathF.Round(person.Transform.Position.Y, 1), person.IsRagdollFalling));
    }

    [Fact]
    public void StepsUpAtAnAngle()
    {
        using var gym = new Gym();
        // The kerb is 0.3 m high and its near edge runs along X = 1. At 35 degrees the person
        // meets it after about 1.7 m, at a slant and not head on.
        gym.Yard.Block(new Vector3(3f, 0.15f, 0f), new Vector3(4f, 0.3f, 40f));
        Humanoid person = gym.Person();
        gym.Steer(person, 1f, yaw: 35f);
        Assert.Equal(0.3f, person.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void StandsStillOnARampAndRunsUpIt()
    {
        using var gym = new Gym();
        // The turned slab comes out of the ground near Z = 0 and rises towards positive Z by about
        // 0.47 m per metre. The person starts at Z = -2 and so has a short run on the flat first.
        gym.Yard.Block(Vector3.Zero, new Vector3(4f, 0.01f, 40f)).Transform.Rotation = Quaternion.FromAngles(-25f, 0f, 0f);
        Humanoid person = gym.Person(Vector3.Back * 2f);
        gym.Steer(person, 2f);
        gym.Halt(person, 1f);
        // Taken after a full second of halting, so that the three idle seconds that follow measure
        // only sliding and not the end of the run.
        Vector3 place = person.Transform.Position;
        gym.Engine.Run(3f);
        Assert.InRange(place.Y, 2f, 4f);
        Assert.InRange(Vector3.Distance(place, person.Transform.Position), 0f, 0.05f);
    }

    [Fact]
    public void StaysOnTheGroundAfterASprintUpSteepStairs()
    {
        using var gym = new Gym();
        Clock.Step = gym.Engine.FrameLength = 1f / 30f;
        // Tilted by 45 degrees about its middle, the 8 m slab ends about 2.8 m up and 2.8 m
        // forward, where it meets the platform whose top is at 2.8 m.
        gym.Yard.Block(Vector3.Zero, new Vector3(20f, 0.2f, 8f)).Transform.Rotation = Quaternion.FromAngles(-45f, 0f, 0f);
        gym.Yard.Block(new Vector3(0f, 2.7f, 7.7f), new Vector3(20f, 0.2f, 10f));
        // The starts differ by 4 cm in Z from one person to the next, so the ten reach the top
        // edge at different moments within a step. One runner could miss the edge case by luck.
        Humanoid[] people = [.. Enumerable.Range(0, 10).Select(i => gym.Person(new Vector3(i * 1.5f - 7f, 0f, -6f - i * 0.04f)))];
        foreach (Humanoid person in people)
        {
            var route = Route.To(person.Transform.Position, person.Transform.Position with { Y = 2.8f, Z = 12f });
            // The points are filled in by hand because SetPath is given a finished route here,
            // with no search to find them. The result is a straight line up the slope.
            route.Points.AddRange(route.Start, route.End);
            person.SetMovementSpeed(MovementSpeed.Sprint);
            person.Require<HumanoidPathFollower>().SetPath(route);
        }

        float highest = 0f;
        // The condition doubles as the measurement: it updates the highest point each time it is
        // asked, and ends the run once the last runner is past Z 8, while the platform still
        // reaches to 12.7.
        gym.Engine.RunUntil(() =>
        {
            highest = MathF.Max(highest, people.Max(person => person.Transform.Position.Y));
            return people.All(person => person.Transform.Position.Z > 8f);
        });
        // The platform's top is at 2.8 m, so nobody may rise more than about 0.3 m above it at the
        // edge.
        Assert.InRange(highest, 2.7f, 3.1f);
    }

    [Fact]
    public void AGiantKeepsTheLiftOfAJumpFromTheTopOfASlope()
    {
        using var gym = new Gym();
        gym.Yard.Block(Vector3.Zero, new Vector3(20f, 0.2f, 8f)).Transform.Rotation = Quaternion.FromAngles(-45f, 0f, 0f);
        gym.Yard.Block(new Vector3(0f, 2.7f, 12.7f), new Vector3(20f, 0.2f, 20f));
        Humanoid giant = gym.Person(new Vector3(0f, 0f, -12f));
        giant.SetSize(HumanoidSize.Giant);
        // Steers one frame at a time so that the jump starts within a frame's travel of Z = 2,
        // still on the slope and shortly before it ends near 2.8.
        while (giant.Transform.Position.Z < 2f)
            gym.Steer(giant, gym.Engine.FrameLength);

        giant.Movement.Jump();
        float highest = 0f;
        gym.Steer(giant, 1f, eachFrame: () => highest = MathF.Max(highest, giant.Transform.Position.Y));
        // The slope is about 2.1 m high at the take-off point, so the range asks for roughly 3.7
        // to 4.7 m of lift.
        Assert.InRange(highest, 5.8f, 6.8f);
    }

    [Fact]
    public void ARouteThatComesInMidAirLeadsOnAndNotBack()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        gym.Steer(person, 1f);
        person.Movement.Jump();
        gym.Steer(person, 0.3f);
        // The route starts on the ground under the jumper, who is still moving forward in the air
        // and will be past that point on landing.
        Vector3 below = person.Transform.Position with { Y = 0f };
        var route = Route.To(below, below + Vector3.Forward * 9f);
        route.Points.AddRange(route.Start, route.End);
        HumanoidPathFollower legs = person.Require<HumanoidPathFollower>();
        legs.SetPath(route);
        gym.Engine.RunSteps();

        // Index 0 is the start below and index 1 the end 9 m ahead. The follower must already aim
        // for the end, or the person would turn back.
        Assert.Equal(1, legs.FollowingPathPointIndex);
    }

    [Scenario("humanoid-falling")]
    public void FallsAndGetsUp()
    {
        using var gym = new Gym();
        Humanoid person = gym.Person();
        List<string> heard = [];
        person.RagdollLoseBalance += () => heard.Add("lost");
        person.RagdollRegainBalance += () => heard.Add("regained");
        person.TryRagdoll();
        gym.Engine.Run(0.35f);
        gym.Picture("tripping", person);
        // While falling, the body parts must be moved by physics and be on the ragdoll layer.
        // After getting up the reverse is checked: kinematic, and on the stable layer.
        Assert.All(person.RagdollRigidbodies, body => Assert.Equal((false, Layers.Ragdoll), (body.IsKinematic, body.SceneObject.Layer)));

        // Waits for the rise to begin before waiting for it to end. The later condition alone
        // would be true at once, while the person is still lying down.
        gym.Engine.RunUntil(() => person.IsGettingUp);
        gym.Engine.Run(0.9f);
        gym.Picture("rising", person);
        gym.Engine.RunUntil(() => !person.IsGettingUp);
        Assert.Equal(["lost", "regained"], heard);
        Assert.All(person.RagdollRigidbodies, body => Assert.True(body is { IsKinematic: true, SceneObject.Layer: Layers.StableRagdoll }));
        gym.Steer(person, 1.5f);
        Assert.InRange(person.Rigidbody.Velocity.Z, 4f, 4.6f);

        // A fall within the step after getting up must not be frozen by the optimisation that was already on its way.
        person.RagdollAnimator.Fall();
        person.RagdollAnimator.Stand();
        person.RagdollAnimator.Fall();
        gym.Engine.RunSteps(3);
        Assert.DoesNotContain(person.RagdollRigidbodies, body => body.IsKinematic);

        Humanoid dropped = gym.Person(new Vector3(10f, 30f, 0f));
        // In 1.7 seconds a free fall covers about 14 of the 30 m, so the person must have gone
        // limp in the air and not by hitting the ground.
        gym.Engine.Run(1.7f);
        Assert.True(dropped.IsRagdollFalling);
    }

    [Fact]
    public void AHeavyThingInFlightFellsWhoeverItMeetsWhicheverPartItReachesFirst()
    {
        using var gym = new Gym();
        SceneObject template = Template.Build(new EntityTemplate("Crate", Shapes.Box(0.7f, 0.7f, 0.7f)) { Mass = 20f }.Build);
        for (int i = 0; i < 6; i++)
        {
            Humanoid victim = gym.Person(Vector3.Right * (i * 5f));
            // Each crate starts 7 cm further back than the one before, from 3 to 3.35 m. At 24 m/s
            // it covers much ground per step, so the shift changes where a step finds it relative
            // to the body.
            Vector3 start = victim.Transform.Position + new Vector3(0f, 0.9f, -3f - i * 0.07f);
            template.Instantiate(start, Quaternion.Identity).Require<Body>().Velocity = new Vector3(0f, 1.5f, 24f);
            // This wait is the test's only check: the crate needs about an eighth of a second to
            // arrive, and the victim has to be falling within half a second.
            gym.Engine.RunUntil(() => victim.IsRagdollFalling, seconds: 0.5f);
        }
    }

    [Scenario("humanoid-sizes")]
    public void GiantsAndGnomesWalkFightAndGetUp()
    {
        using var gym = new Gym();
        (Humanoid giant, Humanoid gnome) = (gym.Person(Vector3.Left * 3f), gym.Person(Vector3.Right * 1.2f));
        gym.Person();
        giant.SetSize(HumanoidSize.Giant);
        gnome.SetSize(HumanoidSize.Gnome);
        gym.Engine.Run(0.5f);
        gym.Picture("three", giant, new Vector3(1f, 0f, 3.2f));
        Assert.Equal((2000, 100), (giant.HealthContainer.CurentHealth, gnome.HealthContainer.CurentHealth));
        Assert.Equal(1.8f, giant._interactableTrigger.Transform.Position.Y, 0.05f);

        foreach ((Humanoid person, float speed) in new[] { (giant, 8.8f), (gnome, 3.3f) })
        {
            gym.Steer(person, 1.5f);
            Assert.Equal(speed, person.Rigidbody.Velocity.Z, 0.3f);
            gym.Halt(person, 1f);

            // The rival faces the attacker at a distance that grows with scale, which keeps it
            // within reach of a giant's kick as well as a gnome's.
            Humanoid rival = gym.Person(person.Transform.Position + Vector3.Forward * (0.9f * person.Scale), yaw: 180f);
            rival.SetSize(person.Size);
            // Read after SetSize, because the size also changes the health: a giant has 2000, and
            // 100 again once it is back to normal.
            int health = rival.HealthContainer.CurentHealth;
            person.TryKick();
            gym.Engine.RunUntil(() => rival.IsRagdollFalling, 2f);
            gym.Engine.Run(0.5f);
            gym.Picture($"{person.Size}-kick", person);
            // Damage is divided by scale, so one range fits both sizes. At a scale of 2, for
            // instance, 40 to 50 points would pass.
            Assert.InRange((health - rival.HealthContainer.CurentHealth) / person.Scale, 20f, 25f);
            gym.Engine.RunUntil(() => rival.IsGettingUp, 15f);
        }

        giant.SetSize(HumanoidSize.Normal);
        Assert.Equal((100, 2.2f), (giant.HealthContainer.CurentHealth, ((Toolkit.Sensors.AreaSensor)giant.InteractSensor.Sensor).Radius));
    }

    [Scenario("humanoid-flight")]
    public void TakesOffBoostsAndLands()
    {
        using var gym = new Gym();
        // Starts far back because the flight needs room: two seconds at about 22 m/s and one near
        // 50 bring the hero to around the origin before the dive.
        Humanoid hero = gym.Person(Vector3.Back * 90f, options: Gym.Hero);
        hero.Movement.Jump();
        gym.Engine.Run(0.3f);
        hero.TakeOff();
        gym.Engine.Run(2f);
        gym.Picture("hovering", hero);
        Assert.InRange(hero.Transform.Position.Y, 4f, 12f);

        gym.Steer(hero, 2f);
        gym.Picture("soaring", hero);
        Assert.Equal(22f, hero.Rigidbody.Velocity.Z, 1f);
        hero.Boost(true);
        gym.Steer(hero, 1f);
        Assert.InRange(hero.Rigidbody.Velocity.Z, 45f, 55f);
        hero.Boost(false);

        // The dive ends on landing or at Z 95, whichever comes first. If it was the distance, the
        // check for walking below fails instead of the loop running on.
        while (hero.MovementType == MovementType.Flying && hero.Transform.Position.Z < 95f)
            gym.Steer(hero, 0.01f, pitch: 45f);

        gym.Halt(hero, 0.3f);
        gym.Picture("landed", hero);
        gym.Engine.Run(1f);
        Assert.Equal((MovementType.Walking, false), (hero.MovementType, hero.IsRagdollFalling));
        Assert.Equal(0f, hero.Transform.Position.Y, 0.05f);
        Assert.Equal(1f, hero.Transform.Up.Y, 0.001f);

        // A flight that ends in the air has no contact to go back to.
        hero.TakeOff();
        gym.Steer(hero, 1f, yaw: 180f);
        Vector3 place = hero.Rigidbody.Position;
        hero.FlyingMovement.Deactivate(saveVelocity: false);
        // Compared without a tolerance: ending the flight in mid-air must not shift the body at
        // all.
        Assert.Equal(place, hero.Rigidbody.Position);
    }

    [Scenario("humanoid-rope")]
    public void SwingsFromARopeAndGetsUpOnlyAfterLettingGo()
    {
        using var gym = new Gym();
        gym.Yard.Block(new Vector3(0f, 9f, 6f), new Vector3(4f, 1f, 4f));
        Humanoid climber = gym.Person(options: Gym.Plain with { HasRope = true });
        RopeSwingTest rope = climber.Require<RopeSwingTest>();
        // The aim is at the middle of the block's underside, which is at 8.5 m.
        gym.Yard.Look(Vector3.Up * 2f, new Vector3(0f, 8.5f, 6f));
        rope.ShotWeb();
        gym.Engine.Run(3f);
        gym.Picture("hanging", climber, new Vector3(7f, 0f, 1f));
        Assert.InRange(climber.Transform.Position.Y, 3f, 8f);
        rope.Detach();
        gym.Engine.RunUntil(() => climber.IsGettingUp, 15f);

        // Two holders keep the climber down. Letting one go is not enough, even when LoseBalance
        // allows getting up; automatic rising returns only after the last has let go.
        climber.KeepDown(rope);
        climber.KeepDown(gym);
        climber.LetUp(rope);
        climber.LoseBalance(canGetUp: true);
        Assert.False(climber.RagdollAnimator.AutoGetUp.IsEnabled);
        climber.LetUp(gym);
        Assert.True(climber.RagdollAnimator.AutoGetUp.IsEnabled);
    }

    [Fact]
    public void HangsClearOfTheGroundFromALowHold()
    {
        using var gym = new Gym();
        gym.Yard.Block(new Vector3(0f, 2f, 3f), new Vector3(4f, 4f, 1f));
        Humanoid climber = gym.Person(options: Gym.Plain with { HasRope = true });
        // The hold is at 3.5 m on the wall's near face, low enough that a long rope would leave
        // the body on the ground. The anchor must still hang at least 0.7 m up.
        gym.Yard.Look(Vector3.Up * 1.7f, new Vector3(0f, 3.5f, 2.5f));
        climber.Require<RopeSwingTest>().ShotWeb();
        gym.Engine.Run(5f);
        Assert.InRange(climber.RagdollAnimator.Anchor.Body.Position.Y, 0.7f, 1.5f);
    }

    [Fact]
    public void FollowsARouteRoundAWallAndDropsOneThatComesTooLate()
    {
        using var gym = new Gym();
        // The wall reaches from X -2.5 to 2.5 and stands across the straight line to the goal, so
        // the search has to lead round an end.
        gym.Yard.Block(new Vector3(0f, 1f, 4f), new Vector3(5f, 2f, 0.5f));
        Humanoid person = gym.Person();
        HumanoidPathFollower follower = person.Require<HumanoidPathFollower>();
        int arrivals = 0;
        follower.GoalReached += () => arrivals++;
        person.SetMovementSpeed(MovementSpeed.Run);
        follower.SeekAndThenSetPath(Route.To(Vector3.Zero, Vector3.Forward * 8f));
        gym.Engine.Run(5f);
        Assert.Equal(1, arrivals);
        Assert.InRange(Vector3.Distance(person.Transform.Position, Vector3.Forward * 8f), 0f, 0.7f);

        follower.SeekAndThenSetPath(Route.To(person.Transform.Position, Vector3.Zero));
        // Stops before a frame has run, so the route that was asked for can only arrive
        // afterwards. The five frames give it time to do so, and it must not start the person
        // walking.
        follower.StopFollowing();
        gym.Engine.RunFrames(5);
        Assert.True(follower.IsNotFollowingOrSeekingPath);
    }
}
