/*
 * Assembles the playground's machines out of shapes, bodies, sensors and wired events, and the
 * anti-tank rifle as a catalogue entry. The gears and the hammer share AddTurning, which makes a
 * motor-driven body, and AddObserver, which supplies the contacts their analytics listen to. The
 * fan and the portal work through box sensors instead, the detonator through a switch, and the
 * titan comes from a spawner whose event finishes the setup. The Add methods leave their objects
 * in the scene and return nothing, so a caller has to choose the places.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using EntitySpawner = Game.Older.EntitySpawner;
using ResourceEntity = Game.Older.ResourceEntity;

/// <summary>What the playground has to try out. Each reports its use.</summary>
internal static class Attractions
{
    /// <summary>
    /// Half the distance between the two axles. The teeth reach 2.7 from their own axle, which is
    /// 0.3 past the halfway line, and there the other wheel's drum of radius 2.1 begins (4.8 - 2.1
    /// = 2.7).
    /// </summary>
    private const float GearRadius = 2.4f;
    private const int GearTeeth = 10;
    private const float PortalRadius = 1.7f;
    private const float TitanScale = 3f;

    /// <summary>
    /// Inverting the mask admits every layer but scenery, so a machine that touches the floor or a
    /// wall does not count as used.
    /// </summary>
    private static readonly LayerMask Visitors = ~GameLayers.Scenery;

    /// <summary>
    /// Entry files the recipe without building anything. The rifle becomes available once this
    /// descriptor is also passed to OlderCatalogue.Register.
    /// </summary>
    public static ResourceEntity AntiTankGun { get; } = OlderCatalogue.Entry(
        new ResourceEntity
        {
            ID = "53c9b7e1d4084fa6b21f8a3e6d70c945",
            ResourceName = "Anti-tank rifle",
            EntityType = EntityType.Firearm,
            Grabbale = true,
        },
        BuildAntiTankGun,
        Weapons.Kit.GunParts.Portrait);

    /// <summary>
    /// Two wheels in mesh, placed to the left and right of the given point.
    /// </summary>
    public static void AddGears(Vector3 place)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // Ten teeth stand 36 degrees apart, so half a step is 18. The left wheel has teeth at
            // 72 and 108 degrees and thus a gap at 90, facing its partner; the right one has a
            // tooth at 252 + 18 = 270, which enters that gap.
            Shape wheel = (Cylinder(GearRadius - 0.3f, 0.9f, 20) + Box(0.55f, 0.88f, 0.8f).At(0, 0, GearRadius - 0.1f).Around(GearTeeth))
                .Yaw(side > 0 ? 180f / GearTeeth : 0f).At(0, 0.5f, 0).Metal(side > 0 ? Brass : Steel);
            Shape trim = (Cylinder(0.45f, 0.4f) + Cylinder(0.3f, 0.04f).At(0, 0, 1.3f).Around(5)).At(0, 0.95f, 0).Matte(Charcoal);
            // Equal speeds of opposite sign keep tooth and gap together. Changing one wheel's
            // speed or tooth count alone would make them cut through each other.
            SceneObject gear = AddTurning("Gear", place + Vector3.Right * (side * GearRadius), wheel, trim, side * 50f);
            gear.Add(new GearsUsedAnalytics { AttractionName = "Gears", _collisionObserver = AddObserver(gear) });
        }
    }

    public static void AddHammer(Vector3 place)
    {
        // The shaft passes overhead, so that whoever is felled inside its round can get up there.
        Vector3 joint = V(4f, 2.3f, 0);
        // With its centre at 0.75 and a radius of 0.7, the head sweeps 0.05 above the ground. It
        // lies along Z, the direction in which it travels at the end of the arm.
        Shape head = Cylinder(0.7f, 1.9f, 20).Gloss(Purple).AlongZ().At(4f, 0.75f, 0);
        Shape shaft = Rod(V(0, joint.Y, 0), joint, 0.13f) + Rod(joint, V(4f, 1.4f, 0), 0.13f);
        Shape frame = Cylinder(0.45f, 2.7f).Grounded().Gloss(Navy) + shaft.Matte(Wood);
        Shape bands = Cylinder(0.76f, 0.3f, 20).Row(2, 0, 1.7f, 0).Gloss(Yellow).AlongZ().At(4f, 0.75f, 0);
        // The bands are passed as trim, so they are drawn but take no part in collisions.
        SceneObject hammer = AddTurning("Rotating hammer", place, head + frame, bands, degreesASecond: 130f);
        hammer.Add(new RotatingHammerUsedAnalytics { AttractionName = "RotatingHammer", _collisionObserver = AddObserver(hammer) });
    }

    public static void AddFan(Vector3 place)
    {
        // Height of the air column. The wisps, the sensor and the trigger all take it from here,
        // so what is seen and what lifts stay the same size.
        const float Draught = 6f;
        var fan = new SceneObject("Fan") { Transform = { Position = place } };
        TrapShapes.Shaft.Scale(1.6f, 1f, 1.6f).AddTo(fan);
        SceneObject blades = fan.AddChild("Blades", Vector3.Up * 0.11f);
        TrapShapes.Fan.Rotate(-90, 0, 0).Scale(1.6f, 0.6f, 1.6f).AddTo(blades);
        // The blades have a kinematic body of their own, so they spin without turning the shaft,
        // the sensor or the lift along with them.
        blades.Add(new Turnstile { _rigidbody = blades.Add(new Body { IsKinematic = true }), _degreesPerSecond = 700f });
        fan.AddDrone(BuildingSounds.Fan, volume: 0.4f, reach: 22f);
        ParticleEmitter wisps = OlderHazards.InfallingSparks();
        (wisps.Color, wisps.OtherColor, wisps.PerSecond) = (White, Sky, 30f);
        OlderHazards.AddWhirl(fan, wisps, Curve.Constant(1.3f), Curve.Linear((0, 0.2f), (1, Draught)), turns: 1f);

        // Centred at half the draught, 3 up, the box spans heights 0 to 6.
        AreaSensor sensor = OlderHazards.AddBoxSensor(fan, Vector3.Up * (Draught / 2f), V(2.8f, Draught, 2.8f));
        // The pad sits on a child of its own because of the quarter turn about X, which stands its
        // Z axis upright; turning the fan itself would tip everything else over.
        fan.AddChild("Lift", localRotation: Quaternion.FromAngles(-90, 0, 0)).Add(new PushPad { _sensor = sensor, _forceScale = 19f });
        SceneObject zone = sensor.SceneObject;
        zone.Layer = Layers.NoRay;
        // The analytics listen for trigger events, which need a collider. It copies the sensor's
        // size, doubling the half extents, and sits on the same object as the observer.
        zone.Add(new BoxCollider { IsTrigger = true, Size = sensor.HalfExtents * 2f });
        zone.Add(new VentilationZoneTriggeredAnalytics
        {
            AttractionName = "Ventilation",
            _triggerObserver = zone.Add(new TriggerObserver { collidingLayerMask = Visitors, _cooldown = 1f }),
        });
    }

    /// <summary>A giant who stands idle until the player takes its mind.</summary>
    public static void AddTitan(Vector3 place)
    {
        var stand = new SceneObject("Titan") { Transform = { Pose = new Pose(place, Quaternion.FromAngles(0, 230, 0)) } };
        SceneObject watch = stand.AddChild("Reporter");
        // Kept inactive while there is no titan, since the reporter has nothing to refer to until
        // the spawner's event hands one over.
        watch.SetActive(false);
        TitanAttractionUsedAnalytics reporter = watch.Add(new TitanAttractionUsedAnalytics { AttractionName = "Titan" });
        stand.Add(new EntitySpawner { _resourceEntityID = OlderCharacters.Juggernaut.ID, _spawnOnEnable = true }).EntitySpawned += titan =>
        {
            // The spawned entity must contain a motor and a puppet with an animator; the scaling
            // needs all three.
            CharacterMotor motor = titan.GetInChildren<CharacterMotor>()!;
            Puppet puppet = titan.GetInChildren<Puppet>()!;
            motor.SceneObject
                .Add(new PuppetScaling { puppet = puppet, animator = puppet.Animator!, rb = motor.Body, masterScale = TitanScale })
                .ApplyByTime();
            // Set before the reporter is woken, so that it never runs without its titan.
            reporter._interactable = titan;
            watch.SetActive(true);
        };
    }

    public static void AddPortal(Vector3 place, string locationId, string sign)
    {
        var portal = new SceneObject("Portal") { Transform = { Position = place } };
        // The centre is 0.1 lower than the radius, which sinks the foot of the ring into the
        // ground.
        Vector3 middle = Vector3.Up * (PortalRadius - 0.1f);
        // The glowing discs shrink from 1.7 by 0.42 a step while their thickness grows from 0.02
        // to 0.08. Each smaller disc thus stands 0.01 proud of the one behind it on both faces,
        // and no two surfaces coincide and flicker.
        Shape ring = Torus(PortalRadius, 0.22f, sides: 32).Gloss(Navy)
            + Box(0.3f, 0.55f, 0.5f).At(0, 0, PortalRadius).Around(8).Metal(Brass)
            + Merge(new[] { Purple, Blue, Sky, White }
                .Select((color, i) => Cylinder(PortalRadius - i * 0.42f, 0.02f + i * 0.02f, 32).Glow(color)));
        (ring.AlongZ().At(middle) + Box(3f, 0.7f, 0.2f).At(0, 4f, 0).Gloss(Navy)
            + Lettering.Upright(sign, 0.4f).At(0, 4f, -0.11f).Glow(White))
            .AddTo(portal);
        // The quarter turn lays the whirl on its side. Its radius runs from the ring's to zero
        // with no rise, so the sparks are drawn flat into the middle.
        SceneObject mouth = portal.AddChild("Mouth", middle + Vector3.Back * 0.2f, Quaternion.FromAngles(90, 0, 0));
        OlderHazards.AddWhirl(
            mouth, OlderHazards.InfallingSparks(), Curve.Linear((0, PortalRadius), (1, 0)), Curve.Constant(0f), turns: 1f);
        portal.AddDrone(HazardSounds.Abyss, volume: 0.25f, reach: 12f).Pitch = 3f;
        // The sensor is a thin slab whose corners lie about 1.7 from the centre, so it fills the
        // opening without reaching past the ring.
        portal.Add(
            new LocationPortal { _locationID = locationId, _sensor = OlderHazards.AddBoxSensor(portal, middle, V(2.2f, 2.6f, 0.4f)) });
    }

    /// <summary>A plunger whose wire leads to a charge.</summary>
    public static void AddDetonator(Vector3 place, Vector3 charge)
    {
        // Wire and charge are placed by this offset in the box's own space. That works because the
        // box is moved but not rotated.
        Vector3 lead = charge - place;
        InteractableObject box = OlderHazards.Fixture("Detonator", HazardShapes.Plunger, Solids.Box);
        SceneObject root = box.SceneObject;
        root.Transform.Position = place;
        (Rod(V(0, 0.05f, 0), lead + V(0, 0.05f, 0), 0.02f).Matte(Black)
            + Cylinder(0.07f, 0.6f).AlongX().Row(4, 0, 0, 0.14f).At(lead + Vector3.Up * 0.14f).Gloss(Red)).AddAsChild(root, "Wire");
        SceneObject point = root.AddChild("Charge", lead + Vector3.Up * 0.2f);
        ImpactTool tool = root.Add(new ImpactTool { _explode = point.Add(new Explode { _sphericalExplosion = new Blast(7f).At(point) }) });
        DeviceSwitch plunger = root.Add<DeviceSwitch>();
        // Both directions of the plunger fire the same tool, so a throw sets off the charge
        // whichever way the switch stood.
        plunger._switchedOn.Wire(tool, static fuse => fuse.TouchReleased());
        plunger._switchedOff.Wire(tool, static fuse => fuse.TouchReleased());
        box.With(new Indestructible()).Offering(new ToggleAction { _toggle = plunger });
    }

    private static SceneObject BuildAntiTankGun()
    {
        // The with expressions copy the sniper rifle's design and its bullet, so the ordinary
        // rifle keeps its own shape, damage and push. The design must have a bullet.
        Weapons.Kit.GunTemplate rifle = Firearms.SniperRifleDesign;
        Shape brake = Box(0.11f, 0.06f, 0.04f).Row(3, 0, 0, 0.055f).At(rifle.Muzzle).Metal(Gunmetal)
            + Rod(V(0, 0.04f, 0.55f), V(0.1f, -0.16f, 0.62f), 0.008f).MirrorX().Metal(Steel);
        InteractableObject gun =
            (rifle
                with
            { Name = "Anti-tank rifle", Shape = rifle.Shape + brake, Bullet = rifle.Bullet! with { Damage = 400, Punch = 900 } })
            .BuildOlder().WithScope();
        gun.SceneObject.Add(new AntitankGunUsedAnalytics { AttractionName = "AntitankGun", _interactable = gun });
        return gun.SceneObject;
    }

    /// <summary>
    /// The one-second cooldown keeps a lasting or bouncing contact from being reported over and
    /// over.
    /// </summary>
    private static CollisionObserver AddObserver(SceneObject owner) =>
        owner.Add(new CollisionObserver { collidingLayerMask = Visitors, _cooldown = 1f });

    private static SceneObject AddTurning(string name, Vector3 place, Shape solid, Shape trim, float degreesASecond)
    {
        // Collision shapes are made from the solid part alone, while solid and trim are both
        // drawn. Anything that should hit a visitor therefore belongs in the first shape.
        SceneObject root =
            new EntityTemplate(name, solid + trim) { IsFixed = true, Surface = Surfaces.Metal, Solids = Solids.Of(solid) }.BuildBody();
        root.Transform.Position = place;
        root.AddDrone(HazardSounds.Motor, volume: 0.2f, reach: 18f).Pitch = 0.5f;
        // The turnstile drives the body that BuildBody made, so it can be added only after the
        // build. Its felled event plays the punch sound.
        root.Add(new Turnstile { _rigidbody = root.Require<Body>(), _degreesPerSecond = degreesASecond })
            ._felled.Wire(root.Add(new SoundSource { Clip = ImpactSounds.Punch[0] }), static thud => thud.Play());
        return root;
    }
}
