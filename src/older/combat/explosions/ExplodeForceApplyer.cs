/*
 * Pushes each live body on the chosen layers once, leaving the engine to work out the push from
 * the blast's centre and radius.
 */
namespace Game.ExplodeableSystem;

using Tarnwick.Engine.Physics;

/// <summary>Throws the bodies of some layers away from the blast.</summary>
public sealed class ExplodeForceApplyer : ExplosionReactor
{
    [Authored] internal LayerMask _layerMask;
    [Authored] internal ForceParameters _addForceParameters = null!;

    public override string Name => "APPLY FORCE";

    public override void ExplodedReact(ExplosionData explosion)
    {
        const float lift = 1f;
        ForceParameters push = _addForceParameters;
        // A body with three colliders may appear in three contacts; without Distinct it would be
        // thrown three times. Scenery's null is dropped below.
        foreach (Body? body in explosion.ExplosionContacts.Select(static contact => contact.Rigidbody).Distinct())
        {
            if (body.IsAlive() && _layerMask.Contains(body.SceneObject.Layer))
                body.AddExplosionForce(push.Force, explosion.ExplosionPosition, explosion.ExplosionRadius, lift, push.ForceMode);
        }
    }
}
