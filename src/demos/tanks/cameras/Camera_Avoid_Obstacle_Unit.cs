/*
 * Keeps a third-person camera from being hidden behind obstacles by sliding it along its local X
 * axis. Each physics step casts a ray from the pivot through the camera; an obstacle that persists
 * sets a shorter target distance, and a clear view restores the stored one. The camera then moves
 * towards the target at a limited speed.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static General_Settings_Unit;

/// <summary>On a tank's camera: pulls it in before whatever comes between it and its pivot.</summary>
public sealed class Camera_Avoid_Obstacle_Unit : PausableUnit
{
    private const float LookBeyond = 1f;

    public Camera Main_Camera = null!;

    private readonly RayHit[] hits = new RayHit[16];
    private float targetDistance;
    /// <summary>
    /// The distance to return to. Avoiding an obstacle leaves it alone.
    /// </summary>
    private float storedDistance;
    private float hittingTime;
    private bool isAvoidingObstacle;
    private bool enableThisFunction = true;

    private float currentDistance
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }

    /// <summary>
    /// Takes the present distance as the new resting one, so the camera must already stand at its
    /// new point.
    /// </summary>
    public void Change_Camera_Settings(CameraPoint point)
    {
        enableThisFunction = point is { Rotation_Type: CameraPoint.ThirdPerson, Enable_Avoid_Obstacle: true };
        (storedDistance, targetDistance, isAvoidingObstacle) = (currentDistance, currentDistance, false);
    }

    protected override void WhenCreated()
    {
        Main_Camera ??= Require<Camera>();
        storedDistance = targetDistance = currentDistance;
    }

    protected override void EachPhysicsStep()
    {
        if (!Main_Camera.IsEnabled || !enableThisFunction)
            return;

        if (DistanceToObstacle() is not { } distance)
        {
            (isAvoidingObstacle, hittingTime, targetDistance) = (false, 0f, storedDistance);
        }
        else
        {
            hittingTime += Clock.DeltaTime;
            // The lag ignores things that pass briefly. Once set, the flag holds until the view is
            // clear.
            isAvoidingObstacle |= hittingTime > Camera_Avoid_Lag;
            // With a stored distance of 10, an obstacle at 10.5 changes nothing, while one at 6
            // gives 6, within the limits.
            if (isAvoidingObstacle && distance < storedDistance)
                targetDistance = Maths.Clamp(distance, Camera_Avoid_Min_Dist, Camera_Avoid_Max_Dist);
        }

        currentDistance = Maths.MoveTowards(currentDistance, targetDistance, Camera_Avoid_Move_Speed * Clock.Step);
    }

    private float? DistanceToObstacle()
    {
        Vector3 pivot = Transform.Parent!.Position;
        // Looking a little beyond the camera keeps an obstacle in sight after the camera has
        // pulled in to it; otherwise it would swing out again.
        int count = Cast.RayAll(
            pivot, Transform.Position - pivot, hits, currentDistance + LookBeyond, LayerUtility.TankLayerMask, Triggers.Ignore);
        float? nearest = null;
        foreach (ref readonly RayHit hit in hits.AsSpan(0, count))
        {
            // Its own turret is a wreck apart once it is blown off, and flies straight through the pivot.
            if (hit.Transform.Root != Transform.Root && !hit.Transform.IsWreck())
                nearest = MathF.Min(nearest ?? hit.Distance, hit.Distance);
        }

        return nearest;
    }
}
