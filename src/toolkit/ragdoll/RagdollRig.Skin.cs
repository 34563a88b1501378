namespace Tarnwick.Toolkit.Ragdolls;

// Poses the animated bones each frame, after the animator.
public sealed partial class RagdollRig
{
    private const float JoltSeconds = 0.7f;

    /// <summary>The root is not moved for less, so that a body at rest costs nothing.</summary>
    private const float RootSlack = 0.02f;

    /// <summary>The animated bones from the anchor out to the last physical ones, parents first.</summary>
    private SkinBone[] _skeleton = [];

    /// <summary>Still easing from the pose it lay in into the animation.</summary>
    public bool IsRising => _riseLeft > 0f;

    internal void PoseSkin(float seconds)
    {
        MakeReady();
        if (IsLifeless)
        {
            KeepRootWithBody();
        }
        else if (IsDown)
        {
            PrefetchSkin();
            KeepRootWithBody();
            ReadAnimation();
            CopyBodiesToSkin();
        }
        else if (IsRising)
        {
            BlendIntoAnimation(seconds);
        }
        else if (IsRunning && Mode == RagdollMode.Standing)
        {
            ReadAnimation();
            ShowJolts(seconds);
        }
    }

    private void FindSkeleton() => _skeleton =
    [
        .. Anchor.Source.Tree()
            .Where(source => Bones.Exists(bone => bone.Source.IsWithin(source)))
            .Select(source => new SkinBone(source, BoneOf(source))),
    ];

    private void PrefetchSkin()
    {
        foreach (Transform sibling in Root.ChildSpan)
            Prefetch.Object(sibling, Transform.Footprint);

        foreach (SkinBone bone in _skeleton)
            Prefetch.Object(bone);

        foreach (RagdollBone bone in Bones)
        {
            Prefetch.Object(bone.Dummy, Transform.Footprint);
            Prefetch.Object(bone.Source, Transform.Footprint);
        }
    }

    private void ReadAnimation()
    {
        foreach (SkinBone bone in _skeleton)
        {
            bone.Read();
            bone.Show(bone.Animated);
        }

        // Once the reflexes have taken over, nobody looks at the targets.
        if (!IsDown || !FallingPose.IsEnabled || _fade is not null || _fallenFor < BracingSeconds * Pace)
            RememberTargets();
    }

    private void RememberTargets()
    {
        Pose fromWorld = Root.Pose.Inverted;
        foreach (RagdollBone bone in Bones)
            bone.Animated = fromWorld * bone.Source.Pose;
    }

    private void CopyBodiesToSkin()
    {
        foreach (SkinBone bone in _skeleton)
        {
            if (bone.Physical is { IsSevered: false } physical)
                bone.ShowInWorld(physical.Dummy.Pose);
        }
    }

    private void BlendIntoAnimation(float seconds)
    {
        _riseLeft = MathF.Max(_riseLeft - seconds, 0f);
        float fallen = Maths.SmoothStep(0f, 1f, _riseLeft / (GetUp.BlendSeconds * Pace));
        foreach (SkinBone bone in _skeleton)
        {
            bone.Read();
            bone.ShowBlend(fallen);
        }

        RememberTargets();
    }

    private void ShowJolts(float seconds)
    {
        foreach (SkinBone bone in _skeleton)
        {
            if (bone.Physical is not { IsSevered: false, Body.IsKinematic: false } physical)
                continue;

            physical.Jolt = MathF.Max(physical.Jolt - seconds / JoltSeconds, physical.Parent?.Jolt ?? 0f);
            float weight = BlendOnCollisions.IsEnabled ? Maths.Clamp01(physical.Jolt * 2f) : 1f;
            if (weight <= 0f)
                continue;

            Pose pose = bone.Transform.Pose;
            bone.ShowInWorld(new Pose(
                physical.Parent is null ? Maths.Lerp(pose.Position, physical.Dummy.Position, weight) : pose.Position,
                Maths.Lerp(pose.Rotation, physical.Dummy.Rotation, weight)));
        }
    }

    /// <summary>Whatever looks for the being, such as a sensor or a save, looks at its root.</summary>
    private void KeepRootWithBody()
    {
        if (IsSuspended || !DummyRoot.StaysInWorld)
            return;

        Vector3 place = Anchor.Dummy.Position with { Y = LowestPoint() };
        if (Vector3.Distance(place, Root.Position) > RootSlack * _scale)
            Root.Position = place;
    }
}
