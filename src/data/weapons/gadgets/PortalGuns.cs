/*
 * Builds the portal gun and the blue and yellow portals that it places, both from BuildPortal. A
 * portal combines a turning whirl, drifting motes, a sound source and two area sensors, a tight
 * one at the mouth and a wide one around it. Both templates are made before the gun itself is
 * built, since they are set on the object that is passed to the build. Radius sizes the mouth's
 * sensor, the whirl and the motes together.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem.PortalGun;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The portal gun and its two whirlpools.</summary>
public static class PortalGuns
{
    private const float Radius = 0.95f;

    /// <summary>Beyond the farthest limb of a person who touches the inner sensor.</summary>
    private const float ArrivalRadius = 3.1f;

    public static WeaponEntity PortalGun { get; } = WeaponsContent.Entry(
        "4b85a860fb104e208e2c6f887034ea49", "Portal gun", Build, "Joins two places with a pair of portals.");

    private static SceneObject Build()
    {
        PortalGun gun = new GunTemplate("Portal gun", GadgetModels.PortalGun, V(0, GadgetModels.Axis, 0.5f))
        {
            Hold = GunHold.Shouldered(foreEndHeight: 0.022f),
            ShotsAMinute = 200,
            Recoil = (0.5f, 0f, 0.07f),
            Blast = new MuzzleBlast(GadgetSounds.PortalShots)
            {
                Shake = 0.008f,
                Extra = () =>
                ParticleEffects.Puffs(Palette.Purple, 5, 0.1f)
            },
        }.Build(new PortalGun
        {
            _bluePortalTemplate = Template.Build(() => BuildPortal(PortalType.Blue, Palette.Blue)),
            _yellowPortalTemplate = Template.Build(() => BuildPortal(PortalType.Yellow, Palette.Yellow)),
        });

        gun.Reactors.Add(new PlayRailgunRayAfterShot { _rays = [Bullet.AddRay(gun.ShotPosition.SceneObject, Palette.White, 0.05f, 0.2f)] });
        return gun.SceneObject;
    }

    private static Portal BuildPortal(PortalType type, Color color)
    {
        var root = new SceneObject($"{type} portal");
        // The offset lifts the pool of the whirl off the surface behind it; without it the two
        // would nearly coincide and flicker. The rotator sits on this child, so the sensors and
        // motes do not turn with it.
        SceneObject whirl = Whirl(color).AddAsChild(root, "Whirl", Vector3.Forward * 0.04f).SceneObject;
        whirl.Add(new SimpleRotator { _fullRotateTime = 3f, _startOnEnable = true });
        root.AddChild("Motes").Add(Motes(color));
        return root.Add(new Portal
        {
            _portalType = type,
            _inSensor = AddSensor(root, "Mouth", Radius),
            _outSensor = AddSensor(root, "Surroundings", ArrivalRadius),
            _audioSource = root.Add(new SoundSource { NearDistance = 8f }),
            _enterAudioClip = GadgetSounds.Passage,
            _throwForce = 0.8f,
        });
    }

    /// <summary>
    /// Each sensor gets a child object of its own. It looks 50 times a second, so something moving
    /// at 40 units a second covers 0.8 between looks, less than the mouth's radius of 0.95. A
    /// longer interval would let fast things slip through unseen.
    /// </summary>
    private static AreaSensor AddSensor(SceneObject portal, string name, float radius) => portal.AddChild(name).Add(new AreaSensor
    {
        Radius = radius,
        DetectsLayers = GameLayers.Things | GameLayers.Bones,
        DetectsTriggers = false,
        RequiresBody = true,
        PulseInterval = 0.02f,
    });

    /// <summary>
    /// Modelled lying flat around the Y axis, where turning and repeating are simple, and stood up
    /// to face along Z by the final rotation.
    /// </summary>
    private static Shape Whirl(Color color)
    {
        Shape rim = Torus(Radius, 0.05f, 36).Glow(color.Lighter(0.25f)) + Sphere(0.08f, 8).At(Radius, 0, 0).Around(6).Glow(Palette.White);
        // The colour runs from black at the centre to the full portal colour at the rim, by
        // distance over Radius; halfway out it is an even mix.
        Shape pool = Lathe([(0, -0.005f), (Radius, -0.005f), (Radius, 0.005f), (Radius / 2, 0.006f), (0, 0.007f)], 36).Glow(color)
            .Shade((point, _) => Color.Lerp(Palette.Black, color, point.Length() / Radius));
        // Sixteen points sweep half a turn, from 0 to 180 degrees, while the radius shrinks from
        // 0.95 to about 0.11. Dividing by 17 keeps the last point off the centre, so the six arms
        // do not meet there.
        Vector3[] spiral = [.. Enumerable.Range(0, 16).Select(i => Quaternion.FromAngles(0, i * 12f, 0) * V(Radius * (1 - i / 17f), 0, 0))];
        return (rim + pool + Tube(spiral, 0.035f, 6, endRadius: 0.008f).Around(6).Glow(color.Lighter(0.55f))).Rotate(90, 0, 0);
    }

    /// <summary>
    /// At 30 a second and 0.8 seconds of life, about 24 motes are in the air at once.
    /// </summary>
    private static ParticleEmitter Motes(Color color) => new()
    {
        Material = ParticleMaterials.Spark,
        Loops = true,
        PerSecond = 30,
        Radius = Radius,
        ConeAngle = 10,
        Color = color,
        OtherColor = Palette.White,
        Size = (0.03f, 0.06f),
        Speed = (0.3f, 1.1f),
        Lifetime = 0.8f,
    };
}
