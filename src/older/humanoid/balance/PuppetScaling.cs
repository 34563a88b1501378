/*
 * Works from the public fields: a caller sets them and then calls Apply, which writes spring,
 * muscle scales, overall size and animator speed in one pass. ApplyByTime reaches the same pass
 * through a routine that first enlarges the puppet in small steps. The override methods only edit
 * a stored list, so their changes show at the next Apply. Apply and the start routine share the
 * stored default spring, and whichever runs first fills it if none was authored.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>The scale that one muscle has in place of the usual one.</summary>
public sealed record MuscleOverrideScale(int MuscleID, float Scale);

/// <summary>Resizes a puppet character, as a whole and muscle by muscle, and keeps its muscles as strong for their size.</summary>
public sealed class PuppetScaling : Component
{
    private const float GrowthPerStep = 0.03f;

    private static readonly MotionId Speed = "Speed";

    public Puppet puppet = null!;
    public RigAnimator animator = null!;
    public Body rb = null!;
    public float masterScale = 1f;
    public int muscleIndex;
    public float muscleScale = 1f;
    public float animatorSpeed = 1f;
    public bool applyAnimatorSpeed;

    [Authored] private float? defaultMuscleSpring;
    [Authored] private List<MuscleOverrideScale> _musculesOverride = [];

    private bool _hasGrown;

    private Transform Root => puppet.Transform.Parent!;

    public void Apply()
    {
        // The modifiers enable this component and apply in one go, before it has started.
        defaultMuscleSpring ??= puppet.MuscleSpring;
        // Strength follows the square of the size: a master scale of 2 gives four times the
        // default spring. Starting from the stored default keeps repeated calls from compounding.
        puppet.MuscleSpring = defaultMuscleSpring.Value * masterScale * masterScale;

        muscleIndex = Maths.Clamp(muscleIndex, 0, puppet.Muscles.Count - 1);
        Muscle chosen = puppet.Muscles[muscleIndex];
        // Needs at least two muscles. When the second sits directly under the puppet, the muscles
        // are taken as siblings, which inherit no scale from each other.
        bool isFlat = puppet.Muscles[1].Transform.Parent == puppet.Transform;
        foreach (Muscle muscle in puppet.Muscles)
        {
            SetScale(muscle, muscle == chosen ? muscleScale : 1f);
            // In a flat puppet, the muscles further down the limb must be given the chosen one's
            // scale by hand.
            if (isFlat && muscle.HangsOn(chosen))
                muscle.Transform.LocalScale = new Vector3(muscleScale);
        }

        // Runs after the loop above, so an override wins over both muscleScale and the reset to 1.
        // MuscleID is an index into Muscles and must be in range, as it is not clamped.
        foreach (MuscleOverrideScale other in _musculesOverride)
            SetScale(puppet.Muscles[other.MuscleID], masterScale * other.Scale);

        puppet.Resize(new Vector3(masterScale));
        animator.Set(Speed, animatorSpeed);
        rb.IsKinematic = false;
    }

    /// <summary>Grows to the master scale and then applies. It works once in the component's life.</summary>
    public void ApplyByTime()
    {
        if (_hasGrown)
            return;

        _hasGrown = true;
        StartRoutine(Grow());
    }

    public void AddMuscleOverrideScale(MuscleOverrideScale overrideScale)
    {
        // Matches by muscle and ignores the scale, so adding replaces the muscle's earlier entry.
        RemoveMuscleOverrideScale(overrideScale);
        _musculesOverride.Add(overrideScale);
    }

    public void RemoveMuscleOverrideScale(MuscleOverrideScale overrideScale) =>
        _musculesOverride.RemoveAll(other => other.MuscleID == overrideScale.MuscleID);

    public void ClearOverridedMuscules() => _musculesOverride = [];

    protected override void WhenStarted() => StartRoutine(Prepare());

    protected override void EachFrame()
    {
        if (applyAnimatorSpeed)
            animator.Set(Speed, animatorSpeed);
    }

    private static void SetScale(Muscle muscle, float scale) => muscle.Target.LocalScale = muscle.Transform.LocalScale = new Vector3(scale);

    private IEnumerator<Wait> Prepare()
    {
        yield return Wait.EndOfFrame;
        // If Apply has already run, the puppet's spring is a scaled one and must not be taken for
        // the default.
        defaultMuscleSpring ??= puppet.MuscleSpring;
        puppet.UpdatesAnchors = puppet.FollowsBoneShifts = true;
    }

    private IEnumerator<Wait> Grow()
    {
        // Each step adds 3% of the master scale: going from 1 to 2 takes 17 steps of 0.06 and ends
        // near 2.02, which Apply then sets to 2. A puppet already at or above the master scale
        // goes straight to Apply.
        while (Root.LocalScale.X < masterScale)
        {
            puppet.Resize(Root.LocalScale + new Vector3(masterScale * GrowthPerStep));
            foreach (Muscle muscle in puppet.Muscles)
                muscle.Body.Velocity = muscle.Body.AngularVelocity = Vector3.Zero;

            yield return Wait.PhysicsStep;
        }

        Apply();
    }
}
