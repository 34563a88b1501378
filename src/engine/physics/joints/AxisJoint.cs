namespace Tarnwick.Engine.Physics;

/// <summary>
/// The configurable joint: each of the six motions is locked, limited or free, and can be driven. Limits describe the joint's own
/// body. Targets have the inverse sense: they say where the <em>connected</em> side should be, seen from the body in the joint's
/// axes, so a target position of +1 on X moves the body by -1.
/// </summary>
public sealed class AxisJoint : Joint
{
    /// <summary>All six motions start out free.</summary>
    public AxisJoint() : this(AxisFreedom.Free)
    {
    }

    public AxisJoint(AxisFreedom allMotions)
    {
        SetMoves(allMotions);
        SetTurns(allMotions);
    }

    /// <summary>The joint's Y axis, made square to <see cref="Joint.Axis"/>. Zero means the object's own.</summary>
    public Vector3 SecondAxis { get; set; } = Vector3.Up;

    /// <summary>The two axes are directions in the world at the time of the rest pose, not in the object's space.</summary>
    public bool AxesAreInWorld { get; set; }

    /// <summary>Gives the targets the direct sense: they then say where the joint's own body should be.</summary>
    public bool SwapsBodies { get; set; }

    public AxisFreedom MoveX { get; set; }

    public AxisFreedom MoveY { get; set; }

    public AxisFreedom MoveZ { get; set; }

    public AxisFreedom TurnX { get; set; }

    public AxisFreedom TurnY { get; set; }

    public AxisFreedom TurnZ { get; set; }

    /// <summary>How far the anchors may part over the limited axes together, as on a rope. In metres, whatever the scale.</summary>
    public AxisLimit Reach { get; set; }

    public LimitSpring ReachSpring { get; set; }

    /// <summary>The range of turning about X, in degrees.</summary>
    public AxisLimit MinTwist { get; set; }

    public AxisLimit MaxTwist { get; set; }

    public LimitSpring TwistSpring { get; set; }

    /// <summary>How far it may turn about Y either way, in degrees. Together with Z this makes an elliptical cone.</summary>
    public AxisLimit MaxSwingY { get; set; }

    public AxisLimit MaxSwingZ { get; set; }

    public LimitSpring SwingSpring { get; set; }

    public Vector3 TargetPosition { get; set; }

    public Vector3 TargetVelocity { get; set; }

    public AxisDrive DriveX { get; set; }

    public AxisDrive DriveY { get; set; }

    public AxisDrive DriveZ { get; set; }

    /// <summary>An all-zero quaternion means the rest pose.</summary>
    public Quaternion TargetRotation { get; set; } = Quaternion.Identity;

    /// <summary>In radians a second.</summary>
    public Vector3 TargetSpin { get; set; }

    public RotationDriveKind RotationDrive { get; set; }

    public AxisDrive TwistDrive { get; set; }

    public AxisDrive SwingDrive { get; set; }

    public AxisDrive SlerpDrive { get; set; }

    /// <summary>The twist about X and the swing about Y and Z, in degrees, as the limits measure them.</summary>
    public Vector3 Angles
    {
        get
        {
            var angles = new SwingTwist(Turn);
            return (angles.Swing + Vector3.Right * angles.Twist) * Maths.RadiansToDegrees;
        }
    }

    private protected override Quaternion Axes =>
        AxesAreInWorld ? RestWorldRotation.Inverted * AxesFrom(Axis, SecondAxis) : AxesFrom(Axis, SecondAxis);

    public void SetMoves(AxisFreedom freedom) => MoveX = MoveY = MoveZ = freedom;

    public void SetTurns(AxisFreedom freedom) => TurnX = TurnY = TurnZ = freedom;

    private protected override void Describe(ref JointSettings settings)
    {
        (settings.MoveX, settings.MoveY, settings.MoveZ) = (MoveX, MoveY, MoveZ);
        (settings.TurnX, settings.TurnY, settings.TurnZ) = (TurnX, TurnY, TurnZ);
        (settings.Reach, settings.ReachSpring) = (Reach, ReachSpring);
        (settings.TwistMin, settings.TwistMax, settings.TwistSpring) = (MinTwist, MaxTwist, TwistSpring);
        (settings.SwingY, settings.SwingZ, settings.SwingSpring) = (MaxSwingY, MaxSwingZ, SwingSpring);
        (settings.DriveX, settings.DriveY, settings.DriveZ) = (DriveX, DriveY, DriveZ);
        if (RotationDrive == RotationDriveKind.Slerp)
            settings.SlerpDrive = SlerpDrive;
        else
            (settings.TwistDrive, settings.SwingDrive) = (TwistDrive, SwingDrive);

        float sense = SwapsBodies ? 1f : -1f;
        Quaternion rotation = TargetRotation == Quaternion.Zero ? Quaternion.Identity : Quaternion.Normalize(TargetRotation);
        settings.TargetRotation = SwapsBodies ? rotation : Quaternion.Conjugate(rotation);
        settings.TargetPosition = TargetPosition * sense;
        settings.TargetVelocity = TargetVelocity * sense;
        settings.TargetSpin = TargetSpin * sense;
    }
}
