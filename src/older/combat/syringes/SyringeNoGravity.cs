using Game.InteractiveSystem;

/// <summary>Sets a character adrift.</summary>
public sealed class SyringeNoGravity : SyringeBase
{
    protected override void Inject(InteractableObject target)
    {
        if (!target.TryGetInteractive(out ICharacter? character))
            return;

        character.RagdollCharacterController.LoseBalanceByRagdoll();

        // Tools must not freeze a puppet, so its entity does not list the muscles among its bodies.
        character.RagdollCharacterController.Puppet.Muscles.ForEach(static muscle => muscle.Body.UsesGravity = false);
        target.Rigidbodies.ForEach(static body => body.UsesGravity = false);
    }
}
