namespace Kestrow;

/// <summary>A part of a player that is bound to one vehicle at a time. Its object is active only while it is bound.</summary>
public abstract class InitializePlayer : Component
{
    /// <summary>The vehicle to bind at the start, if any.</summary>
    public VehicleController? TargetVehicle;

    public VehicleController? Vehicle { get => field.IfAlive(); private set; }

    public CarController? Car => Vehicle as CarController;

    public bool IsInitialized { get; private set; }

    protected static GameController? GameController => GameController.Instance;

    public virtual bool Initialize(VehicleController? vehicle)
    {
        if (IsInitialized)
            Uninitialize();

        SceneObject.SetActive(true);
        Vehicle = vehicle;
        IsInitialized = Vehicle is not null;
        if (!IsInitialized)
            Log.Error("Error initialize player: Car is null");

        return IsInitialized;
    }

    public virtual void Uninitialize()
    {
        (Vehicle, IsInitialized) = (null, false);
        SceneObject.SetActive(false);
    }

    protected override void WhenStarted()
    {
        if (IsInitialized)
            return;

        if (TargetVehicle.IsAlive())
            Initialize(TargetVehicle);
        else
            SceneObject.SetActive(false);
    }
}
