/// <summary>Pushes the struck body into its own surface.</summary>
public sealed class ApplyForceAfterShot : ShotReactor
{
    [Authored] internal ForceParameters _hitForce = null!;
    [Authored] internal LayerMask _applyForceMask;

    public override string Name => "APPLY FORCE";

    public override void ReactOnShot(ShotData shotData)
    {
        // A struck body implies a live collider, so the collider can be read without a check. The
        // mask is tested against the collider's layer, not the body's.
        if (shotData.ShotBody is { } body && _applyForceMask.Contains(shotData.ShotCollider!.SceneObject.Layer))
            body.AddForce(-shotData.ShotNormal * _hitForce.Force, _hitForce.ForceMode);
    }
}
