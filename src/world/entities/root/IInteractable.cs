namespace Game.InteractiveSystem;

using System.Diagnostics.CodeAnalysis;

/// <summary>An entity made of capabilities, which find each other through it by contract.</summary>
public interface IInteractable : IDestroyeable
{
    Transform Root { get; }

    /// <summary>Where the entity is. A puppet character's root stays where it was made, while its body walks away.</summary>
    Transform Place => Root;

    IReadOnlyList<IInteractive<IInteractable>> Interactives { get; }

    IReadOnlyList<IInteractiveAction> InteractiveActions { get; }

    void StopInteract();

    bool HasInteractive<T>() where T : class;

    /// <summary>The first capability that is a <typeparamref name="T"/>.</summary>
    T? GetInteractive<T>() where T : class;

    List<T> GetAllInteractivesByType<T>() where T : class;

    bool TryGetInteractive<T>([NotNullWhen(true)] out T? result) where T : class;

    /// <summary>Runs a routine for a capability that is not a component.</summary>
    Routine? StartRoutine(IEnumerator<Wait> steps);

    void StopRoutine(Routine? routine);
}
