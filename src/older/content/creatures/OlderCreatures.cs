/*
 * Declares six catalogue entries, each pairing a fixed ID with the method that builds its object,
 * and Register passes them to OlderCatalogue. The creature builders share one path: make a
 * LoneBody, hang the model on its root, call Complete, and only then mount weapons that are
 * entities of their own. The two tub dwellers go through BuildTub for the common part. The cannon
 * is no LoneBody: it comes from an EntityTemplate and fires while its switch is on.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using CircularSaw = CodeBase.Gameplay.Crafts.CircularSaw;
using ResourceEntity = Game.Older.ResourceEntity;

/// <summary>The creatures of the older catalogue, and a cannon that fires by itself.</summary>
public static partial class OlderCreatures
{
    private static readonly CreatureVoice Gurgle = new("Tub sponge", 150f, 0.6f, Vowel.Ah) { Flutter = 18f };
    private static readonly CreatureVoice Cluck = new("Hen", 520f, 0.35f, Vowel.Ah) { Flutter = 14f, Rasp = 0.6f };
    /// <summary>
    /// Shared by the gunner and the hen, so changing it alters both.
    /// </summary>
    private static readonly Bullet Pellet = new(Damage: 2, Punch: 8);
    /// <summary>
    /// Both tones fit whole cycles into the one-second loop, so the seam is smooth. 663 lies 3
    /// above 660, the third harmonic of 220, which makes the hum beat three times a second.
    /// </summary>
    private static readonly SoundClip EyeHum = Synth.Loop("Eye beams", 1, s => s.Saw(220).LowPass(1400) + s.Sine(663) * 0.4f);

    /// <summary>
    /// Spawners store the ID and not the entry, so an ID has to stay unique and unchanged once
    /// something refers to it.
    /// </summary>
    public static ResourceEntity SudsGunner { get; } = Entry("3a7e50c9d2b14f86a05c9e7d1b48f263", "Suds gunner", BuildGunner);

    public static ResourceEntity SudsSawyer { get; } = Entry("c61f8d24e07a43b59d3b6a0f52e9c718", "Suds sawyer", BuildSawyer);

    public static ResourceEntity Hen { get; } = Entry("78b0e3f5a61c49d2bc47d9285e0a3f16", "Chicken", BuildHen);

    public static ResourceEntity Slammer { get; } = Entry("e45c19a7b3f0486d81f2c6d70a9b5e34", "Giant mossback", BuildSlammer);

    public static ResourceEntity Stomper { get; } = Entry("2b96d7f1c48e40a3a6e5f1b39c7d0482", "Stomping gnasher", BuildStomper);

    /// <summary>
    /// Goes round the Entry helper because it is a mechanism: it takes no place on the creatures'
    /// shelf, and its builder returns a SceneObject and needs no name.
    /// </summary>
    public static ResourceEntity Cannon { get; } = OlderCatalogue.Entry(
        new ResourceEntity { ID = "9d03a6b8e5f2471cb80e4d7c3f61a259", ResourceName = "Cannon", EntityType = EntityType.Mechanism },
        BuildCannon);

    /// <summary>
    /// A new entry has to be added to this list as well, as declaring the property does not
    /// register it.
    /// </summary>
    public static void Register() => OlderCatalogue.Register(SudsGunner, SudsSawyer, Hen, Slammer, Stomper, Cannon);

    /// <summary>The spawner gives a side and a team's colour to what is on this shelf.</summary>
    private static ResourceEntity Entry(string id, string name, Func<string, InteractableObject> build) => OlderCatalogue.Entry(
        new ResourceEntity { ID = id, ResourceName = name, EntityType = EntityType.Character, Subgroup = Subgroup.Toilets },
        () => build(name).SceneObject);

    private static InteractableObject BuildTub(LoneBody body, Skibidi creature, Color enamel, Color sponge)
    {
        CreatureShapes.Tub(enamel).AddAsChild(body.Root, "Tub");
        SceneObject dweller = body.Root.AddChild("Dweller");
        // Only the dweller tips over, since the tub hangs on the root beside it. The negative lift
        // sinks the dweller into the tub by 0.3.
        creature.DeadAnimation = LoneBody.AddCollapse(dweller, V(12f, 0f, 0f), lift: -0.3f);
        Transform head = CreatureShapes.Sponge(sponge).AddAsChild(dweller, "Head", CreatureShapes.TubNeck).Transform;
        // Placed on the root at the same point as the head model, which works because the dweller
        // sits at the root's origin. It therefore does not follow when the head turns or the
        // dweller collapses.
        creature.HeadCollider = body.Root.Add(new SphereCollider { Center = CreatureShapes.TubNeck, Radius = 0.3f });
        return body.Complete(creature, head).Offering(new FlushToilet { _skibidi = creature });
    }

    private static InteractableObject BuildGunner(string name)
    {
        // With a range of 9 the gunner halts well inside its sight of 35 and shoots from there.
        var body = new LoneBody(name, 0.45f, 0.95f, Gurgle, Surfaces.Metal) { Range = 9f };
        var creature = new Skibidi();
        InteractableObject entity = BuildTub(body, creature, Palette.Sky, Palette.Lime);
        // Mounted after BuildTub has called Complete, because the gun becomes an
        // InteractableObject of its own below and must not be there while the creature's entity is
        // put together.
        SceneObject gun = FirearmModels.MachineGun.AddAsChild(body.Root, "Gun", V(0.52f, 0.78f, 0.1f)).SceneObject;
        SceneObject muzzle = gun.AddChild("Muzzle", Firearms.MachineGunDesign.Muzzle);
        // The muzzle's place comes from the machine gun's design, but the reactors come from the
        // rifle's, with the bullet swapped for the weak pellet.
        var relay = new Game.WeaponSystem.ShotRelay { Reactors = (Firearms.RifleDesign with { Bullet = Pellet }).ReactorsAt(muzzle) };
        var firearm = new Game.WeaponSystem.Firearm
        {
            _shotLayerMask = GameLayers.Shots,
            ShotPosition = muzzle.Transform,
            FirearmParameters = new FirearmParameters { ShotDistance = 100f },
            Reactors = [relay],
        };
        creature.Shootables = [gun.Add<InteractableObject>().With(firearm)];
        return entity;
    }

    private static InteractableObject BuildSawyer(string name)
    {
        // No range is given, so it stays 0 and the sawyer keeps running at its target, which
        // brings the blade into contact.
        var body = new LoneBody(name, 0.45f, 0.95f, Gurgle, Surfaces.Metal) { Health = 70, Speed = 3f };
        var creature = new Skibidi();
        // Created early because the helpers below fill in its fields. It joins the root only in
        // the return statement, when it is fully set up.
        var saw = new CircularSaw();
        SceneObject shaft = body.Root.AddChild("Shaft", V(0f, 0.5f, 0.8f));
        Beam(V(0f, 0.44f, 0.35f), V(0f, 0.44f, 0.85f), 0.1f, 0.06f).Metal(Palette.Gunmetal).AddAsChild(body.Root, "Arm");
        CraftModules.Power(body.Root, saw, ModuleShapes.SawBlade, shaft, BuildingSounds.Saw);
        InteractableObject entity = BuildTub(body, creature, Palette.Coral, Palette.Purple);
        shaft.Layer = Layers.PhysicalObject;
        // The blade's collider follows BuildTub, so the creature's entity has been completed
        // without it.
        CraftModules.GiveEdge(body.Root, saw, shaft.Add(new SphereCollider { Radius = ModuleShapes.SawRadius }), damage: 20f);
        saw.Reactors.Add(new Game.WeaponSystem.CutDownWalker { _damage = 20f });
        body.Root.Add(new UnpinPuppetByCollision { _unpin = 200f, _forceMultiplier = 20f });
        return entity.With(body.Root.Add(saw), new SkibidiManiac { _health = creature, _saw = saw });
    }

    private static InteractableObject BuildHen(string name)
    {
        var body = new LoneBody(name, 0.3f, 1.1f, Cluck, Surfaces.Flesh) { Health = 50, Speed = 4.5f, Range = 7f };
        SceneObject model = body.Root.AddChild("Model");
        CreatureShapes.Hen().AddAsChild(model, "Body");
        SceneObject head = CreatureShapes.HenHead().AddAsChild(model, "Head", CreatureShapes.HenNeck).SceneObject;
        // The lift of 0.28 is close to the body's radius of 0.3, which keeps the hen from sinking
        // into the ground when it lies on its side.
        var hen = new Chicken { DeadAnimation = LoneBody.AddCollapse(model, V(0f, 0f, 85f), lift: 0.28f) };
        InteractableObject entity = body.Complete(hen, head.Transform);

        // Level with the eyes but centred between them, so one shot matches the pair of beams.
        SceneObject muzzle = head.AddChild("Muzzle", V(0f, CreatureShapes.HenEye.Y, 0.3f));
        // Given to both the eyes and the railgun, so the visible beam and the actual shot have the
        // same reach.
        var range = new FirearmParameters { ShotDistance = 40f };
        // Multiplying the eye's position by (-1, 1, 1) mirrors it to the left side.
        hen._skibidiEyes = head.Add(new SkibidiRayEyes
        {
            _leftSkibidiRay = AddBeam(head, CreatureShapes.HenEye * V(-1f, 1f, 1f)),
            _rightSkibidiRay = AddBeam(head, CreatureShapes.HenEye),
            _laserSource = head.Add(new SoundSource { Clip = EyeHum, Loops = true, Volume = 0.2f, FarDistance = 40f }),
            ShotPosition = muzzle.Transform,
            FirearmParameters = range,
        });
        // Blast and tracer are removed because ShowEyeBeams, among the railgun's reactors, is what
        // makes the shot visible.
        GunTemplate burn = Firearms.RifleDesign with { Blast = null, Bullet = Pellet with { Tracer = null } };

        // A chicken looks for its gun in the second place.
        entity.Interactives.Insert(1, new Railgun
        {
            _rayLayerMask = GameLayers.Shots,
            ShotPosition = muzzle.Transform,
            FirearmParameters = range,
            Reactors = [.. burn.ReactorsAt(muzzle), new ShowEyeBeams { _eyes = hen._skibidiEyes }],
        });
        return entity;
    }

    private static SkibidiRay AddBeam(SceneObject head, Vector3 place)
    {
        SceneObject eye = head.AddChild("Eye", place);
        // A count of 0 with 30 per second gives a steady stream and no burst. At 0.2 seconds each,
        // about 6 sparks are alive at a time.
        ParticleEmitter sparks = ParticleEffects.Embers(count: 0, speed: 1.2f, size: 0.025f, seconds: 0.2f);
        (sparks.PerSecond, sparks.Loops, sparks.PlaysWhenEnabled) = (30f, true, false);
        // Starts disabled, like the sparks that do not play by themselves, so the eyes stay dark
        // until the ray is used.
        var line = new LineVisual { Width = 0.03f, StartColor = Palette.Red, EndColor = Palette.Orange, IsEnabled = false };
        return eye.Add(new SkibidiRay { LineRenderer = eye.Add(line), Particles = eye.AddChild("Sparks").Add(sparks) });
    }

    private static SceneObject BuildCannon()
    {
        InteractableObject cannon =
            new EntityTemplate("Cannon", CreatureShapes.Cannon()) { Mass = 120f, Surface = Surfaces.Metal }.BuildOlder();
        SceneObject root = cannon.SceneObject, muzzle = root.AddChild("Muzzle", V(0f, 0.62f, 0.8f), Quaternion.FromAngles(-6f, 0f, 0f));
        // The direction child is turned by 180 degrees, so a push along its forward axis drives
        // the cannon away from its muzzle.
        PhysicalRecoil recoil = root.Add(new PhysicalRecoil
        {
            _rigidbody = cannon.Rigidbody!,
            _direction = root.AddChild("Backwards", localRotation: Quaternion.FromAngles(0f, 180f, 0f)).Transform,
            _forward = new Vector2(140f, 180f),
            _vertical = new Vector2(-20f, -10f),
            _horizontal = new Vector2(-4f, 4f),
        });
        NoiceCreator echo = root.Add(new NoiceCreator { _noises = [AddEcho(root), AddEcho(root)] });
        // The ball and the smoke are templates built once here. The force is a velocity change, so
        // a ball leaves at 24 whatever its mass.
        EnemyFirearm gun = root.Add(new EnemyFirearm
        {
            _projectile = Template.Build(BuildBall),
            _projectilePosition = muzzle.Transform,
            _shootAudioSource = root.Add(new SoundSource { Volume = 0.7f }),
            _audioClip = GunSounds.Shotgun[0],
            _effect = Template.Build(() => ParticleEffects.Effect("Smoke", ParticleEffects.Flash(0.7f), Smoke()).SceneObject),
            _fireRate = 120f,
            _randomAngle = new Vector2(3f, 0f),
            _burstFire = true,
            _timeBetweenBurst = 2f,
            _force = 24f,
            _forceMode = ForceKind.VelocityChange,
        });
        // The receiver is passed in as an argument, which lets the handlers be static and capture
        // nothing.
        gun.OnShot.Wire(recoil, static kick => kick.Push()).Wire(echo, static noise => noise.MakeNoise());
        DeviceSwitch fuse = root.Add<DeviceSwitch>();
        // Within these lambdas cannon is the parameter, that is the EnemyFirearm passed as gun,
        // and hides the outer local of that name.
        fuse._switchedOn.Wire(gun, static cannon => cannon.StartShooting());
        fuse._switchedOff.Wire(gun, static cannon => cannon.StopShooting());
        // The player's toggle works the switch, and the switch starts and stops the gun.
        return cannon.Offering(new ToggleAction { _toggle = fuse }).SceneObject;
    }

    private static ParticleEmitter Smoke() => ParticleEffects.Puffs(Palette.Silver, count: 8, size: 0.5f);

    /// <summary>Dust that is kicked up once, and then waits to be used again.</summary>
    private static SceneObject AddEcho(SceneObject root)
    {
        ParticleEmitter dust = ParticleEffects.Puffs(Palette.Sand, count: 6, size: 0.4f, spread: 170f);
        dust.Ending = EmitterEnding.Deactivate;
        SceneObject echo = root.AddChild("Echo");
        // Switched off before the dust and the sound are added, because both would otherwise start
        // during building. Each activation then plays them afresh, and the dust deactivates the
        // object when it ends.
        echo.SetActive(false);
        echo.Add(dust);
        echo.Add(new SoundSource { Clip = ImpactSounds.Wood[0], PlaysWhenEnabled = true, Volume = 0.4f });
        return echo;
    }

    private static SceneObject BuildBall()
    {
        var ball = new SceneObject("Cannon ball") { Layer = Layers.PhysicalObject };
        Sphere(0.1f).Metal(Palette.Charcoal).AddTo(ball);
        // Continuous collision matters at this speed: in a fiftieth of a second, for instance, the
        // ball moves 0.48, more than twice its width of 0.2.
        ball.Add(new Body { Mass = 12f, IsContinuous = true, Interpolates = true });
        ball.Add(new SphereCollider { Radius = 0.1f });
        ball.Add(new UnpinPuppetByCollision { _unpin = 600f, _forceMultiplier = 10f });
        return ball;
    }
}
