namespace OstrelSDK.Module.Core;

/// <summary>Tells plain classes about focus, pause and the end of the run.</summary>
public interface IAppEventsDispatcher
{
    event Action<bool>? OnFocus;

    event Action<bool>? OnPause;

    event Action? OnDispatcherDestroy;

    bool IsPaused { get; }

    bool IsFocused { get; }
}
