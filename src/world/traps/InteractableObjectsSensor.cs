namespace CodeBase.Gameplay.Entities.Traps;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;
using InteractableObject = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>
/// Turns a sensor's reports of bodies into reports of entities: one when the first body comes, one when the last has left.
/// </summary>
public sealed class InteractableObjectsSensor : Component
{
    [Authored] internal Sensor _sensor = null!;

    private readonly OrderedDictionary<Body, InteractableObject> _detectedInteractableObjects = [];

    public event Action<InteractableObject>? ObjectDetected;

    /// <summary>Not raised for an entity that is destroyed.</summary>
    public event Action<InteractableObject>? ObjectLost;

    /// <summary>An entity is listed once for each of its bodies.</summary>
    public IReadOnlyList<InteractableObject> DetectedInteractableObjects => WithoutDestroyedBodies().Values;

    public IReadOnlyList<Body> DetectedRigidbodies => WithoutDestroyedBodies().Keys;

    protected override void WhenEnabled()
    {
        _sensor.Detected += OnDetected;
        _sensor.Lost += OnLost;
    }

    protected override void WhenDisabled()
    {
        _sensor.Detected -= OnDetected;
        _sensor.Lost -= OnLost;

        // The losses of a sensor that is switched off go unheard.
        foreach (InteractableObject entity in _detectedInteractableObjects.Values)
            entity.Destroyed -= OnEntityDestroyed;
        _detectedInteractableObjects.Clear();
    }

    private void OnDetected(Detection detection, Sensor sensor)
    {
        if (detection.Object.GetInParents<InteractableObject>() is not { } entity || !detection.Object.TryGet(out Body? body))
            return;

        bool isNew = !WithoutDestroyedBodies().ContainsValue(entity);
        _detectedInteractableObjects.TryAdd(body, entity);
        if (!isNew)
            return;

        entity.Destroyed += OnEntityDestroyed;
        ObjectDetected?.Invoke(entity);
    }

    private void OnLost(Detection detection, Sensor sensor)
    {
        if (detection.Object.IfAlive()?.Get<Body>() is not { } body
            || !_detectedInteractableObjects.Remove(body, out InteractableObject? entity))
            return;

        if (TryLetGo(entity))
            ObjectLost?.Invoke(entity);
    }

    private void OnEntityDestroyed(InteractableObject entity)
    {
        entity.Destroyed -= OnEntityDestroyed;
        Log.Info($"Destroyed sensor event catched <color=yellow>{entity.SceneObject.Name}</color>");
        foreach (Body body in _detectedInteractableObjects.Where(entry => entry.Value == entity).Select(entry => entry.Key).ToList())
        {
            Log.Info($"Founded Rigidbody for remove: <color=yellow>{body.SceneObject.Name}</color>");
            _detectedInteractableObjects.Remove(body);
        }
    }

    /// <summary>A body can go while its entity lives on, as a falling wall's does when it breaks.</summary>
    private OrderedDictionary<Body, InteractableObject> WithoutDestroyedBodies()
    {
        for (int i = _detectedInteractableObjects.Count - 1; i >= 0; i--)
        {
            (Body body, InteractableObject entity) = _detectedInteractableObjects.GetAt(i);
            if (body.IsAlive())
                continue;

            _detectedInteractableObjects.RemoveAt(i);
            TryLetGo(entity);
        }

        return _detectedInteractableObjects;
    }

    private bool TryLetGo(InteractableObject entity)
    {
        if (_detectedInteractableObjects.ContainsValue(entity))
            return false;

        entity.Destroyed -= OnEntityDestroyed;
        return true;
    }
}
