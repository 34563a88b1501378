namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>
/// Finds a step's contacts in the solver's stead, for a run that must be repeatable. The solver goes through its pairs of shapes in the
/// order of a hash that differs from process to process, and contacts would be reported, and bodies woken, in that order too.
/// </summary>
internal static class OrderedTouches
{
    private static readonly List<UInt128> Keys = [];
    private static readonly List<(RigidBodyShape First, RigidBodyShape Second)> Pairs = [];

    public static void Find(World world)
    {
        world.DynamicTree.EnumerateOverlaps(Note);
        CollectionsMarshal.AsSpan(Keys).Sort(CollectionsMarshal.AsSpan(Pairs));
        foreach ((RigidBodyShape first, RigidBodyShape second) in Pairs)
            Test(world, first, second);

        Keys.Clear();
        Pairs.Clear();
    }

    private static void Note(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        (RigidBodyShape first, RigidBodyShape second) = ((RigidBodyShape)one, (RigidBodyShape)other);
        if (second.ShapeId < first.ShapeId)
            (first, second) = (second, first);

        Keys.Add(new UInt128(first.ShapeId, second.ShapeId));
        Pairs.Add((first, second));
    }

    private static void Test(World world, RigidBodyShape first, RigidBodyShape second)
    {
        ref RigidBodyData one = ref first.RigidBody!.Data;
        ref RigidBodyData other = ref second.RigidBody!.Data;
        if (!(one.IsActive || other.IsActive) || !world.BroadPhaseFilter!.Filter(first, second))
            return;

        bool touches = NarrowPhase.MprEpa(
            first, second, one.Orientation, other.Orientation, one.Position, other.Position,
            out JVector onFirst, out JVector onSecond, out JVector normal, out float depth);
        if (!touches || !world.NarrowPhaseFilter!.Filter(first, second, ref onFirst, ref onSecond, ref normal, ref depth))
            return;

        var manifold = default(CollisionManifold);
        manifold.BuildManifold(first, second, onFirst, onSecond, normal);
        world.RegisterContact(first.ShapeId, second.ShapeId, first.RigidBody, second.RigidBody, normal, ref manifold);
    }
}
