/// <summary>Puts one object to its parent as a second is to its own, by way of world space, and marks the spot.</summary>
public sealed class TransformPointTesting : Component
{
    private const float MarkRadius = 0.01f;

    [Authored] internal Transform firstPoint = null!;
    [Authored] internal Transform secondPoint = null!;

    private Pose Goal => firstPoint.LocalPoseOf(secondPoint);

    public void ShowInverseTransformPoint() => Log.Info($"{firstPoint.PointToLocal(secondPoint.Position)}");

    public void ShowTransformPoint() => Log.Info($"{Goal.Position}");

    public void SetLocalPosition() => firstPoint.LocalPosition = secondPoint.LocalPosition;

    protected override void EachPhysicsStep() => firstPoint.Pose = Goal;

    protected override void AfterUpdates() => DebugMarks.Dot(Goal.Position, MarkRadius, Color.Red);
}
