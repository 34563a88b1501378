/*
 * Switches the view between the gunner's sight and the tank's other camera, and zooms the sight
 * while it is open. Switch_Mode is the one place that changes the camera, listener and tag, so
 * they stay in step. Each frame a selected tank runs the input script, then the device reader,
 * which may switch the mode and sets Zoom_Input, and then Zoom.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The gunner's sight, which rides on the gun.</summary>
public sealed class Gun_Camera_Unit : ControlledUnit
{
    public const int Off = 0;

    /// <summary>Off, with the tank's other camera turned to what the sight was on.</summary>
    public const int HandedBack = 1;

    public const int Sighting = 2;

    private const float Reach = 2048f;

    public Camera Gun_Camera = null!;
    public Camera_Points_Manager_Unit? Camera_Manager_Script;
    public float Minimum_FOV = 2f;
    public float Maximum_FOV = 10f;
    public float Zoom_Input;

    private readonly SmoothZoom zoom = new();
    private Gun_Camera_Input_00_Base_Unit? deviceInput;
    private SoundListener? thisListener;

    /// <summary>
    /// Must be set before WhenCreated, which reads it to decide whether the sight gets a listener.
    /// </summary>
    public bool AudioListenerEnabled { get; set; }

    public void Switch_Mode(int mode)
    {
        // Off leaves the other camera alone. Handing back sends the aim point along with
        // Enable_Camera, for Camera_Rotation_Unit's method of that name, which turns the tank's
        // view to it.
        if (mode == Sighting)
            Camera_Manager_Script?.SceneObject.Send(nameof(Camera_Points_Manager_Unit.Disable_Camera));
        else if (mode == HandedBack)
            Camera_Manager_Script?.SceneObject.Send(nameof(Camera_Points_Manager_Unit.Enable_Camera), AimPoint());

        Gun_Camera.IsEnabled = mode == Sighting;
        thisListener?.IsEnabled = mode == Sighting;
        SceneObject.Tag = mode == Sighting ? Camera.MainTag : SceneObject.Untagged;
    }

    public void Zoom() => zoom.Change(Gun_Camera, Zoom_Input, Minimum_FOV, Maximum_FOV);

    public override void Selected(bool isSelected)
    {
        // Needs the old Is_Selected, so it comes before the base call. Off rather than HandedBack,
        // or a tank being left would switch its other camera on.
        if (Is_Selected && !isSelected)
            Switch_Mode(Off);

        base.Selected(isSelected);
    }

    public void Turret_Destroyed_Linkage()
    {
        // The view has to be handed back before the object that carries the sight is destroyed.
        if (Is_Selected)
            Switch_Mode(HandedBack);

        SceneObject.Destroy();
    }

    public override void Set_Input_Script(int type)
    {
        base.Set_Input_Script(type);
        inputScript?.GunCameraPrepare(this);
        deviceInput = type switch
        {
            _ when InputTypes.UsesMouse(type) => new Gun_Camera_Input_01_Mouse_Unit(),
            InputTypes.SingleStick => new Gun_Camera_Input_02_For_Single_Stick_Drive_Unit(),
            InputTypes.TwinSticks or InputTypes.Triggers => new Gun_Camera_Input_03_For_Twin_Stick_Drive_Unit(),
            _ => null,
        };
    }

    protected override void WhenCreated()
    {
        Gun_Camera ??= Require<Camera>();
        zoom.JumpTo(Gun_Camera, Maximum_FOV);
        if (AudioListenerEnabled)
            thisListener = SceneObject.GetOrAdd<SoundListener>();

        // Comes last, when the camera and any listener are known, so that both start switched off.
        Switch_Mode(Off);
    }

    protected override void WhenStarted()
    {
        Camera_Manager_Script ??= Transform.Root.GetInChildren<Camera_Points_Manager_Unit>();
        if (Camera_Manager_Script is not null)
        {
            BindInput();
            return;
        }

        Log.Warning("'Gun_Camera_Unit' cannot find 'Camera_Points_Manager_Unit' in the tank.");
        SceneObject.Destroy();
    }

    protected override void EachFrame()
    {
        if (!Is_Selected)
            return;

        inputScript?.GunCameraUpdate();
        deviceInput?.Get_Input(this);
        // A closed sight isn't zoomed, so it keeps its field of view for the next opening.
        if (Gun_Camera.IsEnabled)
            Zoom();
    }

    /// <summary>
    /// With nothing hit within Reach, a point that far ahead stands in, so the other camera still
    /// gets a direction.
    /// </summary>
    private Vector3 AimPoint() =>
        Cast.Ray(Transform.Position, Transform.Forward, out RayHit hit, Reach, LayerUtility.TankAimLayerMask, Triggers.Ignore)
            ? hit.Point
            : Transform.Position + Transform.Forward * Reach;
}
