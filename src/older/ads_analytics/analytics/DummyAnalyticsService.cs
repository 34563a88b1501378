/// <summary>Stands in when the older analytics are switched off: it takes up no event.</summary>
public sealed class DummyAnalyticsService : IAnalyticsService
{
    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        IsInitialized = true;
        Initialized?.Invoke();
    }
}
