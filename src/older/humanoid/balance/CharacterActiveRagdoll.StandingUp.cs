/*
 * Brings a fallen body back to its feet. StandUpWhenStill waits until the body lies still on the
 * ground and may stand, then Standup moves the animator to the body and starts two fades that
 * return muscle and pin strength. When the animation and the pin fade are done, the state becomes
 * Balanced. The three routine fields are shared with the falling and dying code, which stops them
 * through StopPinningRoutines.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

public sealed partial class CharacterActiveRagdoll
{
    private const float MovingSpeed = 0.5f;
    private const float LyingReach = 1f;
    private const float RecheckSeconds = 1f;
    private const float StandUpFadeShare = 0.15f;

    private static readonly MotionId StandingUpTag = "StandingUp";

    /// <summary>
    /// For a skeleton whose pelvis is laid out otherwise: turns the pelvis so that its right axis points to the feet and its up axis
    /// out of the back.
    /// </summary>
    [Authored] internal Quaternion _pelvisAxes = Quaternion.Identity;

    private bool _layOnGround;
    private RayHit _layOnGroundHit;
    private Routine? _pinFading;
    private Routine? _muscleFading;
    private Routine? _standingUp;

    /// <summary>What the last look for the ground under the lying body found.</summary>
    public bool LayInGround => _layOnGround;

    private Quaternion PelvisRotation => PelvisMuscle.Target.Rotation * _pelvisAxes;

    /// <summary>
    /// Needs a recent IsRagdollLayOnGround that hit, as the ground height is taken from its stored
    /// result.
    /// </summary>
    public void Standup(bool fromBack)
    {
        _ragdollColliders.IgnoreSelf();
        // The pelvis's right axis points to the feet. A body on its back rises facing its feet,
        // one on its front facing its head.
        Vector3 facing = PelvisRotation * (fromBack ? Vector3.Right : Vector3.Left);
        // The animated figure is brought to where the body fell, at ground height and turned by
        // yaw alone, so that it starts upright.
        _animator.Transform.SetPose(
            PelvisMuscle.Target.Position with { Y = _layOnGroundHit.Point.Y }, Quaternion.FromAngles(0f, facing.Yaw, 0f));
        // The weights are not restored during the fall. A lower weight still at 0 would throw the
        // body down again at the next physics step.
        ResetPinWeights();

        MotionId state = fromBack ? "StandUpBack" : "StandUpFront";
        // The fade takes 15% of the clip: 0.3 seconds for a clip of 2. Without a clip, 1 second is
        // assumed, which gives 0.15.
        float seconds = _animator.Controller?.Layers[0].Find(state)?.Motion is MotionClip clip ? clip.Seconds : 1f;
        _animator.FadeTo(state, seconds * StandUpFadeShare, layer: 0);
        _animator.Set("Lying", false);
        _muscleFading = StartRoutine(FadeMusclesIn());
        _pinFading = StartRoutine(FadePinIn());
    }

    /// <summary>
    /// Stops whatever is still running, so that an old fade cannot go on raising weights that a
    /// fall or death has lowered.
    /// </summary>
    public void StopPinningRoutines()
    {
        _standingUp?.Stop();
        _pinFading?.Stop();
        _muscleFading?.Stop();
        _standingUp = _pinFading = _muscleFading = null;
    }

    public bool IsRagdollMoving() => PelvisMuscle.Body.Velocity.Length() > MovingSpeed;

    /// <summary>
    /// Also stores the answer for LayInGround and the hit for Standup.
    /// </summary>
    public bool IsRagdollLayOnGround() => _layOnGround =
        Cast.Ray(PelvisMuscle.Target.Position, Vector3.Down, out _layOnGroundHit, LyingReach, _groundLayerMask, Triggers.Ignore);

    /// <summary>
    /// The pin weight is still 0 from the fall, so with a cap above 0 this holds even before the
    /// animator reaches a tagged state.
    /// </summary>
    public bool IsRagdollTryingStandup() => _animator.State().Tag == StandingUpTag || _puppet.PinWeight < _maxGeneralPinValue;

    /// <summary>
    /// The up axis comes out of the back, so it points down when the body lies on its back.
    /// </summary>
    public bool IsBodyLyingOnBack() => (PelvisRotation * Vector3.Up).Y < 0f;

    private IEnumerator<Wait> StandUpWhenStill()
    {
        yield return Wait.Seconds(_standupCooldown);

        // Looked at again after every wait for leave to stand, as whoever held the body may have carried it off meanwhile.
        while (true)
        {
            // The ray is cast when the body is slow enough, so the stored hit belongs to a body at
            // rest.
            while (IsRagdollMoving() || !IsRagdollLayOnGround())
                yield return Wait.Seconds(RecheckSeconds);

            if (CanStandup)
                break;

            while (!CanStandup)
                yield return Wait.NextFrame;
        }

        // Set before the pins come back, as IsKnockedOffBalance grants its extra slack in this
        // state.
        SetState(RagdollState.Standing);
        Standup(IsBodyLyingOnBack());
        while (IsRagdollTryingStandup())
            yield return Wait.NextFrame;

        _standingUp = null;
        SetState(RagdollState.Balanced);
    }

    private IEnumerator<Wait> FadeMusclesOut()
    {
        yield return Wait.NextFrame;
        while (_puppet.MuscleWeight > 0f)
        {
            // The speed is in weight per second: from 1 at a speed of 0.5, the muscles take 2
            // seconds to go limp.
            _puppet.MuscleWeight = Maths.MoveTowards(_puppet.MuscleWeight, 0f, _fadeOutMuscleWeightSpeed * Clock.DeltaTime);
            yield return Wait.NextFrame;
        }
    }

    private IEnumerator<Wait> FadeMusclesIn()
    {
        yield return Wait.NextFrame;
        _puppet.MuscleWeight = 0f;
        while (_puppet.MuscleWeight < 1f)
        {
            _puppet.MuscleWeight = Maths.MoveTowards(_puppet.MuscleWeight, 1f, _fadeInMuscleWeightSpeed * Clock.DeltaTime);
            yield return Wait.NextFrame;
        }

        _muscleFading = null;
    }

    private IEnumerator<Wait> FadePinIn()
    {
        yield return Wait.NextFrame;
        _puppet.PinWeight = 0f;
        // Moves towards 1 but ends at the cap. With a cap of 0.8 the loop stops at 0.8 or just
        // above, and the next physics step trims the rest.
        while (_puppet.PinWeight < _maxGeneralPinValue)
        {
            _puppet.PinWeight = Maths.MoveTowards(_puppet.PinWeight, 1f, _fadeInPinWeightSpeed * Clock.DeltaTime);
            yield return Wait.NextFrame;
        }

        _pinFading = null;
    }
}
