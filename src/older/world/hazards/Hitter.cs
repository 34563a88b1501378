/*
 * Tries a hit in each physics step until one lands, then waits out the cooldown; the weapon is
 * looked up whenever the component is enabled.
 */
using Game.InteractiveSystem;

/// <summary>Has an entity's melee weapon strike whatever it touches, with nobody holding it.</summary>
public sealed class Hitter : Component
{
    [Authored] internal InteractableObject _interactableObject = null!;
    [Authored] internal float _cooldown = 1f;

    private Game.WeaponSystem.IHittable? _meleeWeapon;
    private float _readyAt = float.NegativeInfinity;

    public bool IsBusy => Clock.Time < _readyAt;

    protected override void WhenEnabled() => _meleeWeapon = _interactableObject.GetInteractive<Game.WeaponSystem.IHittable>();

    protected override void EachPhysicsStep()
    {
        // Without a weapon, or when the hit fails, no cooldown starts and the next step tries
        // again.
        if (IsBusy || _meleeWeapon?.Hit(ignored: null) != true)
            return;

        Log.Info("TEST");
        _readyAt = Clock.Time + _cooldown;
    }
}
