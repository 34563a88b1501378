namespace Game.WeaponSystem;

/// <summary>Pushes the struck body into its own surface.</summary>
public sealed class ApplyForce : HitReactor
{
    [Authored] internal ForceParameters _forceParameters = null!;

    public override string Name => "APPLY FORCE";

    public override void ReactOnHit(HitData hitData) =>
        hitData.Body?.AddForce(-hitData.Normal * _forceParameters.Force, _forceParameters.ForceMode);
}
