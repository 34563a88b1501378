/*
 * Casts a ray down at each wheel in every frame to find the slope, its direction and the part of
 * the bike's pitch that is a real wheelie. AutoLeveling uses the results in its physics steps only
 * with safeWheelies on, so the work is skipped otherwise.
 */
namespace Wendleby;

using Tarnwick.Engine.Physics;

/// <summary>Measures the slope under a motorbike, so that climbing is not taken for a wheelie.</summary>
public sealed class GroundAngle : Component
{
    private const float FullSlope = 45f;
    private const float SteepestClimb = 0.5f;

    public LayerMask layerMask;

    private RB_Controller rbScript = null!;
    private AutoLeveling? autoLeveler;

    /// <summary>The slope, in degrees.</summary>
    public float actualAngle { get; private set; }

    public bool upHill { get; private set; }

    /// <summary>How much a direction along the slope rises.</summary>
    public float forwardY { get; private set; }

    public float wheelieAngleMinusSurfaceAngle { get; private set; }

    protected override void WhenStarted() => (rbScript, autoLeveler) = (Require<RB_Controller>(), Get<AutoLeveling>());

    protected override void EachFrame()
    {
        if (autoLeveler is not { safeWheelies: true })
            return;

        Vector3 rearHub = rbScript.wheels[0].Transform.Position;
        RayHit rear = GroundBelow(rearHub);
        // Both rays start at the same height, so the shorter one marks the higher ground.
        RayHit front = GroundBelow(rbScript.Front.Transform.Position with { Y = rearHub.Y });
        // A miss keeps the last slope.
        if (rear.IsHit)
            actualAngle = Maths.Angle(rear.Normal, Vector3.Up);

        upHill = front.Distance < rear.Distance;
        float climb = upHill ? actualAngle : -actualAngle;
        forwardY = Maths.Clamp(climb / FullSlope, -1f, SteepestClimb);
        // Nose up is a negative X angle, hence the sign. A nose 30 degrees up on a 20 degree climb
        // leaves 10.
        wheelieAngleMinusSurfaceAngle = -Maths.DeltaAngle(0f, Transform.LocalAngles.X) - climb;
    }

    private RayHit GroundBelow(Vector3 point)
    {
        Cast.Ray(point, Vector3.Down, out RayHit hit, float.PositiveInfinity, layerMask, Triggers.Ignore);
        return hit;
    }
}
