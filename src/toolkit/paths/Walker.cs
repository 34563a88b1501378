namespace Tarnwick.Toolkit.Paths;

using Tarnwick.Engine.Physics;

/// <summary>A body of some size that feels its way over the colliders of the scene.</summary>
internal sealed record Walker(float Radius, float Height, float StepHeight, float MaxSlope = Walker.SlopeOnFoot)
{
    /// <summary>The steepest that legs manage, in degrees.</summary>
    public const float SlopeOnFoot = 48f;

    private const float MaxDrop = 1.2f;
    private const float MaxFall = 100f;
    private const float RingGrowth = 0.2f;
    private const int RingPoints = 16;

    /// <summary>Ground that rises or falls less than this is swept in one go.</summary>
    private const float LevelTolerance = 0.1f;

    /// <summary>Half the width of the middle of a body.</summary>
    private const float Spine = 0.05f;

    /// <summary>Blocks tend to meet at round coordinates, where a ray can slip between them.</summary>
    private static readonly Vector3 OffTheSeams = new(0.0037f, 0f, 0.0023f);

    /// <summary>Most fallen bodies can be stepped over. The big ones have to be climbed.</summary>
    private static readonly LayerMask InTheWay = Obstacles.Mask | LayerMask.Of(Layers.Ragdoll);

    private static readonly RayHit[] Hits = new RayHit[64];

    private readonly float _steepestNormal = MathF.Cos(MaxSlope * Maths.DegreesToRadians);

    /// <summary>Short enough never to pass two steps of the steepest stairs at once.</summary>
    private readonly float _stairStride = StepHeight / MathF.Tan(MaxSlope * Maths.DegreesToRadians) / 2f;

    /// <summary>The distance between two feels of the ground.</summary>
    public float Stride => MathF.Max(0.6f, Radius);

    public Vector3? GroundBelow(Vector3 point) => FindGround(point, MaxFall)?.Point - OffTheSeams;

    /// <summary>Feels in widening rings for ground with room to stand.</summary>
    public Vector3? NearestFooting(Vector3 point, float range)
    {
        for (float distance = 0f; distance <= range; distance += MathF.Max(Stride, distance * RingGrowth))
        {
            for (int turn = 0; turn < (distance == 0f ? 1 : RingPoints); turn++)
            {
                (float sin, float cos) = MathF.SinCos(turn * MathF.Tau / RingPoints);
                RayHit? ground = FindGround(point + new Vector3(sin, 0f, cos) * distance, range);
                if (ground is { } hit && hit.Normal.Y >= _steepestNormal && HasRoom(hit.Point))
                    return hit.Point - OffTheSeams;
            }
        }

        return null;
    }

    /// <summary>Walks straight towards a point, up and down with the ground.</summary>
    /// <param name="reached">Where the walk ended: over or under the goal, or short of what stopped it.</param>
    /// <param name="climbs">Gets over big fallen bodies as well.</param>
    public bool TryWalk(Vector3 from, Vector3 goal, out Vector3 reached, bool climbs = false)
    {
        LayerMask inTheWay = climbs ? Obstacles.Mask : InTheWay;
        Vector3 way = (goal - from) with { Y = 0f };
        float length = way.Length();
        Vector3 side = new Vector3(way.Z, 0f, -way.X).Normalized * (_stairStride / 2f);
        Vector3 foot = reached = from;
        for (float walked = 0f, stride; walked < length; walked += stride, side = -side)
        {
            RayHit? ground = Feel(stride = Stride, rise: Stride);
            if (ground is not { } level || MathF.Abs(level.Point.Y - foot.Y) > LevelTolerance)
                ground = Feel(stride = _stairStride);

            // Whoever goes up or down along an edge soon falls off it.
            if (ground is not { } hit || (hit.Normal.Y < _steepestNormal && IsSteeperThan(hit, from))
                || (stride == _stairStride && FindGround(hit.Point + side, StepHeight) is null))
            {
                Sweep(ref reached, foot, inTheWay);
                return false;
            }

            Vector3 next = hit.Point - OffTheSeams;
            if (MathF.Abs(next.Y - reached.Y) > LevelTolerance
                && !(Sweep(ref reached, foot, inTheWay) && Sweep(ref reached, next, inTheWay)))
                return false;

            foot = next;

            RayHit? Feel(float ahead, float rise = 0f) =>
                FindGround((from + way * MathF.Min((walked + ahead) / length, 1f)) with { Y = foot.Y + rise }, MaxDrop + rise, foot.Y);
        }

        return Sweep(ref reached, foot, inTheWay);
    }

    private static bool Blocks(Collider collider) =>
        Obstacles.IsFixed(collider) || collider.Body!.Get<RouteObstacle>() is { IsEnabled: true };

    private static RayHit? Nearest(int count, out bool startsInside, float highestLoose = float.PositiveInfinity)
    {
        RayHit? nearest = null;
        startsInside = false;
        foreach (ref readonly RayHit hit in Hits.AsSpan(0, count))
        {
            if (hit.Distance >= nearest?.Distance || !Blocks(hit.Collider)
                || (hit.Point.Y > highestLoose && !Obstacles.IsFixed(hit.Collider)))
                continue;

            if (hit.Distance > 0f)
                nearest = hit;
            else
                startsInside = true;
        }

        // A hit left lying here would keep its whole scene in memory.
        Hits.AsSpan(0, count).Clear();
        return nearest;
    }

    /// <summary>Whoever has strayed onto a slope may walk along it, or would never get off it again.</summary>
    private bool IsSteeperThan(RayHit hit, Vector3 start) => FindGround(start, StepHeight) is not { } ground || hit.Normal.Y < ground.Normal.Y;

    private bool HasRoom(Vector3 ground)
    {
        Vector3 low = ground + Vector3.UnitY * (StepHeight + Radius);
        float rise = MathF.Max(Height - StepHeight - 2f * Radius, LevelTolerance);
        int count = Cast.CapsuleAll(low, low, Radius, Vector3.UnitY, Hits, rise, Obstacles.Mask, Triggers.Ignore);
        return Nearest(count, out bool isTouching) is null && !isTouching;
    }

    /// <param name="foot">The height from which nobody walks up a loose thing, such as the bumper and bonnet of a car.</param>
    private RayHit? FindGround(Vector3 point, float depth, float foot = float.PositiveInfinity)
    {
        Vector3 above = point + OffTheSeams + Vector3.UnitY * StepHeight;
        int count = Cast.RayAll(above, -Vector3.UnitY, Hits, StepHeight + depth, Obstacles.Mask, Triggers.Ignore);
        return Nearest(count, out _, foot + LevelTolerance);
    }

    /// <summary>Moves the body, from above step height up, as far towards a point on the ground as there is room.</summary>
    private bool Sweep(ref Vector3 position, Vector3 goal, LayerMask inTheWay)
    {
        // Going down, the body stays level until it is over the edge.
        Vector3 way = (goal - position) with { Y = MathF.Max(goal.Y - position.Y, 0f) };
        float length = way.Length();
        if (length < 0.001f)
            return true;

        Vector3 direction = way / length;
        Vector3 low = position + Vector3.UnitY * (StepHeight + Radius);
        Vector3 high = position + Vector3.UnitY * MathF.Max(Height - Radius, StepHeight + Radius);
        RayHit? hit =
            Nearest(Cast.CapsuleAll(low, high, Radius, direction, Hits, length, inTheWay, Triggers.Ignore), out bool isTouching);

        // A body that leans on a wall may slide along it or leave it, but its middle must not go through.
        if (hit is null && isTouching)
        {
            Vector3 knee = position + Vector3.UnitY * (StepHeight + LevelTolerance);
            Vector3 crown = position + Vector3.UnitY * (Height - Spine);
            hit = Nearest(Cast.CapsuleAll(knee, crown, Spine, direction, Hits, length + Radius / 2f, inTheWay, Triggers.Ignore), out _);
        }

        position = hit is { } stop ? position + direction * MathF.Max(stop.Distance - Radius, 0f) : goal;
        return hit is null;
    }
}
