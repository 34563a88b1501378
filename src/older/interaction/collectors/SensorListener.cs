using Game.InteractiveSystem;
using Tarnwick.Toolkit.Sensors;

/// <summary>The base of collectors: it hears a sensor while it is enabled.</summary>
public abstract class SensorListener : Component
{
    [Authored] internal Sensor _itemSensor = null!;

    public Sensor ItemSensor => _itemSensor;

    protected abstract void ItemDetected(SceneObject item);

    /// <summary>Not called for an object that was lost by being destroyed.</summary>
    protected abstract void ItemLost(SceneObject item);

    protected override void WhenEnabled()
    {
        _itemSensor.Detected += WhenDetected;
        _itemSensor.Lost += WhenLost;
    }

    protected override void WhenDisabled()
    {
        _itemSensor.Detected -= WhenDetected;
        _itemSensor.Lost -= WhenLost;
    }

    /// <summary>Whether more of the item's entity is in reach. Most have several bodies, and each comes and goes by itself.</summary>
    protected bool DetectsMoreOf(SceneObject item)
    {
        IInteractable? entity = item.GetInParents<IInteractable>(includeInactive: true);
        return _itemSensor.Detections.Any(part => part.Object.IfAlive()?.GetInParents<IInteractable>(includeInactive: true) == entity);
    }

    protected bool IsCloser(Transform candidate, Transform rival) =>
        Vector3.DistanceSquared(Transform.Position, candidate.Position) < Vector3.DistanceSquared(Transform.Position, rival.Position);

    private void WhenDetected(Detection detection, Sensor sensor) => ItemDetected(detection.Object);

    private void WhenLost(Detection detection, Sensor sensor)
    {
        if (detection.Object.IsAlive())
            ItemLost(detection.Object);
    }
}
