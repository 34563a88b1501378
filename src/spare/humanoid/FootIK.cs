namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>Pins one hand or foot to one target. It is on no template.</summary>
public sealed class FootIK : Component
{
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Transform _ikTarget = null!;
    [Authored] internal IkGoal _ikGoal;
    [Authored] internal float _weight;

    protected override void WhenEnabled() => _animator.Ik.AddStep(Reach);

    protected override void WhenDisabled() => _animator.Ik.RemoveStep(Reach);

    private void Reach(IkPass pass)
    {
        pass.Reach(_ikGoal, _ikTarget.Position, _weight);
        pass.Orient(_ikGoal, _ikTarget.Rotation, _weight);
    }
}
