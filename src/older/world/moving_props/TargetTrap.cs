/*
 * Listens to its hit senders while enabled, and lets the first hit through to TipOver. That marks
 * the target as down, starts the fall, gives the subclass its turn in WhenHit and then tells the
 * listeners of TargetHit. IsDown is never cleared, so enabling the target again does not stand it
 * up.
 */
using Game.HitReactionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;

/// <summary>A shooting target. Its first hit tips it over backwards, and is the only one that it reports.</summary>
public abstract class TargetTrap : Component
{
    private const float TipSeconds = 0.3f;
    private const float TipAngle = -90f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal HitSender[] _hitSenders = [];
    [Authored] internal Transform _targetRoot = null!;
    [Authored] internal Transform _targetCollidersRoot = null!;

    public event Action<TargetTrap>? TargetHit;

    public bool IsDown { get; private set; }

    protected override void WhenEnabled() => Array.ForEach(_hitSenders, sender => sender.Hitted += TipOver);

    protected override void WhenDisabled() => Array.ForEach(_hitSenders, sender => sender.Hitted -= TipOver);

    protected virtual void WhenHit() { }

    private void TipOver(IHittable sender, HitData hit)
    {
        if (IsDown)
            return;

        IsDown = true;
        // Both parts turn to this one rotation, worked out from the body before either has moved.
        Quaternion fallen = _rigidbody.Rotation * Quaternion.FromAngles(TipAngle, 0f, 0f);
        foreach (Transform part in (Transform[])[_targetRoot, _targetCollidersRoot])
            Tween.To(() => part.Rotation, turn => part.Rotation = turn, fallen, TipSeconds).Eased(Ease.Linear).OnPhysicsSteps().Of(this);

        // Runs before the event, so a moving target has stopped by the time listeners hear of the
        // hit.
        WhenHit();
        TargetHit?.Invoke(this);
    }
}
