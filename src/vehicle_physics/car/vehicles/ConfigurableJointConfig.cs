/*
 * Holds the hitch settings and turns them into a new joint for every hitching, since
 * TrailerController destroys the old one. MakeJoint leaves out the anchors, the connected body and
 * the reach, which CreateJoint fills in from where the two vehicles stand.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>How far a trailer may swing on its hitch, in degrees, and what tears it off.</summary>
public sealed record ConfigurableJointConfig
{
    public Vector3 Axis = Vector3.Up;
    public AxisFreedom XMotion = AxisFreedom.Locked;
    /// <summary>
    /// By default the one sliding direction that is not locked.
    /// </summary>
    public AxisFreedom YMotion = AxisFreedom.Limited;
    public AxisFreedom ZMotion = AxisFreedom.Locked;
    public AxisFreedom AngularXMotion = AxisFreedom.Limited;
    public AxisFreedom AngularYMotion = AxisFreedom.Limited;
    public AxisFreedom AngularZMotion = AxisFreedom.Limited;
    public float HighAngularXLimit = 100f;
    public float LowAngularXLimit = -100f;
    public float AngularYLimit = 20f;
    public float AngularZLimit = 13f;
    /// <summary>
    /// Passed on as the joint's BreakForce: the load that tears the hitch, unrelated to the wheel
    /// brakes.
    /// </summary>
    public float BrakeForce = 5_000_000f;
    public float BreakTorque = 5_000_000f;

    internal AxisJoint MakeJoint() => new()
    {
        Axis = Axis,
        MoveX = XMotion,
        MoveY = YMotion,
        MoveZ = ZMotion,
        TurnX = AngularXMotion,
        TurnY = AngularYMotion,
        TurnZ = AngularZMotion,
        MaxTwist = new AxisLimit(HighAngularXLimit),
        MinTwist = new AxisLimit(LowAngularXLimit),
        MaxSwingY = new AxisLimit(AngularYLimit),
        MaxSwingZ = new AxisLimit(AngularZLimit),
        BreakForce = BrakeForce,
        BreakTorque = BreakTorque,
    };
}
