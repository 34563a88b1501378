/*
 * Filters a sensor's detections into a target list without duplicates and picks the nearest.
 * Targets enter through Add, which asks IsWanted, and leave through Drop, after a loss or because
 * they were destroyed. RefreshNearest chooses after each of these and after PassOver, and a
 * routine repeats it at intervals, since movement alone raises no sensor event. NearestTarget
 * changes only in SetNearest, so its event comes only with a real change.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Toolkit.Sensors;

/// <summary>Keeps the list of nearby entities of the wanted kinds, and knows which of them is nearest.</summary>
public sealed class AimTargetsSensor : Component
{
    private const float SecondsToPassOver = 15f;

    [Authored] internal Transform? _selfPositionTarget;
    [Authored] internal Sensor _sensor = null!;

    /// <summary>Skips whatever was made from the owner's own descriptor.</summary>
    [Authored] internal bool _ignoreSelfClones = true;
    /// <summary>
    /// Seconds between two refreshes by the routine.
    /// </summary>
    [Authored] internal float _updateNearestTargetTime;

    private readonly List<IAimTarget> _targets = [];

    /// <summary>Until when each is left alone.</summary>
    private readonly Dictionary<IAimTarget, float> _passedOver = [];
    private Routine? _checkingNearestTarget;
    private InteractableObject? _interactableObject;

    public event Action<IAimTarget>? ObjectFound;

    public event Action<IAimTarget>? ObjectLost;

    public event Action<IAimTarget?>? NearestObjectChanged;

    public Sensor Sensor => _sensor;

    /// <summary>The kinds that are wanted. Set them before activating.</summary>
    public AimTargetTag Tags { get; set; }

    public bool StickmanCheckIsEnabled { get; set; }

    public Guid StickmanCheckStickmanId { get; set; }

    public IAimTarget? NearestTarget { get; private set; }

    public IReadOnlyList<IAimTarget> Targets => _targets;

    public void Activate()
    {
        _sensor.IsEnabled = true;
        // Offers what the sensor already detects; Add refuses anything listed, so activating again
        // adds no duplicates. The array keeps the loop valid if the sensor's own collection
        // changes meanwhile.
        foreach (Detection detection in _sensor.Detections.ToArray())
            Add(detection, _sensor);

        // The old routine is stopped first, so that activating twice does not leave two running.
        _checkingNearestTarget?.Stop();
        _checkingNearestTarget = StartRoutine(KeepRefreshing());
    }

    public void Deactivate()
    {
        _sensor.Clear();
        _sensor.IsEnabled = false;
        _checkingNearestTarget?.Stop();
    }

    /// <summary>Leaves a target alone for a while.</summary>
    public void PassOver(IAimTarget target)
    {
        // A target passed over at time 20 is skipped until 35, and passing it over again restarts
        // the wait. The refresh that follows moves on to the next nearest at once.
        _passedOver[target] = Clock.Time + SecondsToPassOver;
        RefreshNearest();
    }

    public float DistanceTo(IAimTarget target) => Vector3.Distance(Transform.Position, target.MakePosition().Position);

    protected override void WhenEnabled()
    {
        _sensor.Detected += Add;
        _sensor.Lost += Lose;
        // Once parented, the sensor is carried along, and distances are measured from that
        // transform.
        if (_selfPositionTarget is not null && Transform.Parent != _selfPositionTarget)
        {
            Transform.SetParent(_selfPositionTarget);
            Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }

        // Looked up after the move, because the new parent decides which entity counts as the
        // owner.
        _interactableObject = GetInParents<InteractableObject>();
    }

    protected override void WhenDisabled()
    {
        _sensor.Detected -= Add;
        _sensor.Lost -= Lose;
        _checkingNearestTarget?.Stop();
    }

    private static InteractableObject? EntityOf(Detection detection) =>
        detection.Object.IfAlive()?.Get<InteractableTrigger>()?.InteractableObject.IfAlive();

    private void Add(Detection detection, Sensor sensor)
    {
        if (EntityOf(detection) is not { } candidate || _targets.Contains(candidate) || !IsWanted(candidate))
            return;

        _targets.Add(candidate);
        ObjectFound?.Invoke(candidate);
        RefreshNearest();
    }

    private bool IsWanted(InteractableObject candidate)
    {
        if (candidate == _interactableObject || (_ignoreSelfClones && candidate.ResourceID == _interactableObject?.ResourceID))
            return false;

        if (StickmanCheckIsEnabled && candidate is Humanoid { IsStickman: true } other && other.StickmanId == StickmanCheckStickmanId)
            return false;

        // One shared flag is enough, and with no Tags set nothing is wanted. The status is read
        // only on entry, so a later change of tags does not remove a listed target.
        return (((IAimTarget)candidate).MakeStatus().Tags & Tags) != 0;
    }

    private void Lose(Detection detection, Sensor sensor)
    {
        // A destroyed object leads to no entity; the refresh below finds destroyed targets in the
        // list itself.
        if (EntityOf(detection) is { } entity)
            Drop(entity);

        RefreshNearest();
    }

    private void Drop(IAimTarget target)
    {
        // Ends here for a target that is not listed, so ObjectLost follows only for one that was
        // added.
        if (!_targets.Remove(target))
            return;

        // A target that comes back into reach can be chosen at once.
        _passedOver.Remove(target);
        ObjectLost?.Invoke(target);
        // Listeners may get null first and then the replacement, which the next refresh picks.
        if (target == NearestTarget)
            SetNearest(null);
    }

    private void RefreshNearest()
    {
        // Each turn removes the target it found, so the loop ends. Searching afresh each time
        // stays valid even if a listener changes the list.
        while (_targets.Find(static target => !target.IsAlive()) is { } destroyed)
            Drop(destroyed);

        // A target that was never passed over has a time of 0 and so qualifies. MinBy gives null
        // when no target qualifies, which clears the nearest.
        SetNearest(_targets.Where(target => Clock.Time >= _passedOver.GetValueOrDefault(target)).MinBy(DistanceTo));
    }

    private void SetNearest(IAimTarget? target)
    {
        if (target == NearestTarget)
            return;

        NearestTarget = target;
        NearestObjectChanged?.Invoke(target);
    }

    private IEnumerator<Wait> KeepRefreshing()
    {
        while (true)
        {
            RefreshNearest();
            yield return Wait.Seconds(_updateNearestTargetTime);
        }
    }
}
