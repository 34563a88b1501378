/*
 * Checks a solver that steers along a path but does not move anything itself. The caller sets
 * Position, calls Update, reads TargetVelocity and applies it, which Travel repeats in a loop
 * until the time is up or the path is complete.
 */
namespace Tarnwick.Gameplay.Tests;

public sealed class VectorPursuitSolverTests
{
    private static readonly Vector3[] Corner = [new(0f, 0f, 0f), new(10f, 0f, 0f), new(10f, 0f, 10f)];

    /// <summary>
    /// The aim is the nearest path point moved 1 further along. From (4, -1) that is (5, 0), 1.414
    /// away, and 2.5 times that gives 3.536. The second case would give about 9 and is capped at 5.
    /// The third is past the end, so the aim stays on the last corner.
    /// </summary>
    [Theory]
    [InlineData(4f, -1f, 5f, 0f, 3.536f)]
    [InlineData(9.6f, -3f, 10f, 0.6f, 5f)]
    [InlineData(11f, 10f, 10f, 10f, 2.5f)]
    public void ItLooksAheadAlongThePathAndSlowsNearThatPoint(float x, float z, float aheadX, float aheadZ, float speed)
    {
        // The velocity is far from the wanted one, so the acceleration reaches its limit.
        var solver = new VectorPursuitSolver { Position = new Vector3(x, 0f, z), Velocity = Vector3.Back * 20f };
        solver.SetPathPointsWithCopy(Corner);

        solver.Update();

        Assert.Equal(0f, Vector3.Distance(solver.PredictedPathPoint, new Vector3(aheadX, 0f, aheadZ)), 0.001f);
        Assert.Equal(speed, solver.TargetVelocity.Length(), 0.001f);
        Assert.Equal(solver.MaxAcceleration, solver.TargetAcceleration.Length(), 0.001f);
    }

    [Fact]
    public void APathWhoseLastCornerWasCutStillCompletes()
    {
        // Looking 6 ahead makes the solver cut the corner, so completion must not depend on
        // touching it.
        var solver = new VectorPursuitSolver { PositionPredictionDistance = 6f };
        solver.SetPathPointsWithCopy(Corner);

        Travel(solver, seconds: 10f);

        Assert.True(solver.PathIsComplete);
        Assert.InRange(Vector3.Distance(solver.Position, Corner[^1]), 0f, solver.PointReachRange);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(12)]
    public void LapsOfALoopGoOn(int corners)
    {
        var solver = new VectorPursuitSolver
        {
            PathLoopIsEnabled = true,
            PositionPredictionDistance = 4f,
            Position = Vector3.Forward * 10f,
        };
        solver.SetPathPointsWithCopy(
            Enumerable.Range(0, corners).Select(i => VectorUtility.MakeDirectionFromYaw(i * 360f / corners) * 10f));

        // At a top speed of 5, 40 seconds cover up to 200 units. A lap is at most about 63, so
        // more than three laps fit.
        Assert.InRange(Travel(solver, seconds: 40f), 3 * 360f, 4 * 360f + 180f);
        Assert.False(solver.PathIsComplete);
    }

    /// <summary>Moves at the wanted velocity, and gives the degrees gone round the origin.</summary>
    private static float Travel(VectorPursuitSolver solver, float seconds)
    {
        float degrees = 0f;
        for (float time = 0f; time < seconds && !solver.PathIsComplete; time += Clock.DefaultStep)
        {
            solver.Update();
            Vector3 next = solver.Position + solver.TargetVelocity * Clock.DefaultStep;
            // DeltaAngle takes the short way round, so crossing from 359 to 0 adds 1 degree and
            // laps add up beyond 360.
            degrees += Maths.DeltaAngle(solver.Position.Yaw, next.Yaw);
            solver.Position = next;
        }

        return degrees;
    }
}
