/*
 * Flies the flight demo by simulated input and checks the physics against what the cameras and the
 * HUD show. One scenario moves through the craft with the digit keys, looking up the component it
 * needs after each switch, since the scene then holds a different craft. The other stays with the
 * jet through take-off, gear, crash and recovery. Most waits are conditions with a time limit, so
 * a craft that fails to respond fails the scenario.
 */
namespace Tarnwick.Scenarios.Demos;

using Corvane;
using Corvane.AircraftPhysics;
using HelicopterPhysics.Cameras;
using HelicopterPhysics.Mechanics.Rotors;
using HelicopterPhysics.Physics;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Testing;

public sealed class FlightDemoScenario
{
    [Scenario("demo-flight")]
    public void EachAircraftFliesUnderItsOwnCamera()
    {
        using var game = PlayedGame.StartAt("flight-demo");
        game.WaitFor("Stunt plane");
        game.Run(0.2f);
        FlightScript plane = Scene.Find<Aircraft>()!;
        game.Drag("Throttle lever", new Vector2(0f, 200f));
        game.RunUntil(() => plane.getForwardSpeed() > 27f, 15f);
        game.Hold(Key.S, 0.6f);
        game.Run(1.5f);
        game.Picture("plane");
        Assert.True(plane.getAltitude() > 3f && Scene.Find<AircraftHudArrowIndicator>()!.arrow!.Offset.Y > 3f, $"{plane.getAltitude()}");

        game.Press(Key.Digit2);
        game.Press(Key.R);
        game.Press(Key.C);
        game.Run(0.5f);
        game.Picture("jet");
        // One press of R is expected to give exactly a quarter of forward input, which is why
        // TakeOff below presses it four times.
        Assert.Equal(0.25f, Scene.Find<Aircraft>()!.getInputForce().Z);

        game.Press(Key.Digit3);
        HeliFollowCamera chase = Scene.Find<HeliFollowCamera>()!;
        game.Hold(Key.E, 5.5f);
        game.Hold(Key.W, 1.5f);
        game.Picture("chased");
        // In the helicopter's own space a negative Z is behind it, so the camera must trail by
        // more than 10.
        Assert.True(chase.Rb.Position.Y > 3f && chase.Rb.Transform.PointToLocal(chase.Transform.Position).Z < -10f, $"{chase.Rb.Position}");

        game.Press(Key.Digit4);
        AdvancedHeliCamera watcher = Scene.Find<AdvancedHeliCamera>()!;
        Vector3 stand = watcher.Transform.Position.Horizontal;
        game.Hold(Key.E, 5.5f);
        game.Picture("watched");
        // While the helicopter climbs, this camera must keep its spot on the ground and match the
        // height plus its own Height.
        VectorAssert.Near(stand + Vector3.Up * (watcher.Rb.Position.Y + watcher.Height), watcher.Transform.Position, within: 0.3f);
        game.Hold(Key.W, 2.5f);
        // Forward flight has to pull the camera along: the gap may exceed MaxDistance by up to 5,
        // but not grow without end.
        Assert.InRange((watcher.Rb.Position - watcher.Transform.Position).Horizontal.Length(), watcher.MaxDistance, watcher.MaxDistance
            + 5f);

        Assert.InRange(Scene.Find<Torque>()!.Require<Body>().AngularVelocity.Y, 1f, 1.4f);
        Assert.True(Scene.Find<Forces>()!.Transform.Up is { X: > 0.05f, Y: > 0.9f });

        game.Press(Key.Digit5);
        watcher.Rb.GetInChildren<HeliMainRotor>()!.Detach(DetachType.Tear);
        // E stays down with no set duration, so the fall below 2 has to happen although the climb
        // key is still held.
        game.KeyDown(Key.E);
        game.RunUntil(() => watcher.Rb.Position.Y < 2f, 15f);
    }

    [Scenario("demo-flight-systems")]
    public void TheJetFoldsItsGearExplodesAndFliesAgain()
    {
        using var game = PlayedGame.StartAt("flight-demo");
        game.WaitFor("Stunt plane");
        game.Press(Key.Digit2);
        // The second TakeOff reads this same reference, so recovery has to revive this very
        // object.
        Aircraft jet = Scene.Find<Aircraft>()!;
        TakeOff();
        game.Press(Key.G);
        game.Run(1.7f);
        game.Picture("gear-up");
        Assert.True(game.Sees("UP") && jet.getFuel() < 1f);
        Assert.All(jet.wheels, wheel => Assert.False(wheel.IsEnabled));
        game.Click("Gear");
        // The wheels return with a delay: straight after the click the first is still disabled,
        // and it must be enabled within 2 seconds.
        Assert.False(jet.wheels[0].IsEnabled);
        game.RunUntil(() => jet.wheels[0].IsEnabled, 2f);
        game.Run(0.2f);
        game.Press(Key.G);

        InputQueue.PadStick(PadStick.LeftStick, Vector2.UnitY);
        // Forward.Y below -0.6 means a nose about 37 degrees under the horizon. The stick keeps
        // its value until it is set again, so it is centred by hand afterwards.
        game.RunUntil(() => jet.Transform.Forward.Y < -0.6f, 5f);
        InputQueue.PadStick(PadStick.LeftStick, Vector2.Zero);
        game.RunUntil(() => jet.isDamaged, 15f);
        game.Run(0.5f);
        game.Picture("crashed");
        Assert.Equal((false, false, false), (jet.IsEnabled, jet.EngineAS!.IsPlaying, game.Sees("km/h")));

        game.Press(Key.Space);
        game.Run(1f);
        game.Picture("recovered");
        TakeOff();

        void TakeOff()
        {
            // Throttle comes first and the pull on S waits for a speed above 40, so the climb to
            // 15 starts with flying speed.
            for (int notch = 0; notch < 4; notch++)
                game.Press(Key.R);

            game.RunUntil(() => jet.getForwardSpeed() > 40f, 15f);
            game.Hold(Key.S, 0.5f);
            game.RunUntil(() => jet.getAltitude() > 15f, 8f);
        }
    }
}
