/*
 * Passes grabbing, shooting, aiming and striking on to the combat and handling units, which hold
 * the state behind these members. Event handlers are attached to the units directly, so the units
 * raise them. Actions that need firm footing go through SteadyCombat or SteadyHandling, which are
 * null while the character is off balance, so such a call is silently dropped.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;

// What the hands and feet do: the work of the combat and handling units.
public sealed partial class RagdollCharacterController
{
    public event Action<GrabData>? Grabbed
    {
        add => _characterHandling.Grabbed += value;
        remove => _characterHandling.Grabbed -= value;
    }

    public event Action<GrabData>? Ungrabbed
    {
        add => _characterHandling.Ungrabbed += value;
        remove => _characterHandling.Ungrabbed -= value;
    }

    public event Action<IShooter, Game.WeaponSystem.IShootable>? Shoted
    {
        add => _characterCombat.Shoted += value;
        remove => _characterCombat.Shoted -= value;
    }

    public event Action<IAimer, IAimable?, bool>? Aimed
    {
        add => _characterCombat.Aimed += value;
        remove => _characterCombat.Aimed -= value;
    }

    /// <summary>Never raised: listen to the combat unit.</summary>
    public event Action<IHitter, IHittable>? Hitted { add { } remove { } }

    /// <summary>
    /// Both accessors are empty, so a handler is discarded and never called.
    /// </summary>
    public event Action? AimBreaked { add { } remove { } }

    public IGrabbable? CurentGrabbable => _characterHandling.CurentGrabbable;

    public bool HasGrabbable => _characterHandling.HasGrabbable;

    public Game.WeaponSystem.IShootable? CurentShootable => _characterCombat.CurentShootable;

    public IHittable? CurentHittable => _characterCombat.CurentHittable;

    public IAimable? CurentAimable => _characterCombat.CurentAimable;

    public bool IsAiming => _characterCombat.IsAiming;

    public bool ShotFromPlayer { get => _characterCombat.ShotFromPlayer; set => _characterCombat.ShotFromPlayer = value; }

    /// <summary>The unit, for an action that needs a body on its feet.</summary>
    private ICharacterCombat? SteadyCombat => IsBalanced ? _characterCombat : null;

    private ICharacterHandling? SteadyHandling => IsBalanced ? _characterHandling : null;

    /// <summary>
    /// Works whatever the balance, because ApplyCharacterSetup lowers the aim through it and may be
    /// called for a fallen character.
    /// </summary>
    public void Aim(bool aim) => _characterCombat.Aim(aim);

    public void Shot() => SteadyCombat?.Shot();

    public void StopShooting() => _characterCombat.StopShooting();

    public void Hit() => SteadyCombat?.Hit();

    public void Punch() => SteadyCombat?.Punch();

    public void Kick() => SteadyCombat?.Kick();

    public void Grab() => SteadyHandling?.Grab();

    public void Grab(IGrabbable? grabbable) => SteadyHandling?.Grab(grabbable);

    /// <summary>
    /// Has no effect once the balance is lost, which is why LoseBalanceReact must call it while the
    /// state still reads balanced. Firing stops first, so that the weapon is not let go while
    /// shooting.
    /// </summary>
    public void Ungrab()
    {
        SteadyCombat?.StopShooting();
        SteadyHandling?.Ungrab();
    }

    public void Throw(Action? callback = null)
    {
        // The callback is not called in this case, so a caller must not wait for it.
        if (!IsBalanced)
            return;

        // Concentrated lowers the aim, and Strafe makes the motor face the look. Both are in place
        // before the handling unit throws.
        ApplyCharacterSetup(CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
        StopShooting();
        _characterHandling.Throw(callback);
    }

    void IShooter.Shot(Vector3 target)
    {
        // A character shoots where its gun points.
    }
}
