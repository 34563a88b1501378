/*
 * Turns a sensor's detections into a list of entities, with events and optional outlines. Find
 * adds one entry per detected trigger and Lose takes one away, so an entity stays listed until its
 * last trigger leaves. Destroyed entities are swept out before the list is read or a loss is
 * handled. The handlers are attached at creation; Activate and Deactivate switch the sensor, the
 * latter after taking outlines off.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

/// <summary>Keeps track of the entities within a humanoid's reach. One with two triggers in reach is found twice.</summary>
public sealed class InteractSensor : Component
{
    [Authored] internal Transform? _target;
    [Authored] internal Sensor _sensor = null!;
    [Authored] internal Material? _outlineMaterial;

    private readonly List<InteractableObject> _interactableObjects = [];

    public event Action<InteractableObject>? ObjectFound;

    /// <summary>Raised with nothing for an entity that was destroyed within reach.</summary>
    public event Action<InteractableObject?>? ObjectLost;

    public bool HighlightFoundedObjects { get; set; }

    public Sensor Sensor => _sensor;

    /// <summary>In the order in which they were found.</summary>
    public IReadOnlyList<InteractableObject> InteractableObjects
    {
        get
        {
            DropDestroyed();
            // This is the live list, not a copy, so it changes with later detections.
            return _interactableObjects;
        }
    }

    public void Activate() => _sensor.IsEnabled = true;

    public void Deactivate()
    {
        // Removes one highlight per entry, whatever HighlightFoundedObjects says by now, so an
        // entity listed twice sheds two.
        foreach (InteractableObject entity in InteractableObjects)
            InteractableObjectHighlighter.UnhighlightInteractableObject(entity);

        _sensor.Clear();
        _sensor.IsEnabled = false;
    }

    protected override void WhenCreated()
    {
        _sensor.Detected += Find;
        _sensor.Lost += Lose;
    }

    protected override void EachPhysicsStep()
    {
        // Follows by copying the pose; without a living target the sensor stays where it is.
        if (_target.IsAlive())
            Transform.Pose = _target.Pose;
    }

    private void Find(Detection detection, Sensor sensor)
    {
        // An object without a trigger, or whose entity is destroyed, is passed by without an
        // event.
        if (detection.Object.Get<InteractableTrigger>()?.InteractableObject.IfAlive() is not { } entity)
            return;

        _interactableObjects.Add(entity);
        ObjectFound?.Invoke(entity);
        if (HighlightFoundedObjects)
            InteractableObjectHighlighter.HighlightInteractableObject(entity, _outlineMaterial);
    }

    private void Lose(Detection detection, Sensor sensor)
    {
        DropDestroyed();
        if (!detection.Object.IsAlive())
        {
            // A destroyed object can no longer lead to its entity, so listeners learn only that
            // something went.
            ObjectLost?.Invoke(null);
        }
        else if (detection.Object.TryGet(out InteractableTrigger? trigger))
        {
            // Takes out a single entry: with A found through two triggers, the list A, B, A
            // becomes B, A, and A still counts as in reach.
            _interactableObjects.Remove(trigger.InteractableObject);
            ObjectLost?.Invoke(trigger.InteractableObject.IfAlive());
            if (HighlightFoundedObjects)
                InteractableObjectHighlighter.UnhighlightInteractableObject(trigger.InteractableObject);
        }
    }

    private void DropDestroyed() => _interactableObjects.RemoveAll(entity => !entity.IsAlive());
}
