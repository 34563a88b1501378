/*
 * Turns a mode switch, a cancel control and the screen's middle into orders for the aiming unit.
 * Prepare sets the starting mode and target; Get_Input then runs per frame, and subclasses replace
 * only the two held-button properties.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Lays the gun on what lies a little above the middle of the screen.</summary>
public class Aiming_Control_Input_01_Mouse_Keyboard_Unit : Aiming_Control_Input_00_Base_Unit
{
    private const float FirstAimDistance = 128f;
    private const float TurretSpeedChange = 2f;

    private bool wasSwitchHeld;

    protected virtual bool IsModeSwitchHeld => Mouse.IsHeld(General_Settings_Unit.Aim_Mode_Switch_Key);

    protected virtual bool IsCancelHeld => Keyboard.IsHeld(General_Settings_Unit.Turret_Cancel_Key);

    public override void Prepare(Aiming_Control_Unit aimingScript)
    {
        base.Prepare(aimingScript);
        (Aiming.Use_Auto_Turn, Aiming.Mode) = (true, Aiming_Control_Unit.FreeAiming);
        Aiming.Switch_Mode();
        // Gives the gun a point 128 units ahead to aim at before the first ray is cast.
        Aiming.Target_Position = Aiming.Transform.Position + Aiming.Transform.Forward * FirstAimDistance;
    }

    public override void Get_Input()
    {
        // Compares with the last call, so holding the switch changes the mode once.
        if (IsModeSwitchHeld && !wasSwitchHeld)
        {
            Aiming.Mode = Aiming.Mode == Aiming_Control_Unit.FreeAiming ? Aiming_Control_Unit.AtRest : Aiming_Control_Unit.FreeAiming;
            Aiming.Switch_Mode();
        }

        wasSwitchHeld = IsModeSwitchHeld;
        Aiming.Adjust_Angle = Vector3.Zero;
        // At 2 per second, going from full speed to a standstill takes half a second.
        Aiming.Turret_Speed_Multiplier =
            Maths.MoveTowards(Aiming.Turret_Speed_Multiplier, IsCancelHeld ? 0f : 1f, TurretSpeedChange * Clock.DeltaTime);
        if (Aiming.Mode == Aiming_Control_Unit.FreeAiming)
            Aiming.Cast_Ray_Free(new Vector3(Host.ScreenSize * new Vector2(0.5f, 0.5f + General_Settings_Unit.Aiming_Offset), 0f));
    }
}
