using Game.ExplosionSystem;

/// <summary>A charge that belongs to no entity.</summary>
public sealed class Explode : Component
{
    [Authored] internal SphericalExplosion _sphericalExplosion = new();

    /// <summary>The point is the charge's own.</summary>
    public void ExplodeAtPoint() => _sphericalExplosion.Explode();

    protected override void WhenEnabled() => _sphericalExplosion.Init(null);

    protected override void WhenDisabled() => _sphericalExplosion.Dispose();
}
