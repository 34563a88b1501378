/*
 * The contract between a craft's seat and whoever controls it: a driver is put in, steers through
 * the two input values and switches groups of modules. Each group has a Has flag and a toggle of
 * its own.
 */
using Game.InteractiveSystem;

/// <summary>The seat of a home-made craft, from which its modules are steered and switched in groups.</summary>
public interface IChair : IInteractive<IInteractable>, IObserveable
{
    event Action<IDriver>? DriverOut;

    float MoveInput { get; set; }

    float TurnInput { get; set; }

    bool HasDriver { get; }

    IDriver? CurentDriver { get; }

    bool HasHovers { get; }

    bool HasTurbines { get; }

    bool HasSaws { get; }

    bool HasPropellers { get; }

    bool HasRopes { get; }

    bool HasTurnChains { get; }

    bool HasBendChains { get; }

    bool HasExpandChains { get; }

    void PutDriver(IDriver driver);

    /// <summary>
    /// Accepts null, so CurentDriver can be passed on unchecked.
    /// </summary>
    void OutDriver(IDriver? driver);

    void ToggleHovers();

    void ToggleTurbines();

    void ToggleSaws();

    void TogglePropellers();

    void ToggleRopes();

    void ToggleTurnChain();

    void ToggleBendChain();

    void ToggleExpandChain();
}
