namespace Game.InteractiveSystem;

/// <summary>A base for capabilities that are plain objects: it remembers the root, and has nothing to stop or dispose.</summary>
public abstract class Capability : IInteractive<IInteractable>
{
    public abstract string Name { get; }

    public IInteractable Interactable { get; private set; } = null!;

    public virtual void Init(IInteractable initData) => Interactable = initData;

    public virtual void StopInteract()
    {
    }

    public virtual void Dispose()
    {
    }
}
