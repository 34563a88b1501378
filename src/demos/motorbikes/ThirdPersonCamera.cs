/*
 * Adds up mouse movement into two angles each frame, then places the camera at that angle and
 * distance from its target and turns it to face the target.
 */
namespace Wendleby;

using Tarnwick.Engine.Input;

/// <summary>Orbits a point with the mouse, for scenes that have no camera director.</summary>
public sealed class ThirdPersonCamera : Component
{
    public float minYAngle = -20f;
    public float MaxYAngle = 80f;
    public Transform? lookAt;
    public float distance = 5f;
    public float mouseSens = 1f;

    private float currentX;
    private float currentY = 45f;

    protected override void EachFrame()
    {
        currentX += InputAxes.Read("Mouse X");
        currentY = Maths.Clamp(currentY - InputAxes.Read("Mouse Y"), minYAngle, MaxYAngle);
    }

    /// <summary>
    /// Runs after the frame's updates, so that the camera follows where the target is now and does
    /// not trail a frame behind.
    /// </summary>
    protected override void AfterUpdates()
    {
        if (!lookAt.IsAlive())
            return;

        Transform.Position =
            lookAt.Position + Quaternion.FromAngles(currentY * mouseSens, currentX * mouseSens, 0f) * Vector3.Back * distance;
        Transform.LookAt(lookAt.Position);
    }
}
