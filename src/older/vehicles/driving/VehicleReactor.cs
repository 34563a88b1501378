/// <summary>The base of what happens when a driver gets in or out.</summary>
public abstract class VehicleReactor : IReactor<IVehicle>
{
    /// <summary>
    /// Kept so that Dispose can unsubscribe from the same vehicle that Init subscribed to. It is
    /// null before Init, and Dispose then does nothing.
    /// </summary>
    private IVehicle? _hittable;

    public abstract string Name { get; }

    public void Init(IVehicle reactSource)
    {
        _hittable = reactSource;
        reactSource.DriverSatDawn += ReactOnDriverSatDown;
        reactSource.DriverOut += ReactOnDriverOut;
    }

    public void Dispose()
    {
        _hittable?.DriverSatDawn -= ReactOnDriverSatDown;
        _hittable?.DriverOut -= ReactOnDriverOut;
    }

    protected abstract void ReactOnDriverSatDown(IDriver driver);

    protected abstract void ReactOnDriverOut(IDriver driver);
}
