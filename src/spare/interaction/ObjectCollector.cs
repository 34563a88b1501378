/// <summary>
/// Collects the components of one type that a sensor finds. Its nearest object is the one that was once alone in reach. It is on no
/// template.
/// </summary>
public class ObjectCollector<T> : SensorListener where T : class
{
    private readonly List<T> _catchedObjects = [];

    public IReadOnlyList<T> CatchedObjects => _catchedObjects;

    public T? NearestObject { get => field.IfAlive(); private set; }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _catchedObjects.Clear();
    }

    protected override void EachFrame() => SetNearestObject();

    protected override void ItemDetected(SceneObject item)
    {
        if (item.GetInParents<T>() is not { } found || _catchedObjects.Contains(found))
            return;

        _catchedObjects.Add(found);
        SetNearestObject();
    }

    protected override void ItemLost(SceneObject item)
    {
        if (item.GetInParents<T>(includeInactive: true) is { } lost && _catchedObjects.Remove(lost))
            SetNearestObject();
    }

    private void SetNearestObject()
    {
        _catchedObjects.RemoveAll(caught => !caught.IsAlive());
        if (_catchedObjects is [])
            NearestObject = null;
        else if (_catchedObjects is [T only])
            NearestObject ??= only;
    }
}
