/*
 * Passes the player's commands to the bound entity. Bound asks for the capability at each call and
 * gives null if the entity is gone or lacks it, so a command it can't serve is dropped. Init binds
 * the entity and switches the camera on, and Dispose stops the entity and lets go. A view that
 * overrides either has to call the base method too, and reports aiming, shots and hits through the
 * Raise methods.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Rendering;
using Weapon = Game.WeaponSystem.IShootable;

/// <summary>One view of the oldest player. It turns commands into calls on whichever capabilities the controlled entity has.</summary>
public abstract class PlayerController : Component, IInitiable<IInteractable>, IDisposable
{
    private const float TurnPointDistance = 10f;

    [Authored] internal Camera _camera = null!;
    [Authored] internal LayerMask _aimingLayerMask;
    [Authored] internal IDetector<IInteractable> _objectsDetector = null!;

    private IInteractable? _entity;

    public event Action<IAimable?, bool>? Aimed;

    public event Action<IShooter, Weapon>? Shoted;

    public event Action<IHitter, IHittable>? Hitted;

    public Camera Camera => _camera;

    protected IGrabbable? NearestGrabbable => _objectsDetector.NearestObject?.GetInteractive<IGrabbable>();

    public virtual void Init(IInteractable initData) => (_entity, _camera.IsEnabled) = (initData, true);

    public virtual void Dispose()
    {
        // These calls reach the entity through Bound, so _entity may be cleared only after them.
        StopShooting();
        Bound<IMoveable>()?.StopMoving();
        Lift(0f);
        (_entity, _camera.IsEnabled) = (null, false);
    }

    /// <summary>A car knows only steering and pedals.</summary>
    public void Move(Vector3 direction, bool local)
    {
        // The level parts of the direction become the car's two inputs, so (0, 0, 1) turns into
        // (0, 1). The height and the local flag are dropped.
        if (Bound<Vehicle>() is { } car)
            car.Move(new Vector2(direction.X, direction.Z));
        else
            Bound<IMoveable>()?.Move(direction, local);
    }

    /// <summary>
    /// RotateTo takes a point, so the direction becomes one 10 units from the camera.
    /// </summary>
    public void Rotate(Vector3 direction) => Bound<IRotateable>()?.RotateTo(_camera.Transform.Position + direction * TurnPointDistance);

    public void LookAt(Vector3 point) => Bound<ILookable>()?.LookAt(point);

    public void Jump() => Bound<IJumpable>()?.Jump();

    public void Crouch(bool crouch) => Bound<ICroucheable>()?.Crouch(crouch);

    public void Lift(float lift) => Bound<ILifteable>()?.Lift(lift);

    public void Drive(IVehicle driveable)
    {
        // Halts the entity before it gets in, and does so even if it then proves to be no driver.
        Move(Vector3.Zero, local: false);
        if (Bound<IDriver>() is not { } driver)
            return;

        // The seat is emptied first, so whoever is driving is put out.
        if (driveable.CurrentDriver is { } other)
            driveable.OutDriver(other);

        // Both sides are told, the driver and then the vehicle, since each has its own call for
        // it.
        driver.Drive(DriverDriveArgs.Make(driveable));
        driveable.PutDriver(driver);
    }

    /// <summary>Gives whoever was put out of the controlled vehicle.</summary>
    public IDriver? StopDrive()
    {
        // Gives null when the bound entity is no vehicle or has nobody driving, so callers need
        // not check first.
        if (Bound<IVehicle>() is not { CurrentDriver: { } driver } vehicle)
            return null;

        vehicle.OutDriver(driver);
        return driver;
    }

    public abstract void Grab();

    public abstract void Hit();

    /// <param name="shoting">True at the press, and false at the release.</param>
    public abstract void Shot(bool shoting);

    public abstract void Aim(bool aim);

    public abstract void Throw();

    protected T? Bound<T>() where T : class => _entity.IfAlive()?.GetInteractive<T>();

    /// <summary>
    /// Dispose calls this too, so an override also ends its own shooting when the view is released.
    /// </summary>
    protected virtual void StopShooting() => Bound<IShooter>()?.StopShooting();

    protected void RaiseAimed(IAimable? aimable, bool isAiming) => Aimed?.Invoke(aimable, isAiming);

    protected void RaiseShoted(IShooter shooter, Weapon weapon) => Shoted?.Invoke(shooter, weapon);

    protected void RaiseHitted(IHitter hitter, IHittable weapon) => Hitted?.Invoke(hitter, weapon);
}
