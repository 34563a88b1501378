/*
 * Carries the pose from animation to bodies and back. After each frame's updates, the animated
 * pose is stored in the attached muscles relative to the target root, and the bodies' poses are
 * then blended onto the bones. Each physics step places the last stored pose under the root's
 * current one and has the muscles follow it, so a goal must have been read first. _looseness
 * decides whether attached bodies are simulated or merely posed. A limp puppet that lies still
 * gains joint friction and is finally put to sleep.
 */
namespace Tarnwick.Toolkit.Puppets;

// The round from the animation to the bodies and back to the skin.
public sealed partial class Puppet
{
    /// <summary>A root that goes further in one step has been put somewhere else, and a pinned body is not dragged after it.</summary>
    private const float JumpDistance = 3f;

    private const float LyingSpeed = 0.8f;
    private const float SettingSeconds = 1.5f;
    private const float WatchSeconds = 0.5f;
    private const float RestDistance = 0.02f;

    private Pose _lastRoot = Pose.Identity;
    private float _lyingFor;
    private float _watchedFor;
    private Vector3[] _watchedPositions = [];

    /// <summary>Takes the pose that the animator has written as the muscles' goal, and puts it back on the skin.</summary>
    internal void ReadAnimation()
    {
        foreach (Muscle muscle in Muscles)
        {
            if (muscle.IsSevered)
                continue;

            muscle.Skin.Read();
            muscle.Skin.Show(muscle.Skin.Animated);
        }

        // Dividing out the root lets later physics steps put the same goal wherever the root has
        // gone since.
        Pose fromWorld = TargetRoot.Pose.Inverted;
        foreach (Muscle muscle in Muscles)
        {
            if (!muscle.IsSevered)
                muscle.Animated = fromWorld * muscle.Target.Pose;
        }
    }

    /// <summary>Moves the target root and leaves the bodies where they are.</summary>
    internal void MoveRoot(Pose pose) => TargetRoot.Pose = _lastRoot = pose;

    protected override void EachPhysicsStep()
    {
        float step = Clock.DeltaTime;
        if (_mode == PuppetMode.Disabled && !IsSimulated)
            return;

        Pose root = RootPose;
        // Compared before _lastRoot is overwritten. At scale 1, a root moving at 5 m/s with a 0.02
        // s step may go 3.1 m.
        if (Vector3.Distance(root.Position, _lastRoot.Position) > JumpDistance * Scale + RootVelocity.Length() * step && Hips.Grip > 0f)
            SnapToSkeleton();

        _lastRoot = root;
        Leader?.Step(step);
        Ebb(step);
        EaseIntoAnimation(step);
        MoveMuscles(RootPose, step);
        if (IsSimulated)
            LetRest(step);
    }

    protected override void AfterUpdates()
    {
        Log.Guard(BeforeReading);
        if (_mode != PuppetMode.Disabled || IsSimulated)
        {
            Leader?.BeforeReading();
            ReadAnimation();
        }

        // Runs even when disabled, because severed muscles still show their bodies at full weight.
        ShowMuscles();
        Log.Guard(AfterWriting);
    }

    private void MoveMuscles(Pose root, float step)
    {
        Vector3 velocity = RootVelocity;
        // Rises slowly at first: 0.75 s of lying gives 0.25, and 1.5 s gives 1.
        float setting = Maths.Clamp01(_lyingFor * _lyingFor / (SettingSeconds * SettingSeconds));
        foreach (Muscle muscle in Muscles)
        {
            if (!IsSimulated && !muscle.IsSevered)
            {
                muscle.Follow(root * muscle.Animated, velocity * step);
                continue;
            }

            // Easing out tightens the pin, so bodies near the animation before they become posed:
            // a grip of 0.2 at half looseness becomes 0.6.
            float grip = muscle.IsSevered ? 0f : Maths.Lerp(1f, muscle.Grip, _looseness);
            muscle.Pin(root * muscle.Animated, velocity, grip, step);
            muscle.Drive(MuscleWeight * _vigour, setting);
            if (UpdatesAnchors && grip > 0f)
                muscle.MoveSocket();
        }
    }

    private void ShowMuscles()
    {
        foreach (Muscle muscle in Muscles)
        {
            float weight = muscle.IsSevered ? 1f : MappingWeight * muscle.MappingWeight * _looseness;
            if (weight <= 0f || !muscle.Target.IsAlive())
                continue;

            // Read after the parent has been shown, as Muscles lists parents first, so an
            // unshifted bone stays where its turned parent carries it.
            Pose animated = muscle.Target.Pose;
            Pose physical = muscle.Transform.Pose;
            bool isShifted = FollowsBoneShifts || muscle.Parent is null || muscle.IsSevered;
            muscle.Skin.ShowInWorld(new Pose(
                isShifted ? Maths.Lerp(animated.Position, physical.Position, weight) : animated.Position,
                Maths.Lerp(animated.Rotation, physical.Rotation, weight)));
        }
    }

    private void LetRest(float step)
    {
        // Returning here keeps _lyingFor, and with it the joints' friction, unchanged during
        // sleep.
        if (Hips.Body.IsSleeping)
            return;

        bool isLying = Hips.Grip <= 0f && Hips.Body.Velocity.Length() < LyingSpeed * MathF.Sqrt(Scale);
        _lyingFor = isLying ? _lyingFor + step : 0f;
        _watchedFor += step;
        if (!isLying || _watchedFor < WatchSeconds)
            return;

        // A limb pinned under the trunk can tremble for ever, which alone would keep the body awake.
        _watchedFor = 0f;
        // The look goes first because it also records positions, which must happen even while the
        // muscles have strength.
        if (!HasMovedSinceLastLook() && MuscleWeight * _vigour * Hips.MuscleMultiplier <= 0f)
            Muscles.ForEach(static muscle => (muscle.IsSevered ? null : muscle.Body)?.Sleep());
    }

    private bool HasMovedSinceLastLook()
    {
        Array.Resize(ref _watchedPositions, Muscles.Count);
        bool hasMoved = false;
        foreach (Muscle muscle in Muscles)
        {
            // No early exit, since each position has to be recorded for the next look.
            hasMoved |= !muscle.IsSevered && Vector3.Distance(muscle.Body.Position, _watchedPositions[muscle.Index]) > RestDistance * Scale;
            _watchedPositions[muscle.Index] = muscle.Body.Position;
        }

        return hasMoved;
    }
}
