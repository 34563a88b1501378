/*
 * Declares weapons as catalogue entries and holds the recipes for their objects. Gun and Swung
 * each fix an entity type and pass on to Entry, which wraps the recipe in a lambda for
 * OlderCatalogue. Firearms are put together by the designs in Firearms, while the bat and sword
 * come from HeldWeapons.Melee, given a shape, a surface and a set of hit effects. Register hands
 * over what All lists, so a new weapon must be added there too.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Game.WeaponSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>The weapons of the older catalogue.</summary>
public static partial class OlderWeapons
{
    public static ResourceEntity Pistol { get; } = Gun("5b0e7c21d94a4f38a6c3e18f72d05b94", "Pistol", BuildPistol);

    public static ResourceEntity Rifle { get; } = Gun("a3f8146e0b7d42c59e21d6b84c9f0a57", "Rifle", () => Firearms.RifleDesign.BuildOlder());

    public static ResourceEntity Shotgun { get; } =
        Gun("7c62d9b0e5184a3fb8074f1ad3e6c295", "Shotgun", () => Firearms.ShotgunDesign.BuildOlder());

    public static ResourceEntity SniperRifle { get; } =
        Gun("e91b3a57c08f46d2847ac5e0f3b1d968", "Sniper rifle", () => Firearms.SniperRifleDesign.BuildOlder().WithScope());

    public static ResourceEntity Bat { get; } = Swung("2d74f0c8a6b1493e95d8b27e1c40f6a3", "Bat", BuildBat);

    public static ResourceEntity Sword { get; } = Swung("c8a05e93f27b41d6b3f94a60d7e1285c", "Sword", BuildSword);

    /// <summary>
    /// Worked out on each read rather than in a static initialiser, so it does not depend on the
    /// order in which the static properties are set.
    /// </summary>
    public static IEnumerable<ResourceEntity> All =>
    [
        Pistol, Rifle, Shotgun, SniperRifle, Minigun, Railgun, Carbine, Shredder, DartGun, GravityGun, Taser, BalloonGun,
        Mine, Spear, Plunger, Bat, Sword, Scarecrow,
    ];

    public static void Register() => OlderCatalogue.Register(All);

    private static ResourceEntity Gun(string id, string name, Func<InteractableObject> template) =>
        Entry(id, name, EntityType.Firearm, template);

    private static ResourceEntity Swung(string id, string name, Func<InteractableObject> template) =>
        Entry(id, name, EntityType.MeleeWeapon, template);

    /// <summary>
    /// The template runs inside the lambda, so declaring an entry builds no scene object. A trap is
    /// marked as not grabbable and gets no portrait function; other types, melee weapons included,
    /// share GunParts.Portrait.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, EntityType type, Func<InteractableObject> template) => OlderCatalogue.Entry(
        new ResourceEntity { ID = id, ResourceName = name, EntityType = type, Grabbale = type != EntityType.Trap },
        () => template().SceneObject,
        type == EntityType.Trap ? null : GunParts.Portrait);

    /// <summary>
    /// The slide is added in a callback because it must hang on the very gun being built before its
    /// transform can be handed to the component that pushes it back.
    /// </summary>
    private static InteractableObject BuildPistol() => Firearms.PistolDesign.BuildOlder((gun, _) => new PushTransformBackAfterShot
    {
        _transform = gun.AddPart(FirearmModels.PistolSlide, "Slide").Transform,
        _force = 0.045f,
        _duration = 0.11f,
    });

    /// <summary>
    /// Dividing by the step turns an impulse into a force: 140 / step, applied for one default
    /// step, adds up to 140.
    /// </summary>
    private static InteractableObject BuildBat() => HeldWeapons.Melee("Bat", MeleeWeapons.BatShape, Surfaces.Wood,
        new JoltMuscle { _unpin = 500f, _force = 140f / Clock.DefaultStep },
        MeleeWeapons.Hurt(35, DamageType.Hit),
        new PaintDecal { _decalsByMaterial = Bullet.Wounds(0.08f) },
        MeleeWeapons.Push(80f),
        new PlayEffect { _impactTagMask = ImpactKind.Blunt });

    /// <summary>
    /// Beside the bat it hurts more (55 against 35) but pushes less (20 against 80). It also
    /// carries a Detach of the Cut type, and its wounds are given a length.
    /// </summary>
    private static InteractableObject BuildSword() => HeldWeapons.Melee("Sword", MeleeWeapons.SwordShape, Surfaces.Metal,
        new JoltMuscle { _unpin = 150f, _force = 40f / Clock.DefaultStep },
        MeleeWeapons.Hurt(55, DamageType.Cut),
        new PaintDecal { _decalsByMaterial = Bullet.Wounds(0.04f, length: 0.3f) },
        new Detach { _detachType = DetachType.Cut },
        MeleeWeapons.Push(20f),
        new PlayEffect { _impactTagMask = ImpactKind.Blade });

    /// <summary>A moving piece of a weapon's model, outlined with the rest of it.</summary>
    private static SceneObject AddPart(this InteractableObject weapon, Shape shape, string name)
    {
        MeshVisual part = shape.AddAsChild(weapon.Model(), name);
        // The weapon must already have its first container, so a part can be added only once the
        // model is built.
        weapon.MeshRenderersContainers[0].Add(part);
        return part.SceneObject;
    }
}
