namespace Game.WeaponSystem;

/// <summary>A weapon module that fires. Restoring it puts its muzzle back in place.</summary>
public interface IShootable : IRestoreable
{
    event Action<ShotData>? Shoted;

    UIShotButtonViewType UIShotButtonViewType { get; }

    Transform ShotPosition { get; }

    FirearmParameters FirearmParameters { get; }

    void Shot();

    void Shot(Vector3 position, Vector3 direction);

    void StopShooting();
}
