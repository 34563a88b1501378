/*
 * Gives weapons a common way into the catalogue and registers them there. The gadget classes fill
 * their static properties through Entry, and naming those properties in Register is enough to have
 * them initialised.
 */
namespace Tarnwick.Data.Weapons;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Data.Weapons.Kit;

/// <summary>The weapons that people carry.</summary>
public static class WeaponsContent
{
    private const float DropHeight = 0.25f;

    /// <summary>Describes a weapon for the catalogue, pictured from its side.</summary>
    public static WeaponEntity Entry(string id, string name, Func<SceneObject> template, string description = "") => Catalogue.Entry(
        new WeaponEntity
        {
            ID = id,
            Name = name,
            Description = description,
            ResourceTags = [ResourceTag.Weapon],
            SpawnOffset = Vector3.Up * DropHeight,
        },
        template, GunParts.Portrait);

    /// <summary>
    /// The duck goes in as a prop: its own entry bypasses Entry above, so it gets neither the
    /// weapon tag nor the spawn offset.
    /// </summary>
    public static void Register() => Catalogue.Register(
        Firearms.Pistol, Firearms.Rifle, Firearms.Shotgun, Firearms.SniperRifle, Firearms.MachineGun,
        MeleeWeapons.Bat, MeleeWeapons.Sword,
        GravityGuns.GravityGun, PortalGuns.PortalGun, BubbleGuns.BubbleGun, BalloonGuns.BalloonGun, SpawnerGuns.SpawnerGun,
        SpawnerGuns.Duck);
}
