/*
 * Flies a plane and a jet largely by key presses and checks how they behave in the air, on impact
 * and under missile attack. Each scenario starts a game of its own and disposes it at the end. The
 * two circuits share FlyCircuit, which leaves the steering to KeyboardPilot, while the other
 * scenarios place walls, missiles and speeds directly and then let time run. Keys stay down until
 * something releases them, so the order of key calls matters.
 */
namespace Tarnwick.Scenarios.Flying;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Driving;

public sealed class AeroplaneScenarios
{
    [Scenario("plane-circuit")]
    public void ThePlaneTakesOffCirclesWarnsOfAStallAndLands() => FlyCircuit(FlyingContent.Plane, Clock.DefaultStep, bank: 55f);

    /// <summary>
    /// A step of 1/30 s is also used as the frame length, so the controls are read just as rarely
    /// as the physics is stepped. The jet needs a steeper bank than the plane.
    /// </summary>
    [Scenario("jet-circuit")]
    public void SoDoesTheJetAtTheLongStep() => FlyCircuit(FlyingContent.Jet, 1f / 30f, bank: 68f);

    [Fact]
    public void TheStuntPlaneLoopsAtItsClimbingSpeed()
    {
        using var game = PlayedGame.StartIn("Plane");
        Aircraft plane = game.GetInto<Aircraft>(FlyingContent.Plane);
        Body body = plane.Require<Body>();
        game.Hold(Key.E, seconds: 1.6f);
        (body.Position, body.Velocity) = (body.Position + Vector3.Up * 60f, plane.Transform.Forward * 31f);
        // S stays down for the whole loop. The inverted wait must come first: the plane starts
        // upright, so waiting for Up.Y above 0.95 alone would be met before it had turned at all.
        game.KeyDown(Key.S);
        game.RunUntil(() => plane.Transform.Up.Y < -0.9f, seconds: 9f);
        game.RunUntil(() => plane.Transform.Up.Y > 0.95f, seconds: 9f);
        Assert.InRange(body.Position.Y, 30f, 80f);
    }

    /// <summary>
    /// The limit lies somewhere between 25 and 32. The wall is 8 m away, so even the slower plane
    /// gets there in about a third of a second, well within the 1.5 s that are run.
    /// </summary>
    [Theory]
    [InlineData(25f, false)]
    [InlineData(32f, true)]
    public void OnlyAFastImpactExplodesIt(float speed, bool explodes)
    {
        using var game = PlayedGame.StartIn("Plane");
        Aircraft plane = game.GetInto<Aircraft>(FlyingContent.Plane);
        // Read before the crash, because an explosion puts the pilot out of the seat. Control
        // returns to this same person only if the plane explodes; after the slower impact the
        // plane is still the one controlled.
        Humanoid pilot = plane.DriverData!.Humanoid;
        game.Hold(Key.E, seconds: 0.6f);
        TestTrack.WallAt(8f);
        plane.Require<Body>().Velocity = Vector3.Right * speed;
        game.Run(1.5f);
        Assert.Equal(explodes, plane.IsExploded);
        Assert.Equal(explodes, game.Controlled == pilot);
    }

    [Scenario("jet-flares")]
    public void FlaresDrawOffAGuidedMissile()
    {
        using var game = PlayedGame.StartIn("Plane");
        Aircraft jet = game.GetInto<Aircraft>(FlyingContent.Jet);
        SceneObject launched = Missiles.Rocket.Instantiate(TestTrack.Start + new Vector3(-75f, 25f, 0f), Quaternion.Looking(Vector3.Right));
        HomingProjectile missile = launched.Require<Game.InteractiveSystem.InteractableObject>().GetInteractive<HomingProjectile>()!;
        missile.SetAimTarget(jet);
        // No key has been pressed yet, so this flare comes from the automatic dispenser. The
        // missile then has to chase it and be gone without the jet exploding.
        game.RunUntil(() => missile.AimTarget is Flare, seconds: 2f);
        game.Run(0.7f);
        game.Picture("flares");
        game.RunUntil(() => !launched.IsAlive(), seconds: 5f);
        Assert.False(jet.IsExploded);
        game.Press(Key.C);
        game.Run(1f);
        game.Picture("cockpit");

        game.Press(Key.Space);
        // One release was automatic and Space adds the second, which shows that the manual key
        // still works after the automatic launch.
        Assert.Equal(2, jet.FlareDispenser!.FiredCount);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyItsFlaresSaveTheJetFromTheGuidedLauncher(bool hasFlares)
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        JavelinWeapon launcher = game.Ready<JavelinWeapon>(ExplosivesContent.Javelin);
        Aircraft jet = game.Spawn<Aircraft>(FlyingContent.Jet, game.Ahead(70f), yaw: 90f);
        // Nobody sits in this jet, so its automatic dispenser is its only defence, and this switch
        // is the only difference between the two cases.
        jet.FlareDispenser!.AutoIsEnabled = hasFlares;
        game.Run(0.5f);
        Vector3 parked = jet.Transform.Position;
        game.AimAt(parked + Vector3.Up * 1.5f);
        // The lock is checked before firing, so that a miss further down can be put down to the
        // flares and not to a shot without a target.
        Assert.Same(jet, launcher.LockOnAimTargetFrame?.Target);

        game.Press(MouseButton.Left);
        // Single also checks that one click launched exactly one missile; OfType drops the nulls
        // from objects that are not missiles.
        JavelinProjectile missile = Scene.FindAll<Game.InteractiveSystem.InteractableObject>()
            .Select(root => root.GetInteractive<JavelinProjectile>()).OfType<JavelinProjectile>().Single();
        Vector3 burst = default;
        game.RunUntil(() =>
        {
            // Keeps the last position seen while the missile's body was alive, since the wait ends
            // only once that body is gone.
            burst = missile.Rigidbody.IsAlive() ? missile.Position : burst;
            return !missile.Rigidbody.IsAlive();
        }, seconds: 15f);
        game.Run(0.5f);

        float miss = Vector3.Distance(burst, parked);
        // The gap between 4 m and 8 m fails both cases, so a near miss cannot pass for either a
        // hit or a successful decoy.
        Assert.True(hasFlares ? miss > 8f : miss < 4f, $"It burst {miss} m from the jet.");
        Assert.Equal(!hasFlares, jet.IsExploded);
    }

    [Scenario("airfield-fleet")]
    public void TheAirfieldsOwnAircraftWaitUnharmed()
    {
        using var game = PlayedGame.StartIn("Airfield", furnished: true);
        game.Run(6f);
        game.Watch(new Vector3(-85f, 16f, -385f), new Vector3(-40f, 0f, -325f));
        game.Picture("apron");
        // The counts come first because Assert.All passes on an empty list, which would let an
        // airfield without aircraft succeed.
        Assert.Equal((2, 2), (Scene.FindAll<Aircraft>().Count, Scene.FindAll<Helicopter>().Count));
        Assert.All(Scene.FindAll<Helicopter>(), parked => Assert.False(parked.MainRotorController.Detached));
        Assert.All(Scene.FindAll<Aircraft>(), parked => Assert.InRange(parked.Rigidbody!.Velocity.Length(), 0f, 0.05f));
    }

    /// <param name="bank">Steep enough for its speed to turn between the mountains, which are higher than it flies.</param>
    private static void FlyCircuit(VehicleEntity kind, float step, float bank)
    {
        // Takes off, flies a full circle to the right, stalls on purpose, recovers, and lands from
        // a fresh approach. The limits are multiples of the aircraft's own stallSpeed, so that one
        // routine suits both kinds.
        using var game = PlayedGame.StartIn("Airfield");
        (Clock.Step, game.FrameLength) = (step, step);
        Aircraft plane = game.Spawn<Aircraft>(kind, new Vector3(0f, 0f, -420f));
        // The player has to stand by the aircraft for G to put them in it, and the exit point is
        // where a driver would stand.
        game.Player.RagdollAnimator.Teleport(plane.DriverSetup.ExitPoint.Position, Quaternion.Identity);
        game.Run(1f);
        game.Press(Key.G);
        game.Run(0.5f);
        var pilot = new KeyboardPilot(game, plane);
        Body body = plane.Require<Body>();

        game.Hold(Key.E, seconds: 1.6f);
        // The plane goes on gaining speed after E is released. It is not pulled up until it has
        // 1.3 times its stalling speed along the runway, which runs towards positive Z.
        game.RunUntil(() => body.Velocity.Z > 1.3f * plane.AircraftActor.stallSpeed, seconds: 8f);
        pilot.Fly(pitch: 20f, bank: 0f, until: () => body.Position.Y > 6f * plane.AircraftActor.stallSpeed, seconds: 18f);
        // A right turn raises the yaw from 0 to 180, where it wraps to -180 and climbs back to 0.
        // This wait ends at about -170, after some 190 degrees of turn, and the one below at about
        // -8, after some 352. Without this one, a slight drift to -1 at the start would pass for a
        // finished circle.
        pilot.Fly(pitch: 9f, bank, until: () => body.Velocity.Yaw is < -10f and > -170f, seconds: 25f);
        game.Picture("circling");
        pilot.Fly(pitch: 9f, bank, until: () => body.Velocity.Yaw is > -8f and < 0f, seconds: 25f);
        pilot.Fly(pitch: 0f, bank: 0f, until: () => MathF.Abs(pilot.Bank) < 3f, seconds: 3f);
        Assert.InRange(body.Position.Y, 80f, 320f);
        Assert.False(game.Sees("STALL"));

        game.Hold(Key.Q, seconds: 1.6f);
        // With the throttle taken back by Q, holding the nose 25 degrees up bleeds off speed until
        // the warning shows.
        pilot.Fly(pitch: 25f, bank: 0f, until: () => game.Sees("STALL"), seconds: 12f);
        game.Picture("stall");

        // The nose drops again even in a flat fall, with hardly any air from ahead.
        (body.Rotation, body.Velocity, body.AngularVelocity) = (Quaternion.FromAngles(-60f, 0f, 0f), Vector3.Down * 8f, Vector3.Zero);
        // The plane was just set 60 degrees nose up, so the first error is -30 - 60 = -90 and W
        // goes down. Losing the warning is not enough: it must also be flying forwards faster than
        // it stalls.
        pilot.Fly(pitch: -30f, bank: 0f, until: () => !game.Sees("STALL") && body.Velocity.Z > plane.AircraftActor.stallSpeed, seconds: 6f);

        // Back on the approach, to spare the test a second circuit.
        (body.Position, body.Rotation) = (new Vector3(0f, 25f, -440f), Quaternion.Identity);
        (body.Velocity, body.AngularVelocity) = (Vector3.Forward * 1.6f * plane.AircraftActor.stallSpeed, Vector3.Zero);
        game.Hold(Key.E, seconds: 0.4f);
        pilot.Fly(pitch: -3f, bank: 0f, until: plane.AircraftActor.getIsGrounded, seconds: 15f);
        game.RunUntil(() => game.Sees("Touch") || game.Sees("Hit!"), seconds: 2f);
        game.Hold(Key.Q, seconds: 1f);

        // It touches down well above its stalling speed, and may skip and float a long way.
        pilot.Fly(pitch: 0f, bank: 0f, until: plane.AircraftActor.getIsGrounded, seconds: 10f);
        game.RunUntil(() => body.Velocity.Length() < 0.2f, seconds: 10f);
        Assert.False(plane.IsExploded);
        // A tolerance of 0.01 allows a lean of about 8 degrees, so a plane resting on a wingtip or
        // its nose fails.
        Assert.Equal(1f, plane.Transform.Up.Y, 0.01f);
    }

    /// <summary>Holds an attitude by tapping keys, as a player does.</summary>
    private sealed class KeyboardPilot(PlayedGame game, Aircraft plane)
    {
        /// <summary>
        /// Keys are reconsidered only this often, and each choice is held for the whole interval.
        /// </summary>
        private const float ReactionSeconds = 0.1f;

        /// <summary>
        /// The sign is turned so that a lean to the right is positive: an Angles.Z of -55 reads as
        /// a bank of 55. Pitch does the same, so that nose up is positive.
        /// </summary>
        public float Bank => -Maths.DeltaAngle(0f, plane.Transform.Angles.Z);

        private float Pitch => -Maths.DeltaAngle(0f, plane.Transform.Angles.X);

        public void Fly(float pitch, float bank, Func<bool> until, float seconds)
        {
            // The goal is tested before the deadline and before any key is touched, so a goal
            // already met returns at once. Running out of time fails the test with the attitude
            // and speed in the message.
            for (float end = Clock.Time + seconds; !until(); game.Run(ReactionSeconds))
            {
                Assert.True(Clock.Time < end,
                    $"At {plane.Transform.Position}, pitch {Pitch}, bank {Bank}, {plane.AircraftActor.getSpeed()}");
                Correct(pitch - Pitch, 2f, Key.S, Key.W);
                // A steep bank gets more slack than level flight. For a bank of 55, D is down
                // below 49, A is down above 61, and both are up in between.
                Correct(bank - Bank, bank == 0f ? 2f : 6f, Key.D, Key.A);
            }

            // Lets go of the stick, so that the last correction does not carry on into whatever
            // the scenario does next.
            Array.ForEach([Key.W, Key.A, Key.S, Key.D], game.KeyUp);
        }

        private static void Correct(float error, float tolerance, Key more, Key less)
        {
            // Both keys are set on every call, which releases one that is no longer needed. With a
            // positive tolerance they can never be down together.
            InputQueue.Key(more, error > tolerance);
            InputQueue.Key(less, error < -tolerance);
        }
    }
}
