using Game.InteractiveSystem;

/// <summary>Blows its victim's head up to twice its size.</summary>
public sealed class SyringeInflateHead : SyringeBase
{
    private const float HeadScale = 2f;

    protected override void Inject(InteractableObject target) => target.GetInteractive<IHeadChangeable>()?.Inflate(HeadScale);
}
