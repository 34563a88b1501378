namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Injection;

/// <summary>Makes controllers by the controllers table. While one lives it is bound under its own class, for its HUD to be given.</summary>
[Shared]
public sealed class EntityControllersFactory(Container diContainer, InputService inputService, ControllersData controllersData)
    : IEntityControllersFactory
{
    /// <summary>Gives none for an entity whose class has no row. Starting the controller is left to the caller.</summary>
    public IInteractableObjectController? CreateController(IInteractable interactable)
    {
        if (controllersData.FindPair(interactable) is not { } pair)
            return null;

        IInteractableObjectController controller = Activator.CreateInstance(pair.InteractableController) as IInteractableObjectController
            ?? throw new InvalidOperationException($"The controllers table names {pair.InteractableController}, which is no controller.");
        controller.Construct(inputService, interactable);
        diContainer.BindFinished(controller);
        return controller;
    }

    public void DestroyController(Type type)
    {
        diContainer.Unbind(type);
        Log.Info(diContainer.TryResolve(type) is { } left ? $"Resolved instance: {left.GetType().Name}" : "No found instance");
    }
}
