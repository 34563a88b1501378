/*
 * Checks helicopters in flight, at rest and in trouble, and also that other parked aircraft and
 * motorbikes stay put. TakeOff boards a helicopter and brings it to a hover, and the flight,
 * attack and wall scenarios carry on from there. Directions follow from the helicopter facing
 * positive X at the start, so W flies it that way. E climbs, Q descends and F gets out.
 */
namespace Tarnwick.Scenarios.Flying;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Driving;

public sealed class HelicopterScenarios
{
    /// <summary>
    /// Time allowed for the rotor to come up to speed after boarding. TakeOff waits only 3 s of it,
    /// 4.5 - 1.5, before it touches a key.
    /// </summary>
    private const float SpoolSeconds = 4.5f;

    [Scenario("flying-showroom")]
    public void AircraftAndMotorbikesStayWhereTheyAreParked()
    {
        using var game = PlayedGame.StartIn("Plane");
        (VehicleEntity Kind, float Size)[] fleet =
        [
            (FlyingContent.Helicopter, 2f), (FlyingContent.Gunship, 2f), (FlyingContent.Plane, 1.8f), (FlyingContent.Jet, 2.1f),
            (Motorbikes.Racer, 0.5f), (Motorbikes.Scrambler, 0.5f),
        ];
        foreach ((VehicleEntity kind, float size) in fleet)
        {
            Vehicle vehicle = game.Park<Vehicle>(kind);
            // The camera moves back in proportion to the size: 2 puts it at (9.2, 4.8, 7.6),
            // looking at (0, 0.75, -0.45).
            game.Photograph(kind.Name.Replace(' ', '-'), vehicle, new Vector3(4.6f, 2.4f, 3.8f) * size,
                at: new Vector3(0f, 0.5f, -0.3f) * (size - 0.5f));
            game.Run(6f);
            Assert.InRange(Vector3.Distance(vehicle.Transform.Position, TestTrack.Start), 0f, 0.1f);
            vehicle.DestroySelf();
            // The frames let the destroyed vehicle leave before the next one is parked on the same
            // spot.
            game.RunFrames(2);
        }
    }

    [Theory]
    [InlineData(Clock.DefaultStep)]
    [InlineData(1f / 30f)]
    public void AircraftStayWhereTheyAreLeftOnASlope(float step)
    {
        using var game = PlayedGame.StartIn("Plane");
        (Clock.Step, game.FrameLength) = (step, step);
        TestTrack.Build(Structures.Ramp(60f, 7f, 50f, Palette.Blue).At(TestTrack.Start));
        foreach (VehicleEntity kind in new[] { FlyingContent.Plane, FlyingContent.Jet, FlyingContent.Helicopter })
        {
            // Dropped from a little above the ramp, so the 2 s that follow are for landing and
            // settling before any movement is measured.
            Vehicle parked = game.Spawn<Vehicle>(kind, TestTrack.Start + new Vector3(0f, 4f, 25f));
            game.Run(2f);
            Stays(parked);
            // A helicopter has to hold its place three times: untouched, after a short hop with
            // the pilot still aboard, and once the pilot has got out.
            if (parked is Helicopter helicopter)
            {
                game.Board(helicopter);
                game.Run(SpoolSeconds);
                game.Hold(Key.E, seconds: 1f);
                game.Hold(Key.Q, seconds: 6f);
                Stays(helicopter);
                game.Press(Key.F);
                Stays(helicopter);
            }

            parked.DestroySelf();
        }

        void Stays(Vehicle vehicle)
        {
            // Measured afresh on each call, so it limits the creep within 4 s and not the distance
            // from where the vehicle was spawned.
            Vector3 left = vehicle.Transform.Position;
            game.Run(4f);
            Assert.InRange(Vector3.Distance(left, vehicle.Transform.Position), 0f, 0.05f);
        }
    }

    [Scenario("helicopter-flight")]
    public void ItLiftsHoversFliesTurnsAndLands() => Fly(Clock.DefaultStep);

    [Fact]
    public void ItFliesAlikeAtTheLongStep() => Fly(1f / 30f);

    [Scenario("helicopter-attack")]
    public void TheGunshipWrecksWhatItLocksOnAndStopsFiringAndLandsWhenLeft()
    {
        using var game = PlayedGame.StartIn("Plane");
        Helicopter gunship = TakeOff(game, FlyingContent.Gunship);
        Vehicle car = game.Park<Vehicle>(Cars.Van, new Vector3(55f, 0f, 12f));
        game.LookAt(car.Transform.Position);
        // The lock has to settle on the van before the trigger is pulled, or the shots would show
        // nothing about aiming at a locked target.
        game.RunUntil(() => gunship.AttackTargetFrame?.Target == car, seconds: 1f);

        InputQueue.MouseButton(MouseButton.Left, isDown: true);
        game.Run(0.6f);
        game.Picture("attack");
        game.RunUntil(() => car.IsExploded, seconds: 6f);
        Assert.False(gunship.IsExploded);

        int shots = 0;
        // The mouse button is still down here. Counting starts only after the pilot has left, so
        // any shot counted was fired by an empty gunship.
        game.Press(Key.F);
        gunship.GetRangeWeapons().First().Shoted += _ => shots++;
        game.Run(0.5f);
        Assert.Equal(0, shots);
        // Nobody is at the controls any more, so it has to come down by itself from its hover.
        game.RunUntil(() => gunship.Transform.Position.Y < 0.05f, seconds: 25f);
    }

    [Fact]
    public void WhileItWaitsForAPilotItIsStillAndSilentAndThenItLiftsOffAtOnce()
    {
        using var game = PlayedGame.StartIn("Plane");
        Helicopter helicopter = game.Park<Helicopter>(FlyingContent.Helicopter);
        game.Run(4f);
        Assert.Equal(0f, helicopter.HelicopterSound.Pitch);
        Assert.InRange(helicopter.MainRotorController.Require<Body>().AngularVelocity.Length(), 0f, 0.1f);

        game.Board(helicopter);
        game.KeyDown(Key.E);
        // Only 1 s is allowed, far less than SpoolSeconds: the still rotor of a waiting helicopter
        // must not cost its pilot a spool-up.
        game.RunUntil(() => helicopter.Transform.Position.Y > 1f, seconds: 1f);
    }

    [Fact]
    public void AWallBreaksTheRotorOffAndItFalls()
    {
        using var game = PlayedGame.StartIn("Plane");
        Helicopter helicopter = TakeOff(game, FlyingContent.Helicopter);
        // The wall stands 9 m ahead, across the path that W takes.
        TestTrack.Build(Shapes.Box(2f, 60f, 40f).Matte(Palette.Concrete).Wall().At(TestTrack.Start + new Vector3(9f, 30f, 0f)));
        game.KeyDown(Key.W);
        game.RunUntil(() => helicopter.MainRotorController.Detached, seconds: 4f);
        // E asks for full climb while W is still down. Without its rotor the helicopter must sink
        // all the same, from a hover that TakeOff has checked to be at least 10 m up.
        game.KeyDown(Key.E);
        game.RunUntil(() => helicopter.Transform.Position.Y < 2.5f, seconds: 4f);
    }

    [Fact]
    public void DeletingWhatIsBeingDrivenGivesThePlayerTheirBodyBack()
    {
        using var game = PlayedGame.StartIn("Plane");
        foreach (VehicleEntity kind in new[] { FlyingContent.Gunship, FlyingContent.Jet, Motorbikes.Racer })
        {
            Vehicle vehicle = game.GetInto<Vehicle>(kind);
            // Remembered beforehand, because the vehicle that knows its driver is about to be
            // destroyed.
            Humanoid driver = vehicle.DriverData!.Humanoid;
            vehicle.DestroySelf();
            game.Run(1f);
            Assert.Same(driver, game.Controlled);
        }
    }

    private static Helicopter TakeOff(PlayedGame game, VehicleEntity kind)
    {
        Helicopter helicopter = game.GetInto<Helicopter>(kind);
        game.Run(SpoolSeconds - 1.5f);

        // In a hurry one key goes down before the other is up.
        game.KeyDown(Key.Q);
        // For a moment both keys are down, and releasing Q must not cancel the climb that E has
        // begun.
        game.KeyDown(Key.E);
        game.KeyUp(Key.Q);
        game.Run(2f);
        game.KeyUp(Key.E);
        // With no key held the climb has to die away, and the height check then shows that it
        // neither drifted on upwards nor sank back.
        game.Run(4f);
        Assert.InRange(helicopter.Transform.Position.Y, 10f, 18f);
        return helicopter;
    }

    private static void Fly(float step)
    {
        using var game = PlayedGame.StartIn("Plane");
        (Clock.Step, game.FrameLength) = (step, step);
        Helicopter helicopter = TakeOff(game, FlyingContent.Helicopter);
        Body body = helicopter.Require<Body>();
        Vector3 hover = body.Position;
        game.Run(5f);
        // Five seconds with no keys held: it must hover on its own with hardly any drift.
        Assert.InRange(Vector3.Distance(hover, body.Position), 0f, 0.7f);
        Assert.InRange(helicopter.MainRotorController.Require<Body>().AngularVelocity.Y, 15f, 35f);
        Assert.False(game.Sees("Fire"));

        game.Hold(Key.W, seconds: 4f);
        game.Photograph("cruising", helicopter, new Vector3(8f, 5f, 8f), at: Vector3.Up);
        Assert.InRange(body.Velocity.X, 16f, 26f);
        // Flying forwards must not cost or gain more than 2 m against the height of the hover.
        Assert.InRange(body.Position.Y - hover.Y, -2f, 2f);
        game.Hold([Key.W, Key.A], seconds: 1.5f);
        game.Picture("turning");
        // It started out facing yaw 90, so the difference is the turn itself, with left as
        // negative: a heading of 20 gives -70.
        Assert.InRange(Maths.DeltaAngle(90f, helicopter.Transform.Forward.Yaw), -100f, -45f);

        // Hands off first, so that it loses its forward speed before it is set down.
        game.Run(3f);
        game.Hold(Key.Q, seconds: 4f);
        game.Run(1f);
        Assert.InRange(body.Position.Y, -0.05f, 0.1f);
        Assert.False(helicopter.MainRotorController.Detached || helicopter.SubRotorController.Detached);
    }
}
