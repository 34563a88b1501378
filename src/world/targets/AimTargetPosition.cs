/*
 * Holds a world point and can shift it ahead by a body's velocity, in a straight line.
 */
using Tarnwick.Engine.Physics;

/// <summary>A point to aim at, in the world.</summary>
public sealed class AimTargetPosition
{
    public Vector3 Position { get; set; }

    public static AimTargetPosition From(Vector3 position) => new() { Position = position };

    public static Vector3 MakeRigidbodyPredictionPositionOffset(Body rigidbody, float duration) => rigidbody.Velocity * duration;

    public AimTargetPosition WithAutoPrediction(Body rigidbody, AimTargetMakePositionArgs args) =>
        args.PredictionIsEnabled ? WithRigidbodyPrediction(rigidbody, args.PredictionDuration) : this;

    /// <summary>
    /// Moves this instance, so a second call adds a second offset. A body at 10 units a second,
    /// predicted 0.2 s ahead, shifts the point by 2.
    /// </summary>
    public AimTargetPosition WithRigidbodyPrediction(Body rigidbody, float predictionDuration)
    {
        Position += MakeRigidbodyPredictionPositionOffset(rigidbody, predictionDuration);
        return this;
    }
}
