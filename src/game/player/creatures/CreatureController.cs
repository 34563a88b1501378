namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;

/// <summary>The player as a walking creature.</summary>
public sealed class CreatureController : SteeredCreatureController<Creature>
{
    protected override void TakeOver()
    {
        OnPerformed(Input.Creature.Attack, Entity.Hit);
        OnPerformed(Input.Creature.Roar, Entity.Taunt);
        OnPerformed(Input.Creature.Jump, Entity.Jump);
        OnPerformed(Input.Creature.Grab, Entity.TryBiterRelease);
        OnPerformed(Input.Creature.Ragdoll, Entity.TryRagdoll);
        base.TakeOver();
    }

    protected override void PrepareMovement()
    {
        if (Entity.Movement is RootMotionMovement legs)
            (legs._movementMode, legs.MovementSpeed) = (MovementMode.Directional, MovementSpeed.Run);
    }
}
