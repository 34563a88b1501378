/*
 * Works on the body of each contact rather than its collider: a part still attached is torn off,
 * freed to move and then pushed away from the blast.
 */
namespace Game.ExplosionSystem;

using Tarnwick.Engine.Physics;

/// <summary>Tears off the limbs, doors and wheels that are near enough, and flings them away.</summary>
public sealed class DetachLimb : ExplodeReactor
{
    [Authored] internal DetachParameters _detachParameters = null!;

    public override string Name => "DETACH LIMB";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            if (contact.DistanceToExplosionCenter >= _detachParameters.LimbDetachRadius || contact.Rigidbody.IfAlive() is not { } body)
                continue;

            // Several colliders can share one body; the Detached check keeps a part already marked
            // as detached from being flung again.
            if (body.Get<IDetachable>() is not { Detached: false } part)
                continue;

            part.Detach(DetachType.Tear);
            // A kinematic body ignores forces, so this must precede the push.
            body.IsKinematic = false;
            body.AddForce(-contact.ContactNormal * _detachParameters.DetachForce, ForceKind.VelocityChange);
        }
    }
}
