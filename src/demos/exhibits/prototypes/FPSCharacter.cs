/*
 * The stick moves the body in physics steps through BodyWalking, while keys for reloading,
 * dropping and jumping are read each frame; the on-screen button jumps too. Animator states are
 * played by the names in GunStates. _curentActiveView and firearm together stand for what is held,
 * and Ungrab clears both.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>A first-person body steered by an on-screen stick, with a gun in view.</summary>
public sealed class FPSCharacter : Component
{
    [Authored] internal OnScreenStick _floatingJoyStick = null!;
    [Authored] internal OnScreenButton _jumpButton = null!;
    [Authored] internal Body _playerRigidbody = null!;
    [Authored] internal Transform _lookTransform = null!;
    [Authored] internal ForceParameters _jump = null!;
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal Hand _hand = null!;
    [Authored] internal float _moveSpeed;

    /// <summary>What it starts out holding, if anything.</summary>
    [Authored] internal GrabbedObjectView? _curentActiveView;
    [Authored] internal Game.WeaponSystem.Firearm? firearm;

    public void Jump() => BodyWalking.Jump(_playerRigidbody, Vector3.Up * _jump.Force, _jump.ForceMode);

    public void Reload() => _animator.Play(GunStates.Reload);

    public void ShotReact(Game.WeaponSystem.ShotData shotData) => GunStates.PlayShot(_animator);

    public void Ungrab()
    {
        // With empty hands there is nothing to put away, so a second press of F does nothing.
        if (_curentActiveView is not { } view)
            return;

        view.ActiveObject.SetActive(false);
        _animator.Play(GunStates.Empty);
        _hand.Ungrab();
        // Has to come before the fields are cleared, while firearm still leads to the gun;
        // afterwards its shots no longer play the kick here.
        firearm?.Shoted -= ShotReact;
        (_curentActiveView, firearm) = (null, null);
    }

    protected override void WhenCreated() => _jumpButton.Pressed += Jump;

    protected override void EachPhysicsStep()
    {
        Vector2 tilt = _floatingJoyStick.Tilt;
        // Forward is flattened so that looking up or down does not push the body off the ground or
        // into it. Push normalizes the sum, so the stick gives a direction and not a strength.
        BodyWalking.Push(_playerRigidbody, _lookTransform.Forward.Horizontal * tilt.Y + _lookTransform.Right * tilt.X, _moveSpeed);
        BodyWalking.CapSpeed(_playerRigidbody, _moveSpeed);
    }

    protected override void EachFrame()
    {
        // Key presses last a single frame, so they are read here and not in the physics step,
        // which may skip a frame or run twice in it.
        if (Keyboard.WentDown(Key.R))
            Reload();

        if (Keyboard.WentDown(Key.F))
            Ungrab();

        if (Keyboard.WentDown(Key.Space))
            Jump();
    }

    /// <summary>How a held thing looks from the eyes.</summary>
    public sealed record GrabbedObjectView(SceneObject ActiveObject);
}
