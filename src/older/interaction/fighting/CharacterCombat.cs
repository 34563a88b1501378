namespace Game.Character;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Aims and fires a held gun, strikes with a held weapon, punches and kicks. What does not fit the hand is ignored.</summary>
public sealed class CharacterCombat : CharacterCapability, ICharacterCombat
{
    private const float StrikeSeconds = 2f;
    private const float FollowThroughSeconds = 0.5f;
    private const float SecondsAMinute = 60f;
    private const float FarthestAim = 100f;

    /// <summary>How far behind the head aim starts. A wall may touch the nose, or cross the line of sight beside the shoulder.</summary>
    private const float BehindHead = 1f;

    /// <summary>A shot that starts inside a limb ignores it. Any deeper, and it may start inside the wall that the limb touches.</summary>
    private const float WithinLimb = 0.01f;

    /// <summary>Keeps the striker from being felled by their own blow.</summary>
    private const float StrikeImmunity = 1000f;

    private static readonly LayerMask Aimable = PhysicsWorld.DefaultMask.Without(Layers.Character, Layers.Player, Layers.Intangible);

    [Authored] internal RagdollCharacterController _character = null!;
    [Authored] internal CharacterInventory _characterInventory = null!;
    [Authored] internal IHittable _characterLegLimb = null!;
    [Authored] internal IHittable _characterArmLimb = null!;
    [Authored] internal CollidersContainer _characterBodyColliders = null!;

    private Routine? _firing;
    private Routine? _combating;

    public event Action<IShooter, IShootable>? Shoted;

    /// <summary>Raised when a strike with a held weapon starts.</summary>
    public event Action<IHitter, IHittable>? Hitted;

    public event Action<IAimer, IAimable?, bool>? Aimed;

    public event Action? AimBreaked { add { } remove { } }

    public override string Name => "CHARACTER COMBAT";

    public bool IsAiming { get; private set; }

    /// <summary>For callers to honour, as is <see cref="KickDisabled"/>.</summary>
    public bool KickBlocked { get; set; }

    public bool KickDisabled { get; set; }

    public bool ShotFromPlayer { get; set; }

    public IShootable? CurentShootable => _characterInventory.ShootableInHand;

    /// <summary>The camera of the player who controls the character, if one does.</summary>
    public Transform? PlayerView { get; set; }

    public IHittable? CurentHittable => _characterInventory.HittableInHand;

    public IAimable? CurentAimable => CurentShootable as IAimable;

    private bool CanBrawl => _character.Motor.IsOnGround && CurentShootable is null && CurentHittable is null;

    private BalanceBehaviour Balance => _character.PuppetBehaviour;

    /// <summary>What lies in the middle of the view, beyond the character's own body.</summary>
    public Vector3 FindAimPoint(Transform view)
    {
        Vector3 from = StartOfSight(view);
        return Cast.Ray(from, view.Forward, out RayHit seen, FarthestAim, Aimable, Triggers.Ignore)
            ? seen.Point
            : from + view.Forward * FarthestAim;
    }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _characterInventory.HandedObjectChanged += OnHandedObjectChanged;
    }

    public override void StopInteract() => _characterInventory.HandedObjectChanged -= OnHandedObjectChanged;

    public void Aim(bool aim)
    {
        if (aim && CurentShootable is null)
            return;

        if (aim != IsAiming)
            Aimed?.Invoke(this, CurentAimable, aim);

        IsAiming = aim;
        _characterAnimator.Aim(aim);
    }

    public void Shot()
    {
        if (CurentShootable is not { } gun || _firing is { IsRunning: true })
            return;

        if (gun.FirearmParameters is { ShotingType: ShotingType.Auto, Firerate: > 0f and var rate })
            _firing = StartRoutine(KeepFiring(gun, SecondsAMinute / rate));
        else
            Fire(gun);
    }

    public void Shot(Vector3 target)
    {
        if (CurentShootable is not { } gun)
            return;

        ShootAt(target, gun);
        ShowShot(gun);
    }

    /// <summary>Fires along a ray, unseen and unannounced.</summary>
    public void Shot(Vector3 position, Vector3 direction) => CurentShootable?.Shot(position, direction);

    public void StopShooting()
    {
        if (CurentShootable is not { } gun)
            return;

        _firing?.Stop();
        gun.StopShooting();
        _characterAnimator.StopShooting();
    }

    public void Punch()
    {
        if (!CanBrawl)
            return;

        CombatAction(_characterArmLimb);
        _characterAnimator.Punch();
    }

    public void Kick()
    {
        if (!CanBrawl)
            return;

        CombatAction(_characterLegLimb);
        _characterAnimator.Kick();
    }

    public void Hit()
    {
        if (CurentShootable is not null || CurentHittable is not { } weapon)
            return;

        CombatAction(weapon);
        _characterAnimator.Hit();
        Hitted?.Invoke(this, weapon);
    }

    private static void ShootAt(Vector3 target, IShootable gun)
    {
        Vector3 muzzle = gun.ShotPosition.Position;
        gun.Shot(muzzle, (target - muzzle).Normalized);
    }

    /// <summary>What has left the hand must not go on firing or striking.</summary>
    private void OnHandedObjectChanged()
    {
        if (_characterInventory.GrabbableInHand is not null)
            return;

        Aim(false);
        _combating?.Stop();
        StopShooting();
    }

    /// <summary>Beyond the character's own limbs, as far as they are in the line of sight.</summary>
    private Vector3 StartOfSight(Transform view)
    {
        float depth = Vector3.Dot(_character.FPPSetup.Root.Position - view.Position, view.Forward);
        Vector3 start = view.Position + view.Forward * MathF.Max(-Firearm.BulletRadius, depth - BehindHead);
        RayHit own = Cast.SphereAll(start, Firearm.BulletRadius, view.Forward, FarthestAim, Aimable, Triggers.Ignore)
            .TakeWhile(met => met.Transform.IsWithin(_character.Transform)).LastOrDefault();
        return start + view.Forward * (own.Distance + WithinLimb);
    }

    private void Fire(IShootable gun)
    {
        // The barrel lies beside the line of sight, so a shot along it would pass what the player sees under the crosshair.
        if (PlayerView.IsAlive())
            gun.Shot(StartOfSight(PlayerView), PlayerView.Forward);
        else if (ShotFromPlayer)
            ShootAt(_character.Motor.Controls.LookPoint, gun);
        else
            gun.Shot();

        ShowShot(gun);
    }

    private void ShowShot(IShootable gun)
    {
        _characterAnimator.Shot();
        Shoted?.Invoke(this, gun);
    }

    private IEnumerator<Wait> KeepFiring(IShootable gun, float period)
    {
        while (gun == CurentShootable)
        {
            Fire(gun);
            yield return Wait.Seconds(period);
        }
    }

    private void CombatAction(IHittable hittable)
    {
        _combating?.Stop();
        _combating = StartRoutine(Strike(hittable));
    }

    /// <summary>The immunity starts to wear off at once, so it is renewed until the victim's limbs have stopped flying about.</summary>
    private IEnumerator<Wait> Strike(IHittable hittable)
    {
        bool hasLanded = false;
        for (float left = StrikeSeconds; left > 0f; left -= Clock.DeltaTime)
        {
            Balance.BoostImmunity(StrikeImmunity);
            yield return Wait.EndOfFrame;
            if (!_character.IsBalanced)
                yield break;

            if (!hasLanded && hittable.Hit(_characterBodyColliders))
                (hasLanded, left) = (true, FollowThroughSeconds);
        }
    }
}
