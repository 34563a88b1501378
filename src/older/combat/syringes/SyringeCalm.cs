/*
 * Calls SetCalm on the struck entity; one without ICalm stays as it was, yet the syringe is spent.
 */
using Game.InteractiveSystem;

/// <summary>Makes its victim peaceful.</summary>
public sealed class SyringeCalm : SyringeBase
{
    protected override void Inject(InteractableObject target) => target.GetInteractive<ICalm>()?.SetCalm();
}
