using Game.InteractiveSystem;

/// <summary>Hides its victim, or shows one that is hidden.</summary>
public sealed class SyringeInvisibility : SyringeBase
{
    protected override void Inject(InteractableObject target)
    {
        if (!target.TryGetInteractive(out IInvisible? body))
            return;

        if (body.IsVisible)
            body.SetInvisible();
        else
            body.SetVisible();
    }
}
