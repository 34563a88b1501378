namespace Game.InteractiveSystem;

/// <summary>A base for capabilities that are components: it remembers the root, and has nothing to stop or dispose.</summary>
public abstract class CapabilityComponent : Component, IInteractive<IInteractable>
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
