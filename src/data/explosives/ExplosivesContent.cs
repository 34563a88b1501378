/*
 * Defines three shoulder-held launchers and an explosive ammunition object, and makes them known
 * to the game through Register. Each launcher's entry holds a build method, which fills in a
 * GunTemplate, builds the weapon from it, and then adds the reactor that creates the missile. The
 * extra parts hang on the weapon's scene object, so they can only be added after Build has
 * returned.
 */
namespace Tarnwick.Data.Explosives;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The launchers that people carry, and the ammunition of giants.</summary>
public static class ExplosivesContent
{
    /// <summary>
    /// One point serves all three launchers because their barrels share the same axis height. It
    /// lies ahead of every model: the longest, with the rocket's tip showing, ends at 0.69.
    /// </summary>
    private static readonly Vector3 Muzzle = V(0f, LauncherModels.Axis, 0.8f);

    /// <summary>The tube lies on the shoulder, beside the head.</summary>
    private static readonly GunHold OnTheShoulder = GunHold.Shouldered(foreEndHeight: 0.035f) with
    {
        Aimed = V(0.18f, -0.1f, 0.27f),
        AimedInView = V(0.22f, -0.11f, 0.33f),
    };

    public static WeaponEntity RocketLauncher { get; } = WeaponsContent.Entry(
        "7e3a91c05d2f4b68a4c17f90e6b2d853", "Rocket launcher", BuildRocketLauncher, "Brings walls down. Stand well back.");

    public static WeaponEntity Javelin { get; } = WeaponsContent.Entry(
        "c2d84f167a0b49e3958e3b6c1d7f20a4", "Guided launcher", BuildJavelin, "Aim until it locks on, then fire.");

    public static WeaponEntity EnergyCannon { get; } = WeaponsContent.Entry(
        "19b6e0d7f84c4a25b3f05a2e8c9d6471", "Energy cannon", BuildEnergyCannon, "A ball of energy that bursts.");

    /// <summary>
    /// Until this has run, neither the catalogue nor the ammunition path knows of these objects.
    /// </summary>
    public static void Register()
    {
        Catalogue.Register(RocketLauncher, Javelin, EnergyCannon);
        // Hands over the build method, not a finished object, under the path that RangeWeapon
        // names.
        Assets.ByPath.Register(RangeWeapon.ExplosiveAmmoPath, BuildExplosiveAmmo);
    }

    private static SceneObject BuildRocketLauncher()
    {
        // Sixty shots a minute leave one second between rockets.
        RangeWeapon gun = new GunTemplate("Rocket launcher", LauncherModels.RocketLauncher(), Muzzle)
        {
            Hold = OnTheShoulder,
            Mass = 7f,
            ShotsAMinute = 60,
            Recoil = (2f, 0.4f, 0.12f),
            Blast = new MuzzleBlast(BlastSounds.RocketLaunch) { FlashSize = 0.7f, Shake = 0.04f },
        }.Build(new RangeWeapon());
        // The template describes only the handling and the blast at the muzzle. The rocket itself
        // comes from this reactor.
        gun.Reactors.Add(new CreateProjectileAfterShot { _projectileTemplate = Missiles.Rocket });
        return gun.SceneObject;
    }

    private static SceneObject BuildJavelin()
    {
        JavelinWeapon gun = new GunTemplate("Guided launcher", LauncherModels.Javelin(), Muzzle)
        {
            Hold = OnTheShoulder,
            Mass = 12f,
            ShotsAMinute = 40,
            Recoil = (1f, 0.2f, 0.1f),
            Blast = new MuzzleBlast(BlastSounds.TubeLaunch)
            {
                Shake = 0.03f,
                Extra = () => ParticleEffects.Puffs(Palette.White, 8, 0.22f, 25),
            },
        }.Build(new JavelinWeapon
        {
            // Without the scenery, whose colliders would use up the cast's few hits.
            LockOnCastLayerMask = GameLayers.Things | GameLayers.Bones,
            LockOnCastRadius = 1f,
            LockOnCastDistance = 220f,
            LockOnBannedTargetTags = AimTargetTag.Prop,
        });
        // The seeker sits at 0.8 + 1.5 = 2.3 ahead of the grip. With a cast radius of 1, the
        // sphere begins at 1.3, clear of the launcher's own front end.
        gun.LockOnCastBeginTransform = gun.SceneObject.AddChild("Seeker", Muzzle + Vector3.Forward * 1.5f).Transform;
        // It is not told to play when enabled, unlike a missile's motor, so the weapon that
        // receives it decides when the tone sounds.
        gun.LockOnSuccessAudioSource =
            gun.SceneObject.Add(new SoundSource { Clip = BlastSounds.LockTone, Loops = true, FarDistance = 15f });
        // The reactor takes the weapon as well as the template, as the lock belongs to the weapon.
        gun.Reactors.Add(
            new CreateJavelinProjectileFromJavelinWeapon { _projectileTemplate = Missiles.Guided, _weapon = gun, _backupDistance = 40f });
        return gun.SceneObject;
    }

    private static SceneObject BuildEnergyCannon()
    {
        // This one has a stock and a lower fore end, so it keeps the plain shouldered hold without
        // the tube's aiming positions.
        RangeWeapon gun = new GunTemplate("Energy cannon", LauncherModels.EnergyCannon(), Muzzle)
        {
            Hold = GunHold.Shouldered(foreEndHeight: 0.02f),
            Mass = 9f,
            ShotsAMinute = 30,
            Recoil = (2.5f, 0.3f, 0.14f),
            Blast = new MuzzleBlast(BlastSounds.EnergyLaunch)
            {
                Shake = 0.05f,
                Extra = () => BlastEffects.Tinted(ParticleEffects.Embers(30, speed: 9, size: 0.03f), BlastEffects.Plasma),
            },
        }.Build(new RangeWeapon());
        gun.Reactors.Add(new CreateBFGMissileAfterShot { _projectileTemplate = Missiles.Energy, _weapon = gun });
        return gun.SceneObject;
    }

    /// <summary>Its distances are short, as they grow with its giant: fourfold at the least.</summary>
    private static SceneObject BuildExplosiveAmmo()
    {
        var root = new SceneObject("Explosive ammunition");
        // On a giant of scale four, the damage distance of 0.5 becomes 2, the demolish distance of
        // 0.4 becomes 1.6 and the chain distance of 0.2 becomes 0.8. Enter new values at the
        // unscaled size.
        new Blast(0.6f) { Push = 12f, DamageDistance = 0.5f, DemolishDistance = 0.4f, ChainDistance = 0.2f }.AddTo(root);
        return root;
    }
}
