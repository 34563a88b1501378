/*
 * Tracks who sits in the tank and passes their wishes to its input. PutDriver fills CurrentDriver
 * and OutDriver empties it. Knocking out, killing and StopInteract all go through OutDriver, so
 * the input is released and DriverOut raised in one place. The wishes do nothing until InputUpdate
 * copies them, so it must be called after they are set.
 */
namespace Game.InteractiveSystem;

// The driver, and what they wish.
public sealed partial class Tank
{
    [Authored] internal Transform _driverOutTransform = null!;

    public event Action<IDriver>? DriverSatDawn;

    public event Action<IDriver>? DriverOut;

    public event Action<IDriver>? DriverKnockedOut;

    public DriverData DriverData { get; set; } = new();

    public IDriver? CurrentDriver { get; private set; }

    public float WishThrottle { get; set; }

    public float WishTurn { get; set; }

    public bool WishBrake { get; set; }

    public bool WishFire { get; set; }

    public bool WishSwitchBulletType { get; set; }

    public bool WishAim { get; set; }

    public Vector2 WishAimChangeAngle { get; set; }

    public void InputUpdate()
    {
        // The input and both aiming flags follow the seat, so wishes left by the last driver do
        // not keep an empty tank's input enabled.
        _input.Enabled = _input.AimTrackingIsEnabled = _input.AimAtScreenCenterIsEnabled = CurrentDriver is not null;
        (_input.Throttle, _input.Turn, _input.Brake) = (WishThrottle, WishTurn, WishBrake);
        (_input.Fire, _input.SwitchBulletType, _input.AimReticleIsEnabled) = (WishFire, WishSwitchBulletType, WishAim);
        Aim.ApplyMagnification();
    }

    public void PutDriver(IDriver driver)
    {
        DriverData.Parent.SceneObject.SetActive(false);
        CurrentDriver = driver;
        driver.Drive(DriverDriveArgs.Make(this));
        DriverSatDawn?.Invoke(driver);
    }

    public void OutDriver(IDriver? driver)
    {
        // Lets StopInteract pass CurrentDriver on even when the seat is empty.
        if (driver is null)
            return;

        StopMoving();
        DriverData.Parent.SceneObject.SetActive(true);
        driver.StopDrive(DriverStopDriveArgs.Make(this).WithPosition(_driverOutTransform.Position));
        DriverOut?.Invoke(driver);
        // Cleared last, so handlers of DriverOut still find the leaving driver in CurrentDriver.
        CurrentDriver = null;
    }

    public void KnockOutDriver()
    {
        if (CurrentDriver is not { } driver)
            return;

        // The driver is held in a local because this call empties CurrentDriver, and the knock-out
        // must come after driving has stopped.
        OutDriver(driver);
        driver.KnockOut(this, DriverData.KnockOutDirection.Forward);
        DriverKnockedOut?.Invoke(driver);
    }

    public void StopInteract() => OutDriver(CurrentDriver);

    /// <summary>The turret stops following the view, too.</summary>
    public void StopMoving()
    {
        _input.Release();
        _input.AimTrackingIsEnabled = _input.AimAtScreenCenterIsEnabled = false;
    }

    // A tank moves by its wishes alone.
    public void Move(Vector3 direction, bool local)
    {
    }

    public void Move(Vector2 input)
    {
    }

    private void KillDriver()
    {
        if (CurrentDriver is not { } driver)
            return;

        OutDriver(driver);
        // Health and looks are reached through the driver's own interactable. A driver without one
        // is still put out and reported, but neither killed nor hidden.
        IInteractable? body = (driver as IInteractive<IInteractable>)?.Interactable;
        body?.GetInteractive<IHealth>()?.EndHealth();
        body?.GetInteractive<IAppearance>()?.Hide();
        DriverKnockedOut?.Invoke(driver);
    }
}
