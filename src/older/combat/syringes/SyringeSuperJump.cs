using Game.InteractiveSystem;

/// <summary>Lets its victim jump very high.</summary>
public sealed class SyringeSuperJump : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<ISuperJump>()?.Activate();
}
