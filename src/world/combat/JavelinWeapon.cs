/*
 * Repeats a cast in each physics step while the weapon is held and publishes the result as the
 * lock-on frame and flag. The cast asks MayLockOn about its candidates, which refuses the holder,
 * targets that do not function and those whose tags do not match. Nothing is carried over between
 * steps, so a lock lasts only as long as the cast keeps finding a target.
 */
namespace Core.Systems.InteractableSystem;

using System.Diagnostics.CodeAnalysis;
using Tarnwick.Engine.Audio;

/// <summary>A launcher that, while held, locks on the nearest target ahead and sounds a tone for as long as it has one.</summary>
public sealed class JavelinWeapon : RangeWeapon
{
    private readonly AimTargetCast _lockOnCast;

    public JavelinWeapon() => _lockOnCast = new((_, frame) => MayLockOn(frame.Target!));

    public SoundSource LockOnSuccessAudioSource { get; set; } = null!;

    public Transform LockOnCastBeginTransform { get; set; } = null!;

    public LayerMask LockOnCastLayerMask { get; set; }

    public float LockOnCastRadius { get; set; }

    public float LockOnCastDistance { get; set; }

    /// <summary>A target needs at least one of these.</summary>
    public AimTargetTag LockOnAllowedTargetTags { get; set; } = AimTargetTag.All;

    public AimTargetTag LockOnBannedTargetTags { get; set; }

    public bool LockOnIsSuccess { get; private set; }

    public AimTargetFrame? LockOnAimTargetFrame { get; private set; }

    /// <summary>
    /// Casts afresh whether or not the weapon is held, and leaves the stored frame as it was.
    /// </summary>
    public bool TryFindLockOnAimTargetFrame([NotNullWhen(true)] out AimTargetFrame? frame) =>
        (frame = _lockOnCast.Find(LockOnCastBeginTransform, LockOnCastRadius, LockOnCastDistance, LockOnCastLayerMask)) is not null;

    protected override void EachPhysicsStep()
    {
        LockOnAimTargetFrame = IsGrabbed && TryFindLockOnAimTargetFrame(out AimTargetFrame? frame) ? frame : null;
        LockOnIsSuccess = LockOnAimTargetFrame is not null;
        // Acts only when lock and tone disagree, so a tone that is playing is not started again in
        // each step. If the clip ends while the lock holds, the next step plays it again.
        if (LockOnIsSuccess == LockOnSuccessAudioSource.IsPlaying)
            return;

        if (LockOnIsSuccess)
            LockOnSuccessAudioSource.Play();
        else
            LockOnSuccessAudioSource.Stop();
    }

    private bool MayLockOn(IAimTarget target)
    {
        // The wide cast starts in the holder's own arms.
        if (target is Component carrier && Transform.IsWithin(carrier.Transform))
            return false;

        AimTargetStatus status = target.MakeStatus(AimTargetMakeStatusArgs.MakeDefault());
        return status.IsFunctional && status.Tags.Match(LockOnAllowedTargetTags, LockOnBannedTargetTags);
    }
}
