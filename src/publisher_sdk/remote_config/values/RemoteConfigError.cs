namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Why a fetch brought nothing.</summary>
public readonly record struct RemoteConfigError(ErrorType ErrorType, string Log);

/// <summary>The ways in which a fetch fails.</summary>
public enum ErrorType
{
    FetchFailed,
    FetchPending,
    ActivationFailed,
    Cancelled,
    Timeout,
    Other,
}
