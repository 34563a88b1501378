/*
 * Looks up the Firearm when enabled, then lets its shots start an endless turn and its StopShoting
 * event end it. Without a Firearm nothing is subscribed and the barrel stays still.
 */
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Tweens;

/// <summary>Spins a gun's barrels from its first shot until it stops firing.</summary>
public sealed class MinigunBarrel : Component
{
    [Authored] internal InteractableObject _interactableObject = null!;
    [Authored] internal Transform _barrel = null!;

    /// <summary>Seconds for a full turn.</summary>
    [Authored] internal float _duration = 0.3f;

    private Game.WeaponSystem.Firearm? _firearm;
    private bool _rotating;

    protected override void WhenEnabled()
    {
        if (!_interactableObject.TryGetInteractive(out _firearm))
            return;

        _firearm.Shoted += Spin;
        _firearm.StopShoting += StopSpinning;
    }

    protected override void WhenDisabled()
    {
        _firearm?.Shoted -= Spin;
        _firearm?.StopShoting -= StopSpinning;
        // Disabling also ends the turn, since after unsubscribing no event could.
        StopSpinning();
    }

    private void Spin(Game.WeaponSystem.ShotData shot)
    {
        // Later shots in a burst stop here; otherwise each would stack another endless tween on
        // the barrel.
        if (_rotating)
            return;

        _rotating = true;
        // At 0.3 seconds a turn this is 1200 degrees a second, and linear easing keeps the speed
        // even where loops meet.
        _barrel.TweenTurn(new Vector3(0f, 0f, 360f), _duration).Eased(Ease.Linear).Looped();
    }

    private void StopSpinning()
    {
        _rotating = false;
        Tween.KillAll(_barrel);
    }
}
