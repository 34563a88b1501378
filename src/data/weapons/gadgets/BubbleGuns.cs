/*
 * Builds the bubble gun, the bubble that it fires and the bubble that closes round a target. The
 * gun's reactor holds the flying template, which in turn holds Wrapping, and both bubbles end with
 * Burst. Wrapping and Burst are made on first use and then shared. The building runs one way, from
 * flying bubble to wrapping to burst, and a reference back up that chain would make it call itself
 * without end.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The bubble gun and its bubbles.</summary>
public static class BubbleGuns
{
    private static readonly Material Film = new()
    {
        AssetName = "Soap film",
        Color = Color.White.WithAlpha(0.3f),
        Blending = Blending.Transparent,
        Gloss = 1f,
        OutlineWidth = 1.5f,
        OutlineColor = Palette.White,
    };

    public static WeaponEntity BubbleGun { get; } = WeaponsContent.Entry(
        "43165e82712344798ef667c9d1fd273f", "Bubble gun", Build, "Floats its target away in a bubble.");

    /// <summary>The template of the bubble that goes around an entity.</summary>
    public static BubbleAttached Wrapping => field ??= Template.Build(BuildWrapping);

    private static ParticleEmitter Burst => field ??= Template.Build(BuildBurst);

    private static SceneObject Build()
    {
        RangeWeapon gun = new GunTemplate("Bubble gun", GadgetModels.BubbleGun, V(0, GadgetModels.Axis, 0.3f))
        {
            Hold = GunHold.Pistol,
            Mass = 1.5f,
            ShotsAMinute = 180,
            IsAutomatic = true,
            Recoil = (0.1f, 0f, 0.025f),
            Blast = new MuzzleBlast(GadgetSounds.Bubbles) { Carries = 6f, Extra = Suds },
        }.Build(new RangeWeapon());

        // RangeWeapon is used as it is; this reactor is what makes a shot produce a bubble.
        gun.Reactors.Add(new CreateProjectileAfterShot { _projectileTemplate = Template.Build(BuildFlying) });
        return gun.SceneObject;
    }

    /// <summary>
    /// The tint follows the surface normal to imitate a soap film. A normal along positive X gives
    /// pure pink and one along negative X pure mint, while one straight up has a weight of 0.5 and
    /// gives half sky, half mint.
    /// </summary>
    private static Shape Bubble(float radius) => Sphere(radius, 24).Paint(Palette.White, Film).Shade((_, normal) =>
        Color.Lerp(Palette.Sky, normal.X > 0 ? Palette.Pink : Palette.Mint, Math.Abs(normal.X + normal.Y * 0.5f)));

    private static SceneObject BuildFlying()
    {
        // The drawn radius comes from the projectile's own constant, so the mesh stays in step
        // with the sizes set below.
        var root = new SceneObject("Bubble");
        Bubble(BubbleGunProjectile.RadiusPerSize).AddTo(root);
        // The flying bubble has no collider of its own; the projectile gets a kinematic body and a
        // layer mask instead. At a steady speed of 7 it travels about 6.3 units in the 0.9 seconds
        // that it takes to grow.
        root.Add(new BubbleGunProjectile
        {
            _rigidbody = root.Add(new Body { IsKinematic = true, Interpolates = true }),
            _bubbleAttached = Wrapping,
            _layerMask = GameLayers.Placement | GameLayers.Bones,
            _destroyParticles = Burst,
            _destroyParticlesMult = 6f,
            _moveSpeed = 7f,
            _attachedLifetime = 7f,
            _upperImpulse = 8f,

            // Small at first, or it would wrap whoever fired it.
            _startSize = 0.3f,
            _maxSize = 2.6f,
            _increasingSizeTime = 0.9f,
        });
        return root;
    }

    /// <summary>
    /// Mesh and collider both have a radius of 1, so a single scale on the root fits both to the
    /// target.
    /// </summary>
    private static BubbleAttached BuildWrapping()
    {
        var root = new SceneObject("Wrapping bubble") { Layer = Layers.Intangible };
        Bubble(1f).AddTo(root);
        root.Add(new Body { IsKinematic = true });
        root.Add(new SphereCollider { Radius = 1f });
        // Current health is set along with the maximum, so the bubble starts full. The damage
        // applier and BubbleAttached hold this same container, so it must be made before them.
        HealthContainer health = root.Add(new HealthContainer
        {
            _healthParameters = new HealthParameters { _maxHealth = 1 },
            _curentHealth =
            1
        });
        root.Add(new DamageApplyer { _healthContainer = health, _damageSenders = [root.Add<DamageSender>()] });
        return root.Add(new BubbleAttached
        {
            _healthContainer = health,
            _audioSource = root.Add<SoundSource>(),
            _attachSfx = GadgetSounds.Wrap,
            _destroyParticles = Burst,
        });
    }

    /// <summary>
    /// The pop sounds as soon as the object is enabled, but the drops wait to be played. The object
    /// is destroyed when the emitter ends; the clip lasts 0.18 seconds and drops live for at least
    /// 0.5, so the sound is not cut short.
    /// </summary>
    private static ParticleEmitter BuildBurst()
    {
        var root = new SceneObject("Bubble burst");
        root.Add(new SoundSource { Clip = GadgetSounds.Pop, PlaysWhenEnabled = true });
        ParticleEmitter drops = root.Add(Suds());
        (drops.Shape, drops.Radius, drops.Gravity) = (EmitterShape.Sphere, 0.5f, 0.4f);
        (drops.PlaysWhenEnabled, drops.Ending) = (false, EmitterEnding.Destroy);
        return drops;
    }

    /// <summary>
    /// Makes a new emitter on each call, which lets BuildBurst alter its own without changing the
    /// puff at the gun's muzzle.
    /// </summary>
    private static ParticleEmitter Suds() => new()
    {
        Material = ParticleMaterials.Ring,
        Burst = 6,
        Duration = 0,
        ConeAngle = 25,
        Color = Palette.White,
        OtherColor = Palette.Pink,
        Size = (0.03f, 0.1f),
        Speed = (1f, 3.5f),
        Drag = 2,
        Lifetime = (0.5f, 0.9f),
    };
}
