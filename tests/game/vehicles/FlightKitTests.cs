/*
 * Tests the flight kit's aircraft, its keyboard input and its flare dispenser in a bare test
 * engine. xUnit builds a new instance of the class for each test, so the engine field starts
 * before the test's objects are made and Dispose ends it afterwards. Glider supplies the aircraft
 * for both flight tests, and engine time moves only when a test runs frames or presses keys.
 */
namespace Tarnwick.Gameplay.Tests;

using Corvane;
using Corvane.AircraftPhysics;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Testing;

public sealed class FlightKitTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void RunningDryStopsTheEngineAndSaysSoOnceAndRecoveryRefuels()
    {
        Label line = new SceneObject("Line").Add<Label>();
        new SceneObject("Messages").Add(new HudMsg { msgTxt = line });
        Aircraft model = Glider();
        (model.fuel, model.resetAltitude) = (0.01f, 70f);
        model.setInputForceZ(0.3f);
        _engine.Run(1.5f);
        Assert.Equal((true, 0f, "Out of Fuel!"), (model.getIsBingoFuel(), model.getThrottle(), line.Text));
        // The tank is still empty here, so the cleared label shows that the warning is not raised
        // a second time.
        _engine.Run(2f);
        Assert.Equal("", line.Text);

        model.recoverAttitude();
        Assert.Equal((true, 1f, 70f), (model.getEngineOn(), model.getFuel(), model.getAltitude()));
    }

    [Fact]
    public void TheKitsOwnKeysRollStepTheThrottleAndStopAtTheLastFlap()
    {
        Aircraft model = Glider();
        model.SceneObject.Add(new AircraftInput { flightScript = model });
        int flapMoves = 0;
        model.flapsDelegate += () => flapMoves++;
        // Glider has two flap settings, so the first PageDown steps from 0 to 1 and the second
        // must neither move the flaps nor call the delegate.
        foreach (Key key in new[] { Key.F, Key.R, Key.R, Key.PageDown, Key.PageDown })
            _engine.Press(key);

        _engine.KeyDown(Key.D);
        _engine.RunFrames(2);
        Assert.Equal((new Vector3(0f, 0f, -1f), 0.5f), (model.getInputTorque(), model.getInputForce().Z));
        Assert.Equal((1, 1f, 20f), (flapMoves, model.getFlaps(), model.getFlapsAngle()));
    }

    [Fact]
    public void ANewFiringReplacesTheWavesStillToComeAndOldFlaresStopCounting()
    {
        SceneObject flare = Template.Build(() =>
        {
            var root = new SceneObject("Flare");
            root.Add(new Flare { Rigidbody = root.Add<Body>(), LifeTime = 10f });
            return root;
        });
        var tube = new SceneObject("Tube");
        FlareDispenser dispenser = tube.Add(
            new FlareDispenser
            {
                Prefab = flare,
                WaveCount = 3,
                WaveInterval = 0.5f,
                WaveTransforms = [tube.Transform],
                FlareActiveDuration = 1.7f
            });
        dispenser.ForceFire();
        _engine.Run(0.25f);
        dispenser.ForceFire();
        // The first firing has waves due at 0, 0.5 and 1 s. The second, at 0.25 s, drops the last
        // two and adds waves at 0.25, 0.75 and 1.25 s, which makes four flares. At 2.15 s the
        // flares from 0 and 0.25 s are older than 1.7 s, so two still count.
        _engine.Run(1.9f);
        Assert.Equal((4, 2), (Scene.FindAll<Flare>().Count, dispenser.ActiveFlares.Count));
    }

    private static Aircraft Glider()
    {
        var root = new SceneObject("Glider");
        root.Add<Body>();
        return root.Add(new Aircraft { flaps = [default, new Vector4(0.1f, 0.1f, 999f, 20f)] });
    }
}
