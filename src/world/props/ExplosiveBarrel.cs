namespace CodeBase.Gameplay.Entities.Props;

using Core.Systems.InteractableSystem;
using Game.ExplosionSystem;

/// <summary>A prop with a charge in it. Its template says what else sets that off, and how long it burns first.</summary>
public sealed class ExplosiveBarrel : InteractableObject, IExplodeable
{
    [Authored] internal SphericalExplosion _sphericalExplosion = null!;
    [Authored] internal Callback _setOff = new();

    public event Action<ExplosionData>? Exploded
    {
        add => _sphericalExplosion.Exploded += value;
        remove => _sphericalExplosion.Exploded -= value;
    }

    public bool IsExploded => _sphericalExplosion.IsExploded;

    public void Explode() => _setOff.Invoke();
}
