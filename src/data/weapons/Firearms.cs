/*
 * Describes the five bullet guns and offers each as a catalogue entry. An entry holds a function
 * that builds the gun, and that function reads a design property, which makes a fresh template at
 * each read, so no two builds share one. Four guns come straight from their template's Build; the
 * pistol takes a longer way, through BuildPistol, to gain a moving slide. What a design does not
 * set is left to GunTemplate.
 */
namespace Tarnwick.Data.Weapons;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The guns that fire bullets.</summary>
public static class Firearms
{
    /// <summary>
    /// The method is handed over, not called, so listing the pistol does not build it here.
    /// </summary>
    public static WeaponEntity Pistol { get; } = WeaponsContent.Entry(
        "2f9d558eb91c4f50a8f56e43386183d6", "Pistol", BuildPistol, "Light, quick and accurate enough.");

    public static WeaponEntity Rifle { get; } = WeaponsContent.Entry(
        "d7d2770a3e29442b8056a5580eaa5c39", "Rifle", () => RifleDesign.Build(), "Keeps firing while you hold the trigger.");

    public static WeaponEntity Shotgun { get; } = WeaponsContent.Entry(
        "a5dd94558df1444fb768a4ff0c4e6e11", "Shotgun", () => ShotgunDesign.Build(), "Ends arguments at close range.");

    public static WeaponEntity SniperRifle { get; } = WeaponsContent.Entry(
        "4edad2f09e9e47c7ab7d9a4a49d94ff4", "Sniper rifle", () => SniperRifleDesign.Build(), "One shot, from far away.");

    public static WeaponEntity MachineGun { get; } = WeaponsContent.Entry(
        "aeca188cdf8a493b8a8d7c16e2f93436", "Machine gun", () => MachineGunDesign.Build(), "A long belt and little patience.");

    /// <summary>
    /// The vector is the muzzle point, 0.003 beyond the barrel's end and on its height. PortBehind
    /// is measured back from there: 0.185 - 0.12 = 0.065, about where the slide's black port is
    /// drawn. At 400 shots a minute there is 0.15 seconds between shots.
    /// </summary>
    internal static GunTemplate PistolDesign => new("Pistol", FirearmModels.Pistol, V(0, 0.046f, 0.185f))
    {
        Hold = GunHold.Pistol,
        SightHeight = 0.075f,
        Mass = 1.5f,
        ShotsAMinute = 400,
        Magazine = 12,
        Recoil = (1.1f, 0.25f, 0.06f),
        Blast = new MuzzleBlast(GunSounds.Pistol) { FlashSize = 0.3f, Shake = 0.012f, PortBehind = 0.12f },
        Bullet = new Bullet(Damage: 34, Punch: 45),
    };

    /// <summary>
    /// 600 a minute is a shot every 0.1 seconds, so a held trigger empties the 30 rounds in about 3
    /// seconds. The case port falls at 0.58 - 0.49 = 0.09, on the silver plate in the model.
    /// </summary>
    internal static GunTemplate RifleDesign => new("Rifle", FirearmModels.Rifle, V(0, GunParts.Bore, 0.58f))
    {
        ShotsAMinute = 600,
        IsAutomatic = true,
        Magazine = 30,
        Recoil = (0.45f, 0.22f, 0.045f),
        Blast = new MuzzleBlast(GunSounds.Rifle) { FlashSize = 0.42f, Shake = 0.012f, PortBehind = 0.49f },
        Bullet = new Bullet(Damage: 28, Punch: 45),
    };

    // One fat cast stands for the whole cloud of pellets.
    internal static GunTemplate ShotgunDesign => new("Shotgun", FirearmModels.Shotgun, V(0, 0.068f, 0.625f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.028f),
        SightHeight = 0.094f,
        ShotsAMinute = 80,
        Magazine = 6,
        Range = 35f,
        Calibre = 0.16f,
        Recoil = (3.2f, 0.6f, 0.13f),
        Blast = new MuzzleBlast(GunSounds.Shotgun)
        {
            FlashSize = 0.7f,
            Shake = 0.045f,
            PortBehind = 0.55f,
            CaseColor = Palette.Red,
            Extra = () => ParticleEffects.Embers(18, speed: 90, size: 0.03f, spread: 3.5f, seconds: 0.25f),
        },
        Bullet = new Bullet(Damage: 110, Punch: 260) { Severs = true, WoundRadius = 0.15f, Tracer = null },
    };

    /// <summary>
    /// 50 a minute leaves 1.2 seconds between shots.
    /// </summary>
    internal static GunTemplate SniperRifleDesign => new("Sniper rifle", FirearmModels.SniperRifle, V(0, 0.066f, 0.835f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.03f),
        SightHeight = 0.2f,
        Mass = 5f,
        ShotsAMinute = 50,
        Magazine = 5,
        Range = 800f,
        Recoil = (3.8f, 0.4f, 0.14f),
        Blast = new MuzzleBlast(GunSounds.Sniper) { FlashSize = 0.6f, Shake = 0.04f, Carries = 20f, PortBehind = 0.78f },
        Bullet = new Bullet(Damage: 240, Punch: 200) { Severs = true, WoundRadius = 0.1f, Tracer = (0.03f, 0.5f) },
    };

    /// <summary>
    /// At 15 shots a second the 100 rounds last under 7 seconds. Each does 32 damage, or 480 a
    /// second if all hit, against 280 for the rifle.
    /// </summary>
    internal static GunTemplate MachineGunDesign => new("Machine gun", FirearmModels.MachineGun, V(0, 0.064f, 0.695f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.025f, foreEndAhead: 0.24f),
        Mass = 8f,
        ShotsAMinute = 900,
        IsAutomatic = true,
        Magazine = 100,
        Recoil = (0.3f, 0.4f, 0.05f),
        Blast = new MuzzleBlast(GunSounds.MachineGun) { FlashSize = 0.55f, Shake = 0.018f, Carries = 15f, PortBehind = 0.58f },
        Bullet = new Bullet(Damage: 32, Punch: 60) { WoundRadius = 0.075f, Tracer = (0.035f, 0.06f) },
    };

    private static SceneObject BuildPistol()
    {
        // The weapon object is passed in so that it comes back as a RangeWeapon, whose reactors
        // can still be extended. Completing is therefore done at the end of this method, after the
        // slide is on.
        RangeWeapon gun = PistolDesign.Build(new RangeWeapon());

        // A child object of its own, so that it can move while the rest of the gun stays still.
        Transform slide = FirearmModels.PistolSlide.AddAsChild(gun.SceneObject, "Slide").Transform;
        // The push lasts 0.11 seconds, less than the 0.15 between shots, so it is over before the
        // next one. Above about 545 shots a minute the two would overlap.
        gun.Reactors.Add(new PushTransformBackAfterShot { _transform = slide, _force = 0.045f, _duration = 0.11f });
        return EntityTemplate.Complete(gun).SceneObject;
    }
}
