namespace Core.Systems.InteractableSystem.SpawnerGun;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Physics;

/// <summary>A gun whose ammunition is an entity of the catalogue.</summary>
public sealed class SpawnerGun : RangeWeapon
{
    [Authored] internal float _throwForce;
    [Authored] internal ResourceEntity _injectedEntity = null!;

    private EntityFactory _entityFactory = null!;

    public void Construct(EntityFactory entityFactory) => _entityFactory = entityFactory;

    public void InjectSpawningResource(ResourceEntity entity) => _injectedEntity = entity;

    protected override void ProceedShot()
    {
        base.ProceedShot();
        Spawn().Unawaited();
    }

    private async Task Spawn()
    {
        InteractableObject? entity =
            await _entityFactory.CreateEntity(_injectedEntity, _shotPosition.Position, _shotPosition.Rotation, null);
        if (!entity.IsAlive() || !this.IsAlive())
            return;

        // The box's centre goes to the muzzle, and then forward until its back clears it, or else to this side of what is in the way.
        RayHit obstacle = FindWhatTheBarrelPierces(entity);
        Vector3 offset = Vector3.Forward * (obstacle.IsHit ? -entity.Bounds.Extents.Z : entity.Bounds.Extents.Z) - entity.Bounds.Center;
        entity.Transform.Position = (obstacle.IsHit ? obstacle.Point : _shotPosition.Position) + _shotPosition.Rotation * offset;

        // On the entity, so that it is not left frozen in the air when the gun is put away.
        Vector3 velocity = _shotPosition.Forward * _throwForce;
        if (entity is Being being)
            being.StartRoutine(Throw(being, velocity));
        else if (entity.Get<Body>() is { } body)
            entity.StartRoutine(Throw(body, velocity));
    }

    private static IEnumerator<Wait> Throw(Body body, Vector3 velocity)
    {
        (body.IsKinematic, body.IsContinuous) = (true, true);
        yield return Wait.PhysicsStep;

        body.IsKinematic = false;
        (body.Velocity, body.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        body.AddForce(velocity, ForceKind.VelocityChange);
    }

    private static IEnumerator<Wait> Throw(Being being, Vector3 velocity)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;

        being.RagdollAnimator.Fall();
        being.RagdollAnimator.PushAll(velocity);
    }
}
