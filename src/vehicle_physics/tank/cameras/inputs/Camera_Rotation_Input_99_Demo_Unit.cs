/*
 * Swings the view left and right with a sine of the frame count, and eases its pitch towards a
 * random angle, drawing a new one on arrival.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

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

        // Steer subtracts the vertical value, hence the minus: 5 degrees remaining give -0.05.
        return (MathF.Sin(Clock.Frame * SwingPerFrame) * FastestSwing, -remaining * Easing);
    }
}
