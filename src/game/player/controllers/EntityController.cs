namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;

/// <summary>
/// The base of the controller of one class of entity. Whatever it subscribes through the methods here ends with it, and when the
/// entity is destroyed under the player, control goes back to the player's own body.
/// </summary>
public abstract class EntityController<TEntity> : IInteractableObjectController where TEntity : class, IInteractable
{
    private readonly List<Action> _subscriptions = [];
    private IInputService _inputService = null!;
    private bool _isDisposed;

    public event Action<IInteractable>? ChangeControllableObject;

    public event Action? ReturnToInitialObject;

    public string Name => GetType().Name;

    public IInteractable Interactable => Entity;

    protected TEntity Entity { get; private set; } = null!;

    protected InputData Input => _inputService.InputData;

    public void Construct(IInputService inputService, IInteractable interactable) =>
        (_inputService, Entity) = (inputService, (TEntity)interactable);

    public void Init() => TakeOver();

    public void Update()
    {
        if (Entity.IsAlive())
            Steer();
        else
            RequestReturn();
    }

    public void Dispose()
    {
        _isDisposed = true;
        _subscriptions.ForEach(unsubscribe => unsubscribe());
        _subscriptions.Clear();
        if (Entity.IsAlive())
            HandBack();

        ReleaseView();
    }

    /// <summary>Subscribes, takes the view and stops the entity's own behaviour.</summary>
    protected abstract void TakeOver();

    /// <summary>Runs once a frame, after the other updates, for as long as the entity exists.</summary>
    protected virtual void Steer()
    {
    }

    /// <summary>Leaves the entity to itself, with nothing still held down. Skipped when it has been destroyed.</summary>
    protected virtual void HandBack()
    {
    }

    /// <summary>Parks the cameras. Runs last, and also when the entity has been destroyed.</summary>
    protected virtual void ReleaseView()
    {
    }

    protected void RequestControlOf(IInteractable other) => ChangeControllableObject?.Invoke(other);

    protected void RequestReturn() => ReturnToInitialObject?.Invoke();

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

    /// <summary>Passes on every change of an axis, and 0 when it is let go.</summary>
    protected void OnValue(InputAction action, Action<float> handler)
    {
        OnPerformed(action, () => handler(action.Value));
        OnCanceled(action, () => handler(0f));
    }

    // One key may serve several actions, and the first of them may already have ended this controller.
    private Action<ActionContext> Guarded(Action handler) => _ =>
    {
        if (!_isDisposed && Entity.IsAlive())
            handler();
    };
}
