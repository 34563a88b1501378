/*
 * Compares the owner of the entering collider with what the player controls at that moment, so
 * others pass without effect.
 */
using Tarnwick.Engine.Physics;

/// <summary>Wins when the player reaches its trigger.</summary>
public sealed class PlayerEnteredToTriggerCompleteCondition : PlayerCondition, IMissionCompleteCondition
{
    public event Action? MissionComplete;

    protected override void WhenTriggerEntered(Collider other)
    {
        if (IsPlayers(other))
            MissionComplete?.Invoke();
    }
}
