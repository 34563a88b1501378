/*
 * Sets off the same Explodeable at every hit and passes scaling straight on to it, so it must be
 * assigned before either call.
 */
using Game.ExplosionSystem;

/// <summary>Sets off a charge where the shot lands.</summary>
public sealed class ExplodeAfterShot : ShotReactor, IScalable
{
    public Explodeable Explodeable { get; set; } = null!;

    public override string Name => "EXPLODE";

    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args) => Explodeable.ApplyScale(args);

    public override void ReactOnShot(ShotData shotData)
    {
        if (shotData.ShotCollider is null)
            return;

        // Only a spherical charge is moved to the impact; another kind goes off where it stands.
        if (Explodeable is SphericalExplosion)
            Explodeable.ExplodePosition.Position = shotData.ShotPoint;
        Explodeable.Explode();
    }
}
