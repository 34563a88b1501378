/*
 * Loads the solver with a follower's ranges and the present motion before updating it, since
 * Update reads them from its properties.
 */
using Tarnwick.Engine.Physics;

/// <summary>How the followers run their solvers.</summary>
internal static class Pursuit
{
    /// <summary>
    /// The speed also serves as the limit on acceleration.
    /// </summary>
    public static void Pursue(
        this VectorPursuitSolver solver, VehiclePathFollower follower, float speed, float lookAhead, Transform tracked, Body body)
    {
        (solver.PointReachRange, solver.PointSlowRange) = (follower.ReachRange, follower.SlowRange);
        (solver.MaxSpeed, solver.MaxAcceleration, solver.PositionPredictionDistance) = (speed, speed, lookAhead);
        (solver.Position, solver.Velocity) = (tracked.Position, body.Velocity);
        solver.Update();
    }
}
