/// <summary>Deals the vehicle that was struck a blow at its centre, wherever the shot landed.</summary>
public sealed class DeformVehicleAfterShot : ShotReactor
{
    [Authored] internal float _deformForce;
    [Authored] internal float _deformMultiplier;
    [Authored] internal float _massFactor;

    public override string Name => "DEFORM VEHICLE";

    public override void ReactOnShot(ShotData shotData) =>
        shotData.ShotBody?.GetInParents<VehicleDeformer>()?.StrikeCenter(_deformForce, _massFactor, _deformMultiplier);
}
