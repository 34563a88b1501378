namespace CodeBase.Infrastructure.Systems.Player;

using Core.Systems.InteractableSystem;

/// <summary>Pairs one class of entity with its controller and, if it has one, its HUD.</summary>
public sealed record ControllablePair(string Name, Type Interactable, Type InteractableController, Type? Window = null);

/// <summary>Everything that the player can control.</summary>
public sealed class ControllersData : Asset
{
    public const string Path = "StaticData/Core/EntityControllers/MobileEntityControllersData";

    /// <summary>Where the older services look for it.</summary>
    public const string OlderPath = "StaticData/Controllers/MobileControllersData";

    public List<ControllablePair> ControllablePairs { get; init; } = [];

    /// <summary>The first row for exactly the entity's class: a subclass needs a row of its own.</summary>
    public ControllablePair? FindPair(IInteractable interactable) =>
        ControllablePairs.Find(pair => pair.Interactable == interactable.GetType());
}
