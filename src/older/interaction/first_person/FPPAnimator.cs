using Tarnwick.Engine.Animation;

/// <summary>Plays the first-person arms, and passes on the events of their clips.</summary>
public sealed class FPPAnimator : Component, IAnimatorEventsProvider
{
    public const string HIT_ID = "ID_HIT";

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal MotionController _fistAnimator = null!;

    private Action? _hitApply;

    public event Action<ClipEvent>? AnimatorEvent;

    public RigAnimator FPPanimator => _animator;

    public void Activate() => _animator.SceneObject.SetActive(true);

    public void Deactivate()
    {
        _animator.JumpTo(ArmsMotions.Empty);
        _animator.SceneObject.SetActive(false);
    }

    public void Shot() => _animator.Trigger(ArmsMotions.ShotTrigger);

    /// <param name="callback">Runs when the blow lands, in place of any that is still waiting.</param>
    public void Hit(Action callback)
    {
        _hitApply = callback;
        _animator.Trigger(ArmsMotions.HitTrigger);
    }

    public void Unholster()
    {
        _animator.JumpTo(ArmsMotions.Empty);
        _animator.Trigger(ArmsMotions.UnholsterTrigger);
    }

    public void Idle() => _animator.JumpTo(ArmsMotions.Idle);

    /// <summary>Goes back to bare fists.</summary>
    public void Restore()
    {
        _animator.Controller = _fistAnimator;
        Idle();
    }

    public void TriggerEvent(ClipEvent animationEvent)
    {
        AnimatorEvent?.Invoke(animationEvent);
        if (animationEvent.Name != HIT_ID || _hitApply is not { } due)
            return;

        _hitApply = null;
        due();
    }

    protected override void WhenCreated() => _animator.EventRaised += TriggerEvent;
}
