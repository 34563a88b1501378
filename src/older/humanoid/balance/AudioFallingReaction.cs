/*
 * Subscribes to the ragdoll once, at creation, and answers its changes of state with a random
 * scream.
 */
using Tarnwick.Engine.Audio;

/// <summary>Screams when the body loses its balance with no ground under it.</summary>
public sealed class AudioFallingReaction : Component
{
    [Authored] internal SoundClip[] _fallScreams = [];
    [Authored] internal SoundSource _mouth = null!;
    [Authored] internal CharacterActiveRagdoll _characterActiveRagdoll = null!;

    protected override void WhenCreated() => _characterActiveRagdoll.StateChanged += React;

    private void React(RagdollState state)
    {
        // OnGround is the result of the ragdoll's latest ground check, which its physics step
        // makes before it gives up the balance.
        if (state != RagdollState.Unbalanced || _characterActiveRagdoll.OnGround || _fallScreams.Length == 0)
            return;

        Log.Info("PLAY");
        _mouth.PlayOnce(Chance.Pick(_fallScreams));
    }
}
