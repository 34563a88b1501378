using CodeBase.Infrastructure.Services;

/// <summary>Turns a camera rig by the look input and with what it observes. It hears input only when it runs once a frame.</summary>
public sealed class CameraRotator : CameraRigPart
{
    public const float DefaultPitchLimit = 80f;

    public bool FolowTargetRotation;
    public bool FolowFullTargetRotation;
    public float RotationFolowForce;
    public Vector3 Offset;

    /// <summary>Degrees for each unit of look input.</summary>
    public float rotationSensitivity = 3.5f;
    public float yMinLimit = -DefaultPitchLimit;
    public float yMaxLimit = DefaultPitchLimit;
    public bool Locked;
    public bool Freeze;

    private Vector2 _extraLookInput;
    private Vector2 _input;
    private InputService _inputService = null!;

    public void Construct(InputService inputService) => _inputService = inputService;

    /// <summary>Added to the look input of every frame, until the next call.</summary>
    public void LookInput(Vector2 input) => _extraLookInput = input;

    protected override void EachFrame()
    {
        if (updateMode == UpdateMode.PerFrame)
            _input = _inputService.InputData.Camera.Look.Vector + _extraLookInput;

        base.EachFrame();
    }

    protected override void Step(float seconds)
    {
        if (Freeze)
            return;

        Quaternion rotation = Transform.Rotation;
        if (FolowTargetRotation && target.IsAlive() && !_inputService.InputData.Camera.Lock.IsHeld)
            rotation = Maths.Slerp(rotation, GoalBehind(target), RotationFolowForce * seconds);

        Transform.Rotation = Locked && target.IsAlive() ? target.Rotation : TurnedByInput(rotation);
    }

    private Quaternion GoalBehind(Transform followed) =>
        (FolowFullTargetRotation ? followed.Rotation : Quaternion.Looking(followed.Forward with { Y = 0f }))
        * Quaternion.FromAngles(Offset);

    // The turn is added to the angles, as a flick that tipped the rotation itself over the pole would swing the view around.
    private Quaternion TurnedByInput(Quaternion rotation)
    {
        Vector3 angles = rotation.Angles;
        float pitch = (angles.X > 180f ? angles.X - 360f : angles.X) - _input.Y * rotationSensitivity;
        return Quaternion.FromAngles(Math.Min(Math.Max(pitch, yMinLimit), yMaxLimit), angles.Y + _input.X * rotationSensitivity, 0f);
    }
}
