namespace Game.ExplosionSystem;

/// <summary>A blast that is seen and heard, but reaches nothing. It is on no template.</summary>
public sealed class ConeExplosion : Explodeable
{
    public override string Name => "CONE EXPLOSION";

    protected override ExplosionContact[] GetExplosionContactsWhenExplode() => [];
}
