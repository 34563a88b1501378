namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Room for a new thing, which is to touch nothing and not to stand around the camera.</summary>
public static class SpawnRoom
{
    /// <summary>The gap that is left below it.</summary>
    private const float Gap = 0.01f;

    /// <summary>How uneven the ground below its feet may be: no more than at a kerb.</summary>
    private const float Uneven = 0.2f;

    /// <summary>Where its feet are, halfway to its corners. All stand on the same thing, not half on a car's bonnet.</summary>
    private static readonly Vector3[] Feet = [new(0.5f, 0f, 0.5f), new(0.5f, 0f, -0.5f), new(-0.5f, 0f, 0.5f), new(-0.5f, 0f, -0.5f)];

    /// <summary>
    /// The places lie on a spiral around what is aimed at, each so much further out and so many degrees on. Aircraft that were spawned
    /// before may fill half of it.
    /// </summary>
    private const int Places = 2500;
    private const float Widening = 0.015f;
    private const float Turning = 137.5f;

    /// <summary>How far the spiral leans away from the player, so that places behind them come last.</summary>
    private const float Lean = 0.6f;

    /// <summary>
    /// The nearest place with room for a box around what is aimed at. It may be twice as far down as aside, so that whoever is to stand
    /// at a roof's edge is not put on the street below. A loose thing is stood on only if it is aimed at. Inside a solid block there may
    /// be no place: it then stands where a person could.
    /// </summary>
    /// <param name="depth">Of the one plane in which a flat scene has room.</param>
    public static Vector3 Find(Bounds box, RayHit aimed, Quaternion turn, LayerMask obstacles, float? depth = null)
    {
        LayerMask floors = obstacles.Without(Layers.Ragdoll, Layers.StableRagdoll);
        Ray view = ViewRay.Current;
        Vector3 start = aimed.PointOff(Reach(aimed.Normal)), lean = view.Direction.Horizontal.Normalized * Lean;
        float? level = null;
        for (int place = 0; place < Places; place++)
        {
            Vector3 way = Quaternion.Around(Vector3.Up, place * Turning) * Vector3.Forward + lean;
            Vector3 above = start + way * (place * Widening);
            if (!ViewRay.TryFindGround(above with { Z = depth ?? above.Z }, floors, out RayHit ground)
                || (ground.Body is { IsKinematic: false } loose && loose != aimed.Body)
                || (level ??= ground.Point.Y) - ground.Point.Y > Uneven + 2f * place * Widening)
                continue;

            Vector3 off = ground.WayOff();
            Vector3 middle = ground.Point + off * ((Reach(ground.Normal) + Gap) / Vector3.Dot(off, ground.Normal));
            Vector3 spot = middle - turn * box.Center;
            if (!box.Contains(turn.Inverted * (view.Origin - spot))
                && Overlap.Box(middle, box.Extents, turn, obstacles, Triggers.Ignore).Length == 0
                && Feet.All(foot => IsLevel(middle + turn * (box.Extents * foot), ground)))
                return spot;
        }

        return StandingRoom.Near(aimed.Point);

        bool IsLevel(Vector3 foot, RayHit ground) =>
            Cast.Ray(foot, Vector3.Down, out RayHit below, mask: floors, triggers: Triggers.Ignore)
            && below.Body == ground.Body
            && MathF.Abs(Vector3.Dot(below.Point - ground.Point, ground.Normal)) < Uneven;

        float Reach(Vector3 normal) => Vector3.Dot(box.Extents, Vector3.Abs(turn.Inverted * normal));
    }
}
