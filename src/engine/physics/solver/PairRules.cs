namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

/// <summary>Decides which colliders meet. The solver's threads read it during a step, when nothing writes.</summary>
internal sealed class PairRules : IBroadPhaseFilter
{
    private static readonly int[] Met = new int[Layers.Count];

    static PairRules()
    {
        ResetLayers();
        Runtime.OnReset(ResetLayers);
    }

    public static PairSearch Search { get; set; }

    /// <summary>
    /// Whether two shapes are worth tracking as a pair at all. The solver asks again for every tracked pair as it searches for contacts;
    /// then it is left to <see cref="Filter"/>, which sees only the few whose bounds meet.
    /// </summary>
    public static bool AreTracked(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        Search == PairSearch.Over ? MayTouch(a, b) : Search == PairSearch.UnderWay;

    public static bool MayMeet(Collider a, Collider b)
    {
        (int layerOfA, int layerOfB) = (a.SceneObject.Layer, b.SceneObject.Layer);
        if (a.Carrier == b.Carrier || !LayersMeet(layerOfA, layerOfB) || IsIgnored(a, b))
            return false;

        if (IsLimb(layerOfA) == IsLimb(layerOfB))
            return true;

        (Collider limb, Collider other) = IsLimb(layerOfA) ? (a, b) : (b, a);
        return !IsLimbOf(limb.Carrier, other.Carrier);
    }

    public static bool IsLimb(int layer) => layer is Layers.Ragdoll or Layers.StableRagdoll;

    public static bool LayersMeet(int a, int b) => (Met[a] & (1 << b)) != 0;

    public static LayerMask MetBy(int layer) => new(Met[layer]);

    public static void SetLayersMeet(int a, int b, bool meet)
    {
        if (LayersMeet(a, b) == meet)
            return;

        Met[a] ^= 1 << b;
        if (a != b)
            Met[b] ^= 1 << a;

        Simulation.WakeAll();
    }

    public static bool IsIgnored(Collider a, Collider b) => a.Ignored?.Contains(b) == true || IsIgnored(a.Carrier, b.Carrier);

    public static bool IsIgnored(Body? a, Body? b) =>
        a is not null && b is not null && (a.IgnoredMarks & b.Mark) != 0 && a.Ignored?.ContainsKey(b) == true;

    public static void Ignore(Collider a, Collider b, bool ignore)
    {
        bool isChanged = ignore ? (a.Ignored ??= []).Add(b) : a.Ignored?.Remove(b) == true;
        if (!isChanged)
            return;

        if (ignore)
            (b.Ignored ??= []).Add(a);
        else
            b.Ignored?.Remove(a);

        a.Carrier?.WakeUp();
        b.Carrier?.WakeUp();
    }

    public static void Ignore(Body a, Body b, bool ignore)
    {
        // The solver asks about a pair only as its shapes come near each other, so one side leaves and comes back.
        bool isChange = ignore ? !IsIgnored(a, b) : a.Ignored?.GetValueOrDefault(b) == 1;
        Body? simpler = !isChange || a.Solid is null || b.Solid is null ? null : a.Solid.Shapes.Count < b.Solid.Shapes.Count ? a : b;
        ForConvexShapes(simpler, static shape => Simulation.World.DynamicTree.RemoveProxy(shape));
        Count(a, b, ignore ? 1 : -1);
        Count(b, a, ignore ? 1 : -1);
        ForConvexShapes(simpler, static shape => Simulation.World.DynamicTree.AddProxy(shape, shape.RigidBody!.IsActive));
    }

    public static void Forget(Collider collider)
    {
        foreach (Collider other in collider.Ignored?.ToArray() ?? [])
            other.Ignored?.Remove(collider);

        collider.Ignored = null;
    }

    public static void Forget(Body body)
    {
        foreach (Body other in body.Ignored?.Keys.ToArray() ?? [])
            other.Ignored?.Remove(body);

        body.Ignored = null;
    }

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB) =>
        (IsDynamic(proxyA) || IsDynamic(proxyB)) && MayTouch(proxyA, proxyB) && MayMeet(Collider.Of(proxyA), Collider.Of(proxyB));

    /// <summary>Triggers are searched for separately.</summary>
    private static bool MayTouch(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        // Asked for thousands of pairs in each step, so the usual case does without a visit to the colliders.
        if (a is ConvexShape one && b is ConvexShape other)
            return one.Carrier != other.Carrier && !one.IsTrigger && !other.IsTrigger && !IsIgnored(one.Carrier, other.Carrier);

        (Collider first, Collider second) = (Collider.Of(a), Collider.Of(b));
        return first.Carrier != second.Carrier && !first.IsTrigger && !second.IsTrigger;
    }

    private static bool IsDynamic(IDynamicTreeProxy shape) => ((RigidBodyShape)shape).RigidBody!.Data.MotionType == MotionType.Dynamic;

    /// <summary>A being's limbs sit inside its root capsule, which is the first body above them that is not a limb.</summary>
    private static bool IsLimbOf(Body? limb, Body? being)
    {
        Body? above = limb?.Parent;
        while (above is not null && IsLimb(above.SceneObject.Layer))
            above = above.Parent;

        return above is not null && above == being;
    }

    private static void Count(Body body, Body other, int change)
    {
        Dictionary<Body, int> ignored = body.Ignored ??= [];
        int count = ignored.GetValueOrDefault(other) + change;
        if (count > 0)
            ignored[other] = count;
        else
            ignored.Remove(other);

        body.IgnoredMarks |= other.Mark;
        body.WakeUp();
    }

    private static void ForConvexShapes(Body? body, Action<ConvexShape> action)
    {
        if (body?.Solid is not { } solid)
            return;

        foreach (RigidBodyShape shape in solid.Shapes)
        {
            if (shape is ConvexShape convex)
                action(convex);
        }
    }

    private static void ResetLayers()
    {
        Array.Fill(Met, ~0);

        // The limbs of someone who stands merely follow the animation, and nothing could stop them: the root capsule does the touching.
        IsolateLayer(Layers.StableRagdoll);
        IsolateLayer(Layers.Intangible);
        IsolateLayer(Layers.BuildTrigger);
    }

    private static void IsolateLayer(int layer)
    {
        Met[layer] = 0;
        for (int other = 0; other < Layers.Count; other++)
            Met[other] &= ~(1 << layer);
    }
}

/// <summary>How far a step has got with looking for contacts among the tracked pairs.</summary>
internal enum PairSearch
{
    Over,
    UnderWay,

    /// <summary><see cref="OrderedTouches"/> has done it, and the solver's own search is to come up empty.</summary>
    Forestalled,
}
