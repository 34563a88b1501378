/*
 * Supplies GunLayingUnit with what is special to a turret: the axis, the manual rate, the angle
 * still to turn and the end stops. AngleToTarget measures in the parent's space, so the hull's own
 * heading drops out, and KeepWithinLimits holds Angle between Max_Left and Max_Right if Limit_Flag
 * is set.
 */
namespace Pelloran.Ironrut;

/// <summary>Turns a turret, whose axis must pass through its parent's origin.</summary>
public sealed class Turret_Horizontal_Unit : GunLayingUnit
{
    public bool Limit_Flag;
    public float Max_Right = 170f;

    /// <summary>Given as a size; from the start on, it is the lowest angle.</summary>
    public float Max_Left = 170f;

    public Bullet_Generator_Unit? Bullet_Generator_Script;

    public Turret_Horizontal_Unit() => (Speed_Mag, Acceleration_Time, Deceleration_Time, Is_Ready) = (10f, 0.5f, 0.5f, true);

    public float angleY => Angle;

    protected override Bullet_Generator_Unit? Generator { get => Bullet_Generator_Script; set => Bullet_Generator_Script = value; }

    protected override Vector3 Axis => _localDirectionContainer.Up;

    protected override float ManualRate => aimingScript.Turret_Turn_Rate;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Max_Left = -Max_Left;
    }

    protected override float AngleToTarget()
    {
        Vector3 target = aimingScript.Target_Position;
        // The lead is the target's velocity times the shell's flight time: 500 away at a shell
        // speed of 1000 gives half a second of movement, before the multiplier.
        if (aimingScript.Use_Auto_Lead && aimingScript.Target_Rigidbody.IfAlive() is { } body)
            target += body.Velocity * (aimingScript.Aiming_Blur_Multiplier * Vector3.Distance(Transform.Position, target) / bulletVelocity);

        Vector3 flat = Transform.Parent!.PointToLocal(target).ProjectedOnPlane(Axis);
        float wanted = Maths.SignedAngle(_localDirectionContainer.Forward, flat, Axis);
        // A limited turret may not cross its rear, so the plain difference is kept: from 160 to
        // -160 it turns -320, back through the front. Without limits DeltaAngle takes the short
        // way, +40.
        return (Limit_Flag ? wanted - Angle : Maths.DeltaAngle(Angle, wanted)) + aimingScript.Adjust_Angle.X;
    }

    protected override void KeepWithinLimits()
    {
        if (!Limit_Flag || (Angle > Max_Left && Angle < Max_Right))
            return;

        (Angle, Turn_Rate) = (Angle <= Max_Left ? Max_Left : Max_Right, 0f);
        aimingScript.TargetPositionClamp |= Max_Left > Max_Right;
    }
}
