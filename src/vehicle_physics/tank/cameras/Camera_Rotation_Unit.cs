/*
 * Keeps two sets of angles: input and Look_At_Target move targetAngles, Steer eases currentAngles
 * after them, and Turn writes the result to the pivot. Change_Camera_Settings, sent down by
 * Camera_Points_Manager_Unit, brings the point that decides what the angles are relative to: the
 * world in third person, the seat in first person. A fixed point uses baseAngles on the seat
 * instead. Until a point has arrived, EachFrame does nothing.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>On the camera's pivot: turns the view. Its y angle is a quarter turn ahead of the view's, and its z angle looks down.</summary>
public sealed class Camera_Rotation_Unit : ControlledUnit
{
    private const float QuarterTurn = 90f;
    private const float LowestOrbit = -10f;
    private const float HighestOrbit = 90f;
    private const float NeckLimit = 60f;
    private const float RelaxedNeck = 15f;
    private const float StepsToSettle = 2f;

    public Camera? Main_Camera;
    public bool Use_Demo_Camera;
    public float Horizontal_Input;
    public float Vertical_Input;
    public Vector3 baseAngles = new(0f, QuarterTurn, 0f);

    private Camera_Rotation_Input_00_Base_Unit? deviceInput;
    private CameraPoint? currentCameraPoint;
    private Vector3 targetAngles;
    private Vector3 currentAngles;
    private Vector3 currentRotationVelocity;
    private float noInputCount;

    public Transform? bodyTransform { get => field.IfAlive(); private set; }

    public void Change_Camera_Settings(CameraPoint point)
    {
        currentCameraPoint = point;
        if (point.Rotation_Type == CameraPoint.Fixed)
        {
            Turn();
            return;
        }

        // First-person angles count from the seat, so its heading is taken off: a pivot at 100
        // over a seat at 30 starts at 70. Both sets are assigned together, so the view doesn't
        // swing when the point changes, and X = 0 drops any roll left by KeepHeadLevel.
        float yaw = Transform.Angles.Y - (point.Rotation_Type == CameraPoint.FirstPerson ? point.Camera_Point.Angles.Y : 0f);
        currentAngles = targetAngles = targetAngles with { X = 0f, Y = yaw };
    }

    public void Look_At_Target(Vector3 target)
    {
        if (currentCameraPoint is not { Enable_Auto_Look: true } point)
            return;

        // The direction must be in the same frame as the angles: the seat's in first person, the
        // world's otherwise. A target straight ahead has yaw 0 and gives Y = 90, and one 10
        // degrees above gives Z = -10, as positive Z looks down.
        Vector3 way = point.Rotation_Type == CameraPoint.FirstPerson
            ? point.Camera_Point.PointToLocal(target)
            : target - Transform.Position;
        (targetAngles.Y, targetAngles.Z) = (way.Yaw + QuarterTurn, -VectorUtility.MakePitchAngle(way));
    }

    public void Enable_Camera(Vector3 target)
    {
        // Look_At_Target alone would let the view ease round; copying the target angles makes it
        // jump. Gun_Camera_Unit relies on this when it hands the view back. If the point forbids
        // auto look, the view goes to the angles already aimed for.
        Look_At_Target(target);
        currentAngles = targetAngles;
        Turn();
    }

    public override void Set_Input_Script(int type)
    {
        // The demo case stands first, so it wins over whatever input type is set.
        deviceInput = type switch
        {
            _ when Use_Demo_Camera => new Camera_Rotation_Input_99_Demo_Unit(),
            _ when InputTypes.UsesMouse(type) => new Camera_Rotation_Input_01_Mouse_Unit(),
            InputTypes.SingleStick or InputTypes.Triggers => new Camera_Rotation_Input_02_For_Single_Stick_Drive_Unit(),
            InputTypes.TwinSticks => new Camera_Rotation_Input_03_For_Twin_Sticks_Drive_Unit(),
            _ => null,
        };
    }

    protected override void WhenCreated()
    {
        // Camera_Points_Manager_Unit moves the pivot out of the hull when it starts, so the hull
        // has to be remembered here.
        bodyTransform = Transform.Parent;
        // Z is made signed, 350 becoming -10, because the limits in Steer lie on both sides of
        // zero.
        currentAngles = targetAngles = Transform.Angles with { Z = Maths.DeltaAngle(0f, Transform.Angles.Z) };
        Main_Camera ??= GetInChildren<Camera>();
        if (Main_Camera is not null)
            return;

        Log.Error("'Camera_Rotation_Unit' cannot find the main camera.");
        SceneObject.Destroy();
    }

    protected override void WhenStarted() => BindInput();

    // Each frame, not each physics step, which would lose what the mouse does in a frame that has no step.
    protected override void EachFrame()
    {
        if (Main_Camera is not { IsEnabled: true } || currentCameraPoint is not { } point || Clock.DeltaTime == 0f)
            return;

        (Horizontal_Input, Vertical_Input) = deviceInput?.Read(this, Main_Camera.FieldOfView) ?? (0f, 0f);
        if (General_Settings_Unit.Camera_Invert_Flag)
            Vertical_Input = -Vertical_Input;

        // A fixed point ignores the input but still needs Turn below, to follow its seat.
        if (point.Rotation_Type != CameraPoint.Fixed)
            Steer(point);

        Turn();
    }

    private void Steer(CameraPoint point)
    {
        targetAngles.Y += Horizontal_Input * General_Settings_Unit.Camera_Horizontal_Speed;
        targetAngles.Z -= Vertical_Input * General_Settings_Unit.Camera_Vertical_Speed;
        if (point.Rotation_Type == CameraPoint.FirstPerson)
            targetAngles.Z = Maths.Clamp(targetAngles.Z, -NeckLimit, NeckLimit);
        else if (General_Settings_Unit.Camera_Use_Clamp)
            targetAngles.Z = Maths.Clamp(targetAngles.Z, LowestOrbit, HighestOrbit);

        // Comes after the clamping and before the easing, so the levelled angles are eased in like
        // any other target.
        if (point.Rotation_Type == CameraPoint.FirstPerson && General_Settings_Unit.Camera_Simulate_Head_Physics)
            KeepHeadLevel(point.Camera_Point);

        for (int axis = 0; axis < 3; axis++)
        {
            // An indexer can't be passed by ref, so the velocity is copied out and written back;
            // otherwise each frame would ease with a stale speed.
            float velocity = currentRotationVelocity[axis];
            currentAngles[axis] = Maths.SmoothDampAngle(currentAngles[axis], targetAngles[axis], ref velocity, StepsToSettle * Clock.Step);
            currentRotationVelocity[axis] = velocity;
        }
    }

    /// <summary>Left alone, a head that looks roughly ahead rights itself against the tilt of the tank.</summary>
    private void KeepHeadLevel(Transform seat)
    {
        // Counts the seconds without vertical input up to 1, and doubles as the share for Lerp
        // below, so the levelling sets in gradually. Horizontal input doesn't reset it.
        noInputCount = Vertical_Input == 0f ? MathF.Min(noInputCount + Clock.DeltaTime, 1f) : 0f;
        if (noInputCount == 0f || MathF.Abs(currentAngles.Z) > RelaxedNeck)
            return;

        // This is the world's up as seen from the seat after the view's yaw. On level ground it is
        // (0, 1, 0) and both angles are 0; at (0.5, 0.87, 0) the levelling Z is about -30.
        Vector3 up = (seat.Rotation * Quaternion.FromAngles(0f, currentAngles.Y, 0f)).Inverted * Vector3.Up;
        targetAngles.X = MathF.Atan2(up.Z, up.Y) * Maths.RadiansToDegrees;
        targetAngles.Z = Maths.Lerp(targetAngles.Z, MathF.Atan2(-up.X, up.Y) * Maths.RadiansToDegrees, noInputCount);
    }

    private void Turn()
    {
        if (currentCameraPoint?.Camera_Point.IfAlive() is not { } seat)
            return;

        // Third person leaves out the seat's rotation, so the tank's tilt doesn't reach the view;
        // the other two turn with the seat.
        Transform.Rotation = currentCameraPoint.Rotation_Type switch
        {
            CameraPoint.ThirdPerson => Quaternion.FromAngles(currentAngles),
            CameraPoint.FirstPerson => seat.Rotation * Quaternion.FromAngles(currentAngles),
            _ => seat.Rotation * Quaternion.FromAngles(baseAngles),
        };
    }
}
