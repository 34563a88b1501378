/*
 * Keeps a list of the entities in a sensor's reach and picks the nearest of them. The sensor's
 * finds and losses change the list, and each change, like the end of each frame, leads to
 * SetNearestObject, which drops destroyed entities, chooses again, moves the outline and tells the
 * listeners. The repeat after each frame is needed because entities and sensor can move without
 * anything being found or lost.
 */
namespace Game.InteractiveSystem;

/// <summary>Collects the entities that a sensor finds, and outlines the nearest.</summary>
public sealed class InteractableObjectCollector : SensorListener
{
    [Authored] internal bool _highlight = true;

    private readonly List<IInteractable> _catchedObjects = [];

    /// <summary>Also raised, with nothing, after every frame in which nothing is in reach.</summary>
    public event Action<IInteractable?>? NearestObjectChanged;

    public IReadOnlyList<IInteractable> CatchedObjects => _catchedObjects;

    public IInteractable? NearestObject { get => IsDestroyed(field) ? null : field; private set; }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _catchedObjects.ForEach(entity => HighlighterOf(entity)?.Deactivate());
        _catchedObjects.Clear();
    }

    protected override void AfterUpdates() => SetNearestObject();

    protected override void ItemDetected(SceneObject item)
    {
        // An entity may have several detectable parts, but it is listed once.
        if (item.GetInParents<IInteractable>() is not { } entity || _catchedObjects.Contains(entity))
            return;

        _catchedObjects.Add(entity);
        SetNearestObject();
    }

    protected override void ItemLost(SceneObject item)
    {
        // Inactive parents are searched too, so that an entity that was just switched off can
        // still be removed. It stays listed while the sensor detects more of it.
        if (item.GetInParents<IInteractable>(includeInactive: true) is not { } entity || DetectsMoreOf(item) || !_catchedObjects.Remove(entity))
            return;

        HighlighterOf(entity)?.Deactivate();
        SetNearestObject();
    }

    private static bool IsDestroyed(IInteractable? entity) => !entity.IsAlive() || !entity.Root.IsAlive();

    private void SetNearestObject()
    {
        _catchedObjects.RemoveAll(IsDestroyed);
        // Starts from the present nearest if it is still listed, so another entity must be closer
        // to take its place.
        IInteractable? closest = NearestObject is { } nearest && _catchedObjects.Contains(nearest) ? nearest : null;
        foreach (IInteractable entity in _catchedObjects)
        {
            if (closest is null || IsCloser(entity.Place, closest.Place))
                closest = entity;
        }

        if (closest is not null && closest == NearestObject)
            return;

        HighlighterOf(NearestObject)?.Deactivate();
        // Set between the two outline calls, which need the old and the new entity, and before the
        // event, so that listeners reading NearestObject get the new one.
        NearestObject = closest;
        HighlighterOf(closest)?.Highlight();
        NearestObjectChanged?.Invoke(closest);
    }

    private OutlineHighlighter? HighlighterOf(IInteractable? entity) =>
        _highlight ? entity.IfAlive()?.Root.IfAlive()?.Get<OutlineHighlighter>() : null;
}
