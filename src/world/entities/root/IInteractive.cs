/// <summary>One capability of an entity. It may be disposed twice, which must be harmless.</summary>
public interface IInteractive<T> : IInitiable<T>, IDisposable
{
    string Name { get; }

    T Interactable { get; }

    void StopInteract();
}
