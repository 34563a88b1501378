namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Reads the steering from one kind of device: -1 is full left.</summary>
public abstract class Steer_Wheel_Input_00_Base_Unit
{
    public abstract float Read();
}

/// <summary>Steers with the drive keys.</summary>
internal sealed class Steer_Wheel_Input_01_Mouse_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() =>
        Keyboard.IsHeld(General_Settings_Unit.Drive_Left_Key) ? -1f : Keyboard.IsHeld(General_Settings_Unit.Drive_Right_Key) ? 1f : 0f;
}

/// <summary>Steers with the stick that also drives.</summary>
internal sealed class Steer_Wheel_Input_02_For_Single_Stick_Drive_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => Pad.Read(PadStick.LeftStick).X;
}

/// <summary>Steers with the right stick.</summary>
internal sealed class Steer_Wheel_Input_03_For_Twin_Sticks_Drive_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => Pad.Read(PadStick.RightStick).X;
}

/// <summary>Steers by the difference of the two tracks: a trigger drives its track forwards, and a bumper backwards.</summary>
internal sealed class Steer_Wheel_Input_04_For_Triggers_Drive_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read()
    {
        float left = Pad.Read(PadButton.LeftTrigger) - Pad.Read(PadButton.LeftShoulder);
        float right = Pad.Read(PadButton.RightTrigger) - Pad.Read(PadButton.RightShoulder);
        bool backsOnOneTrack = (left == 0f || right == 0f) && MathF.Min(left, right) < 0f;
        return Maths.Clamp(backsOnOneTrack ? right - left : left - right, -1f, 1f);
    }
}

/// <summary>Steers as the tank's AI orders.</summary>
internal sealed class Steer_Wheel_Input_99_AI_Unit(AI_Unit ai) : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => ai.Turn_Order;
}
