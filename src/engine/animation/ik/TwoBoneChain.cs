namespace Tarnwick.Engine.Animation;

/// <summary>
/// Solves a limb of two bones whose middle joint is a hinge, so that a knee or an elbow only ever folds one way.
/// </summary>
public readonly struct TwoBoneChain
{
    // A limb locked quite straight has no direction left to fold in.
    private const float LongestReach = 0.9999f;
    private const float ShortestReach = 0.12f;

    private static readonly Vector3 RightElbowPull = new(0.9f, -2f, 0f);

    private readonly Quaternion _upperFrame;
    private readonly Quaternion _lowerFrame;

    /// <param name="upper">The first bone at rest.</param>
    /// <param name="lower">The second bone at rest, in the same space.</param>
    /// <param name="end">Where the limb ends at rest.</param>
    /// <param name="bend">The way the middle joint moves when the resting limb folds: forward for a knee.</param>
    public TwoBoneChain(Pose upper, Pose lower, Vector3 end, Vector3 bend)
    {
        var hinge = Vector3.Cross(end - upper.Position, bend);
        _upperFrame = Quaternion.Inverse(Quaternion.Looking(lower.Position - upper.Position, hinge)) * upper.Rotation;
        _lowerFrame = Quaternion.Inverse(Quaternion.Looking(end - lower.Position, hinge)) * lower.Rotation;
    }

    /// <summary>
    /// To add to an arm's bend: an elbow hangs down and out, which keeps it off the chest when the hand crosses the body.
    /// </summary>
    public static Vector3 ElbowPull(Quaternion body, bool isLeft, Vector3 reach) =>
        (body * (RightElbowPull with { X = isLeft ? -RightElbowPull.X : RightElbowPull.X })).ProjectedOnPlane(reach);

    /// <summary>The way the middle joint points in a pose, for a limb that runs along <paramref name="axis"/>.</summary>
    public Vector3 BendOf(Quaternion upperRotation, Vector3 axis) =>
        Vector3.Cross(upperRotation * Quaternion.Inverse(_upperFrame) * Vector3.UnitY, axis).Normalized;

    /// <summary>
    /// The rotations that bring the end as near as it can get to <paramref name="reach"/>, measured from the first joint.
    /// </summary>
    public (Quaternion Upper, Quaternion Lower) Solve(Vector3 reach, Vector3 bend, float upperLength, float lowerLength)
    {
        var frame = Quaternion.Looking(reach, bend);
        (Vector3 axis, Vector3 outward) = (frame * Vector3.UnitZ, frame * Vector3.UnitY);
        float length = upperLength + lowerLength;
        float distance = Math.Clamp(reach.Length(), length * ShortestReach, length * LongestReach);
        float along = (upperLength * upperLength - lowerLength * lowerLength + distance * distance) / (2f * distance);
        Vector3 joint = axis * along + outward * MathF.Sqrt(MathF.Max(upperLength * upperLength - along * along, 0f));
        var hinge = Vector3.Cross(axis, outward);
        return (Quaternion.Looking(joint, hinge) * _upperFrame, Quaternion.Looking(axis * distance - joint, hinge) * _lowerFrame);
    }
}
