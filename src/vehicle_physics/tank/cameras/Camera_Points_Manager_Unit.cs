namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>
/// On the pivot of a tank's camera: carries it to one of several points. The camera hangs on the pivot's +X and looks back along it.
/// </summary>
public sealed class Camera_Points_Manager_Unit : ControlledUnit
{
    public Camera Main_Camera = null!;
    public SoundListener? Main_AudioListener;
    public CameraPoint[] Camera_Points = [];

    private Camera_Points_Manager_Input_00_Base_Unit? deviceInput;
    private Vector3 cameraTPVLocalPos;
    private int index = -1;

    public void Switch_Camera_Point()
    {
        index = (index + 1) % Camera_Points.Length;
        CameraPoint point = Camera_Points[index];
        Main_Camera.Transform.LocalPosition = point.Rotation_Type == CameraPoint.ThirdPerson ? cameraTPVLocalPos : Vector3.Zero;
        SceneObject.SendDown(nameof(Camera_Rotation_Unit.Change_Camera_Settings), point);
    }

    public void Enable_Camera() => Show(true);

    public void Disable_Camera() => Show(false);

    public override void Selected(bool isSelected)
    {
        base.Selected(isSelected);
        Show(isSelected);
    }

    public override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        if (!isPaused)
            MoveToPoint();
    }

    public override void Set_Input_Script(int type) => deviceInput = type switch
    {
        _ when InputTypes.UsesMouse(type) => new Camera_Points_Manager_Input_01_Mouse_Unit(),
        _ when InputTypes.UsesPad(type) => new Camera_Points_Manager_Input_02_Gamepad_Unit(),
        _ => null,
    };

    // Not at the start: the tank may be selected before that.
    protected override void WhenCreated()
    {
        Main_Camera ??= GetInChildren<Camera>()!;
        Main_AudioListener ??= GetInChildren<SoundListener>();
        Main_Camera.SceneObject.Tag = Camera.MainTag;
        cameraTPVLocalPos = Main_Camera.Transform.LocalPosition;
    }

    protected override void WhenStarted()
    {
        Switch_Camera_Point();
        BindInput();

        // Out of the hull, whose every jolt would turn the view.
        Transform.SetParent(Transform.Parent?.Parent);
    }

    protected override void AfterUpdates()
    {
        if (Is_Selected && Main_Camera.IsEnabled && deviceInput?.WantsNextPoint() == true)
            Switch_Camera_Point();

        // Also while another camera shows, so that the view comes back in its place.
        if (Is_Selected)
            MoveToPoint();
    }

    private void Show(bool isShown)
    {
        Main_Camera.IsEnabled = isShown;
        Main_AudioListener?.IsEnabled = isShown;
    }

    private void MoveToPoint()
    {
        if (index >= 0 && Camera_Points[index].Camera_Point.IfAlive() is { } point)
            Transform.Position = point.Position;
    }
}
