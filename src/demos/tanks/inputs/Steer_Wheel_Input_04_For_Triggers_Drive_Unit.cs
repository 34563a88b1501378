namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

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
