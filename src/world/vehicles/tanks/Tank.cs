/*
 * Joins a tank of the kit to the game's vehicle, so that driving, damage and death agree on both
 * sides. Wishes are only stored until InputUpdate copies them to the kit's input. Hits and forced
 * explosions both end as hull damage in the damage control centre, whose isDead decides
 * IsFunctional. EachPhysicsStep compares that with IsExploded and carries a death from one side to
 * the other. TurretOnDestroyed records the parts thrown off, which Dispose later removes.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Game.ExplosionSystem;
using Pelloran.Ironrut;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using TankInput = Game.InteractiveSystem.TankInput;

/// <summary>
/// A tank of the kit as a vehicle of the game. Whoever drives it sets its wishes and then calls <see cref="InputUpdate"/>.
/// </summary>
public sealed partial class Tank : Vehicle
{
    private const float FatalDamage = 123456789f;
    private const float TurretDrift = 3f;

    [Authored] internal TankInput _input = null!;
    [Authored] internal List<Collider> _bodyColliders = [];
    [Authored] internal bool _explosionExplodeOnRolledOverEnabled;
    [Authored] internal Explodeable? _explosionFinalExplodeable;

    /// <summary>Makes it a ready-made wreck. No template sets it.</summary>
    [Authored] internal bool _explodeOnInitedIsEnabled;

    [Authored] internal VirtualCamera _lookCamera = null!;

    /// <summary>What the tank threw off when it blew up.</summary>
    private readonly List<SceneObject> _externObjects = [];

    private Damage_Control_Center_Unit _damageControlCenter = null!;

    public TankInput Input => _input;

    public VirtualCamera LookCamera => _lookCamera;

    public float WishThrottle { get; set; }

    public float WishTurn { get; set; }

    public bool WishBrake { get; set; }

    public bool WishFire { get; set; }

    public bool WishSwitchBulletType { get; set; }

    /// <summary>Without it, the turret returns to the front.</summary>
    public bool WishAimTrackingIsEnabled { get; set; }

    public bool WishAimReticleIsEnabled { get; set; }

    public bool WishAimAtScreenCenterIsEnabled { get; set; }

    public Vector2 WishAimChangeAngle { get; set; }

    public bool CanShoot { get; private set; }

    public bool IsFunctional => !_damageControlCenter.isDead;

    public void InputUpdate()
    {
        // Wishes are copied only here, so one that is set after this call waits for the next.
        _input.Enabled = true;
        (_input.Throttle, _input.Turn, _input.Brake) = (WishThrottle, WishTurn, WishBrake);
        (_input.Fire, _input.SwitchBulletType) = (WishFire, WishSwitchBulletType);
        _input.AimTrackingIsEnabled = WishAimTrackingIsEnabled;
        _input.AimReticleIsEnabled = WishAimReticleIsEnabled;
        _input.AimAtScreenCenterIsEnabled = WishAimAtScreenCenterIsEnabled;
        _aim.ApplyMagnification();
    }

    public void StopMoving() => _input.Release();

    /// <summary>
    /// Dealt as ordinary hull damage, so a forced death takes the same way through the kit as one
    /// by gunfire.
    /// </summary>
    public void ForceExplode() => DamageHull(FatalDamage);

    /// <summary>Removes what the tank threw off.</summary>
    public void Dispose()
    {
        // A part may have been destroyed elsewhere by now, hence the check. Clearing the list
        // leaves nothing to do for a second call, such as the one from WhenDestroyed.
        _externObjects.ForEach(part => part.IfAlive()?.Destroy());
        _externObjects.Clear();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        CanShoot = true;
        // Union drops duplicates, so a collider that is both authored and found on the tank is
        // listed once.
        _bodyColliders = [.. _bodyColliders.Union(GetAll<Collider>())];
        Drive_Wheel_Unit.PassThrough(_bodyColliders, SceneObject);
        // The handlers read _damageControlCenter only when damage arrives, which is why they can
        // be attached before it is assigned below.
        foreach (DamageSender sender in CollidersContainers.SelectMany(container => container.AttachDamageSenders()))
            sender.OnDamageTaked += (damage, _) => DamageHull(damage.DamageCount);

        _damageControlCenter = Require<Damage_Control_Center_Unit>();
        _damageControlCenter.Exploded += TurretOnDestroyed;
        Require<Damage_Control_01_MainBody_Unit>().ExplodeOnRolledOverEnabled = _explosionExplodeOnRolledOverEnabled;
        (_cannonFire, _bulletGenerator) = (GetInChildren<Cannon_Fire_Unit>(), GetInChildren<Bullet_Generator_Unit>()!);
        // Each muzzle is listened to, whereas the aim angle is measured from the single generator
        // kept in _bulletGenerator.
        GetAllInChildren<Bullet_Generator_Unit>().ForEach(muzzle => muzzle.Fired += SendAfterTarget);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(OnAllComponentsInited());
    }

    protected override void EachPhysicsStep()
    {
        // The game and the kit each have their own death, and one brings on the other.
        if (IsExploded && IsFunctional)
        {
            // The game's side died first. The hull damage brings the kit down too, and once isDead
            // is set neither branch is entered again.
            ForceExplode();
            return;
        }

        if (!IsExploded && !IsFunctional)
            Explode();

        _aim.Trace(_input);
        UpdateLocker();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dispose();
    }

    private IEnumerator<Wait> OnAllComponentsInited()
    {
        // The gun's limits are read, and a ready-made wreck is blown up, only after a frame has
        // passed, not in the midst of starting.
        yield return Wait.NextFrame;
        _aim.LimitViewTo(_input.CannonVertical);
        if (_explodeOnInitedIsEnabled)
            ForceExplode();
    }

    private void DamageHull(float damage) => _damageControlCenter.Receive_Damage(damage, Damage_Control_Center_Unit.Hull, 0);

    // The kit throws a turret straight up, from where it would drop back on the hull.
    private void ThrowClear(SceneObject turret)
    {
        _externObjects.Add(turret);
        turret.GetAllInChildren<SurfaceVisual>().ForEach(Scorch);
        // A random point on the unit circle is laid flat as a sideways direction. As a velocity
        // change, it adds a speed of 3 whatever the turret's mass.
        turret.Get<Body>()?.AddForce(VectorUtility.MapXYToXZ3(Chance.OnUnitCircle) * TurretDrift, ForceKind.VelocityChange);
    }

    private void TurretOnDestroyed(TankExplodedEventArgs args)
    {
        // Parts are recorded before the checks below, so they are removed later even when no final
        // charge goes off.
        args.ExternGameObjects.ForEach(ThrowClear);
        if (IsFunctional || _explosionFinalExplodeable is not { } charge)
            return;

        // Cleared before the blast, so that a further Exploded event, even one that the charge
        // brings about, cannot set it off twice. A ready-made wreck gives up its charge here as
        // well, but without a blast.
        _explosionFinalExplodeable = null;
        if (_explodeOnInitedIsEnabled)
            return;

        charge.Init(null);
        charge.Explode();
    }
}
