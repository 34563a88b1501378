using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Physics;

/// <summary>Finds a side of a vehicle on which its driver has room to get out.</summary>
internal static class WayOut
{
    private const float Girth = 0.3f;

    /// <summary>What is lower is stepped over, or is the ground of a slope.</summary>
    private const float Knees = 0.7f;
    private const float Head = 1.7f;

    /// <summary>The usual place, or the one opposite, or in the last resort any nearby that no wall parts from the vehicle.</summary>
    public static Vector3 Of(Transform vehicle, Vector3 usual)
    {
        Vector3 right = Quaternion.Around(Vector3.Up, vehicle.Forward.Yaw) * Vector3.Right;
        Vector3 opposite = vehicle.Position + Vector3.Reflect(usual - vehicle.Position, right);
        return IsOpen(usual) ? usual : IsOpen(opposite) ? opposite : StandingRoom.Near(usual, canBeReached: IsOpen);

        // All the way from the middle of the vehicle, or he would step through a thin wall. One on its side has room for him within.
        bool IsOpen(Vector3 place)
        {
            Vector3 way = (place - vehicle.Position).Horizontal;
            float reach = way.Length() + Girth;
            return SolidsIn(place, Girth).Length == 0
                && SolidsIn(place + way.Normalized * (reach / 2f) - way, reach / 2f).All(solid => solid.Transform.IsWithin(vehicle));

            Collider[] SolidsIn(Vector3 middle, float halfLength) => Overlap.Box(
                middle + Vector3.Up * ((Knees + Head) / 2f), new Vector3(Girth, (Head - Knees) / 2f, halfLength),
                Quaternion.Around(Vector3.Up, way.Yaw), triggers: Triggers.Ignore);
        }
    }
}
