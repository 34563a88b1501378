/*
 * Keeps track of who sits in a vehicle and tells listeners when that changes. PutDriver fills the
 * seat, and leaving, being knocked out and being killed all go through OutDriver to Release, which
 * empties it. Init hands the vehicle to its reactors, which can then follow the driver events, so
 * Reactors must be filled before that. Subclasses supply the controls and hook in through
 * WhenSeated, OutDriver and StopMoving.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>What the capabilities of all vehicles share: a seat with its driver, two views, and being a target.</summary>
public abstract class VehicleCapability : Capability, IVehicle
{
    /// <summary>Parts that may come off, and that leave with the vehicle all the same.</summary>
    [Authored] internal SceneObject[] _destroyWithSelfObjects = [];
    [Authored] internal Transform _driverOutPosition = null!;

    public event Action<IDriver>? DriverSatDawn;
    public event Action<IDriver>? DriverOut;
    public event Action<IDriver>? DriverKnockedOut;

    public Body Rigidbody { get; set; } = null!;
    public DriverData DriverData { get; set; } = new();
    public ObserveSetup FPPSetup { get; set; } = null!;
    public ObserveSetup TPPSetup { get; set; } = null!;
    public List<IReactor<IVehicle>> Reactors { get; set; } = [];
    public Transform TargetAimRoot { get; set; } = null!;
    public Transform TargetRoot { get; set; } = null!;
    public bool Detectable { get; set; }
    public List<TargetTag> TargetTags { get; set; } = [];
    /// <summary>
    /// Reads as null once the driver has been destroyed, even if nobody let them out.
    /// </summary>
    public IDriver? CurrentDriver { get => field.IfAlive(); private set; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose()
    {
        Array.ForEach(_destroyWithSelfObjects, static part => part.IfAlive()?.Destroy());
        // Reactors go before the driver does, so one that unsubscribes here, as VehicleReactor
        // does, stays silent when StopInteract raises DriverOut.
        Reactors.ForEach(static reactor => reactor.Dispose());
        StopInteract();
    }

    public override void StopInteract() => OutDriver(CurrentDriver);

    /// <summary>Whoever calls this lets the present driver out first.</summary>
    public void PutDriver(IDriver driver)
    {
        // The seat is filled before the driver and the listeners are told, so they find
        // CurrentDriver already set.
        CurrentDriver = driver;
        driver.Drive(DriverDriveArgs.Make(this));
        WhenSeated(driver);
        DriverSatDawn?.Invoke(driver);
    }

    public virtual void OutDriver(IDriver? driver)
    {
        if (driver is not null)
            Release(driver, LeavingAt(_driverOutPosition.Position));
    }

    public virtual void KnockOutDriver()
    {
        if (CurrentDriver is not { } driver)
            return;

        // The driver has to be out of the seat before being given the vehicle's velocity, as a
        // seated body is kinematic and takes none. The local variable is needed because this call
        // empties CurrentDriver.
        OutDriver(driver);
        driver.UnpinAndSetVelocity(Rigidbody.Velocity);
        driver.KnockOut(this, DriverData.KnockOutDirection.Forward);
        ReportKnockOut(driver);
    }

    public abstract void StopMoving();

    public virtual void Move(Vector2 input)
    {
    }

    public virtual void Move(Vector3 direction, bool local)
    {
    }

    protected virtual void WhenSeated(IDriver driver)
    {
    }

    protected DriverStopDriveArgs LeavingAt(Vector3 position) => DriverStopDriveArgs.Make(this).WithPosition(position);

    /// <summary>Lets go of the controls, and empties the seat.</summary>
    protected void Release(IDriver driver, DriverStopDriveArgs args)
    {
        StopMoving();
        driver.StopDrive(args);
        // Raised while CurrentDriver is still set, so a listener can see who is leaving but must
        // not take the seat for empty yet.
        DriverOut?.Invoke(driver);
        CurrentDriver = null;
    }

    /// <summary>
    /// Subclasses need this method because C# lets only the declaring class raise an event.
    /// </summary>
    protected void ReportKnockOut(IDriver driver) => DriverKnockedOut?.Invoke(driver);

    /// <summary>Nothing is left to be seen of whoever sat in a wreck.</summary>
    protected void KillDriver()
    {
        if (CurrentDriver is not { } driver)
            return;

        OutDriver(driver);
        // A driver with no character behind it is just let out and reported. The report is the
        // same event as for a knock-out, so listeners cannot tell the two apart.
        if ((driver as IInteractive<IInteractable>)?.Interactable.GetInteractive<ICharacter>() is { } character)
        {
            character.RagdollCharacterController.EndHealth();
            character.RagdollCharacterController.CharacterAppearance?.Hide();
        }

        ReportKnockOut(driver);
    }
}
