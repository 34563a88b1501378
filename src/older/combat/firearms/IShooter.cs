namespace Game.WeaponSystem;

/// <summary>A character that fires a weapon module.</summary>
public interface IShooter
{
    event Action<IShooter, IShootable>? Shoted;

    IShootable? CurentShootable { get; }

    bool ShotFromPlayer { get; set; }

    void Shot();

    void Shot(Vector3 target);

    void StopShooting();
}
