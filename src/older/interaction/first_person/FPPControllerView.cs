/*
 * From its creation on, this component answers the controller's two events: a blow only triggers
 * the arms, while a shot is also passed on to the weapon from the muzzle of the current view.
 * TargetGrabbableChanged is called from outside when the held thing changes, and either draws the
 * arms or empties them.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Animation;

/// <summary>Turns the first-person controller's shots and blows into moves of the arms, and fires from the view's muzzle.</summary>
public sealed class FPPControllerView : Component
{
    [Authored] internal FPPController _FPPController = null!;
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal ControllerView? _curentView;

    public void TargetGrabbableChanged(IGrabbable? grabbable)
    {
        _curentView?.ViewObject?.SetActive(false);
        if (grabbable is not null)
        {
            _animator.Trigger(ArmsMotions.UnholsterTrigger);
            return;
        }

        // Has to come before the controller is cleared, since JumpTo ignores arms without one.
        _animator.JumpTo(ArmsMotions.Empty);
        _animator.Controller = null;
    }

    protected override void WhenCreated()
    {
        _FPPController.Hitted += Swing;
        _FPPController.Shoted += Fire;
    }

    private void Swing(IHitter hitter, IHittable weapon) => _animator.Trigger(ArmsMotions.HitTrigger);

    private void Fire(IShooter shooter, Game.WeaponSystem.IShootable weapon)
    {
        // Without a view or a muzzle the weapon is not fired either, so arms and weapon stay in
        // step.
        if (_curentView?.ShotPosition is not { } muzzle)
            return;

        weapon.Shot(muzzle.Position, muzzle.Forward);
        _animator.Trigger(ArmsMotions.ShotTrigger);
    }

    public sealed class ControllerView
    {
        public Transform ShotPosition { get; set; } = null!;

        public SceneObject? ViewObject { get; set; }
    }
}
