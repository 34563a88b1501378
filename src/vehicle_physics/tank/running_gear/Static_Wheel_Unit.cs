/*
 * Copies its side's angle from Parent_Script into the local y each frame. The last angles written
 * are kept in currentAngles, so an unchanged angle or an unseen tank costs no write to the
 * transform.
 */
namespace Pelloran.Ironrut;

/// <summary>A wheel that is only drawn.</summary>
public sealed class Static_Wheel_Unit : TrackSideUnit
{
    public Static_Wheel_Parent_Unit Parent_Script = null!;

    private Vector3 currentAngles;

    protected override void WhenStarted() => currentAngles = Transform.LocalAngles;

    protected override void EachFrame()
    {
        float angle = Is_Left ? Parent_Script.Left_Angle_Y : Parent_Script.Right_Angle_Y;
        if (Parent_Script.Is_Visible && angle != currentAngles.Y)
            Transform.LocalAngles = currentAngles = currentAngles with { Y = angle };
    }
}
