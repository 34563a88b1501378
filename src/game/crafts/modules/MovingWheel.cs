namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Physics;

/// <summary>A wheel that turns with the forward input, in the direction it is tuned to.</summary>
public class MovingWheel : CraftModule, ITunable, ISaveable
{
    private const float FastestSpin = 30f;

    /// <summary>So stiff that the axle stands still until more than the brake's torque turns it.</summary>
    private const float BrakeDamper = 10_000f;

    [Authored] internal Transform _clockwiceVisualRoot = null!;
    [Authored] internal bool _clockwise = true;
    [Authored] internal float _rotationForce = 100f;
    [Authored] internal float _landForceMultiplyer = 2f;

    public string Name => "MOVING WHEEL";

    public float ForwardInput { get; set; }

    /// <summary>Whether it is held, as hard as its motor can turn it.</summary>
    public bool Brakes { get; set; }

    public bool VisualHintIsShown => _clockwiceVisualRoot.SceneObject.IsActive;

    public void Tune() => SetClockwise(!_clockwise);

    public void ShowVisualHint() => _clockwiceVisualRoot.SceneObject.SetActive(true);

    public void HideVisualHint() => _clockwiceVisualRoot.SceneObject.SetActive(false);

    public List<object?> GetSaveData() => [_clockwise];

    public void Restore(IReadOnlyList<object?> data)
    {
        if (data is [bool clockwise, ..])
            SetClockwise(clockwise);
        else
            Log.Warning("[MovingWheel] Ignored a saved direction that is neither true nor false.");
    }

    public void InitClockwiseForWorldForward() => SetClockwise(Transform.Forward.Z >= 0f);

    public void StopInteract() => Mount?.DestroyComponent();

    protected override void WhenStarted()
    {
        Rigidbody.MaxSpin = FastestSpin;
        SetClockwise(_clockwise);
    }

    protected override void EachPhysicsStep()
    {
        Mount?.TwistDrive = Brakes ? new AxisDrive(0f, BrakeDamper, _rotationForce) : default;
        Rigidbody.AddLocalTorque(Vector3.Right * (_clockwise ? 1f : -1f) * _rotationForce * ForwardInput);
        Rigidbody.AddForce(Vector3.Down * Rigidbody.AngularVelocity.Length() * _landForceMultiplyer);
    }

    private void SetClockwise(bool clockwise)
    {
        _clockwise = clockwise;
        _clockwiceVisualRoot.LocalAngles = new Vector3(0f, clockwise ? 0f : 180f, 0f);
    }
}
