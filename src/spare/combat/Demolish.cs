namespace Game.WeaponSystem;

using CodeBase.Gameplay.Entities.Building;

/// <summary>Breaks the struck prop or building piece apart.</summary>
public sealed class Demolish : HitReactor
{
    public override string Name => "DEMOLISH";

    public override void ReactOnHit(HitData hitData) => hitData.Collider.IfAlive()?.GetInParents<IDemolishionable>()?.Demolish(true);
}
