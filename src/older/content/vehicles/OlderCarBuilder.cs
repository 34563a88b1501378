/*
 * Turns a car design into a drivable entity with doors, damage and, for designs with a lightbar, a
 * siren. BuildOlder calls the inherited steps that fill _root, then has OlderVehicle gather the
 * finished parts into one Vehicle, and Complete makes the entity from both. Several parts are
 * found again by name or type under _root, so all of them must be added before OlderVehicle runs.
 */
namespace Tarnwick.Data.Vehicles;

using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The same car as an entity of the older game.</summary>
internal sealed class OlderCarBuilder(CarDesign design, CarBody body) : CarBuilder(design, body)
{
    /// <summary>The change of speed in one blow, in metres a second, that throws the driver out.</summary>
    private const float KnockOutSpeed = 13f;

    public InteractableObject BuildOlder()
    {
        (CarController kit, Transform wheels, Transform steeringWheel) = AddChassis();
        // The lid is hinged on the car's middle line, at the belt height of the cabin's rear end.
        // It comes before the siren, which mounts a second set of lamps on it.
        PhysicalDoor boot =
            AddHinged("Boot lid", Bodywork.BootLid, _lines.Belt(_lines.Cabin.Rear) with { X = 0f }, Vector3.Right, DoorSwing);
        Siren? siren = Design.HasLightbar ? AddSiren(boot) : null;
        AddPanels(kit);
        // The wheels and the steering wheel are passed to the deformer as rigid, so that crashes
        // do not bend them.
        AddCore(AddDeformer(rigid: [wheels, steeringWheel]), AddSounds(_root, Design.EngineSound));
        // Read back from the tree, so AddCore must have run by now.
        DamageableCore core = _root.GetInChildren<DamageableCore>()!;

        InteractableObject car = OlderVehicleTemplate.Complete(_root, OlderVehicle(kit, core, Seating(steeringWheel)))
            .With(_root.GetAllInChildren<PhysicalDoor>())
            .Offering(
                new OpenVehicleDoorAction { _physicalDoor = Part<PhysicalDoor>("Left door") },
                new OpenVehicleHoodAction { _physicalDoor = Part<PhysicalDoor>("Bonnet") },
                new OpenVehicleTrunkAction { _physicalDoor = boot });
        OlderVehicleTemplate.AddWreck(car, core, blastRadius: 7f);
        // The siren and the action that works it are offered only when the design has a lightbar.
        return siren is null ? car : car.With(siren).Offering(new SirenAction { _siren = siren });
    }

    /// <summary>
    /// Finds a part by the exact name it was added under. A missing part or component is a build
    /// error and not a case that callers handle.
    /// </summary>
    private T Part<T>(string name) where T : Component => _root.Transform.Find(name)!.Require<T>();

    /// <summary>
    /// Collects what the driver, the views and the damage need. The force that knocks the driver
    /// out grows with the car's mass: 1200 kg times 13 gives 15600, so light and heavy cars throw
    /// him out at the same change of speed. The list of objects destroyed with the car holds the
    /// damageable parts present at this moment.
    /// </summary>
    private Vehicle OlderVehicle(CarController kit, DamageableCore core, Seating seating)
    {
        WheeledDrive drive = _root.Add(new WheeledDrive { _car = kit });
        ObserveSetup cockpit = OlderVehicleTemplate.Cockpit(_root, seating.Eye);

        // No control switches a car's view.
        cockpit.Blocked = true;
        return new Vehicle
        {
            DriverData = OlderVehicleTemplate.AddSeat(_root, seating, out Transform exit),
            _driverOutPosition = exit,
            _vehicleController = drive,
            _collisionObserver = OlderVehicleTemplate.AddCrashObserver(_root),
            _damageableCore = core,
            _destroyWithSelfObjects = [.. _root.GetAllInChildren<DamageableObject>().Select(part => part.SceneObject)],
            ForwardGlass = Part<DamageableGlass>("Windscreen"),
            WheelsRotateSmooth = 10f,
            KnockOutForce = Design.Mass * KnockOutSpeed,
            TPPSetup = OlderVehicleTemplate.Chase(_root, distance: 4f + _lines.Nose, height: _lines.Roof + 0.3f),
            FPPSetup = cockpit,
            Reactors =
            [
                new PlayDriverAudio { _doorSource = PartSounds, _doorOpenClip = CarSounds.DoorOpen, _doorCloseClip = CarSounds.DoorShut },
            ],
        };
    }

    private Siren AddSiren(PhysicalDoor boot)
    {
        SceneObject bar = AddBoxedPart("Light bar", Bodywork.Lightbar);
        // The lamp is placed by the centre of the bar's own mesh, so it follows a change in the
        // bar's shape.
        Vector3 middle = bar.Require<MeshVisual>().Mesh!.Bounds.Center;
        MeshVisual lamp = AddPart(bar, "Siren lamp", () => Box(0.12f, 0.07f, 0.24f).At(middle + V(0, 0.02f, 0)).Glow(Palette.Lamp))
            .Require<MeshVisual>();
        // Replaces the glowing material the lamp was modelled with, so that it starts in the same
        // look the siren uses when disabled.
        lamp.Material = CarGlass.UnlitLamp;
        Siren siren = bar.Add(new Siren
        {
            Health = Toughness.Bumper,
            _detachSource = PartSounds,
            _detachClip = ImpactSounds.Metal[0],
            _sirenRenderer = lamp,
            _disabledMaterial = CarGlass.UnlitLamp,
            _enabledMaterial = Finishes.Glow,
            _sirenSource = bar.Add(new SoundSource { Clip = CarSounds.Siren, Loops = true, NearDistance = 12f, FarDistance = 250f }),
        });
        (ParticleEmitter red, ParticleEmitter blue) = AddBeacons(bar);
        // The bar has its own pair of beacons, and the pair on the boot lid repeats them.
        bar.Add(new SirenLightbar { _siren = siren, _red = red.SceneObject, _blue = blue.SceneObject, _repeater = AddDeckLamps(boot) });
        _root.Add(new PoliceCarSirenCounter { _siren = siren });
        return siren;
    }

    /// <summary>
    /// These lamps are children of the boot lid, so they move with it, and the lid is also given as
    /// the part they can come off with.
    /// </summary>
    private static CarLightbar AddDeckLamps(PhysicalDoor boot)
    {
        (ParticleEmitter red, ParticleEmitter blue) = AddBeacons(boot.SceneObject);
        return boot.SceneObject.Add(
            new CarLightbar { _detachable = boot, _redSignals = [red.SceneObject], _blueSignals = [blue.SceneObject] });
    }
}
