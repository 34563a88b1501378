/*
 * Passes on each report of the ray sensor and remembers the latest, including the null that the
 * sensor sends when it stops or finds nothing.
 */
namespace Game.InteractiveSystem;

/// <summary>Mirrors the capability that a ray sensor finds under the view.</summary>
public sealed class InteractiveObjectCollector : Component
{
    [Authored] internal RaycastSensor _raycastSensor = null!;

    public event Action<IInteractive<IInteractable>?>? NearestObjectChanged;

    /// <summary>
    /// Reads as null once the capability is destroyed, even before the sensor reports it.
    /// </summary>
    public IInteractive<IInteractable>? NearestObject { get => field.IfAlive(); private set; }

    protected override void WhenCreated() => _raycastSensor.FoundedInteractiveChanged += SetNearestObject;

    private void SetNearestObject(IInteractive<IInteractable>? interactive)
    {
        NearestObject = interactive;
        NearestObjectChanged?.Invoke(interactive);
    }
}
