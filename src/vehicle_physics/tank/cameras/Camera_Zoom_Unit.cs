/*
 * Zooms the tank's camera each frame by the share in Zoom_Input, with SmoothZoom doing the easing.
 * Change_Camera_Settings sets the field of view for each new camera point and decides whether
 * zooming works there.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>On a tank's camera: zooms it.</summary>
public sealed class Camera_Zoom_Unit : ControlledUnit
{
    public Camera Main_Camera = null!;
    public float Min_FOV = 5f;
    public float Max_FOV = 60f;
    public float Zoom_Input;

    private readonly SmoothZoom zoom = new();
    private Camera_Zoom_Input_00_Base_Unit? deviceInput;
    private bool enableThisFunction = true;

    public void Change_Camera_Settings(CameraPoint point)
    {
        zoom.JumpTo(Main_Camera, point.FOV);
        (Main_Camera.Near, enableThisFunction) = (point.Clipping_Planes_Near, point.Enable_Zooming);
    }

    public override void Set_Input_Script(int type)
    {
        base.Set_Input_Script(type);
        inputScript?.CameraZoomPrepare(this);
        deviceInput = Camera_Zoom_Input_00_Base_Unit.For(type);
    }

    protected override void WhenCreated()
    {
        Main_Camera ??= Require<Camera>();
        // Gives SmoothZoom a target to start from; left at 0, the first Change would clamp it to
        // Min_FOV.
        zoom.JumpTo(Main_Camera, Main_Camera.FieldOfView);
    }

    protected override void WhenStarted() => BindInput();

    protected override void EachFrame()
    {
        if (!Main_Camera.IsEnabled || !enableThisFunction)
            return;

        Zoom_Input = deviceInput?.Read() ?? 0f;
        // Runs between the device's reading and its use, so a Zoom_Input written here replaces the
        // reading.
        inputScript?.CameraZoomUpdate();
        zoom.Change(Main_Camera, Zoom_Input, Min_FOV, Max_FOV);
    }
}
