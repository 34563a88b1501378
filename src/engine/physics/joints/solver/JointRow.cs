namespace Tarnwick.Engine.Physics;

/// <summary>One direction in which a joint holds, stops or drives its bodies.</summary>
internal struct JointRow
{
    /// <summary>Gives the row's speed from the bodies' velocities, and is also the direction of its impulse.</summary>
    public PairVector Direction;

    /// <summary>The change of the bodies' velocities for a unit impulse.</summary>
    public PairVector Response;

    public float TargetSpeed;
    public float Softness;
    public float Mass;
    public float Impulse;
    public float MinImpulse;
    public float MaxImpulse;
    public RowSlot Slot;

    /// <summary>One that is not would spread what is not a number to every body of the group.</summary>
    public readonly bool IsSound =>
        Response.Own.IsFinite && Response.Connected.IsFinite && float.IsFinite(TargetSpeed + Mass) && Mass >= 0f;
}

/// <summary>Names a limit or drive, so that it finds its impulse of the previous sub-step.</summary>
internal enum RowSlot
{
    DriveX,
    DriveY,
    DriveZ,
    TurnX,
    TurnY,
    TurnZ,
    Reach,
    TwistMin,
    TwistMax,
    Swing,
    Count,
}
