namespace Tarnwick.Engine.Physics;

/// <summary>
/// A sprung wheel that carries the nearest body above it. It feels for the ground straight down its suspension, and has no volume:
/// nothing bumps into it and no query finds it.
/// </summary>
public sealed partial class WheelCollider : Component
{
    private const float RpmPerRadianPerSecond = 60f / MathF.Tau;

    private float? _extension;
    private float _spin;
    private float _rollAngle;
    private WheelHit _ground;
    private (float Speed, int Below, int Above) _substeps = (0f, WheelSolver.MinPasses, WheelSolver.MinPasses);

    /// <summary>Where the hub is when the suspension is fully compressed, in the object's space.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>Sets how hard the wheel is to spin up. It adds nothing to the body's weight.</summary>
    public float Mass { get; set; } = 20f;

    /// <summary>How far the hub can drop below <see cref="Center"/>.</summary>
    public float SuspensionDistance { get; set; } = 0.3f;

    /// <summary>In newtons a metre.</summary>
    public float Spring { get; set; } = 35_000f;

    /// <summary>In newton seconds a metre.</summary>
    public float Damper { get; set; } = 4_500f;

    /// <summary>Where the suspension settles under the body's weight: 0 is fully extended, 1 fully compressed.</summary>
    public float SuspensionTarget { get; set; } = 0.5f;

    /// <summary>How far above the ground the wheel's forces act on the body. Higher makes it lean less in turns.</summary>
    public float ForceHeight { get; set; }

    /// <summary>The drag of the bearing, in newton metres for each radian a second.</summary>
    public float SpinDamping { get; set; } = 0.25f;

    /// <summary>The share of its load with which the tyre resists rolling, at any speed. It holds on a slope of that gradient.</summary>
    public float RollingResistance { get; set; }

    public FrictionCurve ForwardFriction { get; set; } = new(0.4f, 1f, 0.8f, 0.5f);

    public FrictionCurve SidewaysFriction { get; set; } = new(0.2f, 1f, 0.5f, 0.75f);

    /// <summary>In newton metres; positive drives forwards.</summary>
    public float MotorTorque { get; set; }

    /// <summary>In newton metres.</summary>
    public float BrakeTorque { get; set; }

    /// <summary>In degrees; positive steers right.</summary>
    public float SteerAngle { get; set; }

    /// <summary>Turns a minute; positive rolls forwards.</summary>
    public float Rpm
    {
        get => _spin * RpmPerRadianPerSecond;
        set => _spin = value / RpmPerRadianPerSecond;
    }

    public Body? Body => Body.Nearest(Transform);

    public bool IsGrounded => _ground.Collider.IsAlive();

    /// <summary>The share of the body's mass that rests on this wheel, in kilograms.</summary>
    public float SprungMass { get; internal set; }

    /// <summary>Where the tyre is, steered and rolled: the pose to give its picture.</summary>
    public Pose WorldPose => new(
        Transform.PointToWorld(Center) - Transform.Up * (_extension ?? RestExtension),
        SteeredRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitX, _rollAngle));

    internal int Passes => MathF.Abs(_spin * Radius) < _substeps.Speed ? _substeps.Below : _substeps.Above;

    private float Scale => MathF.Abs(Transform.WorldScale.Y);

    private float RestExtension => SuspensionDistance * Scale * (1f - Maths.Clamp01(SuspensionTarget));

    private Quaternion SteeredRotation => Transform.Rotation * Quaternion.Around(Vector3.Up, SteerAngle);

    /// <summary>In the air, the hit is cleared.</summary>
    public bool TryGetGround(out WheelHit hit)
    {
        hit = IsGrounded ? _ground : default;
        return IsGrounded;
    }

    /// <summary>
    /// Asks for a number of solver passes a step, below and above a speed. The tyres are stable at any number, so it is kept within
    /// the range that makes a difference.
    /// </summary>
    public void SetSubsteps(float speed, int below, int above) => _substeps = (speed, below, above);

    protected override void WhenEnabled() => WheelSolver.Add(this);

    protected override void WhenDisabled()
    {
        WheelSolver.Remove(this);
        Body?.WakeUp();
        (_ground, _extension, _spin) = (default, null, 0f);
    }
}
