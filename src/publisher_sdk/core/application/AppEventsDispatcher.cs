/*
 * Relays the host's focus, pause and destroy hooks to subscribers and remembers the latest state.
 * That state is updated before the event is raised, so a listener reads the new value.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Turns the engine's application hooks into events.</summary>
public sealed class AppEventsDispatcher : Component, IAppEventsDispatcher
{
    public event Action<bool>? OnFocus;

    public event Action<bool>? OnPause;

    public event Action? OnDispatcherDestroy;

    public bool IsPaused { get; private set; }

    public bool IsFocused { get; private set; }

    /// <summary>
    /// Asks the host, so IsFocused is right before the first focus change.
    /// </summary>
    protected override void WhenCreated() => IsFocused = Host.HasFocus;

    protected override void WhenFocusChanged(bool isFocused)
    {
        IsFocused = isFocused;
        OnFocus?.Invoke(isFocused);
    }

    protected override void WhenPauseChanged(bool isPaused)
    {
        IsPaused = isPaused;
        OnPause?.Invoke(isPaused);
    }

    protected override void WhenDestroyed() => OnDispatcherDestroy?.Invoke();
}
