namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A damageable piece on a wheel collider: its settings and readings, and a picture that blows bend.</summary>
public abstract class WheelPart : MoveableDO
{
    /// <summary>The share of the car's steer angle that this wheel turns by. Negative steers the other way.</summary>
    public float SteerPercent;

    public bool DriveWheel;
    public float MaxBrakeTorque;
    public bool HandBrakeWheel;

    /// <summary>The tyre and rim.</summary>
    public Transform WheelView = null!;

    /// <summary>Follows the wheel without spinning.</summary>
    public Transform? WheelHub;

    /// <summary>Degrees by which a blow that takes all its health bends the wheel.</summary>
    public float MaxVisualDamageAngle = 5f;

    public float AntiRollBar;

    /// <summary>The other wheel of the axle.</summary>
    public WheelPart? AntiRollWheel;

    /// <summary>Degrees of camber over the suspension's whole travel.</summary>
    public float MaxSuspensionWheelAngle;

    /// <summary>Whether the axle is rigid.</summary>
    public bool DependentSuspension;

    private (Transform Child, Quaternion Rotation)[] _viewChilds = [];
    private Transform? _initialParent;

    public WheelCollider WheelCollider => field ??= Require<WheelCollider>();

    public float CurrentForwardSlip { get; protected set; }

    public float CurrentSidewaysSlip { get; protected set; }

    /// <summary>The larger of the two slips, each as a share of the slip at which the tyre grips best.</summary>
    public float SlipNormalized { get; protected set; }

    public float ForwardSlipNormalized { get; protected set; }

    public float SidewaysSlipNormalized { get; protected set; }

    /// <summary>From 0, hanging free, to 1, fully compressed.</summary>
    public float SuspensionPos { get; protected set; }

    public float PrevSuspensionPos { get; protected set; }

    public float SuspensionPosDiff => SuspensionPos - PrevSuspensionPos;

    /// <summary>From 0 to 1. It rises while the tyre slides.</summary>
    public float WheelTemperature { get; protected set; }

    /// <summary>Where the tyre last touched the ground.</summary>
    public Vector3 HitPoint { get; protected set; }

    public bool StopEmitFX { get; set; }

    public Vector3 LocalPositionOnAwake => InitialPos;

    public float RPM => WheelCollider.Rpm;

    public float Radius => WheelCollider.Radius;

    public bool IsGrounded => !IsDead && WheelCollider.IsGrounded;

    public bool HasForwardSlip => CurrentForwardSlip > WheelCollider.ForwardFriction.SlideSlip;

    public bool HasSideSlip => CurrentSidewaysSlip > WheelCollider.SidewaysFriction.SlideSlip;

    public float CurrentMaxSlip => MathF.Max(CurrentForwardSlip, CurrentSidewaysSlip);

    public bool IsSteeringWheel => !Maths.AreClose(SteerPercent, 0f);

    /// <summary>Where the tyre is, in the wheel's own space.</summary>
    protected Vector3 LocalPosition { get; private set; }

    public override void SetDamage(float damage)
    {
        var bend = Quaternion.Around(Vector3.Up, MaxVisualDamageAngle * GetClampedDamage(damage) / InitHealth);
        base.SetDamage(damage);
        foreach ((Transform child, _) in _viewChilds)
            child.IfAlive()?.LocalRotation *= bend;
    }

    public override void DoDeath()
    {
        ClearSlip();
        IsEnabled = false;
    }

    public override void RestoreObject()
    {
        base.RestoreObject();
        foreach ((Transform child, Quaternion rotation) in _viewChilds)
            child.LocalRotation = rotation;

        IsEnabled = WheelCollider.IsEnabled = true;
        WheelView.GetInChildren<MeshCollider>(includeInactive: true)?.IsEnabled = false;
        WheelView.Get<Body>()?.DestroyComponentNow();
        WheelView.SetParent(_initialParent);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        WheelCollider.SetSubsteps(speed: 40f, below: 100, above: 20);
        _viewChilds = [.. WheelView.Children.Select(child => (child, child.LocalRotation))];
        _initialParent = WheelView.Parent;
        SuspensionPos = PrevSuspensionPos = ReadSuspension();
    }

    protected void ClearSlip() => CurrentForwardSlip = CurrentSidewaysSlip = SlipNormalized = 0f;

    /// <summary>Brings <see cref="LocalPosition"/> up to date, and says how far the suspension is compressed.</summary>
    protected float ReadSuspension()
    {
        LocalPosition = Transform.PointToLocal(WheelCollider.WorldPose.Position);
        float top = WheelCollider.Center.Y;
        return Maths.InverseLerp(top - WheelCollider.SuspensionDistance, top, LocalPosition.Y);
    }
}
