namespace OstrelSDK.Module.Core;

/// <summary>A service that is started with a group and reports back in its own time.</summary>
public interface IInitializable
{
    event Action<IInitializable>? OnServiceInitializationStart;

    event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    /// <summary>Higher starts earlier.</summary>
    int Priority { get; }

    void Initialize(bool isTrackingEnabled);
}

/// <summary>How a service's start ended.</summary>
public enum InitializationStatus
{
    None,
    Success,
    Failed,
    Warning,
}
