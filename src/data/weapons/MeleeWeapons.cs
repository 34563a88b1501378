/*
 * Makes the bat and the sword, with their shapes, their swing and what a hit does. Both go through
 * the shared Build, which gives them the same swing clip, mass and reach. They differ in shape,
 * surface, the clip event from which they hurt, and the list of reactors that deal with whatever
 * was hit. Shapes are built on first use and then kept.
 */
namespace Tarnwick.Data.Weapons;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Weapons.Kit.GunParts;
using Blows = Game.WeaponSystem;

/// <summary>Things to swing. Each is held at its origin and points along +Z, with its edge down.</summary>
public static class MeleeWeapons
{
    public static WeaponEntity Bat { get; } = WeaponsContent.Entry(
        "4d8ad700ffdc481185232c1446d9d9fd", "Bat", BuildBat, "Sends people flying.");

    public static WeaponEntity Sword { get; } = WeaponsContent.Entry(
        "4ed871349fcc47e483ed95a35c77517e", "Sword", BuildSword, "Mind the pointed end.");

    /// <summary>
    /// The profile gives radius and distance ahead, from the knob at -0.11 to the tip at 0.75, with
    /// the hand at the origin. The wrap and the coloured bands are slightly wider than the wood
    /// beneath them, or they would be hidden inside it.
    /// </summary>
    internal static Shape BatShape => field ??=
        Turned([(0, -0.11f), (0.026f, -0.105f), (0.026f, -0.09f), (0.016f, -0.08f), (0.017f, 0.16f), (0.026f, 0.34f), (0.04f, 0.52f),
            (0.043f, 0.71f), (0.034f, 0.745f), (0, 0.75f)], 0f).Gloss(Wood)
        + Barrel(-0.078f, 0.15f, 0.019f, 0f).Matte(Navy) + Hoop(-0.06f, 0.018f, 0.003f, 0f).Onwards(7, 0.032f).Matte(Blue)
        + Barrel(0.55f, 0.6f, 0.043f, 0f).Gloss(Red) + Barrel(0.615f, 0.63f, 0.0435f, 0f).Gloss(White);

    /// <summary>
    /// The blade narrows slowly from 0.08 to 0.72, then runs to a point at 0.84. The guard's
    /// outline is symmetrical about the blade, above and below.
    /// </summary>
    internal static Shape SwordShape => field ??=
        Loft([BladeSection(0.08f, 0.034f), BladeSection(0.72f, 0.028f), BladeSection(0.84f, 0.001f)], crease: 0).Metal(White)
        + Box(0.0135f, 0.009f, 0.46f, 0).At(0, 0, 0.33f).Metal(Slate)
        + Side(0.026f, [(0.062f, -0.07f), (0.1f, -0.105f), (0.088f, -0.05f), (0.1f, 0f), (0.088f, 0.05f), (0.1f, 0.105f),
            (0.062f, 0.07f)]).Metal(Brass)
        + Sphere(0.011f, 8).At(0.011f, 0, 0.08f).MirrorX().Gloss(Red)
        + Barrel(-0.08f, 0.065f, 0.017f, 0f).Matte(DarkWood) + Hoop(-0.06f, 0.016f, 0.003f, 0f).Onwards(5, 0.026f).Matte(Charcoal)
        + Sphere(0.026f, 12).At(0, 0, -0.095f).Metal(Brass);

    /// <summary>
    /// A flat diamond whose sharp corners point up and down, which puts an edge downwards in the
    /// hand. Its half thickness is a fifth of its half width: 0.034 gives 0.0068.
    /// </summary>
    private static Vector3[] BladeSection(float ahead, float halfWidth) =>
        new Outline([new(0, -halfWidth), new(halfWidth / 5, 0), new(0, halfWidth), new(-halfWidth / 5, 0)]).AtZ(ahead);

    // It connects late, with the chest: any blow to the head would kill.
    private static SceneObject BuildBat() => Build("Bat", BatShape, Surfaces.Wood, PersonEvents.Hit,
        Knock(),
        Hurt(35, DamageType.Hit),
        new Blows.PaintDecal { _decalsByMaterial = Bullet.Wounds(0.08f) },
        Push(260f),
        new Blows.PlayEffect { _impactTagMask = ImpactKind.Blunt });

    /// <summary>
    /// Hurts from StartHit, so it can connect sooner in the swing than the bat does. Its push is 30
    /// against the bat's 260: it cuts where the bat throws.
    /// </summary>
    private static SceneObject BuildSword() => Build("Sword", SwordShape, Surfaces.Metal, PersonEvents.StartHit,
        Knock(),
        Hurt(55, DamageType.Cut),
        new Blows.PaintDecal { _decalsByMaterial = Bullet.Wounds(0.04f, length: 0.3f) },
        new Blows.Detach { _detachType = DetachType.Cut },
        Push(30f),
        new Blows.PlayEffect { _impactTagMask = ImpactKind.Blade });

    private static Blows.RelaxRagdoll Knock() => new() { _layerMask = GameLayers.Bones };

    internal static Blows.DealDamage Hurt(float damage, DamageType type) =>
        new() { _damageParameters = new DamageParameters { _damageCount = damage, _damageType = type } };

    /// <summary>
    /// As an impulse, the push changes speed by its size divided by the mass: 260 on a body of 10
    /// gives 26.
    /// </summary>
    internal static Blows.ApplyForce Push(float impulse) =>
        new() { _forceParameters = new ForceParameters { _force = impulse, _forceMode = ForceKind.Impulse } };

    /// <summary>
    /// The reactors are gathered into a new list at each call, so a weapon does not share its list
    /// with another. The event named by hurtsFrom must be one of the swing clip's and come before
    /// EndHit, or the hit window has no length.
    /// </summary>
    private static SceneObject Build(
        string name, Shape shape, Surface surface, string hurtsFrom, params List<IReactor<Blows.IHittable>> reactors)
    {
        MotionClip swing = FightClips.MeleeSwing;
        // The window is stored as progress through the clip, taken from its events, so retiming
        // the clip moves it too. The hit sphere, centred 0.5 ahead with radius 0.5, reaches from
        // the hand to 1.0, past the tips of the bat at 0.75 and the sword at 0.84.
        MeleeWeapon weapon = new EntityTemplate(name, shape) { Mass = 2f, Surface = surface, IsInteractable = true }.Build(new MeleeWeapon
        {
            AttackAction = CharacterAction.Of(swing, speed: 1.5f, fadeSeconds: 0.2f),
            Reactors = reactors,
            _grabAudio = BodySounds.Taking,
            _hitWindow = (FightClips.ProgressOf(swing, hurtsFrom), FightClips.ProgressOf(swing, PersonEvents.EndHit)),
            _hitSpherePosition = V(0, 0, 0.5f),
            _hitSphereRadius = 0.5f,
        });

        weapon.AttackAction.ClipTransition.MaskedClip = FightClips.OnTheRun(swing);
        weapon._rigidbody = weapon.Rigidbody!;
        // The sound source is passed in as an argument, which lets the handler be static and
        // capture nothing. A whoosh is picked anew each time hitting starts, whether or not
        // anything is struck.
        weapon._doAfterStartHitting.Wire(weapon.SceneObject.Add<SoundSource>(), static air =>
            air.PlayOnce(Chance.Pick(BodySounds.Whooshes)));
        return weapon.SceneObject;
    }
}
