namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player as a flying creature, which climbs and dives with the view.</summary>
public sealed class FlyingCreatureController : SteeredCreatureController<FlyingCreature>
{
    protected override void TakeOver()
    {
        OnPerformed(Input.Creature.TakeOff, Entity.TakeOff);
        base.TakeOver();
    }

    protected override void PrepareMovement() =>
        (Entity._flyingMovement._movementMode, Entity._flyingMovement.BlockLandingIsEnabled) = (MovementMode.Directional, false);
}
