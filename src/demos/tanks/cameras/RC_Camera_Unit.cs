/*
 * Runs the remote view once a frame, after the other updates. AfterUpdates first makes sure of a
 * selected tank, then lets the input script write the switch, zoom and turn fields, and only then
 * reads them to choose between this camera and the tank's own rig. While this camera shows, it
 * takes the place nearest the tank, zooms and turns. The input script is chosen once, at the
 * start, and works only through the public fields here.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Watches the selected tank from the nearest of some fixed places, as one watches a radio-controlled model.</summary>
[RunOrder(1)]
public sealed class RC_Camera_Unit : PausableUnit
{
    /// <summary>
    /// Multiplied by the frame time to give the smoothing time, so that settling is counted in
    /// frames: at 0.02 s a frame it is 0.04 s.
    /// </summary>
    private const float FramesToSettle = 2f;

    public Camera RC_Camera = null!;
    public float Horizontal_Speed = 50f;
    public float Vertical_Speed = 50f;
    public float Min_FOV = 1f;
    public float Max_FOV = 50f;

    /// <summary>Its children are the places.</summary>
    public Transform? Position_Pack;

    public bool Is_Enabled;
    public bool Use_Analog_Stick;
    /// <summary>
    /// The input script overwrites this and the next three in each Get_Input, so a value set
    /// elsewhere lasts only until then. Without a turn both turn inputs are zero.
    /// </summary>
    public float Zoom_Input;
    public float Horizontal_Input;
    public float Vertical_Input;
    public bool Is_Turning;

    private readonly SmoothZoom zoom = new();
    private RC_Camera_Input_00_Base_Unit? inputScript;
    private SoundListener? thisAudioListener;
    private ID_Settings_Unit? targetIDScript;
    private Transform? targetTransform;
    private Camera_Points_Manager_Unit? targetRig;
    private Gun_Camera_Unit? targetSight;
    private Transform[] cameraPositions = [];
    private Transform? currentPosition;
    private Vector3 lookAtUp = Vector3.Up;
    private Vector3 currentInput;
    private Vector3 currentRotationVelocity;
    private string? lastWarning;

    public void Switch_RC_Camera() => Is_Enabled = !Is_Enabled;

    protected override void WhenStarted()
    {
        RC_Camera ??= Require<Camera>();
        thisAudioListener = Get<SoundListener>();
        zoom.JumpTo(RC_Camera, RC_Camera.FieldOfView);
        Show(false);
        // Without places, a marker is left where this object starts. The list is therefore not
        // empty, which MoveToNearestPosition relies on, and the marker stays put when the camera
        // moves.
        cameraPositions = Position_Pack is { Children.Count: > 0 } ? [.. Position_Pack.Children] : [MarkOwnPosition()];
        inputScript = General_Settings_Unit.Input_Type switch
        {
            int type when InputTypes.UsesMouse(type) => new RC_Camera_Input_01_Mouse_Unit(),
            InputTypes.SingleStick or InputTypes.Triggers => new RC_Camera_Input_02_For_Single_Stick_Drive_Unit(),
            InputTypes.TwinSticks => new RC_Camera_Input_03_For_Twin_Sticks_Drive_Unit(),
            _ => null,
        };
        inputScript?.Prepare(this);
    }

    protected override void AfterUpdates()
    {
        // The search runs only when the old target is gone or no longer selected. If it fails, the
        // frame ends here and the cameras stay as they were.
        if (!HasTarget() && !FindTarget())
            return;

        inputScript?.Get_Input();
        // The gun camera comes first: while it is on, both this camera and the tank's rig are off,
        // whatever Is_Enabled says.
        bool isSighting = targetSight.IsAlive() && targetSight.Gun_Camera.IsEnabled;
        Show(Is_Enabled && !isSighting);
        if (Is_Enabled || isSighting)
            targetRig!.Disable_Camera();
        else
            targetRig!.Enable_Camera();

        if (!RC_Camera.IsEnabled)
            return;

        // The place is kept during a turn, so that a passing tank does not make the view jump to
        // another one.
        if (!Is_Turning)
            MoveToNearestPosition();

        zoom.Change(RC_Camera, Zoom_Input, Min_FOV, Max_FOV);
        Turn();
    }

    private bool HasTarget() => targetTransform.IsAlive() && targetRig.IsAlive() && targetIDScript is { Is_Selected: true };

    private bool FindTarget()
    {
        if (ID_Manager_Unit.Instance is not { } manager)
            return Warn("RC Camera cannot find the target. There is no 'ID_Manager_Unit' in this scene.");

        targetIDScript = manager.ID_Scripts_List.Find(static tank => tank.IsAlive() && tank.Is_Selected);
        if (targetIDScript is null)
            return false;

        // The tank's body and camera rig are both required by HasTarget, while the gun camera may
        // be missing.
        targetTransform = targetIDScript.GetInChildren<Body>()?.Transform;
        targetRig = targetIDScript.GetInChildren<Camera_Points_Manager_Unit>();
        targetSight = targetIDScript.GetInChildren<Gun_Camera_Unit>();
        return HasTarget() || Warn("RC Camera cannot find the target. The current selected tank has no 'Camera_Points_Manager_Unit'.");
    }

    private bool Warn(string message)
    {
        // The search can fail frame after frame, so a message is logged only if it differs from
        // the last one. The result is false so that callers can return it directly.
        if (message != lastWarning)
            Log.Warning(lastWarning = message);

        return false;
    }

    private Transform MarkOwnPosition()
    {
        Transform place = new SceneObject("RC_Camera_Position (1)").Transform;
        place.Position = Transform.Position;
        return place;
    }

    private void Show(bool isShown)
    {
        RC_Camera.IsEnabled = isShown;
        thisAudioListener?.IsEnabled = isShown;
        SceneObject.Tag = isShown ? Camera.MainTag : SceneObject.Untagged;
    }

    private void MoveToNearestPosition()
    {
        Transform nearest = cameraPositions[0];
        foreach (Transform place in cameraPositions)
        {
            // Of two places equally near, the earlier child wins.
            if (DistanceToTarget(place) < DistanceToTarget(nearest))
                nearest = place;
        }

        // The pose is copied only when the place changes; copying it each frame would undo a turn
        // made with the mouse.
        if (nearest != currentPosition)
            (currentPosition, Transform.Pose, lookAtUp) = (nearest, nearest.Pose, nearest.Up);
    }

    private float DistanceToTarget(Transform place) => Vector3.Distance(place.Position, targetTransform!.Position);

    private void Turn()
    {
        // With a stick the view is aimed at the tank afresh each frame, so the lean added below
        // does not pile up. With the mouse this is skipped during a turn, and the angles add up.
        if (!Is_Turning || Use_Analog_Stick)
            Transform.LookAt(targetTransform!.Position, lookAtUp);

        // A stopped clock would make the smoothing time below zero.
        if (Clock.DeltaTime == 0f)
            return;

        var input = new Vector3(-Vertical_Input * Vertical_Speed, Horizontal_Input * Horizontal_Speed, 0f);
        // This also runs without a turn, so the smoothed value sinks back to zero before the next
        // one. A steady horizontal input of 0.5 at speed 50 settles at 25.
        currentInput = Maths.SmoothDamp(currentInput, input, ref currentRotationVelocity, FramesToSettle * Clock.DeltaTime);

        // A stick leans the view away from the tank while it is held; the mouse moves it on from where it is.
        if (Is_Turning)
            Transform.Angles += currentInput * (Use_Analog_Stick ? 1f : Clock.DeltaTime);
    }
}
