/*
 * Turns the contacts of an explosion into queued damage, one entry for each vehicle. It climbs
 * from each contact's body to the deformer above it.
 */
namespace Game.ExplosionSystem;

/// <summary>Gives each vehicle in reach one blow at its centre, wherever the blast was.</summary>
public sealed class DeformVehicle : ExplodeReactor
{
    [Authored] internal float _deformForce;
    [Authored] internal float _deformMultiplier;
    [Authored] internal float _massFactor;

    public override string Name => "DEFORM VEHICLE";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        // Contacts without a live body or a deformer drop out as nulls, and Distinct keeps a
        // vehicle touched at several colliders from being damaged repeatedly.
        IEnumerable<VehicleDeformer> deformers = explosionData.ExplosionContacts
            .Select(contact => contact.Rigidbody.IfAlive()?.GetInParents<VehicleDeformer>()).OfType<VehicleDeformer>().Distinct();
        foreach (VehicleDeformer deformer in deformers)
        {
            Vector3 centre = deformer.Center.Position;
            Vector3 normal = (centre - deformer.Transform.Position).Normalized;
            deformer.AddDamageToQueue(new DamageData(centre, new Vector3(_deformForce), normal, _massFactor, _deformMultiplier));
        }
    }
}
