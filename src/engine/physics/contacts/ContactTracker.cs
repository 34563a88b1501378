/*
 * Follows the solver's contact points through one step and passes them to the contact hooks. Watch
 * records the used points before the solve, AddImpulses adds what a substep gave each of them, and
 * Deliver moves the sums into the manifolds and lets the book report. Points refer to contacts by
 * index, so the contacts must keep their places from Watch until the last AddImpulses.
 */
namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2.Dynamics;

/// <summary>Follows the solver's contacts through a step, for those pairs that some component wants to hear about.</summary>
internal static class ContactTracker
{
    private static readonly PairBook Book = new(ContactHooks.ContactBegins, ContactHooks.InContact, ContactHooks.ContactEnds);
    private static readonly List<WatchedPoint> Watched = [];

    /// <summary>Takes down a contact as it is before the solve. The solver's normals point into its second body.</summary>
    public static void Watch(int index, ref ContactData contact, Collider first, Collider second)
    {
        PairBook.Pair pair = Book.Note(first, second);
        // The pair keeps the order in which it was first noted. When the solver lists the two the
        // other way round, -1 turns velocity and normals back to what pair.Second sees.
        float side = pair.Second == second ? 1f : -1f;
        ref RigidBodyData one = ref contact.Body1.Data;
        ref RigidBodyData other = ref contact.Body2.Data;
        pair.Manifold.RelativeVelocity = (Vector3)(one.Velocity - other.Velocity) * side;
        Span<ContactData.Contact> points = ContactTuning.PointsOf(ref contact);
        for (int slot = 0; slot < points.Length; slot++)
        {
            if (!ContactTuning.IsUsed(contact, slot))
                continue;

            Vector3 sum = one.Position + points[slot].RelativePosition1 + other.Position + points[slot].RelativePosition2;
            Watched.Add(new WatchedPoint(pair, index, slot, sum / 2f, (Vector3)points[slot].Normal * side));
        }
    }

    /// <summary>The solver only keeps the impulses of its latest substep.</summary>
    public static void AddImpulses(Span<ContactData> contacts)
    {
        foreach (ref WatchedPoint watched in CollectionsMarshal.AsSpan(Watched))
            watched.Impulse += ContactTuning.PointsOf(ref contacts[watched.Contact])[watched.Slot].Impulse;
    }

    public static void Deliver()
    {
        // The manifold ranks its points by impulse, so they can only go in once the sums are
        // complete.
        foreach (ref WatchedPoint watched in CollectionsMarshal.AsSpan(Watched))
            watched.Pair.Manifold.Add(new Manifold.Spot(watched.Point, watched.Normal, watched.Impulse));

        Watched.Clear();
        Book.Deliver(IsAsleep);
    }

    public static void Reset()
    {
        Book.Clear();
        Watched.Clear();
    }

    /// <summary>
    /// Both solids must exist and be inactive, and at least one must be dynamic. Otherwise a pair
    /// that was not noted ends.
    /// </summary>
    private static bool IsAsleep(PairBook.Pair pair) =>
        pair.First.Solid is { IsActive: false } one && pair.Second.Solid is { IsActive: false } other
        && (one.MotionType == MotionType.Dynamic || other.MotionType == MotionType.Dynamic);

    private record struct WatchedPoint(PairBook.Pair Pair, int Contact, int Slot, Vector3 Point, Vector3 Normal, float Impulse = 0f);
}
