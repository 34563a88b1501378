using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;

/// <summary>Moves a kinematic body round one loop for as long as it is enabled, always from where it was put.</summary>
public abstract class LoopingProp : Component
{
    [Authored] internal Body _rigidbody = null!;

    private Pose _start;
    private Tween? _sequence;

    protected abstract Tween Loop(Pose start);

    protected override void WhenCreated() => _start = _rigidbody.Transform.Pose;

    protected override void WhenEnabled() => _sequence = Loop(_start);

    protected override void WhenDisabled() => _sequence?.Kill();
}
