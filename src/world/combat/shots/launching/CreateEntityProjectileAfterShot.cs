/*
 * Starts an asynchronous launch for each shot and returns before the entity exists. Launch awaits
 * the factory and then sets the entity moving: a being goes through Throw, which waits until it is
 * initialised and limp, and anything else gets its velocity directly. Listeners to EntityCreated
 * hear of it last, after the throw.
 */
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Infrastructure.Factories;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Makes an entity of the catalogue at the muzzle, and throws it along the shot.</summary>
public sealed class CreateEntityProjectileAfterShot : ShotReactor
{
    /// <summary>How long a body needs to go limp before it can be thrown.</summary>
    private const int StepsToFall = 3;

    [Authored] internal EntitySource _source = null!;
    [Authored] internal string _resourceID = "";
    [Authored] internal float _speed = 40f;
    [Authored] internal float _angularSpeed;
    [Authored] internal Vector3 _offset;

    public event Action<InteractableObject>? EntityCreated;

    public override string Name => "CREATE ENTITY PROJECTILE";

    public override void ReactOnShot(ShotData shotData) => Launch(shotData.InitialPosition, shotData.Direction).Unawaited();

    private static async Task Throw(Being being, Vector3 velocity, Vector3 spin)
    {
        // The being can be destroyed during any of these waits, which is why it is checked again
        // after each.
        while (being.IsAlive() && !being.IsInitialized)
            await Wait.NextFrame;

        being.IfAlive()?.LoseBalance(canGetUp: true);
        for (int i = 0; i < StepsToFall; i++)
            await Wait.PhysicsStep;

        being.IfAlive()?.RagdollAnimator.SetVelocity(velocity);
        being.IfAlive()?.RagdollAnimator.SetSpin(spin);
    }

    private async Task Launch(Vector3 muzzle, Vector3 direction)
    {
        var side = Vector3.Cross(direction, Vector3.Up);
        // For a level shot along (0, 0, 1) the side is (-1, 0, 0), so an _offset of (1, 2, 3)
        // places the entity at the muzzle plus (-1, 2, 3).
        Vector3 position = muzzle + side * _offset.X + Vector3.Cross(side, direction) * _offset.Y + direction * _offset.Z;
        InteractableObject? entity = await _source.Factory.CreateEntity(_resourceID, position, Quaternion.Looking(direction));

        (Vector3 velocity, Vector3 spin) = (direction * _speed, Chance.OnUnitSphere * _angularSpeed);
        // Each body in the tree gets the same velocity and spin, so that a jointed prop sets off
        // as one.
        if (entity is Being being)
            await Throw(being, velocity, spin);
        else
            entity?.GetAllInChildren<Body>().ForEach(body => (body.Velocity, body.AngularVelocity) = (velocity, spin));

        if (entity.IsAlive())
            EntityCreated?.Invoke(entity);
    }
}
