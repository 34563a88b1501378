using Game.InteractiveSystem;

/// <summary>Keeps its victim from all harm.</summary>
public sealed class SyringeImmortal : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<IImmortable>()?.SetImmortal();
}
