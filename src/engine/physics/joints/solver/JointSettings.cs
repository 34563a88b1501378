namespace Tarnwick.Engine.Physics;

/// <summary>
/// What any kind of joint asks of the solver. Positions, rotations and speeds are those of the joint's own body as seen from
/// the connected one, in the joint's axes; angular limits are in degrees.
/// </summary>
internal record struct JointSettings()
{
    public AxisFreedom MoveX;
    public AxisFreedom MoveY;
    public AxisFreedom MoveZ;
    public AxisFreedom TurnX;
    public AxisFreedom TurnY;
    public AxisFreedom TurnZ;

    public AxisLimit Reach;
    public LimitSpring ReachSpring;
    public AxisLimit TwistMin;
    public AxisLimit TwistMax;
    public LimitSpring TwistSpring;
    public AxisLimit SwingY;
    public AxisLimit SwingZ;
    public LimitSpring SwingSpring;

    public Vector3 TargetPosition;
    public Vector3 TargetVelocity;
    public AxisDrive DriveX;
    public AxisDrive DriveY;
    public AxisDrive DriveZ;

    public Quaternion TargetRotation = Quaternion.Identity;
    public Vector3 TargetSpin;
    public AxisDrive TwistDrive;
    public AxisDrive SwingDrive;
    public AxisDrive SlerpDrive;

    public float OwnMassScale = 1f;
    public float ConnectedMassScale = 1f;

    public readonly bool CanTurn => TurnX != AxisFreedom.Locked || TurnY != AxisFreedom.Locked || TurnZ != AxisFreedom.Locked;

    public readonly bool CanMove => MoveX != AxisFreedom.Locked || MoveY != AxisFreedom.Locked || MoveZ != AxisFreedom.Locked;

    public readonly int LockCount => Locks(MoveX) + Locks(MoveY) + Locks(MoveZ) + Locks(TurnX) + Locks(TurnY) + Locks(TurnZ);

    /// <summary>One value that is not a number would spread to every body of the group.</summary>
    public readonly bool IsSound =>
        (TargetPosition + TargetVelocity + TargetSpin).AllFinite && TargetRotation.AllFinite
        && float.IsFinite(OwnMassScale + ConnectedMassScale + TwistMin.Value + TwistMax.Value)
        && !float.IsNaN(Reach.Value + SwingY.Value + SwingZ.Value + ReachSpring.Damper + TwistSpring.Damper + SwingSpring.Damper)
        && DriveX.IsSound && DriveY.IsSound && DriveZ.IsSound && TwistDrive.IsSound && SwingDrive.IsSound && SlerpDrive.IsSound;

    /// <summary>A hard limit with no room in it would rattle from side to side, so it becomes a lock.</summary>
    public void LockClosedLimits()
    {
        bool noReach = Reach.Value <= 0f && !ReachSpring.IsSoft;
        LockIf(noReach, ref MoveX);
        LockIf(noReach, ref MoveY);
        LockIf(noReach, ref MoveZ);
        LockIf(TwistMin.Value == 0f && TwistMax.Value == 0f && !TwistSpring.IsSoft, ref TurnX);
        LockIf(SwingY.Value <= 0f && !SwingSpring.IsSoft, ref TurnY);
        LockIf(SwingZ.Value <= 0f && !SwingSpring.IsSoft, ref TurnZ);
    }

    private static int Locks(AxisFreedom freedom) => freedom == AxisFreedom.Locked ? 1 : 0;

    private static void LockIf(bool isClosed, ref AxisFreedom freedom)
    {
        if (isClosed && freedom == AxisFreedom.Limited)
            freedom = AxisFreedom.Locked;
    }
}
