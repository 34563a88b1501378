/*
 * Turns what the enabled wheels do on the ground into one acceleration for each body that carries
 * them. The public Step pairs wheels with bodies and gathers those that share one into Set; the
 * private Step lets them feel the ground, then rests them or solves them in passes over a common
 * Chassis. Unsolved and Set are static scratch lists, emptied before Step returns, so calls must
 * not overlap.
 */
namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

/// <summary>Works out, before each step, what all the wheels of a body do to it together.</summary>
internal static class WheelSolver
{
    public const int MinPasses = 8;
    private const int MaxPasses = 16;

    /// <summary>Keeps the balance solvable for wheels that stand in one line, in square metres.</summary>
    private const float MinSpread = 1e-4f;

    private static readonly List<WheelCollider> All = [];
    private static readonly List<(WheelCollider Wheel, Body? Body)> Unsolved = [];
    private static readonly List<WheelCollider> Set = [];

    static WheelSolver() => Runtime.OnReset(All.Clear);

    public static void Add(WheelCollider wheel) => All.Add(wheel);

    public static void Remove(WheelCollider wheel) => All.Remove(wheel);

    public static void Step(float step)
    {
        foreach (WheelCollider wheel in All)
            Unsolved.Add((wheel, wheel.Body));

        // Each round takes one body's wheels out of the list. Taken entries become default, whose
        // null body makes this loop skip them, so no wheel is solved twice.
        for (int first = 0; first < Unsolved.Count; first++)
        {
            if (Unsolved[first].Body is not { Solid: not null } body)
                continue;

            for (int index = first; index < Unsolved.Count; index++)
            {
                if (Unsolved[index].Body != body)
                    continue;

                Set.Add(Unsolved[index].Wheel);
                Unsolved[index] = default;
            }

            Step(body, step);
            Set.Clear();
        }

        Unsolved.Clear();
    }

    private static void Step(Body body, float step)
    {
        // The |= doesn't short-circuit, so Feel still runs for the wheels after one that reports a
        // disturbance.
        bool isDisturbed = false;
        foreach (WheelCollider wheel in Set)
            isDisturbed |= wheel.Feel(body);

        if (isDisturbed)
            body.WakeUp();

        if (body.IsKinematic || (body.IsSleeping && !isDisturbed && !body.IsAboutToMove))
        {
            Set.ForEach(static wheel => wheel.Rest());
            return;
        }

        ShareWeight(body);
        RigidBodyData state = body.Solid!.Data;
        (Vector3 velocity, Vector3 spin) = body.Coast(state, step);
        var chassis = new Chassis(state.Position, state.InverseMassVector, state.InverseInertiaWorld, velocity, spin);
        foreach (WheelCollider wheel in Set)
            wheel.BeginSolving(ref chassis, state.Velocity, step);

        // The first wheel's count serves the whole body: a request for 4 passes becomes 8, one for
        // 40 becomes 16.
        for (int pass = Math.Clamp(Set[0].Passes, MinPasses, MaxPasses); pass > 0; pass--)
        {
            // Back and forth, so that no side of the vehicle always has the last word.
            for (int index = 0; index < Set.Count; index++)
                Set[pass % 2 == 0 ? index : Set.Count - 1 - index].Solve(ref chassis);
        }

        foreach (WheelCollider wheel in Set)
            wheel.EndSolving(chassis);

        // Measured from the coasting velocities, so that just the wheels' part is added.
        body.Accelerate((chassis.Velocity - velocity) / step, (chassis.Spin - spin) / step);
    }

    /// <summary>Spreads the mass over the wheels as evenly as can be while it still balances about the centre of mass.</summary>
    private static void ShareWeight(Body body)
    {
        (Vector3 center, Quaternion back) = (body.WorldCenterOfMass, Quaternion.Conjugate(body.Rotation));
        Span<Vector2> places = stackalloc Vector2[Set.Count];
        Vector2 middle = Vector2.Zero;
        for (int index = 0; index < Set.Count; index++)
        {
            Vector3 place = back * (Set[index].Transform.PointToWorld(Set[index].Center) - center);
            places[index] = new Vector2(place.X, place.Z);
            middle += places[index] / Set.Count;
        }

        (float xx, float zz, float xz) = (MinSpread, MinSpread, 0f);
        foreach (ref Vector2 place in places)
        {
            place -= middle;
            (xx, zz, xz) = (xx + place.X * place.X, zz + place.Y * place.Y, xz + place.X * place.Y);
        }

        // A least-squares tilt of the even shares, by Cramer's rule. With single wheels at Z +1
        // and -2 from the centre of mass, middle is -0.5, the places become 1.5 and -1.5 and the
        // slope about 0.11. The shares are then 0.67 and 0.33, which balance.
        Vector2 slope = new Vector2(xz * middle.Y - zz * middle.X, xz * middle.X - xx * middle.Y) / (xx * zz - xz * xz);
        for (int index = 0; index < Set.Count; index++)
            Set[index].SprungMass = body.Mass * Maths.Clamp01(1f / Set.Count + Vector2.Dot(slope, places[index]));
    }
}
