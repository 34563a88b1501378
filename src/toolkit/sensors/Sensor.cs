namespace Tarnwick.Toolkit.Sensors;

using Tarnwick.Engine.Physics;

/// <summary>
/// Keeps track of the objects in some volume. A body is reported once, as the object that carries it, however many colliders it has.
/// An object is lost when it leaves, is hidden or destroyed, and when the sensor is cleared or disabled.
/// </summary>
public abstract class Sensor : Component
{
    private readonly List<Detection> _detections = [];
    private readonly List<Detection> _byDistance = [];
    private readonly List<float> _distances = [];
    private readonly Dictionary<SceneObject, Bounds> _found = [];
    private readonly HashSet<SceneObject> _known = [];
    private readonly Queue<(Detection Detection, bool IsNew)> _reports = new();
    private float _untilPulse;

    public event Action<Detection, Sensor>? Detected;

    public event Action<Detection, Sensor>? Lost;

    /// <summary>False leaves all pulsing to the owner.</summary>
    public bool PulsesByItself { get; set; } = true;

    /// <summary>Real seconds between pulses; 0 is every frame.</summary>
    public float PulseInterval { get; set; } = 0.1f;

    public LayerMask DetectsLayers { get; set; } = LayerMask.All;

    /// <summary>Reports the object of each collider, and not that of its body.</summary>
    public bool ReportsColliders { get; set; }

    /// <summary>Skips colliders that belong to no body, such as scenery.</summary>
    public bool RequiresBody { get; set; }

    /// <summary>Nothing at or below these is detected.</summary>
    public List<Transform> Ignored { get; set; } = [];

    public List<ISensorFilter> Filters { get; set; } = [];

    /// <summary>In the order they were found.</summary>
    public IReadOnlyList<Detection> Detections => _detections;

    /// <summary>Detects now, and reports what changed since the last time.</summary>
    public void Pulse()
    {
        _found.Clear();
        Gather();
        foreach ((SceneObject found, Bounds bounds) in _found)
        {
            if (!PassesFilters(new Detection(found, bounds)))
                _found.Remove(found);
        }

        Reconcile();
    }

    /// <summary>Loses everything. What is still there is detected again by the next pulse.</summary>
    public void Clear()
    {
        _found.Clear();
        Reconcile();
    }

    /// <summary>The detections that still exist, nearest first, in a list that the next call reuses.</summary>
    public IReadOnlyList<Detection> ByDistance()
    {
        _byDistance.Clear();
        _distances.Clear();
        foreach (Detection detection in _detections)
        {
            if (!detection.Object.IsAlive())
                continue;

            float distance = Vector3.DistanceSquared(Transform.Position, detection.Object.Transform.Position);
            int place = _distances.Count;
            while (place > 0 && _distances[place - 1] > distance)
                place--;

            _distances.Insert(place, distance);
            _byDistance.Insert(place, detection);
        }

        return _byDistance;
    }

    /// <summary>The component of that type on the nearest detected object that has one.</summary>
    public T? Nearest<T>()
        where T : class
    {
        ByDistance();
        foreach (Detection detection in _byDistance)
        {
            if (detection.Object.Get<T>() is { } component)
                return component;
        }

        return null;
    }

    /// <summary>Calls <see cref="Offer"/> with each collider that is in the volume now.</summary>
    protected abstract void Gather();

    protected void Offer(Collider collider)
    {
        if (!DetectsLayers.Contains(collider.SceneObject.Layer) || (RequiresBody && collider.Body is null) || IsIgnored(collider.Transform))
            return;

        SceneObject owner = ReportsColliders ? collider.SceneObject : collider.Body?.SceneObject ?? collider.SceneObject;
        _found[owner] = _found.TryGetValue(owner, out Bounds bounds) ? bounds.Including(collider.Bounds) : collider.Bounds;
    }

    protected void PulseSoon() => _untilPulse = 0f;

    protected override void EachFrame()
    {
        _untilPulse -= Clock.RealDeltaTime;
        if (!PulsesByItself || _untilPulse > 0f)
            return;

        _untilPulse = PulseInterval;
        Pulse();
    }

    protected override void WhenDisabled()
    {
        Clear();
        PulseSoon();
    }

    private bool IsIgnored(Transform transform)
    {
        foreach (Transform ignored in Ignored)
        {
            if (ignored.IsAlive() && transform.IsWithin(ignored))
                return true;
        }

        return false;
    }

    private bool PassesFilters(Detection detection)
    {
        foreach (ISensorFilter filter in Filters)
        {
            if (!filter.Process(detection, this))
                return false;
        }

        return true;
    }

    /// <summary>Brings the list up to date before telling anyone, as a listener may well read it, clear it or pulse again.</summary>
    private void Reconcile()
    {
        int kept = 0;
        for (int i = 0; i < _detections.Count; i++)
        {
            Detection detection = _detections[i];
            if (_found.TryGetValue(detection.Object, out Bounds bounds))
            {
                _detections[kept++] = detection with { Bounds = bounds };
                continue;
            }

            _known.Remove(detection.Object);
            _reports.Enqueue((detection, false));
        }

        _detections.RemoveRange(kept, _detections.Count - kept);
        foreach ((SceneObject found, Bounds bounds) in _found)
        {
            if (!_known.Add(found))
                continue;

            _detections.Add(new Detection(found, bounds));
            _reports.Enqueue((_detections[^1], true));
        }

        while (_reports.TryDequeue(out (Detection Detection, bool IsNew) report))
            (report.IsNew ? Detected : Lost)?.Invoke(report.Detection, this);
    }
}
