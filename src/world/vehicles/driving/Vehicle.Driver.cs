namespace CodeBase.Gameplay.Entities._Base;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Paths;

// Taking a driver in and letting them out. The humanoid does its own posing.
public partial class Vehicle
{
    [Authored] internal DriverSetup _driverSetup = new();

    /// <summary>What is heard of a running engine.</summary>
    [Authored] internal Component[] _engine = [];

    /// <summary>The driver was let out. One who falls out or dies raises only their own event.</summary>
    public event Action? DriverOut;

    public DriverData? DriverData { get; private set; }

    public bool HasDriver => DriverData is not null;

    /// <summary>The one in the seat right now, who is none from the moment that they begin to get out.</summary>
    public Humanoid? Driver => Seated.IfAlive();

    public DriverSetup DriverSetup => _driverSetup;

    /// <summary>The one in the seat right now. <see cref="DriverData"/> outlasts them by the rest of the frame.</summary>
    private Humanoid? Seated { get; set; }

    /// <summary>Seats a driver in place of the present one. With none, the vehicle is driven empty.</summary>
    public virtual void Drive(DriverData? driverData)
    {
        ForgetSeated()?.StopDrive(activateAI: true);
        DriverData = driverData;
        if (driverData is null)
        {
            Log.Info("No DriverData mode begin.");
            return;
        }

        Seated = driverData.Humanoid;
        if (!Seated.CanDrive)
            Log.Warning($"{Seated.SceneObject.Name} is driving while CanDrive is false.");

        Seated.Drive(_driverSetup, this);
        Seated.DriveBreaked += LoseDriver;
        Destroyed += SaveDriver;
        RunEngine(true);
    }

    /// <summary>Needed only to drive it empty, as it starts and stops with its driver.</summary>
    public virtual void RunEngine(bool isRunning) => Array.ForEach(_engine, part => part.IfAlive()?.IsEnabled = isRunning);

    public virtual void OutDriver()
    {
        if (!HasDriver)
            Log.Info("No DriverData mode end.");

        if (ForgetSeated() is not { } driver)
            return;

        driver.StopDrive(activateAI: false);
        ClearDriverDataLater();
        DriverOut?.Invoke();
    }

    /// <summary>Lets the driver out as a ragdoll that flies on at a velocity. Says whether there was one to throw.</summary>
    protected bool ThrowDriverOut(Vector3 velocity)
    {
        if (Seated is null)
            return false;

        (Seated.StopDriveRagdollIsEnabled, Seated.StopDriveRagdollVelocity) = (true, velocity);
        OutDriver();
        return true;
    }

    /// <summary>Routes go round what is parked, whoever sits in it, but not round what drives itself.</summary>
    private void BlockRoutes(bool isParked)
    {
        foreach (Body part in Bodies)
            part.Get<RouteObstacle>()?.IsEnabled = isParked;
    }

    private Humanoid? ForgetSeated()
    {
        Humanoid? driver = Seated;
        Seated = null;
        driver?.DriveBreaked -= LoseDriver;
        Destroyed -= SaveDriver;
        RunEngine(false);
        BlockRoutes(true);
        return driver.IfAlive();
    }

    // The driver is a child of the seat, and would be destroyed with it.
    private void SaveDriver(InteractableObject vehicle) => OutDriver();

    private void LoseDriver()
    {
        ForgetSeated();
        ControlShotAll(false);
        DeactivateAI();
        ClearDriverDataLater();
    }

    private void ClearDriverDataLater() => ClearDriverDataAtEndOfFrame().Unawaited();

    private async Task ClearDriverDataAtEndOfFrame()
    {
        await Wait.EndOfFrame;

        // Someone else may have got in meanwhile.
        if (Seated is null)
            DriverData = null;
    }
}
