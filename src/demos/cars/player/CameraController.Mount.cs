/*
 * Places the mount at its spot in the view plus the shake, then either pulls it in front of an
 * obstacle or sways it with the car's acceleration. EachPhysicsStep smooths the change in speed
 * and Shake moves the offset; PlaceMount uses both, called each frame or by the glide between
 * views.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <content>What moves the camera from where its view puts it: walls, acceleration and speed.</content>
public sealed partial class CameraController
{
    private const float RayStart = 0.2f;

    public LayerMask ObstacleMask;
    public float DistanceToObstacle = 0.1f;

    private readonly RayHit[] _hits = new RayHit[4];
    private float _carSpeedDelta;
    private float _prevCarSpeed;
    private Vector3 _shake;
    private Vector3 _targetShake;

    protected override void EachPhysicsStep()
    {
        if (Car is not { } car)
            return;

        // Needs the speed of the step before, so _prevCarSpeed may be overwritten only afterwards.
        _carSpeedDelta = Maths.Lerp(_carSpeedDelta, car.CurrentSpeed - _prevCarSpeed, ActivePreset.GForceLerp);
        _prevCarSpeed = car.CurrentSpeed;
    }

    private void PlaceMount(bool checksObstacles)
    {
        CameraPreset view = ActivePreset;
        // Starts from the stored position each time, so that sway and pull do not add up from
        // frame to frame.
        CameraParentTransform.LocalPosition = LocalCameraPos + _shake;
        if (checksObstacles && view.CheckObstacles && FindObstacle() is { } point)
            CameraParentTransform.Position = Maths.MoveTowards(point, Transform.Position, DistanceToObstacle);
        else if (view.EnableGForceOffset)
            CameraParentTransform.LocalPosition += Vector3.Back * Sway(view);
    }

    /// <summary>
    /// Speeding up moves the mount back and braking moves it forwards: a smoothed gain of 0.02
    /// times 20 gives 0.4 back.
    /// </summary>
    private float Sway(CameraPreset view) =>
        _carSpeedDelta * (_carSpeedDelta > 0f ? view.AccelerationGForceMultiplier : view.BrakeGForceMultiplier);

    private Vector3? FindObstacle()
    {
        Vector3 direction = (CameraParentTransform.Position - Transform.Position).Normalized;
        // For a mount 5 metres away the ray is 4.9 long; starting 0.2 out, it ends 0.1 behind the
        // mount.
        float length = LocalCameraPos.Length() + DistanceToObstacle - RayStart;
        if (length <= 0f || !direction.HasDirection)
            return null;

        RayHit nearest = default;
        int count = Cast.RayAll(Transform.Position + direction * RayStart, direction, _hits, length, ObstacleMask, Triggers.Ignore);
        foreach (RayHit hit in _hits.AsSpan(0, count))
        {
            // The hits are not taken to be sorted, so the nearest is searched for; those with a
            // Body are passed over.
            if (hit.Body is null && (!nearest.IsHit || hit.Distance < nearest.Distance))
                nearest = hit;
        }

        return nearest.IsHit ? nearest.Point : null;
    }

    private void Shake(CarController car, CameraPreset view)
    {
        if (!view.EnableShake)
        {
            _shake = Vector3.Zero;
            return;
        }

        float strength = Maths.InverseLerp(view.MinSpeedForStartShake, view.MaxSpeedForMaxShake, car.CurrentSpeed);
        // Below the starting speed the strength would not bring the offset home, so it is set to 1
        // and the target to zero.
        if (car.CurrentSpeed < view.MinSpeedForStartShake)
            (_targetShake, strength) = (Vector3.Zero, 1f);
        else if (Vector3.DistanceSquared(_shake, _targetShake) < ArrivedDistanceSquared)
            _targetShake = new Vector3(new Vector2(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f)) * view.ShakeCameraRadius * strength, 0f);

        // Strength counts twice, in radius and in pace: 37.5 m/s between 15 and 60 gives 0.5, so
        // half the radius at half the speed.
        _shake = Maths.MoveTowards(_shake, _targetShake, strength * view.ShakeSpeed * Clock.DeltaTime);
    }
}
