/*
 * Detaches all the detachable parts below the struck entity, but only if it is a character;
 * anything else stays whole.
 */
using Game.InteractiveSystem;

/// <summary>Tears a character to pieces.</summary>
public sealed class SyringeGore : SyringeBase
{
    protected override void Inject(InteractableObject target)
    {
        if (target.HasInteractive<ICharacter>())
            target.GetAllInChildren<IDetachable>().ForEach(static part => part.Detach(DetachType.Tear));
    }
}
