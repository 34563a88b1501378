/// <summary>Stands in when the older analytics are switched off.</summary>
public sealed class DummyAnalyticsService : IAnalyticsService
{
    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        IsInitialized = true;
        Initialized?.Invoke();
    }

    public void SendGameStartEvent() { }

    public void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID) { }
}
