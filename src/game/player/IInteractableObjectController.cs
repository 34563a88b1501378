namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;

/// <summary>Turns the player's input into what one entity does. It is made for one bind, and never used again.</summary>
[Shared]
public interface IInteractableObjectController : IUpdateable
{
    /// <summary>Asks for the player to control that object instead. The controller has been disposed when the raise returns.</summary>
    event Action<IInteractable>? ChangeControllableObject;

    /// <summary>Asks for the player to go back to their own body.</summary>
    event Action? ReturnToInitialObject;

    IInteractable Interactable { get; }

    void Construct(IInputService inputService, IInteractable interactable);

    /// <summary>Takes over the input, the view and the entity.</summary>
    void Init();

    /// <summary>Undoes all that <see cref="Init"/> did.</summary>
    void Dispose();
}
