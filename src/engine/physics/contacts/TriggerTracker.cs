namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;

/// <summary>Finds what is inside each trigger after a step, sleeping and kinematic bodies included.</summary>
internal static class TriggerTracker
{
    private static readonly PairBook Book = new(ContactHooks.TriggerEntered, ContactHooks.InTrigger, ContactHooks.TriggerLeft);
    private static readonly List<Collider> All = [];
    private static readonly Shortlist<Collider> Visited = new((a, b) => a.Serial - b.Serial);

    public static void Add(Collider trigger) => All.Add(trigger);

    public static void Remove(Collider trigger) => All.Remove(trigger);

    public static void Update()
    {
        Simulation.Flush();
        Workers.StandByFor(All.Count);
        Workers.Share(All, FindVisited);
        Workers.StandDown();
        Visited.Drain(LookInside);
        Book.Deliver();
    }

    public static void Reset()
    {
        All.Clear();
        Book.Clear();
    }

    /// <summary>Everyone in a crowd carries a trigger, and hardly any has something near it that a component wants to hear of.</summary>
    private static void FindVisited(ReadOnlySpan<Collider> triggers)
    {
        foreach (Collider trigger in triggers)
        {
            // The places where a piece can be built are many, and only rays look for them.
            if (PairRules.MetBy(trigger.SceneObject.Layer) == LayerMask.None)
                continue;

            var lookout = default(Lookout);
            if (!IsHeard(trigger))
                Simulation.World.DynamicTree.Query(ref lookout, trigger.Shapes[0].WorldBoundingBox);

            if (IsHeard(trigger) || lookout.HasSeenListener)
                Visited.Add(trigger);
        }
    }

    private static bool IsHeard(Collider collider) => (collider.Audience & ContactHooks.Triggers) != 0;

    private static void LookInside(Collider trigger)
    {
        RigidBodyShape shape = trigger.Shapes[0];
        var pose = new Pose(shape.RigidBody!.Position, shape.RigidBody.Orientation);
        foreach (IDynamicTreeProxy candidate in Search.Near(shape.WorldBoundingBox))
        {
            var other = Collider.Of(candidate);
            bool isWanted = (IsHeard(trigger) || IsHeard(other)) && PairRules.MayMeet(trigger, other);
            if (isWanted && !Book.IsNoted(trigger, other) && Search.Touches(shape, pose, (RigidBodyShape)candidate))
                Book.Note(trigger, other);
        }
    }

    private struct Lookout : ISink<IDynamicTreeProxy>
    {
        public bool HasSeenListener { get; private set; }

        public void Add(in IDynamicTreeProxy item) => HasSeenListener |= IsHeard(Collider.Of(item));
    }
}
