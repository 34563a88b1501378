using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.BFG;

/// <summary>Launches an energy missile that leaves whoever holds the gun alone.</summary>
public sealed class CreateBFGMissileAfterShot : CreateProjectileAfterShot
{
    [Authored] internal RangeWeapon _weapon = null!;

    public override string Name => "CREATE BFG MISSILE";

    protected override void OnProjectileCreated(Game.InteractiveSystem.InteractableObject? projectile)
    {
        if (_weapon.GetInParents<Humanoid>() is { } shooter)
            projectile?.Get<BFGMissile>()?.Spare(shooter.Transform);
    }
}
