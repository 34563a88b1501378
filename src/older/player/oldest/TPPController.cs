/*
 * Leaves striking, shooting, grabbing and throwing to the bound entity's own capabilities, and
 * reports each change of aim. The aimer is kept in _bindedAimer from Init to Dispose, so that
 * AimBreaked is left on the same object it was joined on. Init also lends the camera's transform
 * to the character's combat part, and Dispose takes it back.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;

/// <summary>The oldest player's view from behind, in which the body itself does all the aiming and striking.</summary>
public sealed class TPPController : PlayerController
{
    private IAimer? _bindedAimer;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Bound<IAppearance>()?.Show();
        _bindedAimer = Bound<IAimer>();
        _bindedAimer?.AimBreaked += ReportAimEnded;
        Bound<IShooter>()?.CurentShootable?.Restore();
        AimThrough(_camera.Transform);
    }

    public override void Dispose()
    {
        _camera.Transform.LocalPosition = Vector3.Zero;
        // Has to precede base.Dispose, after which Bound finds no entity and the weapon would stay
        // raised.
        Bound<IAimer>()?.Aim(false);
        _bindedAimer?.AimBreaked -= ReportAimEnded;
        _bindedAimer = null;
        AimThrough(null);
        base.Dispose();
    }

    public override void Hit() => Bound<IHitter>()?.Hit();

    public override void Grab()
    {
        // With nothing near, the grabber is not called at all. If the nearest object can't be
        // grabbed, it is called with null.
        if (_objectsDetector.NearestObject is not null)
            Bound<IGrabber>()?.Grab(NearestGrabbable);
    }

    /// <summary>Toggles, whatever the argument.</summary>
    public override void Aim(bool aim)
    {
        if (Bound<IAimer>() is not { } aimer)
            return;

        bool wasAiming = aimer.IsAiming;
        aimer.Aim(!wasAiming);

        // Empty hands refuse to aim.
        RaiseAimed(aimer.CurentAimable, aimer.IsAiming);
        if (!wasAiming)
            StopShooting();
    }

    /// <summary>The first press only raises the weapon.</summary>
    public override void Shot(bool shoting)
    {
        if (Bound<IShooter>() is not { CurentShootable: not null } shooter || Bound<IAimer>() is not { } aimer)
            return;

        if (!shoting)
            StopShooting();
        else if (aimer.IsAiming)
            shooter.Shot();
        else
            Aim(true);
    }

    public override void Throw()
    {
        // Shooting ends while the weapon is still in the hand.
        StopShooting();
        Bound<IThrower>()?.Throw();
        if (Bound<IAimer>() is not { } aimer)
            return;

        aimer.Aim(false);
        // Reported outright, without relying on the aimer to raise AimBreaked when told to stop.
        ReportAimEnded();
    }

    private void AimThrough(Transform? view) =>
        Bound<RagdollCharacterController>()?.Get<Game.Character.CharacterCombat>()?.PlayerView = view;

    private void ReportAimEnded() => RaiseAimed(_bindedAimer?.CurentAimable, false);
}
