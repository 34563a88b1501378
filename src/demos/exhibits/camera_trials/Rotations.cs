/// <summary>Spins two rollers against each other.</summary>
public sealed class Rotations : Component
{
    [Authored] internal float rotateSpeed = 10f;
    [Authored] internal Transform leftColumn = null!;
    [Authored] internal Transform rightColumn = null!;

    protected override void EachFrame()
    {
        // Scaled by the frame's length to keep the speed steady: 90 degrees a second over 0.02
        // seconds gives 1.8 degrees.
        Vector3 turn = Vector3.Right * (rotateSpeed * Clock.DeltaTime);
        leftColumn.Turn(turn);
        rightColumn.Turn(-turn);
    }
}
