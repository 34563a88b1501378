/*
 * Checks that sensors report a body once when it comes into range and once when it is gone, for
 * both the area and the trigger kind. Listen builds the sensor and copies its Detected and Lost
 * events into two lists, which the tests compare with the crates they placed. Each test has its
 * own engine and lists.
 */
namespace Tarnwick.Toolkit.Tests.Sensors;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

public sealed class SensorTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly List<SceneObject> _detected = [];
    private readonly List<SceneObject> _lost = [];

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABodyIsReportedOnceAndLostHoweverItGoes(bool byTrigger)
    {
        Sensor sensor = Listen(byTrigger);
        // Disabling the sensor must stay last: nothing enables it again, so a later round would
        // detect nothing.
        Action<SceneObject>[] ways =
        [
            crate => crate.Transform.Position = new Vector3(50f, 0f, 0f),
            crate => crate.Destroy(),
            crate => crate.SetActive(false),
            _ => sensor.IsEnabled = false,
        ];

        foreach (Action<SceneObject> leave in ways)
        {
            SceneObject crate = Blocks.Crate(new Vector3(2f, 0f, 0f));
            // Gives the crate's body a second collider in range, which must not cause a second
            // report.
            crate.AddChild("Handle").Add(new SphereCollider { Radius = 0.7f });
            _engine.Run(0.3f);
            Assert.Equal([crate], _detected);
            Assert.Empty(_lost);

            leave(crate);
            _engine.Run(0.3f);
            Assert.Equal([crate], _lost);
            Assert.Empty(sensor.Detections);
            _detected.Clear();
            _lost.Clear();
        }
    }

    /// <summary>
    /// The crate at 7 m is outside the 5 m radius and the one at the centre is ignored, which
    /// leaves those at 2 m and 4 m.
    /// </summary>
    [Fact]
    public void APulseSortsByDistanceSkipsWhatIsIgnoredAndSurvivesAListenerThatClears()
    {
        Sensor sensor = Listen(byTrigger: false);
        (SceneObject far, SceneObject near, SceneObject own) =
            (Blocks.Crate(Vector3.UnitX * 4f), Blocks.Crate(Vector3.UnitX * -2f), Blocks.Crate(Vector3.Zero));
        Blocks.Crate(Vector3.UnitX * 7f);
        sensor.Ignored.Add(own.Transform);
        sensor.Pulse();
        Assert.Equal([near, far], sensor.ByDistance().Select(detection => detection.Object));
        Assert.Same(near.Get<Body>(), sensor.Nearest<Body>());

        sensor.Clear();
        // Runs after the recording listener, since handlers are called in the order they were
        // added. It empties the sensor in the middle of a pulse.
        sensor.Detected += (_, self) => self.Clear();
        sensor.Pulse();
        Assert.Empty(sensor.Detections);
        // Two detections from each pulse make four. The explicit Clear loses the first two, and
        // the clearing listener the other two.
        Assert.Equal((4, 4), (_detected.Count, _lost.Count));
    }

    /// <summary>
    /// The trigger sphere is added before the sensor and has the same 5 m radius as the area
    /// sensor, so both kinds should see the same crates.
    /// </summary>
    private Sensor Listen(bool byTrigger)
    {
        var owner = new SceneObject("Sensor");
        if (byTrigger)
            owner.Add(new SphereCollider { Radius = 5f, IsTrigger = true });

        Sensor sensor = owner.Add<Sensor>(byTrigger ? new TriggerSensor() : new AreaSensor { Radius = 5f });
        sensor.Detected += (detection, _) => _detected.Add(detection.Object);
        sensor.Lost += (detection, _) => _lost.Add(detection.Object);
        return sensor;
    }
}
