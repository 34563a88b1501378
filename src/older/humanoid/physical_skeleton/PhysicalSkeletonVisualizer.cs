/// <summary>Draws a model's two skeletons as sticks, and in red where the animation would put each physical joint.</summary>
public sealed class PhysicalSkeletonVisualizer : Component
{
    private const float GoalRadius = 0.01f;

    private static readonly Color Cyan = new(0f, 1f, 1f);

    [Authored] internal PhysicalSkeletonData _physicalSkeleton = null!;
    [Authored] internal bool _drawPhysicalBones, _drawAnimatorBones;
    [Authored] internal Color _physicalBonesColor = Cyan, _physicalBonesSphereColor = Cyan;
    [Authored] internal Color _animatorBonesColor = Cyan, _animatorBonesSphereColor = Cyan;
    [Authored] internal float _physicalBonesSphereRadius = 0.02f, _animatorBonesSphereRadius = 0.02f;

    protected override void AfterUpdates()
    {
        foreach ((_, Transform animated, Transform physical) in _physicalSkeleton.BonesPairs)
        {
            if (_drawAnimatorBones)
                DrawBranches(animated, _animatorBonesColor, _animatorBonesSphereColor, _animatorBonesSphereRadius, withTips: false);

            if (_drawPhysicalBones)
                DrawBranches(physical, _physicalBonesColor, _physicalBonesSphereColor, _physicalBonesSphereRadius, withTips: true);

            // The animated bone's local offset is applied under the physical parent, so the dot
            // shows this joint's own error without that of its ancestors. With an unrotated,
            // unscaled parent at (1, 1, 0) and an offset of (0, 0.5, 0), it lands at (1, 1.5, 0).
            // Each physical bone in the pairs needs a parent.
            DebugMarks.Dot(physical.Parent!.PointToWorld(animated.LocalPosition), GoalRadius, Color.Red);
        }
    }

    private static void DrawBranches(Transform bone, Color line, Color dot, float radius, bool withTips)
    {
        // Goes one level down only; longer chains appear because the caller passes each paired
        // bone in turn.
        foreach (Transform child in bone.ChildSpan)
        {
            // A child without children of its own is a tip.
            if (!withTips && child.Children.Count == 0)
                continue;

            DebugMarks.Dot(child.Position, radius, dot);
            DebugMarks.Line(bone.Position, child.Position, line);
        }
    }
}
