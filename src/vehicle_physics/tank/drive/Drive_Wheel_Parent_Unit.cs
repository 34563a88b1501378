/*
 * Copies the drive's values once a frame, fitted to the radius and flags of this set, into
 * properties that each Drive_Wheel_Unit reads in its physics step.
 */
namespace Pelloran.Ironrut;

/// <summary>Holds a set of wheels of one size, and tells them what the drive wants.</summary>
public sealed class Drive_Wheel_Parent_Unit : PausableUnit
{
    /// <summary>
    /// Without it the wheels get no torque, but the cap on their spin and the brake drag still
    /// apply.
    /// </summary>
    public bool Drive_Flag = true;
    public float Radius = 0.3f;
    public bool Use_BrakeTurn = true;

    private Drive_Control_Unit? controlScript;

    public float Max_Angular_Velocity { get; private set; }

    public float Left_Angular_Drag { get; private set; }

    public float Right_Angular_Drag { get; private set; }

    public float Left_Torque { get; private set; }

    public float Right_Torque { get; private set; }

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    protected override void WhenStarted() => controlScript = GetInParents<Drive_Control_Unit>();

    protected override void EachFrame()
    {
        if (controlScript is not null)
            Control_Velocity_And_Torque(controlScript);
    }

    private void Control_Velocity_And_Torque(Drive_Control_Unit drive)
    {
        // Speed divided by radius gives radians per second: 8 at a radius of 0.3 is about 26.7.
        // Smaller wheels may spin faster, so sets of different sizes agree on the speed over
        // ground. Radius must not be zero.
        Max_Angular_Velocity = drive.Speed_Rate * drive.Max_Speed / Radius;
        (Left_Angular_Drag, Right_Angular_Drag) = Use_BrakeTurn ? (drive.L_Brake_Drag, drive.R_Brake_Drag) : (0f, 0f);
        (Left_Torque, Right_Torque) = Drive_Flag ? (drive.Left_Torque, drive.Right_Torque) : (0f, 0f);
    }
}
