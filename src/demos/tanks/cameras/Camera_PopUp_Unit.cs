/*
 * Raises a third-person camera above its resting height as its field of view narrows.
 * Change_Camera_Settings switches this on or off and notes the resting height; after each frame's
 * updates the lift moves towards the value the curve gives for the current zoom.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>On a tank's camera: lifts it as it zooms in, so that it sees over its own turret.</summary>
public sealed class Camera_PopUp_Unit : PausableUnit
{
    private const float MetresASecond = 10f;

    public Camera? Main_Camera;
    public float PopUp_Length = 1f;
    public float PopUp_Start_FOV = 40f;
    public float PopUp_Goal_FOV = 10f;
    public Curve Motion_Curve = Curve.Eased(0f, 0f, 1f, 1f);

    private float restingHeight;
    private float currentHeight;
    private bool enableThisFunction;

    /// <summary>
    /// Whatever height the camera has now becomes the resting one, so it must be placed first,
    /// without any lift left in it.
    /// </summary>
    public void Change_Camera_Settings(CameraPoint point)
    {
        enableThisFunction = point is { Rotation_Type: CameraPoint.ThirdPerson, Enable_PopUp: true };
        (restingHeight, currentHeight) = (Transform.LocalPosition.Y, 0f);
    }

    protected override void WhenStarted()
    {
        Main_Camera ??= Get<Camera>();
        if (Main_Camera is not null)
            return;

        Log.Error("'Camera_PopUp_Unit' cannot find the main camera.");
        SceneObject.Destroy();
    }

    protected override void AfterUpdates()
    {
        if (Main_Camera is not { IsEnabled: true } || !enableThisFunction)
            return;

        // At 40 degrees or wider the curve is read at 0, at 25 degrees at 0.5, and at 10 or
        // narrower at 1.
        float targetHeight =
            Motion_Curve.Evaluate(Maths.InverseLerp(PopUp_Start_FOV, PopUp_Goal_FOV, Main_Camera.FieldOfView)) * PopUp_Length;
        // At this speed a full lift of 1 takes a tenth of a second.
        currentHeight = Maths.MoveTowards(currentHeight, targetHeight, MetresASecond * Clock.DeltaTime);
        Transform.LocalPosition = Transform.LocalPosition with { Y = restingHeight + currentHeight };
    }
}
