/*
 * Hangs the bodywork on a car's root and wires it to what reacts to damage. AddBodywork calls
 * AddPanels for hull, engine, windows, doors, lamps, bonnet and bumpers, then adds a light bar if
 * the design has one. AddDeformer and AddCore come last, because AddCore gathers the parts that it
 * finds under the root. Bolted and hinged panels both start in AddBoxedPart, which gives them a
 * mesh, a box collider and a metal surface. Panel shapes are modelled in the car's own
 * coordinates, so hinges and collider centres are too.
 */
namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Shapes;
using Capabilities = Game.InteractiveSystem;

// The parts that dent, break and fall off.
internal partial class CarBuilder
{
    protected const float DoorSwing = 62f;
    protected const float PanelMass = 14f;

    /// <summary>
    /// The weight falls steeply, from 1 at no distance to 0.2 a quarter of the way along and 0.01
    /// at the end, so a hit leaves a local dent and hardly moves the rest.
    /// </summary>
    protected static readonly Curve DentFalloff = Curve.Linear((0f, 1f), (0.08f, 0.65f), (0.25f, 0.2f), (0.5f, 0.04f), (1f, 0.01f));
    /// <summary>
    /// The lower of two frictions counts, so against a surface of 0.8 a panel slides at 0.3, and
    /// against one of 0.1 at 0.1.
    /// </summary>
    private static readonly PhysicsMaterial Paintwork = new() { AssetName = "Paintwork", Friction = 0.3f, FrictionMix = MixRule.Minimum };

    /// <summary>
    /// Made when a part first asks and then kept, so bumpers, doors and windows of one car share a
    /// single source.
    /// </summary>
    protected SoundSource PartSounds => field ??= _root.AddChild("Part sounds").Add(new SoundSource { NearDistance = 8f });

    private void AddBodywork(CarController kit, CarSFX sounds, List<Transform> rigid)
    {
        AddPanels(kit);
        if (design.HasLightbar)
            kit.Lightbar = AddLightbar(AddBolted("Light bar", body.Lightbar));

        // A damageable part that is added under the root after this call is missing from the
        // core's lists.
        AddCore(AddDeformer(rigid), sounds);
    }

    protected void AddPanels(CarController kit)
    {
        AddHullAndEngine(kit);
        foreach ((string name, Shape pane) in body.FixedWindows())
            AddWindow(_root, name, () => pane);

        AddSide(-1f, "Left");
        AddSide(1f, "Right");
        // Hinged on the centre line at the front of the cabin. The negative swing gives limits of
        // -62 to 0 degrees. AddHinged has already set a door's health of 0.6, which is replaced by
        // 0.8 here.
        AddHinged("Bonnet", body.Bonnet, _lines.Belt(_lines.Cabin.Front) with { X = 0f }, Vector3.Right, -DoorSwing).Health =
            Toughness.Bonnet;
        AddBumper("Front bumper", _lines.Nose);
        AddBumper("Rear bumper", _lines.Tail);
        if (design.Ornament is { } ornament)
            AddBolted("Ornament", () => ornament(_lines));
    }

    protected void AddHullAndEngine(CarController kit)
    {
        _root.AddChild("Hull").Add(new MeshCollider { Mesh = body.Kept("Hull", body.Hull).Mesh, IsConvex = true, Material = Paintwork });
        (body.RoofSolid() + design.ExtraSolids(_lines)).AddSolidsTo(_root);
        kit.EngineDamageableObject = AddPart(_root, "Engine", body.Engine)
            .Add(new DamageableObject { Health = Toughness.Engine, MaxDamage = Toughness.MostOffTheEngine });
    }

    /// <summary>
    /// A side of -1 is left and 1 is right. It mirrors the hinge and turns the swing round, +62
    /// degrees for the left door and -62 for the right, so the two open as mirror images.
    /// </summary>
    private void AddSide(float side, string name)
    {
        Vector3 hinge = V(side * _lines.HalfWidth, CentreHeight, _lines.DoorFront);
        Capabilities.PhysicalDoor door = AddHinged($"{name} door", () => body.Door(side), hinge, Vector3.Up, -side * DoorSwing);
        // A child of the door and not of the root, so the pane moves with the door.
        AddWindow(door.SceneObject, $"{name} door window", () => body.DoorWindow(side));

        FitDoorSolid(door.SceneObject, side);
        AddLamps(side, name);
    }

    // The box of the whole model would take in the mirror.
    protected void FitDoorSolid(SceneObject door, float side)
    {
        (float top, float bottom) = (_lines.DeckAt(_lines.DoorFront), _lines.Sill + 0.12f);
        // This is the box that AddBoxedPart put on the door, so the door must be built before it
        // can be fitted.
        BoxCollider solid = door.GetInChildren<BoxCollider>()!;
        // The slab is 0.12 thick and centred 0.06 inside the car's half width, so its outer face
        // is flush with the side: a half width of 0.9 gives 0.78 to 0.9. Position and length along
        // the car stay as the model's bounds set them.
        solid.Center = V(side * (_lines.HalfWidth - 0.06f), (top + bottom) / 2f, solid.Center.Z);
        solid.Size = V(0.12f, top - bottom, solid.Size.Z);
    }

    protected void AddLamps(float side, string name)
    {
        foreach ((string lampName, CarLightType type, Vector3 place, Shape glass) in body.Lamps(side))
        {
            SceneObject lamp = _root.AddChild($"{name} {lampName}", place);
            MeshVisual visual = body.Kept(lampName, () => glass).AddTo(lamp);
            visual.Material = CarGlass.UnlitLamp;
            visual.CastsShadows = false;
            lamp.Add(new LightObject
            {
                CarLightType = type,
                OnLightMaterial = Finishes.Glow,
                EnableOnStart = type == CarLightType.Main,
                SoundShardsType = GlassShardsType.Easy,
                Health = Toughness.Lamp,
            });
        }
    }

    private void AddBumper(string name, float end) => FitBumperSolid(AddBolted(name, () => body.Bumper(end)).SceneObject);

    protected void FitBumperSolid(SceneObject bumper)
    {
        const float Height = 0.1f;
        BoxCollider solid = bumper.Require<BoxCollider>();
        // Width and depth stay those of the model. Only the height shrinks, to a strip reaching
        // 0.05 above and below this level.
        solid.Center = solid.Center with { Y = _lines.Sill + CarBody.EndClearance };
        solid.Size = solid.Size with { Y = Height };
    }

    /// <summary>
    /// The collider comes from the bounds of the mesh, so the mesh must be there first. The part
    /// itself sits at the root's origin, which is why the centre has to be copied as well as the
    /// size.
    /// </summary>
    protected SceneObject AddBoxedPart(string name, Func<Shape> shape)
    {
        SceneObject part = AddPart(_root, name, shape);
        Bounds box = part.Require<MeshVisual>().Mesh!.Bounds;
        part.Add(new BoxCollider { Center = box.Center, Size = box.Size, Material = Paintwork });
        part.Add(new ImpactSurface { Surface = Surfaces.Metal });
        return part;
    }

    private PhysicalBumper AddBolted(string name, Func<Shape> shape) => AddBoxedPart(name, shape).Add(new PhysicalBumper
    {
        Health = Toughness.Bumper,
        _detachSource = PartSounds,
        _detachClip = ImpactSounds.Metal[0],
    });

    /// <summary>
    /// The sign of swing picks the side of the closed position on which the panel moves: 62 gives
    /// limits of 0 to 62, and -62 gives -62 to 0. The panel needs its own Body before the joint is
    /// added, and the root must already have one, as the joint ties the two together.
    /// </summary>
    protected Capabilities.PhysicalDoor AddHinged(string name, Func<Shape> shape, Vector3 hinge, Vector3 axis, float swing)
    {
        SceneObject panel = AddBoxedPart(name, shape);
        panel.Add(new Body { Mass = PanelMass, Interpolates = true, MaxDepenetrationSpeed = 3f });
        return panel.Add(new Capabilities.PhysicalDoor
        {
            _joint = panel.Add(new AxisJoint(AxisFreedom.Locked)
            {
                ConnectedBody = _root.Require<Body>(),
                Anchor = hinge,
                Axis = axis,
                SecondAxis = Vector3.Forward,
                MinTwist = new AxisLimit(MathF.Min(swing, 0f)),
                MaxTwist = new AxisLimit(MathF.Max(swing, 0f)),
                TwistDrive = new AxisDrive(Spring: 500f, Damper: 60f),
                BreakForce = 24_000f,
            }),
            _openAngles = axis * swing,
            _breakForce = 9f,
            _doorSource = PartSounds,
            _openClip = CarSounds.DoorOpen,
            _closeClip = CarSounds.DoorShut,
            _detachClip = ImpactSounds.Metal[1],
            Health = Toughness.Door,
        });
    }

    private void AddWindow(SceneObject parent, string name, Func<Shape> pane)
    {
        SceneObject window = AddPart(parent, name, pane);
        MeshVisual glass = window.Require<MeshVisual>();
        glass.CastsShadows = false;
        window.Add(new ImpactSurface { Surface = Surfaces.Glass });
        window.Add(new DamageableGlass
        {
            _glassRenderer = glass,
            _meshCollider = window.Add(new MeshCollider { Mesh = glass.Mesh, IsConvex = true }),
            _damageSender = window.Add<DamageSender>(),
            _damageStates = CarGlass.Stages,
            _glassSource = PartSounds,
            _destroyGlassClips = ImpactSounds.Shatter,
            _destroyGlassParticles = AddShards(window),
            Health = Toughness.Window,
        });
    }

    protected static ParticleEmitter AddShards(SceneObject window)
    {
        Bounds pane = window.Require<MeshVisual>().Mesh!.Bounds;
        // The emitter takes the size of the pane, so chips start all over the glass and not at one
        // point. It doesn't play when enabled, as it has to wait for the glass to break.
        ParticleEmitter shards = ParticleEffects.Chips(Palette.Sky.Lighter(0.6f), count: 40, size: 0.07f, speed: 3f);
        (shards.Shape, shards.BoxSize, shards.PlaysWhenEnabled) = (EmitterShape.Box, pane.Size, false);
        return window.AddChild("Shards", pane.Center).Add(shards);
    }

    protected static CarLightbarParticles AddLightbar(DamageableObject bar)
    {
        (ParticleEmitter red, ParticleEmitter blue) = AddBeacons(bar.SceneObject);
        return bar.SceneObject.Add(new CarLightbarParticles
        {
            _detachable = bar,
            _redSignals = [red],
            _blueSignals = [blue],
            _audioSource = bar.SceneObject.Add(new SoundSource { Loops = true, NearDistance = 12f, FarDistance = 250f }),
            _sirenClip = CarSounds.Siren,
        });
    }

    protected static (ParticleEmitter Red, ParticleEmitter Blue) AddBeacons(SceneObject bar)
    {
        // The bar's origin is the car's, so its middle has to be read from the box collider. Red
        // sits 0.32 to the negative side of it and blue 0.32 to the positive.
        Vector3 middle = bar.Require<BoxCollider>().Center;
        return (Beacon(bar, middle + V(-0.32f, 0.05f, 0f), new Color(1f, 0.1f, 0.05f)),
            Beacon(bar, middle + V(0.32f, 0.05f, 0f), new Color(0.1f, 0.3f, 1f)));
    }

    /// <summary>
    /// The deformer leaves alone the meshes and colliders under the transforms in rigid; Build
    /// passes the wheels and the steering wheel.
    /// </summary>
    protected VehicleDeformer AddDeformer(List<Transform> rigid)
    {
        VehicleDeformer deformer = _root.Add(new VehicleDeformer
        {
            Center = _root.AddChild("Center", Vector3.Up * CentreHeight).Transform,
            MaxDeformRadiusInMaxMag = 4.6f,
            DeformMultiplier = 1.3f,
            DamageDistanceCurve = DentFalloff,
            DeformCooldown = 0.015f,
            NoiseSize = 5,
            IgnoreFindInChildsMeshesAndColliders = rigid,
        });
        _root.Add(new DeformationAudio
        {
            _vehicleDeformer = deformer,
            _crashSource = _root.AddChild("Crash").Add(new SoundSource { NearDistance = 10f }),
            _collisionDamageClips = CarSounds.LightCrashes,
            _mediumCollisionDamageClips = CarSounds.MediumCrashes,
            _strongeCollisionDamageClips = CarSounds.HeavyCrashes,
            _squeezeDamageClips = CarSounds.Creaks,
            _minDamageMagnitude = 3f,
            _minCollisionStayDamageMagnitude = 5f,
            _mediumCollisionDamageMagnitude = 8f,
            _strongCollisionDamageMagnitude = 17f,
            _delayRange = new Vector2(0.15f, 0.3f),
            pitchRange = new Vector2(0.85f, 1.15f),
        });
        return deformer;
    }

    protected void AddCore(VehicleDeformer deformer, CarSFX sounds)
    {
        SceneObject core = _root.AddChild("Core", Vector3.Up * CentreHeight);
        ParticleEmitter fire = ParticleEffects.Fire.Instantiate(core.Transform);
        fire.Transform.LocalPosition = Vector3.Up * 0.3f;
        // Each layer burns once for the same 12 seconds that Build gives the crackle, so flames
        // and sound last equally long.
        fire.GetAllInChildren<ParticleEmitter>().ForEach(layer => (layer.Loops, layer.Duration, layer.Radius) = (false, BurnsFor, 0.6f));
        // Bumpers and doors are damageable objects too, so the first query leaves them out and
        // each part lands in one list. The bonnet counts as a door. The queries run before the
        // core is added, so it can't find itself.
        core.Add(new DamageableCore
        {
            _damageableObjects =
                [.. _root.GetAllInChildren<DamageableObject>().Where(part => part is not (PhysicalBumper or Capabilities.PhysicalDoor))],
            _physicalDoors = [.. _root.GetAllInChildren<Capabilities.PhysicalDoor>()],
            _physicalBumpers = [.. _root.GetAllInChildren<PhysicalBumper>()],
            _deformer = deformer,
            _vehicleController = sounds,
            _explosioParticles = fire,
            _explosionSource = core.Add(new SoundSource { Clip = CarSounds.HeavyCrashes[0], NearDistance = 12f }),
            Health = Toughness.Core,
        });
        core.Add<ExplodesWithCore>();
    }

    /// <summary>The health of each part. Running into a wall at 25 m/s takes about 2 from what is right at the front.</summary>
    protected static class Toughness
    {
        public const float Lamp = 0.8f;
        public const float Window = 0.25f;
        public const float Bonnet = 0.8f;
        public const float Bumper = 1.6f;
        public const float Door = 0.6f;
        public const float Wheel = 5.5f;
        public const float MostOffAWheel = 1.5f;
        public const float Engine = 12f;
        public const float MostOffTheEngine = 1.4f;
        public const float Core = 25f;
    }
}
