/*
 * Assembles two flyable vehicles, Gunship and Bomber, and the weapons and moving parts they carry.
 * Each method first gets a finished airframe, adds seat, views and weapons to its root, and then
 * passes the root to OlderVehicleTemplate.Complete, which yields the entity. The bomber's two
 * launchers and its boarding step are all Chassis parts that go through Animate and share one
 * motion controller. That controller moves a part by its name, so a hinge needs a child called by
 * FlapName. The bomb and rocket templates are built on first use and then shared.
 */
namespace Tarnwick.Data.Older;

using Core.Systems.InteractableSystem;
using Game.WeaponSystem;
using HelicopterPhysics.Gameplay;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using Aircraft = Game.Older.Aircraft;
using Chassis = Game.Older.Chassis;
using Helicopter = Game.Older.Helicopter;
using InteractableObject = Game.InteractiveSystem.InteractableObject;

/// <summary>The templates of the older game's armed helicopter and aeroplane.</summary>
internal static class OlderAircraft
{
    private const string FlapName = "Flap";
    private const float SwingSeconds = 0.6f;

    /// <summary>
    /// Built on the first read and kept in the property's own backing field, so later bombers get
    /// the same template.
    /// </summary>
    private static SceneObject Bomb => field ??= Template.Build(BuildBomb);

    /// <summary>Quicker than anything that carries it.</summary>
    private static SceneObject Rocket => field ??= Template.Build(() => Droppable(Missiles.Powered(
        "Rocket", LauncherModels.Rocket(), new Blast(6f), new HomingProjectile { MovementSpeed = 90f, LifeDuration = 4f }).Root));

    /// <summary>Lets a part called <see cref="FlapName"/> swing down about its x axis.</summary>
    private static MotionController Swinging => field ??= new MotionController(new MotionLayer(
        Swing("Shut", 0f, 0f), Swing(Chassis.OpenState, 0f, -80f), Swing(Chassis.CloseState, -80f, 0f)));

    /// <summary>
    /// Expects Helicopters.Machine to have put both rotors, the keyboard input and the flight
    /// controller on the machine, since they are looked up here and not created. The rotors are
    /// also listed as objects to be destroyed along with the helicopter.
    /// </summary>
    public static InteractableObject Gunship(string name)
    {
        SceneObject root = Helicopters.Machine(name, HelicopterModels.Armed);
        (HeliMainRotor main, HeliTailRotor tail) = (root.GetInChildren<HeliMainRotor>()!, root.GetInChildren<HeliTailRotor>()!);
        var helicopter = new Helicopter
        {
            DriverData = OlderVehicleTemplate.AddSeat(root, Helicopters.Seating, out Transform exit),
            _driverOutPosition = exit,
            _destroyWithSelfObjects = [main.SceneObject, tail.SceneObject],
            MainRotorController = main,
            SubRotorController = tail,
            HeliInput = root.Require<KeyboardHeliInput>(),
            HelicopterController = root.Require<HeliController>(),
            HelicopterSound = Helicopters.AddEngineSound(root),
            TPPSetup = OlderVehicleTemplate.Chase(root, distance: 14f, height: 3.2f),
            FPPSetup = OlderVehicleTemplate.Cockpit(root, Helicopters.Seating.Eye),
        };
        // The turret is a kind of static gun, so one array holds both. The guns are built before
        // Complete runs and attached to the entity that it returns.
        VehicleStaticGun[] guns = [ChinTurret(root), RocketPod(root)];
        return OlderVehicleTemplate.Complete(root, helicopter).With(guns);
    }

    /// <summary>
    /// The order matters: launchers and step are built on the bare root, Complete turns the root
    /// into an entity, and only then can the launchers, the wreck and the toggle be tied to that
    /// entity.
    /// </summary>
    public static InteractableObject Bomber(string name)
    {
        AeroplaneBuilder plane = Aeroplanes.PropellerAirframe(name);
        SceneObject root = plane.Root;
        // Takes over the centre of mass that the airframe's body already has, so it must come
        // after the airframe is built.
        root.Add(new CenterOfMass { _centerOfMass = root.Require<Body>().CenterOfMass });
        var aircraft = new Aircraft
        {
            DriverData = OlderVehicleTemplate.AddSeat(root, Aeroplanes.PropellerSeat, out Transform exit),
            _driverOutPosition = exit,
            AircraftController = plane.Flight,
            TPPSetup = OlderVehicleTemplate.Chase(root, distance: 12f, height: 2.2f, followSpeed: 4f),
            FPPSetup = OlderVehicleTemplate.Cockpit(root, Aeroplanes.PropellerSeat.Eye + V(0, 0.12f, 0)),
        };
        // The engine's sound and the propeller are switched off by the flight controller after an
        // explosion. The propeller is found by name, so renaming that part in the airframe breaks
        // this line.
        plane.Flight.deactivateAfterExplosion = [plane.Flight.EngineAS!.SceneObject, root.Transform.Find("Propeller")!.SceneObject];
        BombLauncher[] launchers = [BombBay(root), RocketRails(root)];
        DeviceSwitch step = AddBoardingStep(root);

        InteractableObject entity = OlderVehicleTemplate.Complete(root, aircraft).With(launchers);
        // Launcher cannot set this field, because the entity does not exist until Complete has
        // returned.
        Array.ForEach(launchers, launcher => launcher._rootInteractable = entity);
        // The aeroplane has no damageable core here, so the overload without one is used and the
        // wreck is tied to the flight controller instead.
        OlderVehicleTemplate.AddWreck(entity, blastRadius: 9f)._flightModel = plane.Flight;
        return entity.Offering(new ToggleAction { _toggle = step });
    }

    /// <summary>
    /// Nests gun under mount and muzzle under gun. Turning the mount sideways carries the gun
    /// along, and raising the gun carries the muzzle, so shots follow both movements. The sight
    /// hangs on the root and not on the gun.
    /// </summary>
    private static VehicleTurret ChinTurret(SceneObject root)
    {
        SceneObject mount = root.AddChild("Chin turret", V(0, 0.5f, 2.45f));
        SceneObject gun = mount.AddModel("Gun", HelicopterModels.ChinGun);
        SceneObject muzzle = gun.AddChild("Muzzle", V(0, 0, 0.95f));
        return new VehicleTurret
        {
            _shotLayerMask = GameLayers.Shots,
            ShotPosition = muzzle.Transform,
            FirearmParameters = { Firerate = Helicopters.ChinGunDesign.ShotsAMinute },
            ObserveSetup = new ObserveSetup(ObserveMode.FPP, root.AddChild("Gun sight", V(0, 0.85f, 2.95f)).Transform),
            UIShotButtonViewType = UIShotButtonViewType.Bullets,
            Reactors = [new ShotRelay { Reactors = Helicopters.ChinGunDesign.ReactorsAt(muzzle) }],
            VehicleRoot = root.Transform,
            TurretHorizontalRoot = mount.Transform,
            TurretVerticalRoot = gun.Transform,
            HorizontalRotateSpeed = 12f,
            VerticalRotateSpeed = 12f,
        };
    }

    /// <summary>
    /// The fire rate counts shots a minute, as the chin gun's does, so 70 leaves about 0.86 seconds
    /// between rockets. The launch reactor is listed after the pod's own effects, and the muzzle
    /// sits 0.6 ahead of the pod's mouth.
    /// </summary>
    private static VehicleStaticGun RocketPod(SceneObject root)
    {
        SceneObject muzzle = root.AddChild("Pod muzzle", HelicopterModels.PodMouth + Vector3.Forward * 0.6f);
        var launch = new CreateProjectileAfterShot { _projectileTemplate = Rocket };
        return new VehicleStaticGun
        {
            ShotPosition = muzzle.Transform,
            FirearmParameters = { Firerate = 70f },
            ShotOnce = true,
            ObserveSetup = FixedSight(root, HelicopterModels.PodMouth + V(0, 0.55f, -0.6f), pitch: 0f),
            UIShotButtonViewType = UIShotButtonViewType.Rocket,
            Reactors = [new ShotRelay { Reactors = [.. Helicopters.PodDesign.ReactorsAt(muzzle), launch] }],
        };
    }

    /// <summary>
    /// A first-person view fixed to the airframe with its rotation locked, so the player aims by
    /// steering the whole machine. Pitch is in degrees.
    /// </summary>
    private static ObserveSetup FixedSight(SceneObject root, Vector3 place, float pitch) =>
        new(ObserveMode.FPP, root.AddChild("Sight", place, Quaternion.FromAngles(pitch, 0f, 0f)).Transform) { RotationLocked = true };

    private static BombLauncher BombBay(SceneObject root)
    {
        SceneObject bay = root.AddChild("Bomb bay", V(0, 0.86f, -0.3f));
        bay.AddModel("Rack", () => Box(0.74f, 0.16f, 1.15f, 0.04f).At(0, 0.08f, 0.55f).Matte(Charcoal));
        // The door is modelled from z -1.1 to 0, so its pivot is on one edge and not in its
        // middle. Moving it by 1.1 puts that edge at the front of the bay, and the door then
        // covers z 0 to 1.1.
        bay.AddModel(FlapName, () => Box(0.72f, 0.03f, 1.1f).At(0, -0.02f, -0.55f).Gloss(Yellow)).Transform.LocalPosition = V(0, 0, 1.1f);
        ObserveSetup sight = FixedSight(root, V(0, 0.6f, 1.1f), pitch: 45f);
        return Launcher(bay, Bomb, V(0.3f, -0.2f, 0.3f), UIShotButtonViewType.Bomb, sight);
    }

    private static BombLauncher RocketRails(SceneObject root)
    {
        SceneObject rails = root.AddChild("Rocket pods", V(0, 0.82f, 0.75f));
        rails.AddModel("Pods", () =>
            (Cylinder(0.13f, 1.1f).AlongZ().Gloss(Olive) + Box(0.05f, 0.25f, 0.6f).At(0, 0.2f, 0).Metal(Gunmetal))
            .At(2.2f, 0.13f, -0.55f).MirrorX());
        // The pods are 1.1 long and centred on z -0.55, so their mouths are at z 0. The half turn
        // takes the caps to z -0.02, and the offset of 0.04 brings them to 0.02, just in front of
        // the mouths.
        rails.AddModel(FlapName, () => Cylinder(0.135f, 0.03f).AlongZ().At(2.2f, 0.13f, 0.02f).MirrorX().Gloss(Red).Yaw(180))
            .Transform.LocalPosition = V(0, 0, 0.04f);
        return Launcher(rails, Rocket, V(2.2f, 0.13f, 0.6f), UIShotButtonViewType.Rocket, FixedSight(root, V(0, 2.3f, 0.2f), pitch: 0f));
    }

    /// <summary>
    /// Only the right-hand drop point is given, and the left one mirrors it: (0.3, -0.2, 0.3) gives
    /// (-0.3, -0.2, 0.3). The bay must be a direct child of the object with the Body, because the
    /// body is read from its parent.
    /// </summary>
    private static BombLauncher Launcher(SceneObject bay, SceneObject load, Vector3 right, UIShotButtonViewType kind, ObserveSetup sight) =>
        Animate(bay, new BombLauncher
        {
            _rootRB = bay.Transform.Parent!.Require<Body>(),
            _leftBombRoot = bay.AddChild("Left", right with { X = -right.X }).Transform,
            _rightBombRoot = bay.AddChild("Right", right).Transform,
            _bombTemplate = load,
            UIShotButtonViewType = kind,
            ObserveSetup = sight,
        });

    /// <summary>A short ladder that lies along the fuselage until it is let down.</summary>
    private static DeviceSwitch AddBoardingStep(SceneObject root)
    {
        SceneObject hinge = root.AddChild("Boarding step", V(-0.5f, 1.15f, -0.85f));
        hinge.AddModel(FlapName, () => (Rod(V(0, 0, 0), V(0, 0, -0.85f), 0.02f)
            + Rod(V(0, 0, -0.55f), V(-0.22f, 0, -0.55f), 0.018f).Row(3, 0, 0, 0.27f)).Metal(Steel));
        Chassis ladder = Animate(hinge, new Chassis());
        // The switch sits on the root and only passes its two states on: on opens the ladder, off
        // closes it. The bomber's toggle action works the switch and does not touch the ladder
        // itself.
        DeviceSwitch lever = root.Add<DeviceSwitch>();
        lever._switchedOn.Wire(ladder, static part => part.Open());
        lever._switchedOff.Wire(ladder, static part => part.Close());
        return lever;
    }

    /// <summary>
    /// Gives a part its animator, sound source and clips, and adds it to the hinge last, when those
    /// fields are filled. The generic type lets a caller get back the same kind of part that it
    /// passed in.
    /// </summary>
    private static T Animate<T>(SceneObject hinge, T part) where T : Chassis
    {
        part._animator = hinge.Add(new RigAnimator { Controller = Swinging });
        part._audioSource = hinge.Add(new SoundSource { NearDistance = 12f });
        (part._openClip, part._closeClip) = (FlyingSounds.Servo, CarSounds.DoorShut);
        return hinge.Add(part);
    }

    /// <summary>
    /// One state with one clip of two keys, the flap's rotation in degrees at the start and at the
    /// end. Equal angles hold it still, as the shut state does with 0 and 0. State and clip share
    /// the name, which must match the Chassis constants for opening and closing.
    /// </summary>
    private static MotionState Swing(string name, float from, float to) => new(name, new MotionClip(name, SwingSeconds,
        new BoneTrack(FlapName) { Rotations = [Quaternion.Around(Vector3.Right, from), Quaternion.Around(Vector3.Right, to)] }));

    private static SceneObject BuildBomb()
    {
        var root = new SceneObject("Bomb") { Layer = Layers.PhysicalObject };
        root.Add(new Body { Mass = 50f, LinearDamping = 0.15f, IsContinuous = true, Interpolates = true });
        root.Add(new SphereCollider { Radius = 0.15f });
        Shape casing = Capsule(0.14f, 0.7f).Gloss(Olive) + Cylinder(0.145f, 0.06f).At(0, 0.15f, 0).Gloss(Yellow)
            + Box(0.36f, 0.24f, 0.015f).At(0, -0.38f, 0).Around(4).Matte(Charcoal);
        // The casing is modelled upright along y, with its fins at the lower end, and is then laid
        // along z.
        casing.Rotate(90, 0, 0).AddAsChild(root, EntityTemplate.ModelName);
        new Blast(10f) { Push = 16f }.AddTo(root);
        root.Add(new Game.ExplosionSystem.ExplodeWhenCollide());
        return Droppable(root);
    }

    /// <summary>A launcher needs to know the colliders, to let them pass through its carrier.</summary>
    private static SceneObject Droppable(SceneObject load)
    {
        // The container has to exist and know its colliders before the entity looks for
        // containers. The load must therefore have its colliders and its InteractableObject before
        // it gets here.
        load.Add<Game.InteractiveSystem.CollidersContainer>().TryFindColliders();
        load.Require<InteractableObject>().TryFindCollidersContainers();
        return load;
    }
}
