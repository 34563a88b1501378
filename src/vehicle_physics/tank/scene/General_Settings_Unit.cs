/*
 * Gathers the tuning constants, key and pad bindings and feature switches that the tank units read
 * directly, with no instance to look up. Input_Type is the one value that can change while the
 * game runs: ControlledUnit.BindInput copies it into each unit that is not driven by AI, so a
 * later change reaches a unit only when it binds again.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>The settings and default controls that all tanks of the kit share.</summary>
public static class General_Settings_Unit
{
    public const float Camera_Horizontal_Speed = 2f;
    public const float Camera_Vertical_Speed = 1f;
    public const float Camera_Avoid_Move_Speed = 30f;
    public const float Camera_Avoid_Min_Dist = 2f;
    public const float Camera_Avoid_Max_Dist = 30f;
    public const float Camera_Avoid_Lag = 0.1f;
    public const float Aiming_Sensibility = 0.2f;
    public const float Aiming_Offset = 0.1f;

    public const Key Reload_Scene_Key = Key.Backspace;
    public const Key Switch_Cursor_Key = Key.LeftShift;
    public const Key Pause_Key = Key.Escape;
    /// <summary>
    /// The main Enter key. The one on the number pad is a separate key, and selects the default
    /// tank.
    /// </summary>
    public const Key Respawn_Key = Key.Enter;
    public const Key Switch_Canvas_Key = Key.Delete;
    public const Key Select_Default_Tank_Key = Key.NumpadEnter;
    public const Key Increase_ID_Key = Key.NumpadPlus;
    public const Key Decrease_ID_Key = Key.NumpadMinus;
    public const Key Drive_Up_Key = Key.W;
    public const Key Drive_Down_Key = Key.S;
    public const Key Drive_Brake_Key = Key.X;
    public const Key Drive_Left_Key = Key.A;
    public const Key Drive_Right_Key = Key.D;
    public const Key Camera_Switch_Key = Key.F;
    public const Key RC_Camera_Switch_Key = Key.LeftCtrl;
    public const Key RC_Camera_Rotate_Key = Key.Z;
    public const Key Turret_Cancel_Key = Key.Space;
    public const Key Aim_Lock_On_Left_Key = Key.Q;
    public const Key Aim_Lock_On_Right_Key = Key.E;
    public const Key Aim_Lock_On_Front_Key = Key.Digit2;
    public const Key Switch_Bullet_Key = Key.V;

    public const MouseButton Fire_Key = MouseButton.Left;
    public const MouseButton Gun_Camera_Switch_Key = MouseButton.Right;
    public const MouseButton Aim_Mode_Switch_Key = MouseButton.Middle;

    public const PadButton Camera_Zoom_Out_Pad_Button = PadButton.ButtonSouth;
    public const PadButton Camera_Zoom_In_Pad_Button = PadButton.ButtonWest;
    public const PadButton Camera_Look_Forward_Pad_Button = PadButton.ButtonNorth;
    public const PadButton Gun_Camera_Switch_Pad_Button = PadButton.LeftShoulder;
    public const PadButton Fire_Pad_Button = PadButton.RightShoulder;
    public const PadButton Switch_Bullet_Pad_Button = PadButton.Select;
    public const PadButton Turret_Cancel_Pad_Button = PadButton.LeftStickPress;
    public const PadButton Aim_Mode_Switch_Pad_Button = PadButton.RightStickPress;

    /// <summary>
    /// An axis is bound together with the sign that counts as a press, so one axis can serve two
    /// actions: "Vertical3" switches the camera towards 1 and locks the aim to the front towards
    /// -1.
    /// </summary>
    public const string Camera_Switch_Pad_Axis = "Vertical3";
    public const int Camera_Switch_Pad_Axis_Direction = 1;
    public const string RC_Camera_Switch_Pad_Axis = "Horizontal3";
    public const int RC_Camera_Switch_Pad_Axis_Direction = -1;
    public const string Aim_Lock_On_Front_Pad_Axis = "Vertical3";
    public const int Aim_Lock_On_Front_Pad_Axis_Direction = -1;

    /// <summary>
    /// Static state can outlive a run, so the reset puts the input type back to its initial value.
    /// Reading a constant does not run this constructor; the first use of a property does.
    /// </summary>
    static General_Settings_Unit() => Runtime.OnReset(() => Input_Type = InputTypes.Game);

    /// <summary>One of <see cref="InputTypes"/>.</summary>
    public static int Input_Type { get; set; } = InputTypes.Game;

    /// <summary>
    /// These switches are properties rather than constants, so code that tests them is not reported
    /// as unreachable, and a switch can later be computed without touching its readers.
    /// </summary>
    public static bool Allow_Reload_Scene => true;

    /// <summary>
    /// Respawn_Controller_Unit asks this every frame before it looks at the respawn key.
    /// </summary>
    public static bool Allow_Manual_Respawn => true;

    public static bool Allow_Switch_Cursor => false;

    public static bool Camera_Invert_Flag => false;

    public static bool Camera_Use_Clamp => true;

    public static bool Camera_Simulate_Head_Physics => false;

    public static bool Use_Auto_Lead => false;

    public static bool Gun_Camera_While_Pressing => false;
}
