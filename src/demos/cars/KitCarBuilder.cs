/*
 * Builds a car whose panels can come loose and whose glass can break, on the chassis supplied by
 * CarBuilder. BuildForKit runs the steps in order: the chassis comes first because it yields the
 * controller, wheels and steering wheel that later steps use. AddKitPanels then hangs the doors,
 * bonnet, bumpers and windows through AddLoosening and AddPane, and also adds the lamps. The
 * damage controller comes near the end, with the parts it must leave alone, and the layer is set
 * once the whole tree is there.
 */
namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The same car without the game's entity, for the kit's own scenes, whose damage model takes it apart and repairs it.</summary>
internal sealed class KitCarBuilder(CarDesign design, CarBody body) : CarBuilder(design, body)
{
    private const float DialSweep = 125f;

    private static readonly Material FadingHeadLamp = new() { AssetName = "Fading head lamp", Color = new Color(0.62f, 0.6f, 0.5f) };
    private static readonly Material FadingBrakeLamp = new() { AssetName = "Fading brake lamp", Color = new Color(0.62f, 0.06f, 0.04f) };

    public CarController BuildForKit()
    {
        (CarController kit, Transform wheels, Transform steeringWheel) = AddChassis();
        AddSounds(_root, Design.EngineSound);
        AddHullAndEngine(kit);
        AddKitPanels();
        // Must follow AddKitPanels, which adds lamps beside the doors. Lights added after this
        // line, such as any on the light bar, are not refitted.
        _root.GetAllInChildren<LightObject>().ForEach(RefitLamp);
        kit.Lightbar = Design.HasLightbar ? AddLightbar(AddLightbarHousing()) : null;
        // The camera sits 0.05 below and 0.08 behind the eye of the seated driver.
        kit.FirstPersonCameraPos = _root.AddChild("Driver's eyes", Seating(steeringWheel).Eye + V(0f, -0.05f, -0.08f)).Transform;
        // The dashboard is built while this list is filled, so it exists only from here on. It is
        // still in time for the layer that is set below.
        _root.Add(new VehicleDamageController
        {
            MaxDeformRadiusInMaxMag = 4.6f,
            DeformMultiplier = 1.3f,
            DamageDistanceCurve = DentFalloff,
            NoiseSize = 5,
            IgnoreFindInChildsMeshesAndColliders = [wheels, steeringWheel, AddDashboard()],
        });
        _root.SetLayerOfTree(Layers.PhysicalObject);
        return kit;
    }

    /// <summary>All start dark, as the switch does. Head and brake lamps fade like filaments.</summary>
    private static void RefitLamp(LightObject lamp)
    {
        lamp.EnableOnStart = false;
        // Other types of lamp keep their material and their hard switch.
        if (lamp.CarLightType is CarLightType.Main or CarLightType.Brake)
            (lamp.IsSoftSwitch, lamp.OnLightMaterial) = (true, lamp.CarLightType == CarLightType.Main ? FadingHeadLamp : FadingBrakeLamp);
    }

    // It takes no damage of its own, and dies by coming loose.
    private DamageableObject AddLightbarHousing() =>
        AddLoosening("Light bar", Bodywork.Lightbar, Toughness.Bumper).Add(new DamageableObject { MaxDamage = 0f });

    private void AddKitPanels()
    {
        // Fixed windows hang on the root, while those of the doors hang on their door below and
        // move with it.
        foreach ((string name, Shape pane) in Bodywork.FixedWindows())
            AddPane(_root, name, () => pane);

        foreach ((float side, string name) in new[] { (-1f, "Left"), (1f, "Right") })
        {
            // The axis is up for the left door (side -1) and down for the right one. Both
            // therefore share the same positive limit, yet open as mirror images.
            Vector3 hinge = V(side * _lines.HalfWidth, CentreHeight, _lines.DoorFront);
            SceneObject door =
                AddLoosening($"{name} door", () => Bodywork.Door(side), Toughness.Door, Swinging(hinge, Vector3.Down * side));
            AddPane(door, $"{name} door window", () => Bodywork.DoorWindow(side));
            FitDoorSolid(door, side);
            AddLamps(side, name);
        }

        Vector3 scuttle = _lines.Belt(_lines.Cabin.Front) with { X = 0f };
        // Takes the common hinge from Swinging and adds the behaviour at speed. The limit of 22 is
        // in metres a second: 22 x 3.6 = 79 km/h.
        AddLoosening("Bonnet", Bodywork.Bonnet, Toughness.Bonnet, Swinging(scuttle, Vector3.Left) with
        {
            // Once it is loose, the wind lifts it, and at 80 km/h takes it.
            UseDetachSpeed = true,
            carDirection = 1,
            maxDetachSpeed = 22f,
            DetachTime = 1f,
            springTargetPositionMaxSpeed = DoorSwing,
            springForceMaxSpeed = 250f,
            springDamper = 5f,
        });
        // The bumpers are given no hinge, so their list of joints is empty.
        FitBumperSolid(AddLoosening("Front bumper", () => Bodywork.Bumper(_lines.Nose), Toughness.Bumper));
        FitBumperSolid(AddLoosening("Rear bumper", () => Bodywork.Bumper(_lines.Tail), Toughness.Bumper));
        if (Design.Ornament is { } ornament)
            AddLoosening("Ornament", () => ornament(_lines), Toughness.Bumper);

        static PartJoint Swinging(Vector3 anchor, Vector3 axis) =>
            new() { hingeAnchor = anchor, hingeAxis = axis, useLimits = true, maxLimit = DoorSwing, bounciness = 0.3f };
    }

    /// <summary>
    /// Makes a panel that hangs on until it is hit hard enough. The force that loosens it grows
    /// with its toughness, while the force that breaks it off is the same for all panels. Damage is
    /// checked at a single point, the centre of the mesh's bounds, so the part must have its mesh
    /// by then.
    /// </summary>
    private SceneObject AddLoosening(string name, Func<Shape> shape, float toughness, params PartJoint[] hinges)
    {
        SceneObject panel = AddBoxedPart(name, shape);
        panel.Add(new DetachableObject
        {
            Mass = PanelMass,
            LooseForce = 3f * toughness,
            BreakForce = 12_000f,
            Joints = hinges,
            DamageCheckPoints = [panel.Require<MeshVisual>().Mesh!.Bounds.Center],
        });
        return panel;
    }

    private void AddPane(SceneObject parent, string name, Func<Shape> pane)
    {
        SceneObject window = AddPart(parent, name, pane);
        window.Require<MeshVisual>().CastsShadows = false;
        window.Add(new GlassDO
        {
            Health = Toughness.Window,
            BrokenGlassMaterial = CarGlass.CrackedMaterials[1],
            ShardsParticles = AddShards(window),
            SoundShardsType = GlassShardsType.Medium,
        });
    }

    // Working dials, just in front of the painted ones.
    private Transform AddDashboard()
    {
        // The children below are placed relative to this point, so the faces and needles move
        // together if it is shifted.
        SceneObject dials = _root.AddChild("Dashboard", Bodywork.DialsPlace + V(0f, 0.015f, -0.097f));
        // The two faces stand 0.13 apart, which puts their centres at -0.065 and 0.065. The
        // needles use the same two numbers, so change them together.
        AddPart(dials, "Dial faces", () =>
            (Cylinder(0.052f, 0.008f, sides: 24, bevel: 0).Glow(Palette.Cream)
             + Box(0.003f, 0.01f, 0.011f, 0).At(0, 0, 0.043f).Around(12).Glow(Palette.Charcoal)).AlongZ().Row(2, 0.13f, 0, 0));
        return dials.Add(new DashboardInsideCar
        {
            SpeedArrow = Needle(-0.065f),
            RPMArrow = Needle(0.065f),
            MinSpeedAngle = DialSweep,
            MaxSpeedAngle = -DialSweep,
            MinRPMAngle = DialSweep,
            MaxRPMAngle = -DialSweep,
            Health = Toughness.Engine,
        }).Transform;

        // The rod reaches from -0.008 to 0.044 along y, so its origin is near the lower end and a
        // turn swings it about the centre of the dial. The offset of -0.008 in z brings it in
        // front of the face.
        Transform Needle(float x)
        {
            SceneObject needle = AddPart(dials, "Needle", () => Rod(V(0, -0.008f, 0), V(0, 0.044f, 0), 0.003f).Glow(Palette.Red));
            needle.Transform.LocalPosition = V(x, 0f, -0.008f);
            return needle.Transform;
        }
    }
}
