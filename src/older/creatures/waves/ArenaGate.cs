using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A trigger that starts the waves when the player comes through it.</summary>
public sealed class ArenaGate : Component
{
    [Authored] internal Spawner _spawner = null!;

    protected override void WhenTriggerEntered(Collider visitor)
    {
        if (visitor.GetInParents<IInteractable>()?.GetInteractive<ITarget>()?.TargetTags.Contains(TargetTag.Player) == true)
            _spawner.InitiateSpawning();
    }
}
