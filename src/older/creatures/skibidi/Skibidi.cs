using Game.InteractiveSystem;
using Weapon = Game.WeaponSystem.IShootable;

/// <summary>A creature whose weapons are entities mounted on it. It may have none.</summary>
public sealed class Skibidi : SkibidiBody
{
    private readonly List<Weapon> _weapons = [];

    public InteractableObject[] Shootables { get; set; } = [];

    /// <summary>Each weapon fires where it points, whatever the creature looks at. No template asks for it.</summary>
    public bool ShotFromGuns { get; set; }

    public override Weapon? CurentShootable => _weapons.FirstOrDefault();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _weapons.AddRange(Shootables.Select(entity => entity.GetInteractive<Weapon>()).OfType<Weapon>());
    }

    protected override void FireOnce()
    {
        // A tool may have taken a gun off.
        _weapons.RemoveAll(static weapon => !weapon.ShotPosition.IsAlive());
        foreach (Weapon weapon in _weapons)
        {
            Transform muzzle = weapon.ShotPosition;
            (Vector3 start, Vector3 direction) = ShotFromGuns ? (muzzle.Position, muzzle.Forward) : LineOfFire(muzzle);
            weapon.Shot(start, direction);
        }
    }

    protected override void CeaseFire() => _weapons.ForEach(static weapon => weapon.StopShooting());
}
