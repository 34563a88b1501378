/*
 * Feeds the sandbox input to the builder's body: the boost when its action is performed, moving
 * and lifting whenever Steer runs.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Crafts;

/// <summary>The player flying around the craft that is being built.</summary>
public sealed class VehicleBuildingController : EntityController<VehicleBuilding>
{
    protected override void TakeOver() => OnPerformed(Input.SandboxInteractable.Boost, Entity.Boost);

    protected override void Steer()
    {
        Vector2 move = Input.SandboxInteractable.Move.Vector;
        // Stick Y becomes Z, so pushing forward flies along the view.
        Entity.MoveToDirection(ViewSteering.View.DirectionToWorld(new Vector3(move.X, 0f, move.Y)));
        Entity.Lift(Input.SandboxInteractable.Lift.Value);
    }
}
