/*
 * Assembles the civil and armed helicopters in layers. Machine makes what flies: body, model,
 * colliders, rotors, input and flight control. Airframe adds the seat, cameras, sound, fuel and
 * the Helicopter component that refers to them all, and Complete finishes the vehicle and gives it
 * an autopilot. Armed fits its turret, lock-on and launchers between those last two. The order
 * matters, because later steps look up components that earlier ones put on the root.
 */
namespace Tarnwick.Data.Vehicles;

using Core.Systems.InteractableSystem;
using HelicopterPhysics.Characteristics;
using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The templates of the two helicopters, which share an airframe.</summary>
internal static class Helicopters
{
    /// <summary>
    /// Also scales the cyclic force below (20 × 1100 = 22,000), so a heavier machine answers the
    /// stick about as readily. The rotors' own bodies weigh extra.
    /// </summary>
    private const float Mass = 1100f;

    /// <summary>
    /// One layout serves both helicopters, so it has to suit both hulls and the shared cockpit
    /// model.
    /// </summary>
    public static readonly Seating Seating = new(V(0, 1.1f, 0.72f), V(0.16f, 1.33f, 1.1f), V(0.14f, 0.9f, 1.42f), V(-1.7f, 0.1f, 0.9f))
    {
        Recline = 6f,
    };

    /// <summary>
    /// A new template on every read, so changing one does not reach another. Its shape is empty
    /// because the turret carries the model. At 600 shots a minute it fires every 0.1 seconds.
    /// </summary>
    public static GunTemplate ChinGunDesign => new("Chin gun", Shape.Empty, default)
    {
        ShotsAMinute = 600,
        IsAutomatic = true,
        Calibre = 0.15f,
        Blast = new MuzzleBlast(GunSounds.MachineGun) { FlashSize = 0.8f, Carries = 20f },
        Bullet = new Bullet(Damage: 50, Punch: 80) { Tracer = (0.07f, 0.08f) },
    };

    /// <summary>
    /// Sets no bullet: the missile comes from the reactor that Launcher adds. At 35 shots a minute,
    /// a pod fires about every 1.7 seconds.
    /// </summary>
    public static GunTemplate PodDesign => new("Missile pod", Shape.Empty, default)
    {
        ShotsAMinute = 35,
        IsAutomatic = true,
        Blast = new MuzzleBlast(BlastSounds.RocketLaunch) { FlashSize = 0.9f, Shake = 0.02f, Carries = 20f },
    };

    public static SceneObject Civil(string name)
    {
        (SceneObject root, Helicopter helicopter) = Airframe(name, HelicopterModels.Civil, AimTargetTag.Civilian);
        return Complete(root, helicopter);
    }

    public static SceneObject Armed(string name)
    {
        (SceneObject root, Helicopter helicopter) = Airframe(name, HelicopterModels.Armed, AimTargetTag.Military);
        // Hangs under the nose as its own object, so it can turn apart from the hull. The gun and
        // its muzzle are children and turn with it.
        SceneObject turret = root.AddChild("Chin turret", V(0, 0.5f, 2.45f));
        turret.AddModel("Gun", HelicopterModels.ChinGun);
        turret.Add(new HelicopterGunMount { _helicopter = helicopter, _mask = GameLayers.Shots });
        // The ignored bodies are gathered from the whole root. This must follow the mounting of
        // the rotors, which have bodies of their own that the cast would otherwise meet.
        helicopter.AttackTargetLocker = root.AddChild("Lock-on", V(0, 2f, 2f)).Add(new CastAimTargetLocker
        {
            // Not bones: the nearest would be the pilot's own.
            LayerMask = GameLayers.Things | LayerMask.Of(Layers.Character),
            Radius = 3f,
            Distance = 180f,
            IgnoredRigidbodies = root.GetAllInChildren<Body>(includeInactive: true),
        });
        helicopter.TargetSensor = Lookout.AddTo(root, V(0, 1f, 2f), range: 90f);
        helicopter.AimAllowedTargetTags = Autopilot.Quarry;
        // Sides are -1 for the pod on -X and 1 for the one on +X.
        helicopter._shootables = [ChinGun(turret), Launcher(root, helicopter, side: -1f), Launcher(root, helicopter, side: 1f)];
        return Complete(root, helicopter);
    }

    /// <summary>Its room takes in the whole circle of the blades, which could not start to turn beside a wall.</summary>
    private static SceneObject Complete(SceneObject root, Helicopter helicopter)
    {
        VehicleTemplate.Complete(root, helicopter).WithAutopilot();
        helicopter.Bounds = helicopter.Bounds.Including(HelicopterModels.Hub + Vector3.Forward * HelicopterModels.RotorRadius);
        return helicopter.SceneObject;
    }

    /// <summary>All that flies, without the seat, the views and the entity.</summary>
    public static SceneObject Machine(string name, Func<Shape> model)
    {
        // The root must have its body before the rotors are added, since their joints look for one
        // on the parent.
        SceneObject root = VehicleTemplate.Root(name, Mass);
        root.AddModel("Model", model).AddBlobShadows(HelicopterModels.Bulk);
        HelicopterModels.Solids().AddSolidsTo(root);
        Rotors.AddMain(root);
        Rotors.AddTail(root);

        // The rotors hang on the body, so they must balance about its centre or it would creep in a hover.
        Body body = root.Require<Body>();
        // Puts the centre straight below the rotors' common centre of mass. The tail's share is
        // 0.4 / 5.4, about 0.074, so its hub at (0.3, -5.1) in X and Z gives roughly (0.022,
        // -0.378), at a height of 1. It follows the rotor masses and TailHub by itself.
        body.CenterOfMass = V(HelicopterModels.TailHub.X, 0, HelicopterModels.TailHub.Z) * Rotors.TailShareOfMass + Vector3.Up;
        (body.LinearDamping, body.AngularDamping) = (0.75f, 3.8f);
        root.Add<KeyboardHeliInput>();
        AddFlight(root);
        return root;
    }

    /// <summary>
    /// The loop plays from the start, but at pitch 0, so nothing is heard until the pitch is
    /// raised.
    /// </summary>
    public static SoundSource AddEngineSound(SceneObject root) => root.AddChild("Engine").Add(
        new SoundSource { Clip = FlyingSounds.Rotor, Loops = true, PlaysWhenEnabled = true, Pitch = 0f, NearDistance = 10f });

    /// <summary>
    /// The null-forgiving lookups rely on Machine having added both rotors; without one, the
    /// helicopter would be given a null.
    /// </summary>
    private static (SceneObject, Helicopter) Airframe(string name, Func<Shape> model, AimTargetTag role)
    {
        SceneObject root = Machine(name, model);
        (HeliMainRotor main, HeliTailRotor tail) = (root.GetInChildren<HeliMainRotor>()!, root.GetInChildren<HeliTailRotor>()!);
        var helicopter = new Helicopter
        {
            _driverSetup = Seating.AddTo(root),
            _tags = AimTargetTag.Vehicle | AimTargetTag.Aircraft | role,
            MainRotorController = main,
            SubRotorController = tail,
            HeliInput = root.Require<KeyboardHeliInput>(),
            HelicopterController = root.Require<HeliController>(),
            HelicopterSound = AddEngineSound(root),
            TPVCamera = VehicleTemplate.ChaseCamera(root, distance: 14f, height: 4.8f, pitch: 14f),
            FPVCamera = VehicleTemplate.CockpitCamera(root, Seating.Eye, pitch: 8f),
        };
        // An explosion throws off both rotors. The lambdas are static and capture nothing, so the
        // rotor reaches them as Wire's argument.
        helicopter._actionAfterExplosion
            .Wire(main, static rotor => rotor.Detach(DetachType.Explode))
            .Wire(tail, static rotor => rotor.Detach(DetachType.Explode));
        VehicleParts.AddFuel(helicopter, root, V(0, 1.6f, -0.5f), blastRadius: 8f);
        return (root, helicopter);
    }

    /// <summary>
    /// The initialiser runs from top to bottom before the controller itself is added, so its parts
    /// are on the root first, and both input components precede the InputController.
    /// </summary>
    private static HeliController AddFlight(SceneObject root)
    {
        root.Add<XboxHeliInput>();
        // The rotor speed is the same constant that the blur takes as its maximum, so blades and
        // blur reach full speed together.
        return root.Add(new HeliController
        {
            _inputController = root.Add<InputController>(),
            _engines = [root.Add(new HeliEngine { PowerDelay = 3f })],
            _rotorController = root.Add(new HeliRotorController { rotationSpeed = Rotors.FullSpeed }),
            _helicopterCharacteristics = root.Add(new HelicopterCharacteristics
            {
                MaxLiftForce = 0.6f,
                TailForce = 4.5f,
                CyclicForce = 2f,
                CyclicForceMultiplier = 20f * Mass,
                AutoLevelForce = 6.5f,
                Compensation = 0.056f,
            }),
        });
    }

    /// <summary>
    /// The muzzle at 0.95 lies just past the barrels' ends at 0.875, so the flash does not start
    /// inside them.
    /// </summary>
    private static RangeWeapon ChinGun(SceneObject turret) =>
        ChinGunDesign.Arm(turret.AddChild("Chin gun").Add(new RangeWeapon()), turret.AddChild("Muzzle", V(0, 0, 0.95f)));

    private static RangeWeapon Launcher(SceneObject root, Helicopter helicopter, float side)
    {
        // Only X is multiplied by the side, so -1 gives (-1.45, 0.95, 0.7), the mirror of the
        // modelled pod.
        SceneObject pod = root.AddChild("Missile pod", HelicopterModels.PodMouth * V(side, 1, 1));
        RangeWeapon launcher = PodDesign.Arm(pod.Add(new RangeWeapon()), pod.AddChild("Muzzle", V(0, 0, 0.4f)));
        // Creates the homing missile after a shot, and needs the helicopter that fired it.
        launcher.Reactors.Add(new CreateHomingProjectileFromHelicopterAfterShot
        {
            _projectileTemplate = Missiles.Rocket,
            _helicopter = helicopter,
        });
        return launcher;
    }
}
