namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Room for a new thing, which is to touch nothing and not to stand around the camera.</summary>
public static class SpawnRoom
{
    /// <summary>The gap that is left below it.</summary>
    private const float Skin = 0.01f;

    /// <summary>How far it may fall. The edge of a kerb slopes like a ramp, but a car put there as on a ramp would hang higher.</summary>
    private const float Drop = 0.4f;

    /// <summary>How much further from what is aimed at each next place is.</summary>
    private const float Step = 0.25f;

    /// <summary>How far from it the last places are. Aircraft that were spawned before may fill half of it.</summary>
    private const float Farthest = 30f;

    /// <summary>The cosine of how far aside a place is still seen well.</summary>
    private const float Seen = 0.75f;

    /// <summary>In which directions the places lie, where 0 is towards the player.</summary>
    private static readonly float[] Fan = [0f, 45f, -45f, 90f, -90f, 135f, -135f, 180f];

    /// <summary>
    /// The nearest place with room for a box around what is aimed at: before the player if there is one, or else beside or behind them.
    /// A loose thing is stood on only if it is aimed at. Inside a solid block there may be no place: it then stands where a person could.
    /// </summary>
    /// <param name="depth">Of the one plane in which a flat scene has room.</param>
    public static Vector3 Find(Bounds box, RayHit aimed, Quaternion turn, LayerMask obstacles, float? depth = null)
    {
        LayerMask floors = obstacles.Without(Layers.Ragdoll, Layers.StableRagdoll);
        (Vector3 eye, Vector3 view) = (ViewRay.Current.Origin, ViewRay.Current.Direction);
        Vector3? unseen = null;
        for (float way = 0f; way < Farthest; way += Step)
        {
            foreach (float angle in Fan)
            {
                Vector3 point = aimed.Point + Quaternion.Around(Vector3.Up, view.Yaw + angle) * Vector3.Back * way;
                RayHit spot = aimed with { Point = point with { Z = depth ?? point.Z } };
                if (!spot.TryFindGround(Reach(spot.Normal), floors, out RayHit ground)
                    || (ground.Body is { IsKinematic: false } loose && loose != aimed.Body))
                    continue;

                Vector3 middle = ground.Point + ground.Normal * (Reach(ground.Normal) + Skin);
                Vector3 place = middle - turn * box.Center;
                if (box.Contains(turn.Inverted * (eye - place))
                    || Overlap.Box(middle, box.Extents, turn, obstacles, Triggers.Ignore).Length > 0
                    || !Cast.Box(middle, box.Extents, turn, Vector3.Down, out _, Drop, obstacles, Triggers.Ignore))
                    continue;

                if (Vector3.Dot((middle - eye).Horizontal.Normalized, view.Horizontal.Normalized) > Seen)
                    return place;
                unseen ??= place;
            }
        }

        return unseen ?? StandingRoom.Near(aimed.Point);

        float Reach(Vector3 normal) => Vector3.Dot(box.Extents, Vector3.Abs(turn.Inverted * normal));
    }
}
