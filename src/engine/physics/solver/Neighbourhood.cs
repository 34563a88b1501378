namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

/// <summary>The solid shapes around a place as the step began, kept until somewhere else is asked about or they are forgotten.</summary>
internal sealed class Neighbourhood : ISink<IDynamicTreeProxy>
{
    /// <summary>One search serves several limbs of a person, which come one after another. A wider one would bring in a whole heap.</summary>
    private const float Margin = 0.7f;

    private readonly List<Neighbour> _found = [];
    private JBoundingBox? _searched;

    [field: ThreadStatic]
    public static Neighbourhood OfThisThread => field ??= new Neighbourhood();

    /// <summary>All the shapes whose bounds meet a box, and some more.</summary>
    public ReadOnlySpan<Neighbour> Around(in JBoundingBox box)
    {
        if (_searched is not { } searched || !JBoundingBox.Contains(searched, box))
        {
            (Vector3 margin, Neighbourhood sink) = (new Vector3(Margin), this);
            _searched = new JBoundingBox((Vector3)box.Min - margin, (Vector3)box.Max + margin);
            _found.Clear();
            if (((Vector3)box.Min + (Vector3)box.Max).AllFinite)
                Simulation.World.DynamicTree.Query(ref sink, _searched.Value);
        }

        return CollectionsMarshal.AsSpan(_found);
    }

    public void Forget()
    {
        _found.Clear();
        _searched = null;
    }

    void ISink<IDynamicTreeProxy>.Add(in IDynamicTreeProxy item)
    {
        if (item is ConvexShape { IsTrigger: true })
            return;

        var shape = (RigidBodyShape)item;
        Body? carrier = shape is ConvexShape convex ? convex.Carrier : Collider.Of(shape).Carrier;
        JBoundingBox bounds = shape.WorldBoundingBox;
        _found.Add(new Neighbour(shape, bounds.Min, bounds.Max, shape.RigidBody!.Data.Velocity, IsScenery: carrier is null));
    }

    public readonly record struct Neighbour(RigidBodyShape Shape, Vector3 Min, Vector3 Max, Vector3 Velocity, bool IsScenery)
    {
        public bool Meets(in JBoundingBox box) =>
            Vector3.LessThanOrEqualAll(Min, box.Max) && Vector3.LessThanOrEqualAll(box.Min, Max);
    }
}
