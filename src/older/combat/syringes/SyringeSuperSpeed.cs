using Game.InteractiveSystem;

/// <summary>Lets its victim run very fast.</summary>
public sealed class SyringeSuperSpeed : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<ISuperSpeed>()?.Activate();
}
