/*
 * Turns mouse and keyboard into orders for an Aiming_Control_Unit. Get_Input first settles the
 * mode, then aims in one of two ways: through an enabled gun camera the mouse shifts the aim
 * itself, otherwise a ray through the screen sets the target. The virtual members supply the raw
 * controls, so a subclass can change the device and keep this logic.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Lays the gun on what lies a little above the middle of the screen. Through the sight, it moves the gun itself.</summary>
public class Aiming_Control_Input_01_Mouse_Keyboard_Unit : Aiming_Control_Input_00_Base_Unit
{
    private const float FirstAimDistance = 128f;
    private const float TurretSpeedChange = 2f;

    private Gun_Camera_Unit? gunCameraScript;
    private int thisRelationship;
    private PressEdge modeSwitch;
    private PressEdge cancel;

    protected virtual bool IsModeSwitchHeld => Mouse.IsHeld(Aim_Mode_Switch_Key) || Mouse.WentDown(Aim_Mode_Switch_Key);

    protected virtual bool IsCancelHeld => Keyboard.IsHeld(Turret_Cancel_Key);

    public override void Prepare(Aiming_Control_Unit aimingScript)
    {
        base.Prepare(aimingScript);
        gunCameraScript = Aiming.GetInChildren<Gun_Camera_Unit>();
        thisRelationship = Aiming.GetInParents<ID_Settings_Unit>()?.Relationship ?? ID_Settings_Unit.Friendly;
        // Has to follow the base call, which turns it off.
        Aiming.Use_Auto_Turn = true;
        Enter(Aiming_Control_Unit.FreeAiming);
        Aiming.Target_Position = Aiming.Transform.Position + Aiming.Transform.Forward * FirstAimDistance;
    }

    public override void Get_Input()
    {
        // Taken before the branches, because both the release of a lock and the sight need the
        // same press.
        bool cancels = cancel.Rises(IsCancelHeld);
        if (modeSwitch.Rises(IsModeSwitchHeld))
            Enter(Aiming.Mode == Aiming_Control_Unit.FreeAiming ? Aiming_Control_Unit.AtRest : Aiming_Control_Unit.FreeAiming);
        else if (ReadLockDirection() is { } direction)
            Aiming.Auto_Lock(direction, thisRelationship);
        else if (Aiming.Mode == Aiming_Control_Unit.LockedOn && (cancels || !Aiming.Target_Transform.IsAlive()))
            Enter(Aiming_Control_Unit.FreeAiming);

        // Cleared each frame, since only the sight sets it; leaving the sight thus ends reticle
        // aiming.
        Aiming.reticleAimingFlag = false;
        if (gunCameraScript.IsAlive() && gunCameraScript.Gun_Camera.IsEnabled)
            AimThroughSight(gunCameraScript.Gun_Camera.FieldOfView, cancels);
        else
            AimByView();
    }

    protected virtual Vector2 ReadAdjustment(float fieldOfView) => new(InputAxes.Read("Mouse X"), InputAxes.Read("Mouse Y"));

    protected virtual int? ReadLockDirection() =>
        Keyboard.WentDown(Aim_Lock_On_Left_Key) ? Aiming_Control_Unit.LockLeft
        : Keyboard.WentDown(Aim_Lock_On_Right_Key) ? Aiming_Control_Unit.LockRight
        : Keyboard.WentDown(Aim_Lock_On_Front_Key) ? Aiming_Control_Unit.LockFront
        : null;

    private void AimThroughSight(float fieldOfView, bool cancels)
    {
        // Adjustments add up while the sight is in use and are zeroed by AimByView on leaving it.
        Aiming.Adjust_Angle += new Vector3(ReadAdjustment(fieldOfView) * Aiming_Sensibility, 0f);
        Aiming.Turret_Speed_Multiplier = 1f;
        if (cancels)
            Aiming.Target_Transform = null;

        // Reticle aiming takes over only when no target is held. A cancel drops the target, but
        // the key must be released before the reticle can pick the next.
        Aiming.reticleAimingFlag = !Aiming.Target_Transform.IsAlive() && !IsCancelHeld;
        if (Aiming.reticleAimingFlag)
            Aiming.Reticle_Aiming(new Vector3(Host.ScreenSize / 2f, 0f), thisRelationship);
    }

    private void AimByView()
    {
        Aiming.Adjust_Angle = Vector3.Zero;
        // Holding cancel slows the turret to a stop, and releasing it restores the speed; at 2 a
        // second, either takes half a second.
        Aiming.Turret_Speed_Multiplier =
            Maths.MoveTowards(Aiming.Turret_Speed_Multiplier, IsCancelHeld ? 0f : 1f, TurretSpeedChange * Clock.DeltaTime);
        // At rest or locked on, the view does not move the target.
        if (Aiming.Mode == Aiming_Control_Unit.FreeAiming)
            Aiming.Cast_Ray_Free(new Vector3(Host.ScreenSize * new Vector2(0.5f, 0.5f + Aiming_Offset), 0f));
    }

    private void Enter(int mode)
    {
        Aiming.Mode = mode;
        Aiming.Switch_Mode();
    }
}
