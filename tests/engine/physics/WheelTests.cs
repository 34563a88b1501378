/*
 * Checks wheel colliders on a four-wheeled car against figures worked out from its mass and
 * geometry. The constructor sets the car on flat ground for every test; the tests then change
 * load, torque, steering, brakes or slope, and read the results through the wheel hits and the
 * body. The order of _wheels follows the hubs, and tests rely on it by index.
 */
namespace Tarnwick.Engine.Tests.Physics;

using Tarnwick.Engine.Physics;

public sealed class WheelTests : PhysicsFixture
{
    private const float CarMass = 1200f;

    private readonly BoxCollider _ground;
    private readonly Body _car;

    /// <summary>Front left, front right, rear left, rear right.</summary>
    private readonly List<WheelCollider> _wheels;

    public WheelTests()
    {
        _ground = Ground();
        _car = Block(Vector3.Up * 0.65f, new Vector3(2.2f, 0.6f, 4f)).SceneObject.Add(new Body { Mass = CarMass });
        Vector3[] hubs = [new(-1f, 0f, 1.5f), new(1f, 0f, 1.5f), new(-1f, 0f, -1.5f), new(1f, 0f, -1.5f)];
        // Spin damping is off, so that only torque and the tyres change a wheel's spin and the
        // figures below hold.
        _wheels = [.. hubs.Select(hub => _car.SceneObject.AddChild("Wheel", hub).Add(new WheelCollider { SpinDamping = 0f }))];
    }

    [Theory]
    [MemberData(nameof(StepLengths))]
    public void AtRestTheWheelsShareTheWeightSitAtTheirTargetAndDoNotSlip(float step)
    {
        UseStep(step);
        // A trigger whose top is 0.1 m above the ground. The wheels must pass through it and name
        // the ground as what they stand on.
        Block(Vector3.Zero, new Vector3(9f, 0.2f, 9f)).IsTrigger = true;
        _car.CenterOfMass = Vector3.Forward * 0.5f;
        _car.Position += Vector3.Up;
        Engine.Run(4f);

        Assert.True(_car.IsSleeping);
        Assert.Equal(0.65f, _car.Position.Y, 0.005f);
        // The centre of mass is 2 m ahead of the rear axle on a wheelbase of 3 m, so the front
        // bears 2/3 of 1200 kg, 400 on each wheel, and the rear 200 on each.
        foreach ((WheelCollider wheel, float kilograms) in _wheels.Zip([400f, 400f, 200f, 200f]))
        {
            Assert.True(wheel.TryGetGround(out WheelHit hit));
            Assert.Equal(kilograms * Gravity, hit.Load, 30f);
            Assert.Equal((_ground, 0f, 0f, 0f), (hit.Collider, hit.ForwardSlip, hit.SidewaysSlip, wheel.Rpm));
            Assert.Equal(0.5f, wheel.WorldPose.Position.Y, 0.005f);
        }

        // The car is asleep here, so losing the ground has to wake it. In one second it falls
        // about 4.9 m.
        _ground.IsEnabled = false;
        Engine.Run(1f);
        Assert.True(_car.Position.Y < -3f);
    }

    [Theory]
    [MemberData(nameof(StepLengths))]
    public void TorqueAcceleratesSteeringTurnsAndBrakesLockWithTheRightSignsOfSlip(float step)
    {
        UseStep(step);
        _wheels.ForEach(wheel => wheel.MotorTorque = 310f);
        Engine.Run(4f);

        // 2480 N at the tyres move 1200 kg, and four wheels that take 10 kg each to spin up.
        Near(Vector3.Forward * 8f, _car.Velocity, 0.1f);
        Assert.InRange(HitOf(2).ForwardSlip, 0.01f, 0.15f);
        // A driven tyre turns faster than the road by its slip. At 8 m/s and a radius of 0.5 m
        // that is 16 rad/s, or 153 rpm, before slip is added.
        Assert.Equal(8f * (1f + HitOf(2).ForwardSlip) / 0.5f * 60f / MathF.Tau, _wheels[2].Rpm, 3f);

        _wheels.ForEach(wheel => wheel.MotorTorque = 0f);
        _wheels[0].SteerAngle = _wheels[1].SteerAngle = 10f;
        Engine.Run(1.5f);
        // A car steered at the front turns at v * tan(angle) / wheelbase; the hubs are 3 m apart.
        Assert.Equal(_car.Velocity.Length() * MathF.Tan(float.DegreesToRadians(10f)) / 3f, _car.AngularVelocity.Y, 0.05f);
        Assert.InRange(HitOf(2).SidewaysSlip, -0.2f, -0.01f);

        _wheels.ForEach(wheel => wheel.BrakeTorque = 5000f);
        Engine.Run(0.2f);
        Assert.Equal(0f, _wheels[0].Rpm);
        // A slip of -1 means a wheel that stands still while the car moves on.
        Assert.Equal(-1f, HitOf(0).ForwardSlip, 0.01f);
        Engine.Run(3f);
        Near(Vector3.Zero, _car.Velocity, 0.01f);
    }

    [Theory]
    [InlineData(0.02f, 0f)]
    [InlineData(1f / 30f, 0f)]
    [InlineData(0.02f, 70f)]
    public void ABrakedCarHoldsOnASlopeAndRollsWhenReleased(float step, float heading)
    {
        UseStep(step);
        _car.Transform.Angles = Vector3.Up * heading;
        // The heading is set first, as setting the angles afterwards would undo the tilt. Ground
        // and car then turn about the same point and axis, which keeps the car on the slope.
        _ground.Transform.TurnAround(Vector3.Zero, Vector3.Right, 20f);
        _car.Transform.TurnAround(Vector3.Zero, Vector3.Right, 20f);
        _wheels.ForEach(wheel => wheel.BrakeTorque = 2000f);
        Engine.Run(3f);

        Vector3 parked = _car.Position;
        for (int frame = 0; frame < 10f / step; frame++)
        {
            // Kept awake, the car must be held by its tyres and not by sleep.
            _car.WakeUp();
            Engine.RunFrames();
        }

        Near(parked, _car.Position, 0.005f);
        // Without waking, the car may now fall asleep, and releasing the brakes must still set it
        // rolling.
        Engine.Run(2f);
        _wheels.ForEach(wheel => wheel.BrakeTorque = 0f);
        Engine.Run(1f);
        // The part of gravity that acts along the car's heading. At heading 0 it is 3.36 m/s², and
        // after one second the speed is 3.36 * 1200 / 1240 = 3.25 m/s; the 40 kg stand for the
        // spin of four wheels.
        float pull = Gravity * MathF.Sin(float.DegreesToRadians(20f)) * MathF.Cos(float.DegreesToRadians(heading));
        Assert.Equal(pull * CarMass / (CarMass + 40f), _car.Velocity.Length(), 0.15f);
    }

    [Fact]
    public void InTheAirAWheelHangsLowAndSpinsUpByItsOwnInertia()
    {
        (_car.UsesGravity, _car.Position, _wheels[0].MotorTorque) = (false, Vector3.Up * 5f, -25f);
        Engine.RunSteps(50);

        // 25 N m on 2.5 kg m² for a second.
        Assert.False(_wheels[0].IsGrounded);
        Assert.Equal(-10f * 60f / MathF.Tau, _wheels[0].Rpm, 0.1f);
        // The wheel hangs 0.3 m below its hub, twice as far as when the car stands on the ground.
        Near(new Vector3(-1f, 4.7f, 1.5f), _wheels[0].WorldPose.Position);
    }

    /// <summary>
    /// Fails the test if the wheel is off the ground, so callers never read an empty hit.
    /// </summary>
    private WheelHit HitOf(int wheel)
    {
        Assert.True(_wheels[wheel].TryGetGround(out WheelHit hit));
        return hit;
    }
}
