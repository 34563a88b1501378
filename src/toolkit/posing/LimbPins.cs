namespace Tarnwick.Toolkit.Posing;

using Tarnwick.Engine.Animation;

/// <summary>Pins a person's hips, hands and feet to targets. It goes on doing so while the animator is off.</summary>
public sealed class LimbPins : Component
{
    /// <summary>Late in the IK pass, so that a pin wins over whatever else wants the limb.</summary>
    private const int Order = 10;

    public RigAnimator Animator { get; set; } = null!;

    /// <summary>The pose that is bent while the animator is off.</summary>
    public MotionClip? StillPose { get; set; }

    public LimbPin Hips { get; set; } = new();

    public LimbPin LeftHand { get; set; } = new();

    public LimbPin RightHand { get; set; } = new();

    public LimbPin LeftFoot { get; set; } = new();

    public LimbPin RightFoot { get; set; } = new();

    public void ReleaseAll()
    {
        foreach (LimbPin pin in (ReadOnlySpan<LimbPin>)[Hips, LeftHand, RightHand, LeftFoot, RightFoot])
            pin.Release();
    }

    protected override void WhenEnabled() => Animator.Ik.AddStep(Pin, Order);

    protected override void WhenDisabled() => Animator.Ik.RemoveStep(Pin);

    protected override void AfterUpdates()
    {
        if (Animator.IsEnabled || !Hips.Target.IsAlive())
            return;

        if (StillPose is not null)
            Animator.Show(StillPose);

        Animator.Ik.Run();
    }

    private static void Pin(IkPass pass, IkGoal goal, LimbPin pin)
    {
        if (!pin.Target.IsAlive() || pin is { PositionWeight: <= 0f, RotationWeight: <= 0f })
            return;

        pass.Reach(goal, pin.Target.Position, pin.PositionWeight);
        pass.Orient(goal, pin.Target.Rotation, pin.RotationWeight);
        if (pin.BendTarget.IsAlive())
            pass.Hint(goal, pin.BendTarget.Position, pin.BendWeight);
    }

    private void Pin(IkPass pass)
    {
        if (Hips.Target.IsAlive() && Animator.Bone(HumanBone.Hips) is { } hips)
        {
            hips.SetPose(
                Maths.Lerp(hips.Position, Hips.Target.Position, Hips.PositionWeight),
                Maths.Slerp(hips.Rotation, Hips.Target.Rotation, Hips.RotationWeight));
        }

        Pin(pass, IkGoal.LeftHand, LeftHand);
        Pin(pass, IkGoal.RightHand, RightHand);
        Pin(pass, IkGoal.LeftFoot, LeftFoot);
        Pin(pass, IkGoal.RightFoot, RightFoot);
    }
}
