using Game.InteractiveSystem;

/// <summary>
/// The seat of a home-made craft, from which its modules are steered and switched in groups. A seat has only the groups that it
/// says it has.
/// </summary>
public interface IChair : IInteractive<IInteractable>, IObserveable
{
    event Action<IDriver>? DriverOut;

    float MoveInput { get; set; }
    float TurnInput { get; set; }
    bool HasDriver { get; }
    IDriver? CurentDriver { get; }
    bool HasHovers => false;
    bool HasTurbines => false;
    bool HasSaws => false;
    bool HasPropellers => false;
    bool HasRopes => false;
    bool HasTurnChains => false;
    bool HasBendChains => false;
    bool HasExpandChains => false;

    void PutDriver(IDriver driver);
    void OutDriver(IDriver? driver);
    void ToggleHovers() { }
    void ToggleTurbines() { }
    void ToggleSaws() { }
    void TogglePropellers() { }
    void ToggleRopes() { }
    void ToggleTurnChain() { }
    void ToggleBendChain() { }
    void ToggleExpandChain() { }
}
