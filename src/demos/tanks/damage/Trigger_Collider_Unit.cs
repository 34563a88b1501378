/*
 * Tells its registered listeners when a tank comes in. Listeners sign up through
 * Get_Trigger_Script; each new visitor is checked, remembered and then reported by the root of its
 * hierarchy.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Something that waits for a tank to reach a place.</summary>
public interface ITankTrigger
{
    void Detect_Collider(Transform tankRoot);
}

/// <summary>A place that reports each living tank that enters it, once.</summary>
public sealed class Trigger_Collider_Unit : Component
{
    public bool Invisible_Flag = true;

    /// <summary>How many visitors are remembered.</summary>
    public int Store_Count = 16;

    private readonly List<ITankTrigger> triggers = [];
    private readonly Queue<SceneObject> detectedObjects = [];

    public void Get_Trigger_Script(ITankTrigger trigger) => triggers.Add(trigger);

    protected override void WhenStarted()
    {
        SceneObject.Layer = LayerUtility.IgnoreRaycast;
        GetAll<Collider>().ForEach(collider => collider.IsTrigger = true);
        if (Invisible_Flag)
            Get<Visual>()?.IsEnabled = false;
    }

    protected override void WhenTriggerEntered(Collider other)
    {
        SceneObject visitor = other.SceneObject;
        // What is remembered is the object of the collider that entered, not the tank's root.
        if (visitor.Transform.IsWreck() || visitor.Layer != LayerUtility.PhysicalObjectLayer || detectedObjects.Contains(visitor))
            return;

        detectedObjects.Enqueue(visitor);
        // The oldest visitor is forgotten first. With room for 16, the 17th pushes out the first,
        // which is then reported again if it re-enters.
        if (detectedObjects.Count > Store_Count)
            detectedObjects.Dequeue();

        triggers.RemoveAll(trigger => !trigger.IsAlive());
        // The list is copied because a listener may start an event that changes it during the
        // loop.
        triggers.ToList().ForEach(trigger => trigger.Detect_Collider(visitor.Transform.Root));
    }
}
