/*
 * Sends one dent for each contact whose body is alive and deformable, so a body touched at several
 * colliders is dented several times.
 */
namespace Game.ExplodeableSystem;

/// <summary>Dents the bodies that the blast reaches. It is on no template.</summary>
public sealed class ExplodeDeformer : ExplosionReactor
{
    [Authored] internal DeformParameters _deformParameters = null!;

    public override string Name => "DEFORM";

    public override void ExplodedReact(ExplosionData explosion)
    {
        DeformParameters dent = _deformParameters;
        foreach (ExplosionContact contact in explosion.ExplosionContacts)
        {
            // The contact normal is reversed, so the dent is directed into the surface.
            contact.Rigidbody.IfAlive()?.Get<IDeformable>()?.Deform(
                new DeformingData(dent.DeformForce, dent.DeformRadius, dent.DeformNoiseScale, contact.ContactPosition, -contact.ContactNormal));
        }
    }
}
