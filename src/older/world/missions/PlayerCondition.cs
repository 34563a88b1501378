using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A mission condition that watches whatever the player controls.</summary>
public abstract class PlayerCondition : Component
{
    protected IPlayer Player { get; private set; } = null!;

    public void Construct(IPlayer player) => Player = player;

    protected bool IsPlayers(Collider collider) =>
        collider.GetInParents<IInteractable>() is { } entity && ReferenceEquals(entity, Player.BindedInteractable);
}
