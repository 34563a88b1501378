namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Reads how far to turn the view in this frame from one kind of device: to the right, and up.</summary>
public abstract class Camera_Rotation_Input_00_Base_Unit
{
    private const float FullSpeedFOV = 15f;

    public abstract (float Horizontal, float Vertical) Read(Camera_Rotation_Unit rotation, float fieldOfView);

    /// <summary>A narrow view turns more slowly.</summary>
    protected static (float, float) Scaled(Vector2 input, float fieldOfView)
    {
        input *= Maths.Lerp(0.1f, 2f, fieldOfView / FullSpeedFOV);
        return (input.X, input.Y);
    }
}

/// <summary>Looks with the mouse.</summary>
internal sealed class Camera_Rotation_Input_01_Mouse_Unit : Camera_Rotation_Input_00_Base_Unit
{
    public override (float, float) Read(Camera_Rotation_Unit rotation, float fieldOfView) =>
        Scaled(new Vector2(InputAxes.Read("Mouse X"), InputAxes.Read("Mouse Y")), fieldOfView);
}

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

/// <summary>Looks with the two axes that do not drive.</summary>
internal sealed class Camera_Rotation_Input_03_For_Twin_Sticks_Drive_Unit : Camera_Rotation_Input_02_For_Single_Stick_Drive_Unit
{
    protected override Vector2 Stick => PadControls.SpareAxes();
}

/// <summary>Drifts round the tank by itself.</summary>
internal sealed class Camera_Rotation_Input_99_Demo_Unit : Camera_Rotation_Input_00_Base_Unit
{
    private const float SwingPerFrame = 0.002f;
    private const float FastestSwing = 0.1f;
    private const float HighestView = 10f;
    private const float NearEnough = 0.1f;
    private const float Easing = 0.01f;

    private float targetAngle;

    public override (float, float) Read(Camera_Rotation_Unit rotation, float fieldOfView)
    {
        float remaining = Maths.DeltaAngle(rotation.Transform.Angles.Z, targetAngle);
        if (MathF.Abs(remaining) < NearEnough)
            targetAngle = Chance.Range(0f, HighestView);

        return (MathF.Sin(Clock.Frame * SwingPerFrame) * FastestSwing, -remaining * Easing);
    }
}
