/*
 * Drives motorbikes through a played game on the "Plane" scene and checks how they ride, crash,
 * tip over and are picked up again. Each test owns its game, mounts or parks a bike, holds keys or
 * sets physics state for a stretch of game time, then asserts on the transform, the velocity or
 * the driver. Ride is the common course for two bikes at different time steps. Within a test each
 * stage starts from the state the last one left, so the order of holds and checks matters.
 */
namespace Tarnwick.Scenarios.Driving;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

public sealed class MotorbikeScenarios
{
    [Scenario("motorbike-ride")]
    public void ItStaysUpToTopSpeedLeansInTurnsAndStops() => Ride(Motorbikes.Racer, Clock.DefaultStep, topSpeed: 40f);

    [Fact]
    public void SoDoesTheDirtBikeAtTheLongStep() => Ride(Motorbikes.Scrambler, 1f / 30f, topSpeed: 27f);

    [Scenario("motorbike-stunts")]
    public void ACrashThrowsTheRiderOnceButAWheelieAndAFlatLandingDoNot()
    {
        using var game = PlayedGame.StartIn("Plane");
        Bike bike = game.GetInto<Bike>(Motorbikes.Scrambler);
        (Humanoid rider, Body body, int throws) = (bike.DriverData!.Humanoid, bike.Require<Body>(), 0);
        bike.DriverOutBySelf += () => throws++;
        game.Hold([Key.W, Key.Q], seconds: 2.5f);
        game.Photograph("wheelie", bike, new Vector3(4.5f, 0.8f, 1.5f), at: Vector3.Up * 0.3f);
        Assert.InRange(bike.Transform.Forward.Y, 0.2f, 0.75f);
        game.Spawn(Playthings.BeachBall, body.Position + Vector3.Right * 12f);
        game.Hold(Key.W, seconds: 1.5f);

        // Raising the body leaves its rotation and velocity alone, which makes a flat drop of 6
        // units that must not unseat the rider.
        body.Position += Vector3.Up * 6f;
        game.Hold(Key.W, seconds: 2f);
        Assert.Same(bike, game.Controlled);

        // WallAt takes a distance from the track's start, so a bike that has got 50 units along
        // gives 60, which is 10 ahead of it.
        TestTrack.WallAt(body.Position.X - TestTrack.Start.X + 10f);
        game.Hold(Key.W, seconds: 1.5f);
        Assert.Equal(1, throws);
        // The rider is already off by now, so this call must not raise the count above 1.
        bike.KnockOutDriver();
        Assert.Same(rider, game.Controlled);
        Assert.Equal((1, true), (throws, bike.IsCrashed));
    }

    [Theory]
    [InlineData(0f, 0.5f)]
    [InlineData(1.15f, 1.25f)]
    public void ALowBarrierThrowsTheRiderOverItAndABeamSweepsHimOff(float bottom, float top)
    {
        using var game = PlayedGame.StartIn("Plane");
        Bike bike = game.GetInto<Bike>(Motorbikes.Racer);
        // The box is centred between its edges: 0 to 0.5 is 0.5 high around 0.25, and 1.15 to 1.25
        // is a beam 0.1 thick around 1.2.
        Vector3 place = TestTrack.Start + new Vector3(40f, (bottom + top) / 2f, 0f);
        TestTrack.Build(Shapes.Box(0.3f, top - bottom, 10f).Wall().At(place));
        game.KeyDown(Key.W);
        game.RunUntil(() => !bike.HasDriver, seconds: 5f);
        game.KeyUp(Key.W);
        game.Run(2f);

        Assert.Null(game.Player.Get<PassesThroughVehicle>());
        // Half of the 0.3 thickness is 0.15, so every bone must end up beyond the far face of the
        // barrier that stands on the ground.
        if (bottom == 0f)
            Assert.All(game.Player.RagdollAnimator.Bones, bone => Assert.InRange(bone.Body.Position.X - place.X, 0.15f, 30f));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(90f)]
    public void ACarKnocksAParkedBikeOver(float yaw)
    {
        using var game = PlayedGame.StartIn("Plane");
        Bike bike = game.Park<Bike>(Motorbikes.Racer);
        // The offset turns with the car's own yaw, so in both cases it starts 8 units off and
        // heads for the bike. At 12 units a second it needs about 0.7 seconds.
        Car car = game.Spawn<Car>(Cars.Hatchback, bike.Transform.Position + Quaternion.FromAngles(0f, yaw, 0f) * new Vector3(0f, 0f, -8f), yaw);
        car.Require<Body>().Velocity = car.Transform.Forward * 12f;
        game.Run(4f);
        Assert.InRange(bike.Transform.Up.Y, -1f, 0.4f);
    }

    [Theory]
    [InlineData(90f)]
    [InlineData(180f)]
    public void AFallenBikeIsPickedUpByItsNextRider(float roll)
    {
        using var game = PlayedGame.StartIn("Plane");
        Bike bike = game.Park<Bike>(Motorbikes.Racer);
        bike.Require<Wendleby.CrashController>().CrashOnce = true;
        game.RunFrames(3);
        bike.Transform.SetPose(bike.Transform.Position + Vector3.Up, Quaternion.FromAngles(0f, 90f, roll));
        game.Run(2.5f);
        Assert.InRange(bike.Transform.Up.Y, -1.01f, 0.4f);

        bike.Drive(new DriverData(game.Player));
        game.Run(2.5f);
        Assert.Equal((false, true), (bike.IsCrashed, bike.HasDriver));
        Assert.Equal(1f, bike.Transform.Up.Y, 0.01f);
    }

    private static void Ride(VehicleEntity kind, float step, float topSpeed)
    {
        using var game = PlayedGame.StartIn("Plane");
        (Clock.Step, game.FrameLength) = (step, step);
        Bike bike = game.GetInto<Bike>(kind);
        Body body = bike.Require<Body>();
        game.Photograph("seated", bike, new Vector3(3.6f, 1.4f, 2f), at: Vector3.Up * 0.3f);
        game.Hold(Key.W, seconds: 9f);
        Assert.InRange(body.Velocity.X, topSpeed - 2f, topSpeed + 1f);
        // An upward component within 0.01 of 1 allows a tilt of about 8 degrees.
        Assert.Equal(1f, bike.Transform.Up.Y, 0.01f);

        game.Hold([Key.W, Key.D], seconds: 1.5f);
        game.Picture("leaning");
        // DeltaAngle wraps the roll to a signed angle: 330 becomes -30, which the minus sign turns
        // into a lean of 30.
        Assert.InRange(-Maths.DeltaAngle(0f, bike.Transform.Angles.Z), 20f, 45f);
        Assert.InRange(Maths.DeltaAngle(90f, body.Velocity.Yaw), 20f, 70f);

        game.KeyDown(Key.S);
        game.RunUntil(() => body.Velocity.Length() < 1f, seconds: 5f);
        game.KeyUp(Key.S);
        game.Run(2f);
        Assert.InRange(body.Velocity.Length(), 0f, 0.1f);
        Assert.Equal(1f, bike.Transform.Up.Y, 0.01f);

        game.KeyDown(Key.W);
        game.Run(1.5f);
        game.Press(Key.F);
        // W stays down after F is pressed, yet the body must lose at least 1 unit of speed in the
        // next 2 seconds.
        float left = body.Velocity.Length();
        game.Run(2f);
        game.KeyUp(Key.W);
        Assert.InRange(body.Velocity.Length(), 0f, left - 1f);
    }
}
