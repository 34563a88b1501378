/*
 * Holds the wishes for one tank in public fields and passes them on to the kit's parts. Each part
 * first hands itself over through its Prepare method, which stores the reference; its Update
 * method then reads the fields and drives that part. An Update relies on that order, since it uses
 * the stored part without a null check. Fields keep their values between frames until they are
 * written again, and Release puts the ones it covers back to rest.
 */
namespace Game.InteractiveSystem;

using Pelloran.Ironrut;
using Tarnwick.Engine.Rendering;

/// <summary>Turns what the game wishes of a tank into the kit's own controls. The kit's parts register here, and call each frame.</summary>
public sealed class TankInput : Component
{
    private const float AimDepth = 64f;
    private const float TurretSpeedGain = 2f;

    /// <summary>Seconds in which the inner track's brake comes on fully at top speed.</summary>
    public float BrakingTime = 0.025f;

    public bool Enabled;
    public float Throttle;
    public float Turn;
    public bool Brake;
    public bool Fire;
    public bool SwitchBulletType;
    public bool AimTrackingIsEnabled;
    public bool AimReticleIsEnabled;
    public bool AimAtScreenCenterIsEnabled;
    public Vector2 AimChangeAngle;
    public float AimTargetDistance;

    /// <summary>For a tank with the kit's own sight: set, the view is outside it.</summary>
    public bool GunCameraMode;

    public float GunCameraZoomValue;
    public float CameraZoomValue;

    public Gun_Camera_Unit? GunCamera { get; private set; }

    public Camera_Zoom_Unit? CameraZoom { get; private set; }

    public Drive_Control_Unit? DriveControl { get; private set; }

    public Cannon_Fire_Unit? CannonFire { get; private set; }

    /// <summary>The turret that carries <see cref="CannonFire"/>.</summary>
    public Turret_Horizontal_Unit? Turret { get; private set; }

    public Aiming_Control_Unit? AimingControl { get; private set; }

    public Turret_Horizontal_Unit? TurretHorizontal { get; private set; }

    public Cannon_Vertical_Unit? CannonVertical { get; private set; }

    /// <summary>Lets go of everything that is held down.</summary>
    public void Release()
    {
        Enabled = Fire = AimReticleIsEnabled = Brake = false;
        Throttle = Turn = AimTargetDistance = 0f;
        AimChangeAngle = Vector2.Zero;
    }

    public void DriveControlPrepare(Drive_Control_Unit driveControl) => DriveControl = driveControl;

    /// <summary>
    /// Without a turret above the gun, Turret is null and CannonFireUpdate does not fire.
    /// </summary>
    public void CannonFirePrepare(Cannon_Fire_Unit cannonFire) =>
        (CannonFire, Turret) = (cannonFire, cannonFire.GetInParents<Turret_Horizontal_Unit>());

    public void AimingControlPrepare(Aiming_Control_Unit aimingScript)
    {
        AimingControl = aimingScript;
        SetAimMode(Aiming_Control_Unit.FreeAiming);
        // Puts the first target 64 units straight ahead, where it stands until AimingControlUpdate
        // picks the screen centre.
        aimingScript.Target_Position = aimingScript.Transform.Position + aimingScript.Transform.Forward * AimDepth;
        (TurretHorizontal, CannonVertical) = (GetInChildren<Turret_Horizontal_Unit>(), GetInChildren<Cannon_Vertical_Unit>());
    }

    public void GunCameraPrepare(Gun_Camera_Unit gunCamera) => GunCamera = gunCamera;

    public void CameraZoomPrepare(Camera_Zoom_Unit cameraZoom) => CameraZoom = cameraZoom;

    public void DriveControlUpdate()
    {
        DriveControl!.Apply_Brake = Brake;
        // Throttle and Turn go by ref, so Command can rewrite these fields themselves, unlike the
        // copies that Drive_Control_Input_00_Base_Unit passes.
        DriveControl.Command(ref Throttle, ref Turn, creep: 1f, BrakingTime);
    }

    public void GunCameraUpdate()
    {
        // The mode is switched first, and the zoom goes through only if the sight's camera is on
        // after that.
        GunCamera!.Switch_Mode(GunCameraMode ? Gun_Camera_Unit.HandedBack : Gun_Camera_Unit.Sighting);
        if (GunCamera.Gun_Camera.IsEnabled)
            GunCamera.Zoom_Input = GunCameraZoomValue;
    }

    public void CameraZoomUpdate() => CameraZoom!.Zoom_Input = CameraZoomValue;

    public void CannonFireUpdate()
    {
        if (Fire && Turret is { Is_Ready: true })
            CannonFire!.Fire();
        // No press edge is taken here: the shells switch on each call for as long as the flag is
        // set.
        if (SwitchBulletType)
            CannonFire!.SwitchShells();
    }

    public void AimingControlUpdate()
    {
        Aiming_Control_Unit aiming = AimingControl!;
        SetAimMode(AimTrackingIsEnabled ? Aiming_Control_Unit.FreeAiming : Aiming_Control_Unit.AtRest);
        aiming.reticleAimingFlag = false;
        // Without the reticle the multiplier climbs by 2 a second and stops at 1, so from 0 it is
        // back at full after half a second.
        aiming.Turret_Speed_Multiplier =
            AimReticleIsEnabled ? 1f : Maths.Clamp01(aiming.Turret_Speed_Multiplier + TurretSpeedGain * Clock.DeltaTime);
        // With the flag off or no main camera, the last target stays.
        if (AimAtScreenCenterIsEnabled && Camera.Main is { } view)
            aiming.Target_Position = view.ViewportToWorld(new Vector3(0.5f, 0.5f, AimDepth));
    }

    /// <summary>
    /// Runs on each AimingControlUpdate too, so auto turn and a zero Adjust_Angle are set again
    /// every time. The fields are written before Switch_Mode, which takes no mode as an argument.
    /// </summary>
    private void SetAimMode(int mode)
    {
        Aiming_Control_Unit aiming = AimingControl!;
        (aiming.Mode, aiming.Use_Auto_Turn, aiming.Adjust_Angle) = (mode, true, Vector3.Zero);
        aiming.Switch_Mode();
    }
}
