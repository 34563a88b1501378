/*
 * Remembers the target field of view and the easing speed between calls, so each camera needs its
 * own instance and a JumpTo before the first Change.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A field of view that is changed by shares of itself, and eases there.</summary>
internal sealed class SmoothZoom
{
    private const float FramesToSettle = 2f;

    private float targetFOV;
    private float currentZoomVelocity;

    public void JumpTo(Camera camera, float fieldOfView) =>
        (camera.FieldOfView, targetFOV, currentZoomVelocity) = (fieldOfView, fieldOfView, 0f);

    public void Change(Camera camera, float share, float narrowest, float widest)
    {
        // A share of 0.05 takes 30 to 31.5. Clamping the target keeps input from piling up beyond
        // a limit.
        targetFOV = Maths.Clamp(targetFOV * (1f + share), narrowest, widest);
        if (camera.FieldOfView == targetFOV || Clock.DeltaTime == 0f)
            return;

        float currentFOV = Maths.SmoothDamp(camera.FieldOfView, targetFOV, ref currentZoomVelocity, FramesToSettle * Clock.DeltaTime);
        camera.FieldOfView = Maths.Clamp(currentFOV, narrowest, widest);
    }
}
