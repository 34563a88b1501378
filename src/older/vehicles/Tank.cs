/*
 * Fits a tank of the kit to the game's vehicle interface. Init subscribes to the damage sources
 * and leaves its last steps to the next frame, and Dispose takes the subscriptions back. In
 * between, InputUpdate copies the wishes into the input component and UpdatePhysics traces the
 * aim. The end can be reported by the damageable core or by the kit's explosion, and both lead to
 * OnDestroyed, which acts once.
 */
namespace Game.InteractiveSystem;

using Game.ExplosionSystem;
using Pelloran.Ironrut;
using Tarnwick.Engine.Physics;

/// <summary>A tank of the kit as a capability. Its driver is hidden in the hull, and dies with it.</summary>
public sealed class Tank : VehicleCapability, ITank, IFixedUpdateable
{
    /// <summary>
    /// Goes through the hull like other damage, so ForceExplode leaves the explosion to the kit and
    /// does not call OnDestroyed itself.
    /// </summary>
    private const float FatalDamage = 123456792f;
    private const float WheelHitDamage = 1000f;

    [Authored] internal TankInput _input = null!;
    [Authored] internal DamageableCore? _damageableCore;

    /// <summary>Carries the collider by which others find the tank.</summary>
    [Authored] internal SceneObject? _targetColliderObject;

    /// <summary>
    /// Kept so that Dispose can unsubscribe from the very senders that Init subscribed to.
    /// </summary>
    private List<DamageSender> _wheelSenders = [];
    private Damage_Control_Center_Unit? _damageControlCenter;
    private bool _isDestroyed;

    public override string Name => "TANK";

    public TankInput Input => _input;

    public TankAim Aim { get; set; } = new();

    /// <summary>
    /// Read once, in Init, so it must be set before that. A later change does not reach the kit's
    /// main body.
    /// </summary>
    public bool ExplosionExplodeOnRolledOverEnabled { get; set; }

    public Explodeable? ExplosionFinalExplodeable { get; set; }

    /// <summary>
    /// Read a frame after Init, so it can still be set right after Init returns.
    /// </summary>
    public bool ExplodeOnInited { get; set; }

    public bool CanShoot { get; private set; }

    public float WishThrottle { get; set; }

    public float WishTurn { get; set; }

    public bool WishBrake { get; set; }

    public bool WishFire { get; set; }

    public bool WishSwitchBulletType { get; set; }

    public bool WishAim { get; set; }

    public Vector2 WishAimChangeAngle { get; set; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _damageableCore?.Destroyed += OnDestroyed;
        CanShoot = true;
        Drive_Wheel_Unit.PassThrough(Rigidbody.GetAll<Collider>(), Rigidbody.SceneObject);
        // A drive wheel without a damage sender is given one, so that each of these wheels can
        // report its hits.
        _wheelSenders = [.. Rigidbody.GetAllInChildren<Drive_Wheel_Unit>().Select(wheel => wheel.SceneObject.GetOrAdd<DamageSender>())];
        _wheelSenders.ForEach(sender => sender.OnDamageTaked += WheelOnDamaged);
        _damageControlCenter = Rigidbody.GetInChildren<Damage_Control_Center_Unit>();
        _damageControlCenter?.Exploded += KitOnExploded;
        Rigidbody.GetInChildren<Damage_Control_01_MainBody_Unit>()?.ExplodeOnRolledOverEnabled = ExplosionExplodeOnRolledOverEnabled;
        // Not awaited: Init returns before the view is limited and before any explosion asked for
        // by ExplodeOnInited.
        FinishNextFrame().Unawaited();
    }

    public override void Dispose()
    {
        _damageableCore?.Destroyed -= OnDestroyed;
        _damageControlCenter?.Exploded -= KitOnExploded;
        _wheelSenders.ForEach(sender => sender.OnDamageTaked -= WheelOnDamaged);
        base.Dispose();
    }

    public void InputUpdate()
    {
        // The input is live only with a driver, whatever the wishes still say.
        _input.Enabled = _input.AimTrackingIsEnabled = _input.AimAtScreenCenterIsEnabled = CurrentDriver is not null;
        (_input.Throttle, _input.Turn, _input.Brake) = (WishThrottle, WishTurn, WishBrake);
        (_input.Fire, _input.SwitchBulletType, _input.AimReticleIsEnabled) = (WishFire, WishSwitchBulletType, WishAim);
        Aim.ApplyMagnification();
    }

    public void UpdatePhysics() => Aim.Trace(_input);

    public override void OutDriver(IDriver? driver)
    {
        // Undoes the hiding done in WhenSeated. It stands before the base call, so it happens for
        // a null driver too.
        DriverData.Parent.SceneObject.SetActive(true);
        base.OutDriver(driver);
    }

    /// <summary>The turret stops following the view, too.</summary>
    public override void StopMoving()
    {
        _input.Release();
        _input.AimTrackingIsEnabled = _input.AimAtScreenCenterIsEnabled = false;
    }

    public void ForceExplode() => DamageHull(FatalDamage);

    protected override void WhenSeated(IDriver driver) => DriverData.Parent.SceneObject.SetActive(false);

    private async Task FinishNextFrame()
    {
        await Wait.NextFrame;
        // The tank may have been destroyed during the wait, and then its cannon must not be
        // touched.
        if (!_input.IsAlive())
            return;

        Aim.LimitViewTo(_input.CannonVertical);
        if (ExplodeOnInited)
            ForceExplode();
    }

    /// <summary>
    /// A tank without a control center drops the damage silently.
    /// </summary>
    private void DamageHull(float damage) => _damageControlCenter?.Receive_Damage(damage, Damage_Control_Center_Unit.Hull, 0);

    /// <summary>
    /// The size of the hit is ignored: whether a wheel reports 5 or 5000, the hull takes 1000.
    /// </summary>
    private void WheelOnDamaged(Damage damage, DamageSender sender) => DamageHull(WheelHitDamage);

    private void KitOnExploded(TankExplodedEventArgs args)
    {
        // Done before the guard in OnDestroyed, so the objects named by the kit join the list even
        // when the core has already reported the end.
        _destroyWithSelfObjects = [.. _destroyWithSelfObjects, .. args.ExternGameObjects];
        OnDestroyed();
    }

    private void OnDestroyed()
    {
        // The final blast reaches the tank's own parts, which would report its end again.
        if (_isDestroyed)
            return;

        (_isDestroyed, Detectable) = (true, false);
        _targetColliderObject?.SetActive(false);
        // The blast is told which interactable it belongs to before it is set off.
        ExplosionFinalExplodeable?.Init(Interactable);
        ExplosionFinalExplodeable?.Explode();
        // Last, so the driver is still seated while the final blast goes off.
        KillDriver();
    }
}
