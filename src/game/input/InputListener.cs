using Tarnwick.Engine.Input;

/// <summary>The base of the controllers of both generations: it keeps their subscriptions, and ends them all at once.</summary>
public abstract class InputListener
{
    private readonly Subscriptions _subscriptions = new();

    /// <summary>Input is not passed on to an entity that has been destroyed.</summary>
    protected abstract bool IsEntityAlive { get; }

    protected void StopListening() => _subscriptions.End();

    /// <summary>Has an event of the entity unsubscribed when control ends.</summary>
    protected void OnRelease(Action unsubscribe) => _subscriptions.Add(unsubscribe);

    protected void OnStarted(InputAction action, Action handler)
    {
        Action<ActionContext> listener = Guarded(handler);
        action.Started += listener;
        OnRelease(() => action.Started -= listener);
    }

    protected void OnPerformed(InputAction action, Action handler)
    {
        Action<ActionContext> listener = Guarded(handler);
        action.Performed += listener;
        OnRelease(() => action.Performed -= listener);
    }

    protected void OnCanceled(InputAction action, Action handler)
    {
        Action<ActionContext> listener = Guarded(handler);
        action.Canceled += listener;
        OnRelease(() => action.Canceled -= listener);
    }

    /// <summary>Passes on true at the press and false at the release.</summary>
    protected void OnHeld(InputAction action, Action<bool> handler)
    {
        OnStarted(action, () => handler(true));
        OnCanceled(action, () => handler(false));
    }

    /// <summary>Passes on where an axis stands already, every change of it, and 0 when it is let go.</summary>
    protected void OnValue(InputAction action, Action<float> handler)
    {
        if (action.Value != 0f)
            handler(action.Value);

        OnPerformed(action, () => handler(action.Value));
        OnCanceled(action, () => handler(0f));
    }

    private Action<ActionContext> Guarded(Action handler) => _ =>
    {
        if (IsEntityAlive)
            handler();
    };
}
