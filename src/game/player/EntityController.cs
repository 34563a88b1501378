namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;

/// <summary>
/// The base of the controller of one class of entity. Whatever it subscribes through the methods here ends with it, and when the
/// entity is destroyed under the player, control goes back to the player's own body.
/// </summary>
public abstract class EntityController<TEntity> : InputListener, IInteractableObjectController where TEntity : class, IInteractable
{
    private IInputService _inputService = null!;

    public event Action<IInteractable>? ChangeControllableObject;

    public event Action? ReturnToInitialObject;

    public string Name => GetType().Name;

    public IInteractable Interactable => Entity;

    protected TEntity Entity { get; private set; } = null!;

    protected InputData Input => _inputService.InputData;

    protected sealed override bool IsEntityAlive => Entity.IsAlive();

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
        StopListening();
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
}
