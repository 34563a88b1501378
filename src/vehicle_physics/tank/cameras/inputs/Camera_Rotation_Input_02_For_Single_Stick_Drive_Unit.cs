namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Looks with the right stick, and straight ahead at the press of a button.</summary>
internal class Camera_Rotation_Input_02_For_Single_Stick_Drive_Unit : Camera_Rotation_Input_00_Base_Unit
{
    private const float LookAhead = 64f;

    protected virtual Vector2 Stick => Pad.Read(PadStick.RightStick) * new Vector2(1f, 0.5f);

    public override (float, float) Read(Camera_Rotation_Unit rotation, float fieldOfView)
    {
        if (PadControls.IsHeld(General_Settings_Unit.Camera_Look_Forward_Pad_Button) && rotation.bodyTransform is { } hull)
            rotation.Look_At_Target(hull.Position + hull.Forward * LookAhead);

        return Scaled(Stick, fieldOfView);
    }
}
