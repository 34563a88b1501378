/// <summary>Geometry that the components which steer one body after another have in common.</summary>
public static class BodyMotion
{
    /// <summary>The shorter turn from one rotation to another, as its axis times its radians.</summary>
    public static Vector3 TurnBetween(Quaternion from, Quaternion to)
    {
        (Vector3 axis, float degrees) = (to * from.Inverted).AxisAndAngle;
        Vector3 turn = axis * (Maths.DeltaAngle(0f, degrees) * Maths.DegreesToRadians);
        return turn.AllFinite ? turn : Vector3.Zero;
    }

    /// <summary>Where in the world the follower would be, if it had the model's local pose.</summary>
    public static Pose LocalPoseOf(this Transform follower, Transform model) => follower.Parent is { } parent
        ? new Pose(parent.PointToWorld(model.LocalPosition), parent.Rotation * model.LocalRotation)
        : new Pose(model.LocalPosition, model.LocalRotation);
}
