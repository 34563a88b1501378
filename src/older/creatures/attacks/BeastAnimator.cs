using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Shows a large creature's pace, has it strike while it is in combat, and passes on the events of its clips.</summary>
public sealed class BeastAnimator : Component, IAnimatorEventsProvider
{
    public static readonly MotionId Pace = "Pace", Striking = "Striking", Dead = "Dead";

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal ISkibidi _creature = null!;
    [Authored] internal Body _body = null!;

    /// <summary>The speed at which the pace is 1.</summary>
    [Authored] internal float _runningSpeed = 1f;

    public event Action<ClipEvent>? AnimatorEvent;

    public void TriggerEvent(ClipEvent animationEvent)
    {
        if (!_creature.IsHealthEnded)
            AnimatorEvent?.Invoke(animationEvent);
    }

    protected override void WhenCreated() => _animator.EventRaised += TriggerEvent;

    protected override void EachFrame()
    {
        _animator.Set(Pace, _body.Velocity.Horizontal.Length() / _runningSpeed);
        _animator.Set(Striking, _creature.CombatMode);
        _animator.Set(Dead, _creature.IsHealthEnded);
    }
}
