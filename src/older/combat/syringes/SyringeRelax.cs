using Game.InteractiveSystem;

/// <summary>Slackens its victim's upper body.</summary>
public sealed class SyringeRelax : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<IPhysicalRelaxable>()?.Relax();
}
