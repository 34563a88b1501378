using CodeBase.Infrastructure.Services;
using Game.Settings;
using Tarnwick.Engine.Physics;

/// <summary>The oldest player's camera rig. It sits on a target, and turns freely or with what the target is part of.</summary>
[RunOrder(CameraRigPart.AfterBodies)]
public sealed class PlayerCamera : Component
{
    private const float PitchLimit = 89f;
    private const float StepsPerDegree = 10f;

    /// <summary>Turns with what the target is part of, unless the lock key is held. No template asks for it.</summary>
    [Authored] internal bool _lookAtObservePoint;

    private GameSettingsService _gameSettingsService = null!;
    private InputService _inputService = null!;
    private Transform? _tppTarget;
    private Transform? _fppTarget;
    private float _sensitivity;

    public float RotationFolowForce { get; set; } = 5f;

    public float RotationFppModeFolowForce { get; set; } = 10f;

    /// <summary>The upward part of the direction in which a following rig looks, whose level part is at most 1.</summary>
    public float AdditionalAngle { get; set; } = 45f;

    public bool FPPmode { get; set; }

    public void Construct(GameSettingsService gameSettingsService, InputService inputService) =>
        (_gameSettingsService, _inputService) = (gameSettingsService, inputService);

    public void Init(Transform tppTarget, Transform fppTarget) => (_tppTarget, _fppTarget) = (tppTarget, fppTarget);

    protected override void WhenStarted() => ReadSensitivity();

    protected override void WhenEnabled() => PlayerSettings.PlayerSettingsChanged += ReadSensitivity;

    protected override void WhenDisabled() => PlayerSettings.PlayerSettingsChanged -= ReadSensitivity;

    protected override void AfterUpdates()
    {
        if (!_tppTarget.IsAlive() || !_fppTarget.IsAlive())
            return;

        Transform.Position = (FPPmode ? _fppTarget : _tppTarget).Position;
        if (_lookAtObservePoint && !_inputService.InputData.Camera.Lock.IsHeld)
            Follow(_tppTarget.Parent ?? _tppTarget);
        else
            TurnFreely(_tppTarget);
    }

    private void TurnFreely(Transform target)
    {
        Vector2 turn = Clock.Scale > 0f ? _inputService.InputData.Camera.Look.Vector * (_sensitivity / Clock.Scale) : Vector2.Zero;
        Vector3 angles = Transform.Rotation.Angles;
        float pitch = Math.Clamp((angles.X > 180f ? angles.X - 360f : angles.X) - turn.Y, -PitchLimit, PitchLimit);
        Transform.Rotation = Quaternion.FromAngles(pitch, angles.Y + turn.X, 0f);

        // Turning a target that is itself a body would swing the whole entity round.
        if (target.Get<Body>() is null)
            target.Rotation = Quaternion.FromAngles(0f, angles.Y + turn.X, 0f);
    }

    private void Follow(Transform carrier)
    {
        Quaternion goal = FPPmode ? carrier.Rotation : Quaternion.Looking(carrier.Forward with { Y = AdditionalAngle });
        Quaternion rotation =
            Maths.Slerp(Transform.Rotation, goal, (FPPmode ? RotationFppModeFolowForce : RotationFolowForce) * Clock.DeltaTime);
        Transform.Rotation = FPPmode ? rotation : Quaternion.FromAngles(rotation.Angles with { Z = 0f });
    }

    private void ReadSensitivity() => _sensitivity = _gameSettingsService.PlayerSettings.GetCurentCameraSensitivity() / StepsPerDegree;
}
