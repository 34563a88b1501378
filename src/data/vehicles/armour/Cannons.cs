/*
 * Assembles cannons as a plate with the physics body, a carriage on it that turns sideways and a
 * barrel on the carriage that tilts. Build does this for all three kinds, which differ in shapes,
 * muzzle blast, projectile speed, quarry and load. The load is a function of the cannon, called
 * once the cannon is on its root, and the reactors it returns are added to the gun to decide what
 * a shot sends out. The seat, the cameras, the health, the autopilot and the final blast are
 * attached along the way.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.Infrastructure.Factories;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The templates of the cannons: a carriage with the gunner's saddle, which turns on a heavy plate.</summary>
internal static class Cannons
{
    private const float Mass = 900f;
    private const int Health = 900;
    /// <summary>
    /// The speed the cannon is told its load flies at. The daredevil's reactor gets the same value,
    /// so aim and flight agree.
    /// </summary>
    private const float ThrowingSpeed = 30f;
    private const AimTargetTag Villains = AimTargetTag.Offender | AimTargetTag.Monster;

    private static readonly MuzzleBlast Report =
        new(ArmourSounds.FieldGun) { FlashSize = 2.2f, Shake = 0.12f, Carries = 25f, Extra = () => TankEffects.GunSmoke(0.7f) };

    private static readonly MuzzleBlast Fanfare =
        new(ArmourSounds.Showpiece) { FlashSize = 1.2f, Shake = 0.06f, Carries = 20f, Extra = Confetti };

    public static SceneObject Field() => Build("Field cannon", CannonShapes.Field, Report, Shells.FieldGunSpeed, Autopilot.Quarry,
        _ => [new CreateProjectileAfterShot { _projectileTemplate = Shells.FieldGun }]);

    // Not at civilians, or it would never run out of its own acrobats to shoot at.
    public static SceneObject Circus() => Build("Circus cannon", CannonShapes.Circus, Fanfare, ThrowingSpeed, Villains, cannon =>
    [
        Thrower(cannon, CharactersContent.Runner, V(0, -0.7f, 0.7f)),
        Thrower(cannon, Breakables.Melon, V(0.6f, 0, 1.2f)),
        Thrower(cannon, Breakables.Melon, V(-0.6f, 0, 1.2f)),
    ]);

    public static SceneObject Daredevil() => Build("Daredevil cannon", CannonShapes.Daredevil, Fanfare, ThrowingSpeed, AimTargetTag.None,
        cannon => [new CreateDriverProjectileAfterShot { _cannon = cannon, _speed = ThrowingSpeed }]);

    /// <summary>
    /// Needs a cannon that is already on its scene object. Several throwers on one cannon share a
    /// single entity source, and their differing offsets keep the loads from appearing inside one
    /// another.
    /// </summary>
    private static CreateEntityProjectileAfterShot Thrower(Cannon cannon, ResourceEntity load, Vector3 offset) =>
        new() { _source = cannon.SceneObject.GetOrAdd<EntitySource>(), _resourceID = load.ID, _offset = offset, _angularSpeed = 4f };

    private static ParticleEmitter Confetti()
    {
        ParticleEmitter confetti = ParticleEffects.Chips(Palette.Pink, 90, 0.09f, speed: 16f);
        (confetti.OtherColor, confetti.ConeAngle, confetti.Drag, confetti.Gravity) = (Palette.Yellow, 28f, 3f, 0.3f);
        return confetti;
    }

    /// <param name="quarry">What it fires at when the gunner is not the player.</param>
    private static SceneObject Build(
        string name, CannonShapes shapes, MuzzleBlast blast, float speed, AimTargetTag quarry, Func<Cannon, ShotReactor[]> load)
    {
        SceneObject root = VehicleTemplate.Root(name, Mass);
        // Far below the carriage and barrel, so the cannon does not topple easily.
        root.Require<Body>().CenterOfMass = V(0, 0.2f, 0);
        CannonShapes.Turntable.AddTo(root.AddChild(EntityTemplate.ModelName)).AddBlobShadow();
        root.Add(new BoxCollider { Center = V(0, 0.25f, 0), Size = V(1.5f, 0.5f, 1.5f) });

        SceneObject carriage = root.AddChild("Carriage");
        shapes.Carriage.AddTo(carriage.AddChild("Carriage model"));
        // Spans heights 0.5 to 1.6, starting where the plate's box ends, and turns with the
        // carriage.
        carriage.Add(new BoxCollider { Center = V(0, 1.05f, 0), Size = V(1.6f, 1.1f, 1.3f) });
        SceneObject barrel = carriage.AddChild("Barrel", CannonShapes.Trunnions);
        shapes.Barrel.AddTo(barrel.AddChild("Barrel model"));

        // Measured from the mesh, so that it lies 0.2 beyond the end of whichever barrel is
        // fitted. A field gun that ends near 2.25 gets its muzzle near 2.45.
        SceneObject muzzle = barrel.AddChild("Muzzle", Vector3.Forward * (shapes.Barrel.Mesh.Bounds.Max.Z + 0.2f));
        // The shape is empty because the barrel model is already in place; the template adds only
        // the workings of the gun.
        RangeWeapon gun = new GunTemplate(name, Shape.Empty, Vector3.Zero) { ShotsAMinute = 50, IsAutomatic = true, Blast = blast }
            .Arm(barrel.Add(new RangeWeapon()), muzzle);
        // WheelSpeed is the roll for a given turn. A wheel 0.78 from the pivot covers 0.78 for
        // each radian and rolls that off on a radius of 0.62, about 1.26 times the angle: a
        // quarter turn of the carriage rolls it some 113 degrees.
        Cannon cannon = new()
        {
            _driverSetup = CannonShapes.Seating.AddTo(root),
            _tags = AimTargetTag.Vehicle | AimTargetTag.Military,
            _shootables = [gun],
            HolderHorizontalTransform = carriage.Transform,
            HolderVerticalTransform = barrel.Transform,
            HolderRotationSpeed = 140f,
            HolderRotationVerticalAngleMin = -15f,
            HolderRotationVerticalAngleMax = 55f,
            WheelTransforms = [AddWheel(carriage, shapes, -1f), AddWheel(carriage, shapes, 1f)],
            WheelSpeed = CannonShapes.HalfTrack / CannonShapes.WheelRadius,
            ProjectileSpeed = speed,
            TargetSensor = Lookout.AddTo(root, V(0, 1.9f, 0), range: 60f),
            TargetFilter = { AllowedTags = quarry },
            TPPViewCamera = ChaseCamera(root),
            FPPViewCamera = GunnersCamera(root, carriage),
        };
        // The seat is made on the root, then moved to the carriage so that the gunner turns with
        // the gun.
        cannon._driverSetup.Root.SetParent(carriage.Transform);
        cannon.HealthContainer = EntityTemplate.AddHealth(VehicleTemplate.Complete(root, cannon), Health);
        // Only after Complete, which puts the cannon on the root: the throwers look up its scene
        // object.
        gun.Reactors.AddRange(load(cannon));
        AddFinalBlast(cannon.WithAutopilot());
        return root;
    }

    /// <summary>
    /// Each wheel faces outwards, so the same spin about their own axles rolls one forwards and the
    /// other backwards, as turning on the spot requires.
    /// </summary>
    private static Transform AddWheel(SceneObject carriage, CannonShapes shapes, float side) => shapes.Wheel.AddTo(carriage.AddChild(
        "Wheel", V(side * CannonShapes.HalfTrack, CannonShapes.WheelRadius, 0), Quaternion.Looking(Vector3.Right * side))).Transform;

    private static void AddFinalBlast(Cannon cannon)
    {
        SceneObject charge = cannon.SceneObject.AddChild("Powder", CannonShapes.Trunnions);
        // Switched off before the exploding component is added, so that it starts, and goes off,
        // only when the wired action switches the charge on.
        charge.SetActive(false);
        new Blast(5f) { Unmoved = cannon.Require<Body>() }.AddTo(charge);
        charge.Add(new Game.ExplosionSystem.ExplodeWhenStarted());
        cannon._actionAfterExplosion.Wire(charge, static charge => charge.SetActive(true));
    }

    private static VirtualCamera ChaseCamera(SceneObject root)
    {
        VirtualCamera camera = VehicleTemplate.ChaseCamera(root, distance: 6.2f, height: 2.5f);
        // Replaces the whole axis, and with it the centre and recentring delay set by the shared
        // camera.
        camera.Require<OrbitAim>().Pitch = new OrbitAxis { Min = -50f, Max = 35f };
        return camera;
    }

    // It rides on the carriage, but must not turn with it: the carriage turns after the view.
    private static VirtualCamera GunnersCamera(SceneObject root, SceneObject carriage)
    {
        VirtualCamera camera = VehicleTemplate.CockpitCamera(carriage, CannonShapes.Seating.Eye + V(0, 0.3f, 0.1f));
        // New axes take the place of the cockpit's yaw limits and recentring. The point it follows
        // stays on the carriage, so the camera still moves with the gunner.
        OrbitAim aim = camera.Require<OrbitAim>();
        (aim.TurnsWithTarget, aim.Yaw, aim.Pitch) = (false, new OrbitAxis(), new OrbitAxis { Min = -50f, Max = 25f });
        camera.Transform.SetParent(root.Transform);
        return camera;
    }
}
