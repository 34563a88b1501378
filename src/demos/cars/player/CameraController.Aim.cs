/*
 * Turns and places the camera rig each frame. ChooseAngles sets the wanted yaw and pitch from the
 * driver or from the slide, the rig eases towards WantedRotation, and TurnPivots eases the pivots
 * towards the angles. Position and field of view follow, and then the mount. Shake comes last, so
 * its new offset shows when the mount is next placed. Without a car nothing moves.
 */
namespace Kestrow;

/// <content>Following the car, and swinging round it.</content>
public sealed partial class CameraController
{
    private const float StandingSpeed = 1f;
    /// <summary>
    /// Compared with a squared length, so it stands for about 0.32 metres a second.
    /// </summary>
    private const float StandingSpeedSquaredOnTheLevel = 0.1f;
    private const float SpeedOfFullEffect = 100f;
    private const float SlopeThatStartsToTilt = 30f;

    /// <summary>The seconds of driving after which a camera that was turned by hand swings back.</summary>
    public float DellayAfterMouseMove = 5f;

    /// <summary>
    /// Seconds left of the view the driver chose. It runs down only while the car drives, so a view
    /// turned at a standstill stays.
    /// </summary>
    private float _timerAfterMouseMove;
    /// <summary>
    /// The cockpit yaw within its limit. It is eased as a number, not as a rotation, so a swing
    /// from 170 to -170 passes the windscreen instead of going through the seat back.
    /// </summary>
    private float _limitedHorizontalRotation;

    public float TargetHorizontalRotation { get; private set; }

    public float TargetVerticalRotation { get; private set; }

    protected override void AfterUpdates()
    {
        if (Car is not { } car)
            return;

        CameraPreset view = ActivePreset;
        ChooseAngles(car, view);
        Transform.Rotation = Maths.Lerp(Transform.Rotation, WantedRotation(car, view), view.SetRotationSpeed * Clock.DeltaTime);
        TurnPivots(view);

        float speedShare = Maths.Clamp01(car.CurrentSpeed / SpeedOfFullEffect);
        Transform.Position = TargetPoint + car.Transform.Forward * (MathF.Max(view.VelocityMultiplier, 0f) * speedShare);

        // With the default lens values, 50 m/s asks for 60 + 15 = 75 degrees, and for 90 in a
        // boost with an acceleration of 1.
        float lens = Maths.Lerp(view.StandardFOV, view.BoostFOV, car.InBoost ? car.CurrentAcceleration : 0f)
            + speedShare * view.SpeedFOVOffset;
        MainCamera!.FieldOfView = Maths.Lerp(MainCamera.FieldOfView, lens, view.ChangeFovSpeed * Clock.DeltaTime);

        // A running glide places the mount itself, with its own choice about obstacles.
        if (_softMove is not { IsRunning: true })
            PlaceMount(checksObstacles: true);

        Shake(car, view);
    }

    private static bool MovesOnTheLevel(CarController car) => car.RB.Velocity.Horizontal.LengthSquared() > StandingSpeedSquaredOnTheLevel;

    private static Vector3 TiltedUp(CarController car)
    {
        Vector3 normal = Vector3.Zero;
        foreach (Wheel wheel in car.Wheels)
            normal += wheel.IsGrounded ? wheel.GetHit.Normal : Vector3.Zero;

        normal = normal.HasDirection ? normal.Normalized : Vector3.Up;
        // Up to 30 degrees of slope the view stays upright; at 60 it is blended half way to the
        // road's normal, and at 90 it follows it fully. With no wheel on the ground the normal is
        // straight up.
        return Maths.Lerp(Vector3.Up, normal, Maths.InverseLerp(SlopeThatStartsToTilt, 90f, Maths.Angle(normal, Vector3.Up)));
    }

    private void CentrePivots()
    {
        TargetHorizontalRotation = TargetVerticalRotation = _limitedHorizontalRotation = 0f;
        HorizontalRotation.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        VerticalRotation.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// The order of the cases matters: a view without rotation holds 0, then the driver's hand
    /// wins, then a running timer keeps the angles, and only then does the automatic yaw take over.
    /// </summary>
    private void ChooseAngles(CarController car, CameraPreset view)
    {
        if (!view.EnableRotation)
            TargetHorizontalRotation = TargetVerticalRotation = 0f;
        else if (UserControl is { ManualCameraRotation: true })
            Orbit(UserControl.ViewDelta, view);
        else if (_timerAfterMouseMove > 0f)
            _timerAfterMouseMove -= car.CurrentSpeed > StandingSpeed ? Clock.DeltaTime : 0f;
        else
            (TargetHorizontalRotation, TargetVerticalRotation) = (AutomaticYaw(car, view), 0f);
    }

    private void Orbit(Vector2 delta, CameraPreset view)
    {
        // With the timer run out the angles come from the automatic yaw, so the driver's turn
        // starts from straight ahead instead.
        if (_timerAfterMouseMove <= 0f)
            TargetHorizontalRotation = TargetVerticalRotation = 0f;

        TargetHorizontalRotation += delta.X;
        TargetVerticalRotation = Maths.Clamp(TargetVerticalRotation - delta.Y, view.MinVerticalAngle, view.MaxVerticalAngle);
        _timerAfterMouseMove = DellayAfterMouseMove;
    }

    private float AutomaticYaw(CarController car, CameraPreset view)
    {
        if (!MovesOnTheLevel(car) || !car.VehicleIsGrounded)
            return 0f;

        // A driver looks back over the shoulder that is nearer the middle of the car.
        if (car.CurrentGear < 0)
            return Cockpit?.LocalPosition.X > 0f ? -180f : 180f;

        float slide = car.VelocityAngle;
        // With a multiplier of 0.5 a slide of 60 degrees swings the view by 30. Past 90 the share
        // grows to the whole angle: 135 gives 101.25, and 180 gives 180. Near standstill the last
        // yaw is kept.
        return car.CurrentSpeed > StandingSpeed
            ? Maths.Lerp(slide * view.AdditionalRotationMultiplier, slide, Maths.InverseLerp(90f, 180f, MathF.Abs(slide)))
            : TargetHorizontalRotation;
    }

    private Quaternion WantedRotation(CarController car, CameraPreset view)
    {
        if (!view.EnableRotation)
            return Quaternion.Identity;
        if (Cockpit is { } seat)
            return seat.Rotation;
        if (view.OnlyYRotation)
            return Quaternion.Looking(car.Transform.Forward.Horizontal);

        bool flies = !car.VehicleIsGrounded && MovesOnTheLevel(car) && car.CurrentSpeed > StandingSpeed;
        // In flight the view follows the path of the car, not its nose, so a tumbling car does not
        // spin the camera.
        return flies ? Quaternion.Looking(car.RB.Velocity) : Quaternion.Looking(car.Transform.Forward, TiltedUp(car));
    }

    private void TurnPivots(CameraPreset view)
    {
        float share = view.SetRotationSpeed * Clock.RealDeltaTime;
        if (view.IsFirstPerson)
        {
            float limit = view.LookingBackLimitAngle;
            _limitedHorizontalRotation =
                Maths.Lerp(_limitedHorizontalRotation, Maths.Clamp(TargetHorizontalRotation, -limit, limit), share);
            // The head moves aside in step with the yaw: 85 of 170 degrees gives half of
            // LookingBackXOffset. A limit of 0 gives no shift, which also avoids dividing by zero.
            float aside = limit > 0f ? view.LookingBackXOffset * _limitedHorizontalRotation / limit : 0f;
            HorizontalRotation.SetLocalPose(Vector3.Right * aside, Quaternion.Around(Vector3.Up, _limitedHorizontalRotation));
        }
        else
        {
            Ease(HorizontalRotation, Vector3.Up, TargetHorizontalRotation);
        }

        Ease(VerticalRotation, Vector3.Right, TargetVerticalRotation);

        void Ease(Transform pivot, Vector3 axis, float angle) =>
            pivot.LocalRotation = Maths.Lerp(pivot.LocalRotation, Quaternion.Around(axis, angle), share);
    }
}
