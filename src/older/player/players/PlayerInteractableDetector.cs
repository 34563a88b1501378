using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

/// <summary>
/// Reports the nearest object of the older capability model that its sensor finds around the player. It is on no template.
/// </summary>
public sealed class PlayerInteractableDetector : Component, IDetector<IInteractable>
{
    [Authored] internal Sensor _sensor = null!;
    [Authored] internal Body _sensorRigidbody = null!;

    public event Action<IInteractable?>? NearestObjectChanged;

    /// <summary>Keeps its last value while the detector is not active.</summary>
    public IInteractable? NearestObject { get; private set; }

    public bool IsActive { get; private set; }

    public void Activate()
    {
        Deactivate();
        _sensor.Detected += UpdateNearestInteractiveObject;
        _sensor.Lost += UpdateNearestInteractiveObject;
        IsActive = true;
    }

    public void Deactivate()
    {
        _sensor.Detected -= UpdateNearestInteractiveObject;
        _sensor.Lost -= UpdateNearestInteractiveObject;
        IsActive = false;
    }

    /// <summary>Takes effect at the next physics step.</summary>
    public void PlaceDetector(Vector3 position, Quaternion rotation) => _sensorRigidbody.MoveTo(position, rotation);

    private void UpdateNearestInteractiveObject(Detection detection, Sensor sensor)
    {
        Log.Info("Sensor event");
        InteractableObject? nearest = sensor.Nearest<InteractableObject>();
        if (nearest == NearestObject)
            return;

        NearestObject = nearest;
        Log.Info("New nearest object");
        NearestObjectChanged?.Invoke(nearest);
    }
}
