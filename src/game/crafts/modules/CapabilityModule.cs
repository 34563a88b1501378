namespace CodeBase.Gameplay.Crafts;

using Capabilities = Game.InteractiveSystem;

/// <summary>A module that can also be listed among the capabilities of its entity.</summary>
public abstract class CapabilityModule : CraftModule, IInteractive<Capabilities.IInteractable>
{
    public abstract string Name { get; }

    public Capabilities.IInteractable Interactable { get; private set; } = null!;

    public virtual void Init(Capabilities.IInteractable initData) => Interactable = initData;

    public virtual void StopInteract()
    {
    }

    public virtual void Dispose()
    {
    }
}
