/*
 * Assembles a drivable car under one root object, from a design's figures and a body's shapes.
 * Build runs AddChassis for shell, wheels, engine and effects, then AddSounds and AddBodywork, and
 * then adds seating, cameras, horn, fuel tank and the sound of a burning wreck before
 * VehicleTemplate completes it. The methods share _root and hang their parts on it, so a builder
 * is good for one car: a second Build would add everything to the same root again.
 */
namespace Tarnwick.Data.Vehicles;

using Core.Systems.InteractableSystem;
using Kestrow;
using Pelloran.Ironrut;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Puts together the template of one car. This part makes it drive.</summary>
internal partial class CarBuilder(CarDesign design, CarBody body)
{
    private const float Gravity = 9.81f;

    /// <summary>How many seconds a wreck is in flames.</summary>
    private const float BurnsFor = 12f;

    /// <summary>
    /// Made with the builder, before any method runs. AddHinged relies on it having a Body to joint
    /// the panels to.
    /// </summary>
    protected readonly SceneObject _root = VehicleTemplate.Root(design.Name, design.Mass);
    protected readonly CarShape _lines = design.Shape;

    /// <summary>
    /// Constructor parameters can't be seen from derived classes, so these reach the same design
    /// through here.
    /// </summary>
    protected CarDesign Design => design;

    protected CarBody Bodywork => body;

    public SceneObject Build()
    {
        (CarController kit, Transform wheels, Transform steeringWheel) = AddChassis();
        AddBodywork(kit, AddSounds(_root, design.EngineSound), rigid: [wheels, steeringWheel]);

        Seating seating = Seating(steeringWheel);
        var car = new Car
        {
            _driverSetup = seating.AddTo(_root),
            _tags = AimTargetTag.Vehicle | AimTargetTag.Landcraft | design.Tags,
            _upsideThreshold = 0.5f,
            _flipForce = 4.5f,
            TPPViewCamera = AddChaseCamera(),
            FPPViewCamera = VehicleTemplate.CockpitCamera(_root, seating.Eye + V(0f, 0.02f, 0.03f), pitch: 7f),
            HonkAudioSource = _root.AddChild("Horn").Add(new SoundSource { NearDistance = 10f }),
            HonkAudioClip = design.Horn,
        };
        VehicleParts.AddFuelTank(car, _root, Vector3.Up * CentreHeight, blastRadius: 7f);
        SceneObject crackle = _root.AddChild("Crackle", Vector3.Up * CentreHeight);
        // Switched off before sound and timer are added, so that neither starts until the
        // explosion activates the object. The 12 seconds then count from the blast and not from
        // when the car appears.
        crackle.SetActive(false);
        crackle.Add(VehicleParts.Crackling());
        crackle.Add(new Delete_Timer_Unit { Count = BurnsFor });
        car._actionAfterExplosion.Wire(crackle, static fire => fire.SetActive(true));
        return VehicleTemplate.Complete(_root, car).WithAutopilot(_lines.Axles.Front).SceneObject;
    }

    /// <summary>Near where the colliders put it, as they take over at the first dent.</summary>
    protected float CentreHeight => (_lines.Sill + _lines.DeckAt(0f)) / 2f;

    protected (CarController Kit, Transform Wheels, Transform SteeringWheel) AddChassis()
    {
        AddPart(_root, "Body", body.Shell).Require<MeshVisual>().AddBlobShadow();
        SceneObject wheels = _root.AddChild("Wheels");
        SceneObject steeringWheel = _root.AddChild("SteerWheel", _lines.SteeringWheel, Quaternion.FromAngles(20f, 0f, 0f));
        body.Kept("Steering wheel", CarBody.SteeringWheel).AddTo(steeringWheel.AddChild("Model"));

        CarController kit = _root.Add(new CarController
        {
            VehicleName = design.Name,
            Wheels = [.. AddAxle(wheels, isFront: true), .. AddAxle(wheels, isFront: false)],
            COM = _root.AddChild("COM", V(0f, CentreHeight, (_lines.Axles.Front + _lines.Axles.Rear) / 2f)).Transform,
            Engine = Engine(),
            Gearbox = Gearbox(),
            Steer = Steering(),
            SteerWheel = steeringWheel.Transform,
            SteerWheelMaxAngle = 70f,
        });
        _root.Add<CarLighting>();
        // A negative upward force presses the car down. At twice the mass it is at most about a
        // fifth of the weight: 2400 N for 1200 kg, which weighs 11,772 N. The place comes from
        // kit.COM, so the controller must exist first.
        _root.AddChild("Downforce", kit.COM.LocalPosition).Add(new AerodynamicForce { MaxUpForce = -2f * design.Mass, MaxSpeed = 70f });
        AddEffects();
        return (kit, wheels.Transform, steeringWheel.Transform);
    }

    /// <summary>
    /// The part gets no place of its own, so its shape must be modelled in the parent's
    /// coordinates. For the window of a door these are still the car's, as the door sits at the
    /// root's origin.
    /// </summary>
    protected SceneObject AddPart(SceneObject parent, string name, Func<Shape> shape)
    {
        SceneObject part = parent.AddChild(name);
        body.Kept(name, shape).AddTo(part);
        return part;
    }

    protected Seating Seating(Transform steeringWheel) => new(
        _lines.Hips,
        Wrist: _lines.SteeringWheel + V(CarBody.SteeringWheelRadius + 0.015f, 0f, -0.075f),
        _lines.Ankle,
        Exit: V(-_lines.HalfWidth - 0.65f, 0.1f, _lines.Hips.Z))
    {
        Recline = _lines.Recline,
        HandAngles = V(0f, -8f, 10f),
        FootAngles = V(-40f, 0f, 0f),
        Held = steeringWheel,
        Headroom = CarShape.Headroom,
    };

    /// <summary>Low enough for the tyres to show under the tail. A tall car is seen from higher up, or it would hide the road.</summary>
    private VirtualCamera AddChaseCamera() => VehicleTemplate.ChaseCamera(
        _root, distance: 2.6f + _lines.Nose + _lines.Roof * 1.2f, height: _lines.Roof + 0.15f, pitch: _lines.Roof * 4.5f - 2f);

    /// <summary>
    /// Both wheels must exist before they can be linked as each other's anti-roll partner. Left
    /// comes before right in the result.
    /// </summary>
    private Wheel[] AddAxle(SceneObject parent, bool isFront)
    {
        (Wheel left, Wheel right) = (AddWheel(parent, isFront, -1f), AddWheel(parent, isFront, 1f));
        (left.AntiRollWheel, right.AntiRollWheel) = (right, left);
        return [left, right];
    }

    private Wheel AddWheel(SceneObject parent, bool isFront, float side)
    {
        SceneObject mount = parent.AddChild(
            $"{(isFront ? "Front" : "Rear")} {(side < 0f ? "left" : "right")}",
            V(side * _lines.HalfTrack, _lines.WheelRadius, isFront ? _lines.Axles.Front : _lines.Axles.Rear));
        mount.Add(Suspension(isFront));
        SceneObject view = mount.AddChild("Wheel");
        body.Kept("Wheel", body.Wheel).AddTo(view.AddChild("Model"));
        Model solid = body.Kept("Loose wheel", () => Cylinder(_lines.WheelRadius, _lines.TyreWidth, sides: 14, bevel: 0).AlongX());
        // Disabled from the start, since the WheelCollider on the mount carries the wheel while it
        // is on the car.
        view.AddChild("Solid").Add(new MeshCollider { Mesh = solid.Mesh, IsConvex = true, IsEnabled = false });

        // The torque at the rim that a quarter of the car's weight can hold at the design's grip.
        // With 1200 kg, grip 1.25 and a radius of 0.33 it is 300 * 9.81 * 1.25 * 0.33, about 1214
        // Nm, so the brakes get some 3278 in front and 1420 behind.
        float lockingTorque = design.Mass / 4f * Gravity * design.Grip * _lines.WheelRadius;
        // DriveWheel is true for all four with Drivetrain.All. With Rear, the bracket is false, so
        // isFront == false picks the back pair.
        return mount.Add(new Wheel
        {
            WheelView = view.Transform,
            SteerPercent = isFront ? 1f : 0f,
            DriveWheel = design.Drivetrain == Drivetrain.All || isFront == (design.Drivetrain == Drivetrain.Front),
            HandBrakeWheel = !isFront,

            // Stronger rear brakes spin the car in a bend; weaker ones would not lock for the hand brake.
            MaxBrakeTorque = lockingTorque * (isFront ? 2.7f : 1.17f),
            BrakeSpeed = 6f,
            AntiRollBar = 0.6f,
            MaxSuspensionWheelAngle = 6f,
            DependentSuspension = design.HasKnobblyTyres,
            MaxVisualDamageAngle = 9f,
            Health = Toughness.Wheel,
            MaxDamage = Toughness.MostOffAWheel,
        });
    }

    private WheelCollider Suspension(bool isFront)
    {
        float load = design.Mass / 4f;
        // Turns bobs a second into radians a second, as a spring's stiffness is mass times that
        // squared. At 1.6 and 1200 kg the rate is 10.05, so Spring is 300 * 10.05 * 10.05, about
        // 30,300. A factor of 2 in Damper would stop all bobbing, so 0.8 is 40 percent of critical
        // damping.
        float rate = MathF.Tau * design.SpringRate;

        // A little more grip behind keeps a car straight until the hand brake says otherwise.
        float grip = design.Grip * (isFront ? 1f : 1.12f);
        return new WheelCollider
        {
            Center = Vector3.Up * (design.SuspensionTravel / 2f),
            Radius = _lines.WheelRadius,
            Mass = 70f * _lines.WheelRadius,
            SuspensionDistance = design.SuspensionTravel,
            Spring = load * rate * rate,
            Damper = load * rate * 0.8f,
            ForceHeight = CentreHeight - 0.26f,
            SpinDamping = design.Mass * _lines.WheelRadius * _lines.WheelRadius * 0.007f,
            RollingResistance = VehicleParts.RollingResistance,

            // Enough for the pull of the first gear, or the tyres would spin at every start.
            ForwardFriction = new FrictionCurve(0.22f, design.Grip * 1.5f, 0.5f, design.Grip * 1.25f),
            SidewaysFriction = new FrictionCurve(0.14f, grip, 0.3f, grip * 0.9f),
        };
    }

    /// <summary>
    /// Makes a new config at each call, and Tune runs last so that it can override what is set
    /// here. Gearbox calls this too, so Tune runs more than once for a car and must give the same
    /// result each time.
    /// </summary>
    private EngineConfig Engine()
    {
        var engine = new EngineConfig
        {
            MaxMotorTorque = design.Torque,
            MotorTorqueFromRpmCurve = Curve.Smooth((0f, 0.75f), (2f, 0.9f), (4.5f, 1f), (6.5f, 0.85f), (7f, 0.6f)),
            RPMToNextGear = 6200f,
            RPMToPrevGearDiff = 1300f,
            ProbabilityBackfire = 0.05f,
        };
        design.Tune?.Invoke(engine);
        return engine;
    }

    /// <summary>
    /// MainRatio is wheel speed at the limiter without gearing, divided by the wanted top speed. At
    /// 7000 rpm, a radius of 0.33 and 60 m/s it is 241.9 / 60, about 4.03. This takes top gear to
    /// be 1, as in the default gears: a last gear of 0.8 would reach 75 m/s. Gears must not be
    /// empty, as reverse copies the first.
    /// </summary>
    private GearboxConfig Gearbox() => new()
    {
        GearsRatio = design.Gears,
        MainRatio = Engine().CutOffRPM / 60f * MathF.Tau * _lines.WheelRadius / design.GearedTopSpeed,
        ReversGearRatio = design.Gears[0],
        ChangeUpGearTime = 0.2f,
        ChangeDownGearTime = 0.15f,
    };

    /// <summary>
    /// The limit curve scales the steering angle down with speed: the full 36 degrees at rest,
    /// about 7.9 at 25 and 4.3 at 50.
    /// </summary>
    internal static SteerConfig Steering() => new()
    {
        MaxSteerAngle = 36f,
        SteerLimitCurve = Curve.Linear((0f, 1f), (6f, 0.85f), (14f, 0.42f), (25f, 0.22f), (50f, 0.12f)),
        SteerChangeSpeedToVelocity = Curve.Linear((0f, 260f), (40f, 600f)),
        SteerChangeSpeedFromVelocity = Curve.Linear((0f, 190f), (40f, 300f)),
        HelpDriftIntensity = 0.6f,
        HandBrakeAngularHelpCurve = Curve.Linear((-2.2f, 0f), (0f, 2.5f), (1.5f, 0f)),
        DriftResistanceCurve = Curve.Linear((-1f, 0f), (0f, 3f), (2f, 8f)),
        DriftLimitAngle = 75f,
        ABS = 1f,
    };
}
