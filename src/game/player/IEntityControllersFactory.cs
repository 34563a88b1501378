namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;

/// <summary>Makes the controller that fits an entity, and withdraws it when control ends.</summary>
public interface IEntityControllersFactory
{
    IInteractableObjectController? CreateController(IInteractable interactable);

    void DestroyController(Type type);
}
