namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;
using SolverPoint = Jitter2.Dynamics.ContactData.Contact;

/// <summary>Applies to the solver's contacts, before it works on them, what it does not know: materials, ignores and caps.</summary>
internal static class ContactTuning
{
    /// <summary>Slower touches do not bounce, or nothing would come to rest.</summary>
    private const float MinBounceSpeed = 1f;

    /// <summary>What sinks deeper into scenery is lifted out at once. The solver would take many steps, all of them in sight.</summary>
    private const float DeepestLanding = 0.03f;

    /// <summary>The share of an overlap that the solver mends in a whole step.</summary>
    private static readonly float MendedPerStep =
        1f - MathF.Pow(1f - SolverPoint.BiasFactor / Simulation.Substeps, Simulation.Substeps);

    public static Span<SolverPoint> PointsOf(ref ContactData contact) => MemoryMarshal.CreateSpan(ref contact.Contact0, Manifold.Capacity);

    public static bool IsUsed(in ContactData contact, int point) => (contact.UsageMask & (1u << point)) != 0;

    public static void Prepare(World world, float step)
    {
        Span<ContactData> contacts = world.RawData.ActiveContacts;
        for (int index = 0; index < contacts.Length; index++)
        {
            ref ContactData contact = ref contacts[index];
            (Collider first, Collider second) = (Simulation.ColliderOf(contact.Key.Key1), Simulation.ColliderOf(contact.Key.Key2));
            if (!PairRules.MayMeet(first, second))
                contact.UsageMask = 0;

            if ((contact.UsageMask & ContactData.MaskContactAll) == 0)
                continue;

            if (((first.Audience | second.Audience) & ContactHooks.Contacts) != 0)
                ContactTracker.Watch(index, ref contact, first, second);

            Tune(ref contact, first, second, step);
        }
    }

    /// <summary>The solver starts from the last step's impulses, which would be a kick in a much shorter step.</summary>
    public static void ForgetImpulses(World world)
    {
        foreach (ref ContactData contact in world.RawData.Contacts)
            contact.ResetImpulses();
    }

    private static void Tune(ref ContactData contact, Collider first, Collider second, float step)
    {
        contact.Friction = first.Surface.FrictionWith(second.Surface);
        float bounce = first.Surface.BounceWith(second.Surface);
        float longestPush = MathF.Min(DepenetrationCap(first), DepenetrationCap(second)) * step;
        ref RigidBodyData one = ref contact.Body1.Data;
        ref RigidBodyData other = ref contact.Body2.Data;
        Span<SolverPoint> points = PointsOf(ref contact);
        for (int index = 0; index < points.Length; index++)
        {
            if (!IsUsed(contact, index))
                continue;

            ref SolverPoint point = ref points[index];
            Vector3 normal = point.Normal;
            Vector3 overlap = one.Position + point.RelativePosition1 - other.Position - point.RelativePosition2;
            float sunk = Vector3.Dot(overlap, normal) - DeepestLanding;
            float lift = sunk > 0f && (IsLanding(first, second) || IsLanding(second, first)) ? MathF.Min(sunk, longestPush) : 0f;
            longestPush -= lift;
            if (second.Carrier is null)
                one.Position -= normal * lift;
            else
                other.Position += normal * lift;

            Vector3 onOne = one.Position + point.RelativePosition1;
            Vector3 onOther = other.Position + point.RelativePosition2;
            float excess = Vector3.Dot(onOne - onOther, normal) - SolverPoint.AllowedPenetration - longestPush / MendedPerStep;
            if (excess > 0f)
                Move(ref contact, ref point, onOne - normal * (excess / 2f), onOther + normal * (excess / 2f));

            // Pushed at two points, as far apart as they overlap, both together would start to turn by themselves.
            Vector3 middle = (onOne + onOther) / 2f;
            (point.RelativePosition1, point.RelativePosition2) = (middle - one.Position, middle - other.Position);
            if (bounce <= 0f)
                continue;

            float closing = Vector3.Dot(VelocityAt(one, point.RelativePosition1) - VelocityAt(other, point.RelativePosition2), normal);
            point.Bias = closing > MinBounceSpeed ? closing * bounce : 0f;
        }
    }

    private static bool IsLanding(Collider collider, Collider ground) =>
        ground.Carrier is null && collider.Carrier is { IsKinematic: false } body && JointSystem.GroupOf(body) is null;

    private static float DepenetrationCap(Collider collider) =>
        collider.Carrier is { IsKinematic: false } body ? MathF.Max(body.MaxDepenetrationSpeed, 0f) : float.PositiveInfinity;

    private static Vector3 VelocityAt(in RigidBodyData solid, Vector3 arm) =>
        (Vector3)solid.Velocity + Vector3.Cross(solid.AngularVelocity, arm);

    private static unsafe void Move(ref ContactData contact, ref SolverPoint point, Vector3 onOne, Vector3 onOther)
    {
        fixed (ContactData* owner = &contact)
            point.Initialize(owner, onOne, onOther, point.Normal, newContact: false);
    }
}
