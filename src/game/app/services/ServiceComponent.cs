namespace CodeBase.Infrastructure.Services;

/// <summary>A global service that is a component of the application's object.</summary>
public abstract class ServiceComponent : Component, IService
{
    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    /// <summary>Unless overridden, there is nothing to prepare and the service reports at once.</summary>
    public virtual void Initialize() => ReportInitialized();

    protected void ReportInitialized()
    {
        IsInitialized = true;
        Initialized?.Invoke();
    }
}
