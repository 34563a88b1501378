/*
 * Input changes the targets for size and position, and every frame the camera moves towards both
 * at a limited speed. Turning is different: it is applied at once, from angles kept in
 * currentAngles. WhenStarted takes all three from the scene, so the view rests until the first
 * input.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>An orthographic view of a battle's map. The right button turns and zooms it, and the middle one centres it.</summary>
public sealed class Menu_Camera_Unit : Component
{
    private const float TurnGain = 4f;
    private const float FlattestView = 1f;
    private const float SteepestView = 90f;
    private const float ZoomGain = 2f;
    private const float SmallestSize = 10f;
    private const float LargestSize = 1280f;
    private const float ZoomSpeed = 640f;
    private const float SizesASecond = 5f;

    private Camera thisCamera = null!;
    private float targetOrthographicSize;
    private Vector3 targetPos;
    private Vector3 currentAngles;

    protected override void WhenStarted()
    {
        thisCamera = Require<Camera>();
        (targetOrthographicSize, targetPos, currentAngles) = (thisCamera.HalfHeight, Transform.Position, Transform.Angles);
    }

    protected override void EachFrame()
    {
        if (Mouse.IsHeld(MouseButton.Right))
            TurnAndZoom();

        // A click on the UI, or one whose ray hits nothing, leaves the target where it was.
        if (Mouse.WentDown(MouseButton.Middle) && !UiPointer.IsOverUi
            && Cast.Ray(thisCamera.RayThroughScreen(Mouse.Position), out RayHit hit, mask: LayerUtility.TankLayerMask))
        {
            targetPos = hit.Point;
        }

        thisCamera.HalfHeight = Maths.MoveTowards(thisCamera.HalfHeight, targetOrthographicSize, ZoomSpeed * Clock.DeltaTime);
        // The speed grows with the visible height, so a move looks equally fast at any zoom: a
        // half height of 100 gives 500 metres a second.
        Transform.Position = Maths.MoveTowards(Transform.Position, targetPos, SizesASecond * thisCamera.HalfHeight * Clock.DeltaTime);
    }

    private void TurnAndZoom()
    {
        // The limits keep the view from going level with the ground or tipping over past straight
        // down.
        currentAngles.X = Maths.Clamp(currentAngles.X - TurnGain * InputAxes.Read("Mouse Y"), FlattestView, SteepestView);
        currentAngles.Y += TurnGain * InputAxes.Read("Mouse X");
        Transform.Angles = currentAngles;

        // Zoom is by share, not by amount: a wheel reading of 0.1 takes a size of 100 to 80.
        float share = 1f - ZoomGain * InputAxes.Read("Mouse ScrollWheel");
        targetOrthographicSize = Maths.Clamp(targetOrthographicSize * share, SmallestSize, LargestSize);
    }
}
