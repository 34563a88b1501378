namespace Tarnwick.Engine.Physics;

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
        foreach (var wheel in All)
            Unsolved.Add((wheel, wheel.Body));

        for (var first = 0; first < Unsolved.Count; first++)
        {
            if (Unsolved[first].Body is not { Solid: not null } body)
                continue;

            for (var index = first; index < Unsolved.Count; index++)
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
        var isDisturbed = false;
        foreach (var wheel in Set)
            isDisturbed |= wheel.Feel(body);

        if (isDisturbed)
            body.WakeUp();

        if (body.IsKinematic || (body.IsSleeping && !isDisturbed && !body.IsAboutToMove))
        {
            Set.ForEach(static wheel => wheel.Rest());
            return;
        }

        ShareWeight(body);
        var state = body.Solid!.Data;
        var (velocity, spin) = body.Coast(state, step);
        var chassis = new Chassis(state.Position, state.InverseMassVector, state.InverseInertiaWorld, velocity, spin);
        foreach (var wheel in Set)
            wheel.BeginSolving(ref chassis, state.Velocity, step);

        for (var pass = Math.Clamp(Set[0].Passes, MinPasses, MaxPasses); pass > 0; pass--)
        {
            // Back and forth, so that no side of the vehicle always has the last word.
            for (var index = 0; index < Set.Count; index++)
                Set[pass % 2 == 0 ? index : Set.Count - 1 - index].Solve(ref chassis);
        }

        foreach (var wheel in Set)
            wheel.EndSolving(chassis);

        body.Accelerate((chassis.Velocity - velocity) / step, (chassis.Spin - spin) / step);
    }

    /// <summary>Spreads the mass over the wheels as evenly as can be while it still balances about the centre of mass.</summary>
    private static void ShareWeight(Body body)
    {
        var (center, back) = (body.WorldCenterOfMass, Quaternion.Conjugate(body.Rotation));
        Span<Vector2> places = stackalloc Vector2[Set.Count];
        var middle = Vector2.Zero;
        for (var index = 0; index < Set.Count; index++)
        {
            var place = back * (Set[index].Transform.PointToWorld(Set[index].Center) - center);
            places[index] = new Vector2(place.X, place.Z);
            middle += places[index] / Set.Count;
        }

        var (xx, zz, xz) = (MinSpread, MinSpread, 0f);
        foreach (ref var place in places)
        {
            place -= middle;
            (xx, zz, xz) = (xx + place.X * place.X, zz + place.Y * place.Y, xz + place.X * place.Y);
        }

        var slope = new Vector2(xz * middle.Y - zz * middle.X, xz * middle.X - xx * middle.Y) / (xx * zz - xz * xz);
        for (var index = 0; index < Set.Count; index++)
            Set[index].SprungMass = body.Mass * Maths.Clamp01(1f / Set.Count + Vector2.Dot(slope, places[index]));
    }
}
