namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;

/// <summary>A controller that does nothing: a row of the table that names it leaves its entity without any control.</summary>
public class ControllerBase : IInteractableObjectController
{
    public event Action<IInteractable>? ChangeControllableObject { add { } remove { } }

    public event Action? ReturnToInitialObject { add { } remove { } }

    public virtual string Name => "";

    public IInteractable Interactable => null!;

    public virtual void Construct(IInputService inputService, IInteractable interactable)
    {
    }

    public virtual void Init()
    {
    }

    public virtual void Update()
    {
    }

    public virtual void Dispose()
    {
    }
}
