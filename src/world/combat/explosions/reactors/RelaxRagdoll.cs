/*
 * Turns each contact on a ragdoll bone into a short impulse away from the centre, passed to the
 * bone's rig together with the body that was struck.
 */
namespace Game.ExplosionSystem;

using Tarnwick.Toolkit.Ragdolls;

/// <summary>Knocks down whoever is in reach, once for each of their bones.</summary>
public sealed class RelaxRagdoll : ScalableExplodeReactor
{
    private const float ImpactSeconds = 0.01f;

    [Authored] internal float _knockOutForce = 100f;
    [Authored] internal LayerMask _layerMask;

    public override string Name => "RELAX RAGDOLL";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            if (!contact.Collider.IsAlive() || !contact.Rigidbody.IsAlive() || !_layerMask.Contains(contact.Rigidbody.SceneObject.Layer))
                continue;

            // The normal's length is the distance, so at 2 units a force of 100 gives an impulse
            // of 200.
            if (RagdollBone.Of(contact.Collider) is { } bone)
                bone.Rig.IfAlive()?.KnockDown(-contact.ContactNormal * _knockOutForce, seconds: ImpactSeconds, struck: bone.Body);
        }
    }

    /// <summary>
    /// Growth strengthens the push; the reach is that of the explosion's contacts.
    /// </summary>
    protected override void Grow(float ratio) => _knockOutForce *= ratio;
}
