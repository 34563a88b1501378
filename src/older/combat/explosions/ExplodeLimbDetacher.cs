/*
 * Tears each detachable body that has a contact within reach. Within checks only the collider, so
 * the body is checked again for being absent or destroyed.
 */
namespace Game.ExplodeableSystem;

/// <summary>Tears off the parts that are near enough.</summary>
public sealed class ExplodeLimbDetacher : ExplosionReactor
{
    [Authored] internal float _detachDistance;

    public override string Name => "DETACH LIMB";

    public override void ExplodedReact(ExplosionData explosion)
    {
        foreach (ExplosionContact contact in explosion.Within(_detachDistance))
            contact.Rigidbody.IfAlive()?.Get<IDetachable>()?.Detach(DetachType.Tear);
    }
}
