namespace Pelloran.Ironrut;

/// <summary>The rules by which a throttle and a turn become commands for the two tracks.</summary>
public static class TrackCommands
{
    /// <summary>A pivot scales the turn down, and a turn on the spot that may not be a pivot opens the throttle.</summary>
    /// <param name="creep">The throttle for such a turn.</param>
    /// <param name="brakingTime">Seconds in which the inner track's brake comes on at top speed; none makes it follow the turn.</param>
    public static void Command(this Drive_Control_Unit drive, ref float throttle, ref float turn, float creep, float? brakingTime)
    {
        drive.Stop_Flag = throttle == 0f && turn == 0f;
        drive.Pivot_Turn_Flag = turn != 0f && throttle == 0f && drive.Allow_Pivot_Turn && drive.Speed_Rate <= drive.Pivot_Turn_Rate;
        if (turn == 0f)
        {
            (drive.L_Input_Rate, drive.R_Input_Rate, drive.Turn_Brake_Rate) = (-throttle, throttle, 0f);
        }
        else if (drive.Pivot_Turn_Flag)
        {
            turn *= drive.Pivot_Turn_Rate;
            (drive.L_Input_Rate, drive.R_Input_Rate, drive.Turn_Brake_Rate) = (-turn, -turn, 0f);
        }
        else
        {
            if (throttle == 0f && !drive.Allow_Pivot_Turn)
                throttle = creep;

            (drive.L_Input_Rate, drive.R_Input_Rate) = turn < 0f ? (0f, throttle) : (-throttle, 0f);
            drive.Turn_Brake_Rate = brakingTime is { } seconds ? Tightened(drive, turn, seconds) : turn;
        }
    }

    private static float Tightened(Drive_Control_Unit drive, float turn, float brakingTime)
    {
        // At rest the step is infinite and the brake comes on at once, but in a frame of no length it would be 0 / 0.
        float step = Clock.DeltaTime == 0f ? 0f : Clock.DeltaTime / (brakingTime * MathF.Abs(drive.Speed_Rate));
        return Maths.Clamp(drive.Turn_Brake_Rate + step * MathF.Sign(turn), -1f, 1f);
    }
}
