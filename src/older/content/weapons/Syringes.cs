/*
 * Declares the syringes as catalogue entries that differ in name, serum colour and the SyringeBase
 * component that does the work. Both Entry overloads lead to Build, which makes the common body,
 * gives it a collision observer and attaches the component. Register puts the entries in the
 * catalogue and also supplies the two materials of the immortal glow.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The syringes of the older catalogue. They are thrown or dropped on a body, and can lie on the ground until then.</summary>
public static class Syringes
{
    public static ResourceEntity Anger { get; } = Entry<SyringeAngry>("4c1e9b70a2d84f53b6e07d3a91c5f282", "Anger", Red);

    public static ResourceEntity Calm { get; } = Entry<SyringeCalm>("b83f05d6e7194a2c8d41f6a0c27e9b35", "Calm", Mint);

    /// <summary>
    /// It goes through the overload that takes a function, because the generic one can only call an
    /// empty constructor and could not set the maximum health of 1000.
    /// </summary>
    public static ResourceEntity Health { get; } = Entry("0d7a62c9f35e41b8a9c4e8217b50d6f3", "Health", Green,
        () => new SyringeChangeHP { _healthParameters = new HealthParameters { _maxHealth = 1000 } });

    public static ResourceEntity Gore { get; } = Entry<SyringeGore>("e5920b4d8c6f47a1b73d0a95f1e8c426", "Gore", Blood);

    public static ResourceEntity Immortality { get; } = Entry<SyringeImmortal>("71b4d8e03a5c4962bf28c6d7e90a153f", "Immortality", Yellow);

    public static ResourceEntity BigHead { get; } = Entry<SyringeInflateHead>("a06c3f91d7b2485e94f5b1280e6dc7a4", "Big head", Pink);

    public static ResourceEntity Invisibility { get; } = Entry<SyringeInvisibility>("39e8a5c217f04db68c0b4e7f5d92a613", "Invisibility", White);

    public static ResourceEntity Death { get; } = Entry<SyringeKill>("d24f7e86b09a43c5a1637c9d48b0f5e2", "Death", Black);

    public static ResourceEntity Weightlessness { get; } = Entry<SyringeNoGravity>("86d1c04b5e3f4a79b2e9f073a6c8d145", "Weightlessness", Sky);

    public static ResourceEntity Slackness { get; } = Entry<SyringeRelax>("f7a39d25c1684e0b95d82b4e6073ca91", "Slackness", Teal);

    public static ResourceEntity SuperJump { get; } = Entry<SyringeSuperJump>("5b80e6f3942d4c17ae5a39c1d7f4026b", "Super jump", Orange);

    public static ResourceEntity SuperSpeed { get; } = Entry<SyringeSuperSpeed>("c95d2a783fb6401e87c3d5e02a1b94f6", "Super speed", Blue);

    public static ResourceEntity Titan { get; } = Entry<SyringeTitan>("2e47b1fa60c9453d9b16a8f4c35d7e08", "Titan", Purple);

    public static void Register()
    {
        OlderCatalogue.Register(
            Anger, Calm, Health, Gore, Immortality, BigHead, Invisibility, Death, Weightlessness, Slackness, SuperJump, SuperSpeed, Titan);
        // These are registered under the paths that ImmortalGlow names, as functions that make the
        // material when called. The yellow is that of the immortality serum, so change them
        // together to keep the syringe and its glow alike.
        Assets.ByPath.Register(ImmortalGlow.OutlinePath, () => EntitiesContent.OutlineIn(Yellow));
        Assets.ByPath.Register(
            ImmortalGlow.ColorPath, () => new Material { Color = Yellow.WithAlpha(0.35f), Blending = Blending.Transparent, IsLit = false });
    }

    private static ResourceEntity Entry<T>(string id, string effect, Color serum) where T : SyringeBase, new() =>
        Entry(id, effect, serum, () => new T());

    /// <summary>
    /// The kind is called inside the lambda, so each built syringe gets a component of its own. One
    /// shared instance would have its collision observer overwritten by every build.
    /// </summary>
    private static ResourceEntity Entry(string id, string effect, Color serum, Func<SyringeBase> kind) => OlderCatalogue.Entry(
        new ResourceEntity { ID = id, ResourceName = $"{effect} syringe", EntityType = EntityType.Syringe, Grabbale = true },
        () => Build($"{effect} syringe", serum, kind()),
        GunParts.Portrait);

    internal static SceneObject Build(string name, Color serum, SyringeBase syringe)
    {
        InteractableObject entity =
            new EntityTemplate(name, Model(serum)) { Mass = 0.5f, Surface = Surfaces.Plastic, IsGrabbable = true }.BuildOlder();
        // Continuous collision detection keeps a small, fast body from passing through a thin
        // target between two physics steps when it is thrown.
        entity.Rigidbody!.IsContinuous = true;
        // The observer is assigned before the syringe joins the scene object, so it is there from
        // the component's first moment. Its mask limits it to the layers in HeldWeapons.Victims.
        syringe._collisionObserver = entity.SceneObject.Add(new CollisionObserver { collidingLayerMask = HeldWeapons.Victims });
        return entity.SceneObject.Add(syringe).SceneObject;
    }

    /// <summary>
    /// Everything is laid out along Y, with the needle at the positive end and the plunger at the
    /// negative one, and AlongZ turns the whole at the end. New pieces belong inside the brackets.
    /// The white rings have a radius of 0.0268 against the barrel's 0.026, so that they stand just
    /// clear of its surface.
    /// </summary>
    private static Shape Model(Color serum) => (
        Cylinder(0.026f, 0.15f).Gloss(serum)
        + Cylinder(0.0268f, 0.003f).At(0f, -0.045f, 0f).Row(4, 0f, 0.03f, 0f).Matte(White)
        + Cone(0.028f, 0.03f, topRadius: 0.007f).At(0f, 0.088f, 0f).Metal(Steel)
        + Rod(V(0f, 0.08f, 0f), V(0f, 0.2f, 0f), 0.003f).Metal(Silver)
        + Box(0.06f, 0.01f, 0.1f).At(0f, -0.078f, 0f).Metal(Steel)
        + Rod(V(0f, -0.08f, 0f), V(0f, -0.15f, 0f), 0.008f).Matte(White)
        + Cylinder(0.026f, 0.008f).At(0f, -0.15f, 0f).Gloss(serum)).AlongZ();
}
