/*
 * Turns a sensor's detections into a list of living, detectable targets filtered by tag, and
 * announces the closest one. Detections and losses change the list at once, while a routine
 * measures again every second, because distances, detectability and destruction can change without
 * a call to the loss handler. These paths all end in SetNearestObject, which prunes the list,
 * picks the winner and raises the event only when the winner differs.
 */
namespace Game.InteractiveSystem;

/// <summary>Collects the targets with the right tags that a sensor finds, and keeps the nearest for a mind to chase.</summary>
public sealed class TargetCollector : SensorListener
{
    private const float RefreshSeconds = 1f;

    private readonly List<ITarget> _catchedObjects = [];
    private Routine? _settingNearest;

    public event Action<ITarget?>? NearestObjectChanged;

    /// <summary>A target needs at least one of these.</summary>
    public List<TargetTag> AllowedTags { get; set; } = [];

    public List<TargetTag> ExceptedTags { get; set; } = [];

    public IReadOnlyList<ITarget> CatchedObjects => _catchedObjects;

    /// <summary>While any target is in reach, one that has left stays the nearest until another is closer.</summary>
    public ITarget? NearestObject { get; private set; }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _settingNearest = StartRoutine(KeepRefreshing());
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _catchedObjects.Clear();
        _settingNearest?.Stop();
        // Raised even when there was no nearest target, so listeners get a null on each disable.
        Announce(null);
    }

    protected override void ItemDetected(SceneObject item)
    {
        if (TargetOf(item) is not { } target || _catchedObjects.Contains(target))
            return;

        // An excepted tag outweighs an allowed one, and an empty AllowedTags lets nothing through.
        // Tags are read only here, so a later change leaves collected targets in the list.
        if (!target.TargetTags.Exists(AllowedTags.Contains) || target.TargetTags.Exists(ExceptedTags.Contains))
            return;

        _catchedObjects.Add(target);
        SetNearestObject();
    }

    protected override void ItemLost(SceneObject item)
    {
        if (TargetOf(item) is { } target && !DetectsMoreOf(item) && _catchedObjects.Remove(target))
            SetNearestObject();
    }

    private static ITarget? TargetOf(SceneObject item) =>
        item.GetInParents<IInteractable>(includeInactive: true)?.GetInteractive<ITarget>();

    private static bool IsUndetectable(ITarget target) => !target.IsAlive() || !target.Detectable || !target.TargetRoot.IsAlive();

    private IEnumerator<Wait> KeepRefreshing()
    {
        while (true)
        {
            SetNearestObject();
            yield return Wait.Seconds(RefreshSeconds);
        }
    }

    private void SetNearestObject()
    {
        _catchedObjects.RemoveAll(IsUndetectable);
        // An empty list gives null. Otherwise the current nearest is the one to beat: if it is 5
        // away, another target at 5 does not replace it, as the comparison is strict.
        ITarget? closest = _catchedObjects.Count > 0 && NearestObject is { } nearest && !IsUndetectable(nearest) ? nearest : null;
        foreach (ITarget target in _catchedObjects)
        {
            if (closest is null || IsCloser(target.TargetRoot, closest.TargetRoot))
                closest = target;
        }

        if (closest != NearestObject)
            Announce(closest);
    }

    private void Announce(ITarget? nearest)
    {
        NearestObject = nearest;
        NearestObjectChanged?.Invoke(nearest);
    }
}
