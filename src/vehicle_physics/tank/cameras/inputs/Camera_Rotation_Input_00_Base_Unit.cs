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
