/*
 * Builds two turrets, a gun and a rocket launcher, from one shared recipe. BuildGunTurret and
 * BuildRocketTurret describe a head and a bare Turret and hand both to Build. Build makes the
 * stand, hangs the yoke on it and the head on the yoke, arms the head, and lets MakeMortal add
 * health and the closing blast. Both kinds run the Sentry graph, which waits, seeks, attacks and
 * ends in death. Anything that touches the weapon has to follow Build, which is what assigns it.
 */
namespace Tarnwick.Data.Turrets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Game.DamageSystem;
using Game.ExplosionSystem;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Toolkit.Graphs.Nodes;
using Capabilities = Game.InteractiveSystem;

/// <summary>The turrets of the catalogue. They take no sides.</summary>
public static class TurretsContent
{
    /// <summary>
    /// Derived from the model's own measures, so the sensor, the magazine and the top of the solid
    /// move along when the models change.
    /// </summary>
    private const float HeadHeight = TurretModels.YokeHeight + TurretModels.HeadOverYoke;
    private const float Mass = 350f;
    private const float SweepSpeed = 35f;
    private const float MaxAimError = 4f;

    /// <summary>
    /// One graph object serves both kinds, so whatever belongs to a single turret has to come from
    /// the owner inside KeepWatch.
    /// </summary>
    private static readonly Graph Sentry = new(KeepWatch);

    public static ResourceEntity GunTurret { get; } =
        Entry("8c1f5a73d29e4b06a7e43b90f6d215c8", "Gun turret", "Shoots at everything that lives. You too.", BuildGunTurret);

    public static ResourceEntity RocketTurret { get; } =
        Entry("f42b09e6a85d47c1b3907d5e2a6c8f14", "Rocket turret", "Its rockets follow people, cars and aircraft.", BuildRocketTurret);

    public static void Register() => Catalogue.Register(GunTurret, RocketTurret);

    /// <summary>
    /// The template is wrapped in a lambda, so making the entry builds nothing yet. The same name
    /// serves as the title and as the head's name.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, string about, Func<string, SceneObject> template) => Catalogue.Entry(
        new ResourceEntity { ID = id, Name = name, Description = about, ResourceTags = [ResourceTag.Weapon] }, () => template(name));

    private static SceneObject BuildGunTurret(string name)
    {
        var gun = new GunTemplate(name, TurretModels.GunHead(Palette.Khaki), V(0, 0, 1.12f))
        {
            ShotsAMinute = 780,
            IsAutomatic = true,
            Blast = new MuzzleBlast(GunSounds.MachineGun) { FlashSize = 0.6f, Carries = 15f, PortBehind = 0.9f },
            Bullet = new Bullet(Damage: 18, Punch: 45),
        };
        // At 780 shots a minute the gun fires 13 a second, so an attack of 0.8 seconds has room
        // for about ten.
        Turret turret = Build(gun, Palette.Khaki, yokeHalfWidth: 0.225f, range: 30f, health: 350, new Turret
        {
            AimStrategyType = TurretAimStrategyType.AimBothAtSameTime,
            AimTargetFilter = { AllowedTags = AimTargetTag.LivingBeing },
            AttackDuration = 0.8f,
            AttackCooldown = 0.9f,
        });
        turret.SetAimRotationSpeedAndClamp(110f);
        return turret.SceneObject;
    }

    private static SceneObject BuildRocketTurret(string name)
    {
        var launcher = new GunTemplate(name, TurretModels.RocketHead(Palette.Slate), V(0, 0, 1.1f))
        {
            ShotsAMinute = 60,
            Blast = new MuzzleBlast(BlastSounds.RocketLaunch) { FlashSize = 0.9f },
        };
        // At 60 shots a minute a second passes between rockets, longer than the attack of 0.2, so
        // an attack sends off one.
        Turret turret = Build(launcher, Palette.Slate, yokeHalfWidth: 0.355f, range: 70f, health: 250, new Turret
        {
            AimStrategyType = TurretAimStrategyType.AimHorizontalThenVertical,
            AimTargetFilter = { AllowedTags = AimTargetTag.LivingBeing | AimTargetTag.Vehicle | AimTargetTag.Flying },
            AttackDuration = 0.2f,
            AttackCooldown = 3f,
        });
        turret.SetAimRotationSpeedAndClamp(75f);
        // The reactor goes on the weapon and points back at its turret. It has to wait for Build,
        // because AttackWeapon is not set before that.
        turret.AttackWeapon.Reactors.Add(
            new CreateHomingProjectileFromTurretAfterShot { _projectileTemplate = Missiles.Rocket, _turret = turret });
        return turret.SceneObject;
    }

    /// <summary>
    /// Completes the turret it is given instead of making one, so the aim and attack settings of
    /// the caller's initializer stay on it.
    /// </summary>
    private static Turret Build(GunTemplate head, Color paint, float yokeHalfWidth, float range, int health, Turret turret)
    {
        // One still solid stands for all that turns.
        Shape solids = Box(1.4f, 0.25f, 1.4f).At(0, 0.125f, 0) + Box(0.45f, 0.7f, 0.45f).At(0, 0.6f, 0)
            + Cylinder(0.42f, 0.65f, 10, 0).At(0, HeadHeight - 0.05f, 0);
        // Has to come first: the steps below hang everything on the scene object that the turret
        // has from here on.
        new EntityTemplate(head.Name, TurretModels.Stand(paint)) { Mass = Mass, Surface = Surfaces.Metal, Solids = Solids.Of(solids) }
            .Build(turret);
        SceneObject root = turret.SceneObject;
        root.Require<Body>().CenterOfMass = Vector3.Up * 0.35f;

        // The yoke turns sideways and the head, its child, tilts up and down. Nested like this,
        // the head follows the yoke's turn and needs only its own tilt.
        SceneObject yoke = root.AddChild("Yoke", Vector3.Up * TurretModels.YokeHeight);
        TurretModels.Yoke(paint, yokeHalfWidth).AddAsChild(yoke, EntityTemplate.ModelName);
        SceneObject pivot = yoke.AddChild("Head", Vector3.Up * TurretModels.HeadOverYoke);
        head.Shape.AddAsChild(pivot, EntityTemplate.ModelName);
        (turret.AimHorizontalTransform, turret.AimVerticalTransform) = (yoke.Transform, pivot.Transform);
        (turret.AimRotationLimitXMin, turret.AimRotationLimitXMax) = (-40f, 75f);
        // Weapon and muzzle sit under the head's pivot, so shots leave along the barrel wherever
        // it points.
        turret.AttackWeapon = head.Arm(pivot.Add(new RangeWeapon()), pivot.AddChild("Muzzle", head.Muzzle));
        // The sensor hangs on the root, not on the head, so aiming does not swing it about.
        turret.TargetSensor = Lookout.AddTo(root, Vector3.Up * HeadHeight, range);

        MakeMortal(turret, health);
        root.Add(new RouteObstacle());
        root.Add(new GraphOwner { Graph = Sentry, PlaysWhenEnabled = true });
        return EntityTemplate.Complete(turret);
    }

    private static void MakeMortal(Turret turret, int health)
    {
        SceneObject root = turret.SceneObject;
        turret.HealthContainer = root.Add(new HealthContainer { _healthParameters = new HealthParameters { _maxHealth = health } });
        // Covers the colliders that exist at this moment; one added later gets no DamageSender
        // here. GetOrAdd keeps a single sender on an object that has several colliders.
        root.GetAllInChildren<Collider>(includeInactive: true).ForEach(solid => solid.SceneObject.GetOrAdd<DamageSender>());
        turret.DamageMaterial = VehicleTemplate.Burnt;

        SceneObject magazine = root.AddChild("Magazine", Vector3.Up * HeadHeight);
        new Blast(4f) { Push = 3f }.AddTo(magazine);
        // The magazine is a fresh child, so the InteractableObject required here comes from the
        // Blast just added. That order has to stay.
        turret.ActionAfterExplosion.Wire(magazine.Require<Capabilities.InteractableObject>(), static charge =>
            charge.GetInteractive<IExplodeable>()!.Explode());
    }

    private static GraphNode KeepWatch(GraphOwner owner)
    {
        Turret turret = owner.Require<Turret>();
        // Seeking and attacking are handed this same variable, which is how a target passes from
        // one to the other.
        Variable<AimTargetFrame?> target = new();
        var states = new StateGraph();

        // Whoever has put it down gets a moment to step back.
        GraphState starting = states.Add("starting", Pause(1.5f));
        GraphState seeking = states.Add("seeking", new TurretSeek { _turret = turret, _target = target, _rotationSpeed = SweepSpeed });
        GraphState attacking =
            states.Add("attacking", new TurretAttack { _turret = turret, _target = target, _attackMaxAngle = MaxAimError });
        GraphState dead = states.Add("dead", new TurretDead { _turret = turret });
        // Seeking and attacking alternate from here on, and the starting pause is not entered
        // again.
        starting.Then(seeking).Then(attacking).Then(seeking);
        // Death can cut in on any state, and no transition is given that leads back out of it.
        states.FromAnywhere(Is(() => turret.IsExploded), dead);
        return states;
    }
}
