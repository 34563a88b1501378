/*
 * Maps each accepted detection of the sensor to its target frame. Detected offers a detection to
 * TryAccept, and Lost removes it. Both queries follow the sensor's order by distance and look the
 * frames up in the map. Sensor must be set before WhenCreated runs, since the events are
 * subscribed only there.
 */
using System.Diagnostics.CodeAnalysis;
using Tarnwick.Toolkit.Sensors;

/// <summary>The acceptable targets among what a sensor detects. A target is judged when it arrives, and kept until it is lost.</summary>
public sealed class AimTargetFinder : Component
{
    private const int Capacity = 32;

    private readonly List<AimTargetFrame> _sorted = new(Capacity);

    public Sensor? Sensor { get; set; }

    public AimTargetFilter TargetFilter { get; set; } = new();

    public float TargetBaseScore { get; set; }

    public Dictionary<Detection, AimTargetFrame> SignalToTargetDictionary { get; } = new(Capacity);

    public bool HasAnyTarget => SignalToTargetDictionary.Count > 0;

    /// <summary>
    /// The first in the dictionary's own order, which need not be the closest; null when there is
    /// none.
    /// </summary>
    public AimTargetFrame? Target => SignalToTargetDictionary.Values.FirstOrDefault();

    /// <summary>What was turned away before is judged again.</summary>
    public bool TryGetClosestTarget([NotNullWhen(true)] out AimTargetFrame? frame)
    {
        IReadOnlyList<Detection> signals = Sensor?.ByDistance() ?? [];
        for (int i = 0; i < signals.Count; i++)
        {
            // A stored frame is returned without a new filter check. A newly accepted one is
            // stored, so this query can change HasAnyTarget and Target.
            if (SignalToTargetDictionary.TryGetValue(signals[i], out frame) || TryAccept(signals[i], out frame))
                return true;
        }

        // Needed because a failed TryAccept can leave a rejected frame in the out parameter.
        frame = null;
        return false;
    }

    /// <summary>Nearest first. The list is reused by the next call.</summary>
    public List<AimTargetFrame> GetDistanceSortedTargets()
    {
        _sorted.Clear();
        foreach (Detection signal in Sensor?.ByDistance() ?? [])
            _sorted.AddIfNotNull(SignalToTargetDictionary.GetValueOrDefault(signal));
        return _sorted;
    }

    protected override void WhenCreated()
    {
        if (Sensor is null)
        {
            Log.Error("Sensor is null!");
            return;
        }

        Sensor.Detected += SensorOnSignalAdded;
        Sensor.Lost += SensorOnSignalLost;
    }

    private void SensorOnSignalAdded(Detection signal, Sensor sensor)
    {
        if (SignalToTargetDictionary.ContainsKey(signal))
            Log.Error("Add existing Signal attempt!");
        else
            TryAccept(signal, out _);
    }

    private void SensorOnSignalLost(Detection signal, Sensor sensor) => SignalToTargetDictionary.Remove(signal);

    /// <summary>
    /// TryAdd comes last, so only frames that pass the filter are stored.
    /// </summary>
    private bool TryAccept(Detection signal, [NotNullWhen(true)] out AimTargetFrame? frame) =>
        AimTargetFrame.TryFromFirstComponentInParent(signal.Object, out frame, TargetBaseScore)
        && TargetFilter.Match(frame) && SignalToTargetDictionary.TryAdd(signal, frame);
}
