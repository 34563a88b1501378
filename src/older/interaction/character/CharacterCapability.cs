namespace Game.Character;

using Game.InteractiveSystem;

/// <summary>A unit that also stands in its entity's list of capabilities.</summary>
public abstract class CharacterCapability : CharacterSystem, IInteractive<IInteractable>
{
    public abstract string Name { get; }

    public IInteractable Interactable { get; private set; } = null!;

    public virtual void Init(IInteractable initData) => Interactable = initData;

    public virtual void StopInteract()
    {
    }

    public void Dispose() => StopInteract();
}
