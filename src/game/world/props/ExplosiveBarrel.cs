namespace CodeBase.Gameplay.Entities.Props;

using Core.Systems.InteractableSystem;
using Game.ExplosionSystem;

/// <summary>A prop with a charge in it. Its template says what sets that off.</summary>
public sealed class ExplosiveBarrel : InteractableObject
{
    [Authored] internal SphericalExplosion _sphericalExplosion = null!;
}
