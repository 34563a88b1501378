/*
 * Runs a routine while enabled, in which each pass gathers the bodies in range, reports those not
 * yet in the detected list, and then reports and removes those no longer found. The detected list
 * outlives disabling, so the first pass after enabling again reports only what changed meanwhile.
 */
using Tarnwick.Engine.Physics;

/// <summary>Looks now and then which bodies are within a sphere, and reports those that came and went.</summary>
public sealed class RangeSensor : Component
{
    [Authored] internal float _sensePeriod = 0.1f;
    [Authored] internal float _radius = 1f;
    /// <summary>
    /// Counts colliders, not bodies: a body with three colliders in range takes three places.
    /// </summary>
    [Authored] internal int _bufferSize = 10;

    private readonly List<Body> _detected = [];
    private readonly List<Body> _inRange = [];
    private Collider[] _collidersBuffer = [];
    private Routine? _sensing;
    private bool _wasEnabledBefore;

    public event Action<Body>? ObjectDetected;

    public event Action<Body>? ObjectLost;

    /// <summary>Follows the loss of a body that was destroyed.</summary>
    public event Action? ObjectDelected;

    public IReadOnlyList<Body> DetectedRigidbodies => _detected;

    protected override void WhenEnabled()
    {
        _collidersBuffer = new Collider[_bufferSize];
        _sensing = StartRoutine(KeepSensing(_wasEnabledBefore ? Wait.Seconds(_sensePeriod) : Wait.NextFrame));
        _wasEnabledBefore = true;
    }

    protected override void WhenDisabled() => _sensing?.Stop();

    private IEnumerator<Wait> KeepSensing(Wait untilFirstPass)
    {
        yield return untilFirstPass;
        while (true)
        {
            FindBodiesInRange();
            ReportArrivals();
            ReportLosses();
            yield return Wait.Seconds(_sensePeriod);
        }
    }

    private void FindBodiesInRange()
    {
        _inRange.Clear();
        int count = Overlap.Sphere(Transform.Position, _radius, _collidersBuffer);
        // Only the first count places belong to this pass; the rest may still hold colliders from
        // an earlier one.
        foreach (Collider collider in _collidersBuffer.AsSpan(0, count))
            _inRange.AddIfNotNull(collider.Body);
    }

    private void ReportArrivals()
    {
        foreach (Body body in _inRange)
        {
            if (_detected.Contains(body))
                continue;

            // Added before the next look at _inRange, where a body with several colliders appears
            // several times, so that it is reported once.
            _detected.Add(body);
            ObjectDetected?.Invoke(body);
        }
    }

    private void ReportLosses()
    {
        foreach (Body body in _detected)
        {
            if (_inRange.Contains(body))
                continue;

            ObjectLost?.Invoke(body);
            if (!body.IsAlive())
                ObjectDelected?.Invoke();
        }

        // Removal waits until the loop is over, since changing a list inside its own foreach
        // throws. Listeners to a loss therefore still find the body among the detected ones.
        _detected.RemoveAll(body => !_inRange.Contains(body));
    }
}
