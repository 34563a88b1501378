using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Physics;

/// <summary>Finds a side of a vehicle on which its driver has room to get out.</summary>
internal static class WayOut
{
    private const float Girth = 0.3f;

    /// <summary>What is lower is stepped over, or is the ground of a slope.</summary>
    private const float Knees = 0.7f;
    private const float Head = 1.7f;

    /// <summary>The usual place, or the one opposite, or in the last resort any that is free nearby.</summary>
    public static Vector3 Of(Transform vehicle, Vector3 usual)
    {
        Quaternion heading = Quaternion.Around(Vector3.Up, vehicle.Forward.Yaw);
        Vector3 right = heading * Vector3.Right;
        Vector3 opposite = vehicle.Position + Vector3.Reflect(usual - vehicle.Position, right);
        return IsOpen(usual) ? usual : IsOpen(opposite) ? opposite : StandingRoom.Near(usual);

        // All the way from the middle of the vehicle, or he would step through a thin wall.
        bool IsOpen(Vector3 place)
        {
            float aside = Vector3.Dot(place - vehicle.Position, right);
            float reach = MathF.Abs(aside) + Girth;
            Vector3 middle = place + right * (MathF.Sign(aside) * reach / 2f - aside) + Vector3.Up * ((Knees + Head) / 2f);
            return Overlap.Box(middle, new Vector3(reach / 2f, (Head - Knees) / 2f, Girth), heading, triggers: Triggers.Ignore)
                .All(solid => solid.Transform.IsWithin(vehicle));
        }
    }
}
