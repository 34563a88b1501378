namespace Tarnwick.Engine.Physics;

using Jitter2.Collision.Shapes;

/// <summary>Finds what is inside each trigger after a step, sleeping and kinematic bodies included.</summary>
internal static class TriggerTracker
{
    private static readonly PairBook Book = new(ContactHooks.TriggerEntered, ContactHooks.InTrigger, ContactHooks.TriggerLeft);
    private static readonly List<Collider> All = [];

    public static void Add(Collider trigger) => All.Add(trigger);

    public static void Remove(Collider trigger) => All.Remove(trigger);

    public static void Update()
    {
        Simulation.Flush();
        foreach (var trigger in All)
            LookInside(trigger);

        Book.Deliver();
    }

    public static void Reset()
    {
        All.Clear();
        Book.Clear();
    }

    private static void LookInside(Collider trigger)
    {
        var shape = trigger.Shapes[0];
        var pose = new Pose(shape.RigidBody!.Position, shape.RigidBody.Orientation);
        var audience = trigger.Audience;
        foreach (var candidate in Search.Near(shape.WorldBoundingBox))
        {
            var other = Collider.Of(candidate);
            var isWanted = ((audience | other.Audience) & ContactHooks.Triggers) != 0 && PairRules.MayMeet(trigger, other);
            if (isWanted && !Book.IsNoted(trigger, other) && Search.Touches(shape, pose, (RigidBodyShape)candidate))
                Book.Note(trigger, other);
        }
    }
}
