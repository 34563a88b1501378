using Game.InteractiveSystem;

/// <summary>Turns its victim against everyone.</summary>
public sealed class SyringeAngry : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<IAngry>()?.SetAngry();
}
