namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Paths;

/// <summary>The orders that several tasks give a person.</summary>
public static class HumanoidOrders
{
    /// <summary>Lowers the guard and faces the way ahead.</summary>
    public static void StandDown(this Humanoid humanoid)
    {
        humanoid.SetMovementMode(MovementMode.Directional);
        humanoid.SetCombatMode(CombatMode.Relax, immediate: false);
        humanoid.SetAimingMode(AimingMode.Relax, immediate: false);
    }

    /// <summary>Raises the guard and keeps facing the look point.</summary>
    public static void SquareUp(this Humanoid humanoid)
    {
        humanoid.SetMovementMode(MovementMode.Strafing);
        humanoid.SetCombatMode(CombatMode.Concentrated, immediate: false);
    }

    public static float DistanceTo(this Humanoid humanoid, IAimTarget target) =>
        Vector3.Distance(humanoid.Animator.Transform.Position, target.PositionToAimAt());

    public static void SeekPathTo(this HumanoidPathFollower follower, Vector3 destination) =>
        follower.SeekAndThenSetPath(Route.To(follower.BodyTransform.Position, destination));
}
