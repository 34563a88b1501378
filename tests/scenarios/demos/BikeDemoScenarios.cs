/*
 * Rides the two kinds of bike in one demo scene and checks that the rider stays attached, is
 * thrown in a crash and can mount again. Both scenarios pick a bike by its button first, and then
 * look up the one controller they use. AssertHoldsOn serves both: it compares each IK limb with
 * its target.
 */
namespace Tarnwick.Scenarios.Demos;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Testing;
using Wendleby;

public sealed class BikeDemoScenarios
{
    [Scenario("demo-bike")]
    public void TheRiderHoldsOnIsThrownAndRemounts()
    {
        using var game = PlayedGame.StartAt("bike-demo");
        game.WaitFor("Choose a bike");
        game.Hold([Key.W, Key.N], 1f);
        game.Picture("choice");
        // Keys held while the choice is open must not move the waiting bikes.
        Assert.All(Scene.FindAll<RB_Controller>(), waiting => Assert.InRange(waiting.Transform.Position.Z, -0.1f, 0.1f));
        game.Click("Motocross");
        RB_Controller bike = Scene.Find<RB_Controller>()!;
        Transform hips = bike.GetInChildren<RagdollManager>()!.Transform;
        // The seat is remembered in local coordinates before the ride, so the remounted rider can
        // be compared with it wherever the bike then stands.
        Vector3 saddle = hips.LocalPosition;

        game.KeyDown(Key.W);
        game.RunUntil(() => bike.Transform.Position.Z > 62f, 12f);
        game.Picture("jump");
        AssertHoldsOn(bike);
        game.RunUntil(() => bike.isCrashed, 8f);
        game.KeyUp(Key.W);
        Assert.InRange(bike.Transform.Position.Z, 115f, 121f);
        game.Run(0.3f);
        game.Picture("thrown");
        game.Run(2.5f);
        game.Picture("fallen");

        // Behind the bales. How far depends on how the legs catch on them.
        Assert.True(hips.Position is { Y: < 0.5f, Z: > 120.5f }, $"{hips.Position}");

        // The rider lies right beside the bales, where the bike would crash again.
        Vector3 lying = hips.Position;
        game.Press(Key.F);
        game.Run(1.5f);
        Assert.False(bike.isCrashed);
        // The place must come from the hips before F is pressed, because remounting moves them
        // along with the bike.
        VectorAssert.Near(lying.Horizontal, bike.Transform.Position.Horizontal, within: 3f);
        VectorAssert.Near(saddle, hips.LocalPosition);
        AssertHoldsOn(bike);
    }

    [Scenario("demo-bicycle")]
    public void FeetFollowThePedalsAndALowBarUnseatsTheRider()
    {
        using var game = PlayedGame.StartAt("bike-demo");
        game.Click("Bicycle");
        RB_Controller bike = Scene.Find<RB_Controller>()!;
        PedalManager pedals = bike.Require<PedalManager>();
        Transform crank = pedals.pedalRotationOBJ.Transform;
        bike.Transform.Position = new Vector3(24f, 0f, 15f);

        game.Hold(Key.W, 2.5f);
        InputQueue.MouseMovedBy(new Vector2(-1800f, 400f));
        game.Run(0.4f);
        game.Picture("pedalling");
        Quaternion coasting = crank.LocalRotation;
        game.Run(0.2f);
        // Without throttle the crank must stand still between the two readings. The comparison
        // with Identity proves that it had turned before, so a crank that never moves fails too.
        Assert.True(coasting == crank.LocalRotation && coasting != Quaternion.Identity);
        Assert.True(pedals.pedals[0].Transform.Up.Y > 0.98f);
        AssertHoldsOn(bike);

        game.KeyDown(Key.W);
        game.RunUntil(() => bike.isCrashed, 8f);
        // The ride began at Z 15, so the bar is met after about 25 m.
        Assert.InRange(bike.Transform.Position.Z, 39f, 41f);
    }

    private static void AssertHoldsOn(RB_Controller bike) =>
        Assert.All(bike.GetAllInChildren<IK>(), limb => VectorAssert.Near(limb.target!.Position, limb.Transform.Position, within: 0.05f));
}
