/*
 * Turns the contacts of an explosion into blows of a fixed, authored strength, one for each
 * vehicle found.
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
        // A vehicle may be touched at several points. Four contacts on two cars and one on a crate
        // give two blows: OfType drops the crate's null, Distinct the repeats.
        IEnumerable<VehicleDeformer> deformers = explosionData.ExplosionContacts
            .Select(contact => contact.Rigidbody.IfAlive()?.GetInParents<VehicleDeformer>()).OfType<VehicleDeformer>().Distinct();
        foreach (VehicleDeformer deformer in deformers)
            deformer.StrikeCenter(_deformForce, _massFactor, _deformMultiplier);
    }
}
