using Game.InteractiveSystem;

/// <summary>Makes a giant of its victim.</summary>
public sealed class SyringeTitan : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<ITitanable>()?.Titanize();
}
