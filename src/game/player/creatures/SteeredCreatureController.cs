namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Toolkit.Graphs;

/// <summary>What taking over any creature means: its own mind stops, its camera goes live, and it heads where the stick points.</summary>
public abstract class SteeredCreatureController<TCreature> : EntityController<TCreature> where TCreature : RagdollCreature
{
    private const float MoveTargetDistance = 100f;

    public TCreature Creature => Entity;

    protected override void TakeOver()
    {
        OnStarted(Input.Creature.BreakControll, RequestReturn);
        if (!Entity.IsAlive())
            return;

        Entity.GetInChildren<GraphOwner>()?.Stop();
        Entity.GetAllInChildren<IPathFollower>().ForEach(static follower => follower.StopFollowingAndSeeking());
        PrepareMovement();
        Entity.FreeLookCamera.GoLive();
    }

    /// <summary>Undoes what the creature's graph may have left set on its movement.</summary>
    protected abstract void PrepareMovement();

    protected override void Steer()
    {
        ViewSteering.PlaceAheadOfView(Entity.Movement.MoveTarget, MoveTargetDistance);
        Entity.Movement.Move(ViewSteering.TurnAndSpeed(Input.Creature.Move.Vector, Entity.AnimationPlayer.Transform));
    }

    protected override void HandBack()
    {
        Entity.Stop();
        Entity.GetInChildren<GraphOwner>()?.Play();
    }

    protected override void ReleaseView() => Entity.FreeLookCamera.Park(Entity.Root);
}
