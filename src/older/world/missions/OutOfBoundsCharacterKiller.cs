using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Kills whatever has health and leaves its trigger.</summary>
public sealed class OutOfBoundsCharacterKiller : Component
{
    protected override void WhenTriggerLeft(Collider other)
    {
        if (this.IsOutside(other) && other.GetInParents<IInteractable>()?.GetInteractive<IHealth>() is { IsHealthEnded: false } health)
            health.EndHealth();
    }
}
