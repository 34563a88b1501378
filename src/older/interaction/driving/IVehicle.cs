using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>The capability of being driven.</summary>
public interface IVehicle : IInteractive<IInteractable>, IMoveable, IObserveable, ITarget
{
    event Action<IDriver>? DriverSatDawn;

    /// <summary>Raised while <see cref="CurrentDriver"/> still names the driver.</summary>
    event Action<IDriver>? DriverOut;

    event Action<IDriver>? DriverKnockedOut;

    Body Rigidbody { get; }

    IDriver? CurrentDriver { get; }

    DriverData DriverData { get; }

    void PutDriver(IDriver driver);

    void OutDriver(IDriver driver);
}
