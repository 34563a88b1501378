/*
 * Runs the proving ground once through, from rest to the aftermath, and checks that its exhibits
 * moved as physics demands. The stages depend on each other: the crates must stand before the ball
 * is launched, and the cart must be on the ramp's platform before it brakes.
 */
namespace Tarnwick.Scenarios.Physics;

using Tarnwick.Engine.Physics;

public sealed class PhysicsScenarios
{
    [Scenario("physics")]
    public void TheProvingGroundComesToLife()
    {
        using var engine = TestEngine.Start();
        var ground = new ProvingGround();
        Vector3 ropeStart = ground.RopeWeight.Position;
        engine.Run(0.5f);
        engine.Picture("before");
        Assert.Equal(0, ground.FallenCrates);

        ground.Ball.Velocity = new Vector3(0f, 3.5f, 13f);
        // Pushes 0.5 from the door's middle on the side away from the hinge, giving a lever of 0.6
        // + 0.5 = 1.1.
        ground.Door.Body!.AddForceAt(Vector3.Forward * 35f, ground.Door.Transform.PointToWorld(Vector3.Right * 0.5f), ForceKind.Impulse);
        ground.Cart.Drive(torque: 130f);
        engine.Run(1f);
        engine.Picture("impact");
        Assert.InRange(MathF.Abs(ground.Door.Angle), 45f, 112f);
        Assert.True(ground.RopeWeight.Position.X < ropeStart.X - 2f, "The weight has swung across.");
        // Ten links of 0.28 plus the weight's radius make 2.8 + 0.35 = 3.15, so the joints have
        // neither stretched nor parted.
        Assert.InRange(Vector3.Distance(ground.RopeWeight.Position, ProvingGround.RopeTop), 2.8f, 3.3f);
        Assert.Equal(ProvingGround.ArmSpeed, float.RadiansToDegrees(MathF.Abs(ground.Arm.AngularVelocity.Y)), 5f);

        ground.Look(from: new Vector3(13f, 3f, -4f), at: new Vector3(6f, 1.2f, 2.5f));
        engine.RunUntil(() => ground.Cart.Body.Position.Y > 1.4f);
        engine.Picture("climbing");
        engine.RunUntil(() => ground.Cart.Body.Position.Z > ProvingGround.RampTop + 0.8f);
        ground.Cart.Brake();
        engine.Run(3f);
        ground.LookAtEverything();
        engine.Picture("after");
        Assert.InRange(ground.Cart.Body.Position.Y, ProvingGround.RampHeight, ProvingGround.RampHeight + 1f);
        // The wall holds 6 + 5 + 4 + 3 + 2 = 20 crates.
        Assert.InRange(ground.FallenCrates, 6, 20);
    }
}
