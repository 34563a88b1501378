/*
 * Assembles the trailer with its body, wheels, lamps, support leg and coupling. Build adds the
 * parts to one root and passes them to a TrailerController, which gets two positions for the leg,
 * one for each state of the hitch. The layer of the coupling is set last, because it differs from
 * that of the rest of the tree. The layer and the height of the hitch are public, as the towing
 * car has to use the same values.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>A one-axle trailer with a load of tyres, which stands on a leg until it is hitched.</summary>
internal static class KitTrailer
{
    /// <summary>
    /// The towing car builds its connector mask from this layer, so the two find each other only
    /// while both use this constant.
    /// </summary>
    public const int HitchLayer = Layers.NoRay;
    public const float HitchHeight = 0.5f;

    private const float Mass = 380f;
    private const float Width = 1.5f;
    private const float Length = 2.6f;
    private const float TyreRadius = 0.3f;
    private const float TyreForceHeight = 0.3f;
    private const float BrakeTorque = 500f;
    private const float LegLift = 0.32f;
    private const float ArmInset = 0.15f;
    private const float BrakeLampOffset = 0.5f;
    private const float TurnLampOffset = 0.66f;

    /// <summary>How near a tow ball must come.</summary>
    private const float HitchReach = 1.2f;

    private static readonly Vector3 Coupling = V(0, HitchHeight, 2.6f);
    /// <summary>
    /// The left hub is the same point with x negated.
    /// </summary>
    private static readonly Vector3 RightHub = V(0.88f, TyreRadius, -0.2f);
    private static readonly Vector3 ArmPivot = V(0, 0.2f, 0.6f);
    private static readonly Vector3 Foot = V(0, 0, 1.8f);
    private static readonly Vector3 CentreOfMass = V(0, 0.5f, 0.1f);

    public static TrailerController Build()
    {
        SceneObject root = VehicleTemplate.Root("Trailer", Mass);
        root.AddModel("Model", Model);
        Solids().AddSolidsTo(root);
        SceneObject leg = AddLeg(root);
        // Each side gets a brake lamp at 0.5 and a turn lamp at 0.66 from the middle. A negative
        // side is the left.
        foreach (float side in new[] { -1f, 1f })
        {
            AddLamp(root, CarLightType.Brake, side * BrakeLampOffset, Red);
            AddLamp(root, side < 0f ? CarLightType.TurnLeft : CarLightType.TurnRight, side * TurnLampOffset, Orange);
        }

        // The leg stands on the ground at Foot when unhitched, and is raised by 0.32 when hitched.
        TrailerController trailer = root.Add(new TrailerController
        {
            VehicleName = root.Name,
            Wheels = [AddWheel(root, -1f), AddWheel(root, 1f)],
            COM = root.AddChild("COM", CentreOfMass).Transform,
            TrailerConnectorPosition = root.AddChild("Coupling", Coupling).Transform,
            TrailerSupportObject = leg,
            DisconnectedSupportPosition = Foot,
            ConnectedSupportPosition = Foot + Vector3.Up * LegLift,
            CarLighting = root.Add<CarLighting>(),
        });
        root.SetLayerOfTree(Layers.PhysicalObject);

        SceneObject coupling = trailer.TrailerConnectorPosition.SceneObject;
        coupling.Add(new SphereCollider { Radius = HitchReach, IsTrigger = true });
        // Has to come after SetLayerOfTree, which would otherwise overwrite it with the layer of
        // the body.
        coupling.Layer = HitchLayer;
        return trailer;
    }

    private static SceneObject AddLeg(SceneObject root)
    {
        // Modelled upwards from its own origin, so that the origin is the point on the ground and
        // the leg can be placed by its foot.
        SceneObject leg = root.AddModel(
            "Leg", () => (Cylinder(0.025f, 0.7f).At(0, 0.35f, 0) + Cylinder(0.08f, 0.02f).At(0, 0.01f, 0)).Metal(Silver));
        leg.Add(new BoxCollider { Center = Vector3.Up * 0.3f, Size = V(0.14f, 0.6f, 0.14f) });
        leg.Transform.LocalPosition = Foot;
        return leg;
    }

    private static Wheel AddWheel(SceneObject root, float side)
    {
        SceneObject mount = root.AddChild("Wheel", RightHub with { X = side * RightHub.X });
        // Each of the two wheels is sprung for half of the mass, 190.
        mount.Add(VehicleParts.Suspension(TyreRadius, travel: 0.16f, Mass / 2f, springRate: 12f, grip: 1.3f)).ForceHeight = TyreForceHeight;
        Transform tyre = mount.AddModel("Tyre", Tyre).Transform;

        // The trailing arm follows the hub up and down, just inside the tyre.
        SceneObject arm = mount.AddModel("Arm", () => Beam(default, Vector3.Forward * ArmPivot.Length(), 0.05f, 0.07f).Metal(Steel));
        // Points towards the middle from either side: x is -0.15 for the right wheel and 0.15 for
        // the left.
        Vector3 inwards = Vector3.Left * (side * ArmInset);
        arm.Transform.LocalPosition = ArmPivot + inwards;
        // The same offset is added to the arm's place and to its target, so the two cancel out.
        // With the tyre at rest the direction is (0, -0.2, -0.6), which has no sideways part, and
        // its length of about 0.63 is that of the beam.
        arm.Add(new LookAtTransform { TargetTransform = tyre, LocalPositionOffset = inwards });
        return mount.Add(new Wheel { WheelView = tyre, MaxBrakeTorque = BrakeTorque });
    }

    private static void AddLamp(SceneObject root, CarLightType type, float x, Color color)
    {
        SceneObject lamp = root.AddModel($"Lamp {x}", () => Box(0.14f, 0.1f, 0.05f).At(x, 0.6f, -1.32f).Gloss(color));
        // The colour is part of the shape, so swapping the material when the lamp is lit does not
        // have to supply it.
        lamp.Require<MeshVisual>().Material = CarGlass.UnlitLamp;
        lamp.Add(new LightObject { CarLightType = type, OnLightMaterial = Finishes.Glow });
    }

    /// <summary>
    /// Collisions use two plain boxes instead of the detailed model. The bed reaches from 0.5 to
    /// 1.0 in height and the load from 0.95 to 1.45, so they overlap and leave no gap. The drawbar
    /// has no solid here.
    /// </summary>
    private static Shape Solids()
    {
        Shape bed = Box(Width, 0.5f, Length).At(0, 0.75f, 0);
        Shape load = Box(1.1f, 0.5f, 1.7f).At(0, 1.2f, 0);
        return bed + load;
    }

    private static Shape Model()
    {
        Shape floor = Box(Width, 0.08f, Length).At(0, 0.54f, 0);
        Shape boards = Box(0.05f, 0.42f, Length).At(0.73f, 0.76f, 0).MirrorX() + Box(Width, 0.42f, 0.05f).At(0, 0.76f, 1.28f).MirrorZ();
        Shape mudguards = Mudguard(0.37f, 10, 170).Scale(1.7f, 1, 1).At(RightHub).MirrorX();
        // The two beams meet 0.3 short of the coupling. The box covers that joint, as it reaches
        // from about 0.38 behind the coupling to 0.08 ahead of it.
        Shape drawbar = Beam(V(0.55f, 0.48f, 1f), Coupling - V(0, 0, 0.3f), 0.06f, 0.06f).MirrorX()
            + Box(0.1f, 0.08f, 0.45f).At(Coupling - V(0, 0, 0.15f));
        // The tyres lie 0.22 apart, twice the 0.11 of their thickness, so they touch. The mirror
        // image makes the second stack. If the load changes, its box in Solids has to follow.
        Shape load = Torus(0.27f, 0.11f).Row(4, 0, 0.22f, 0).At(0, 1.02f, 0.5f).MirrorZ();
        return floor.Paint(Wood, Finishes.Planks) + boards.Gloss(Green) + mudguards.Metal(Silver) + drawbar.Metal(Gunmetal)
            + load.Matte(Rubber);
    }

    private static Shape Tyre()
    {
        Shape bolts = Cylinder(0.015f, 0.16f).At(0.08f, 0, 0).Around(4);
        // The outer radius is 0.21 + 0.09 = 0.3 and must stay equal to TyreRadius, which the
        // suspension uses. The wheel is modelled about the vertical and only then turned to lie
        // along the axle.
        return (Torus(0.21f, 0.09f).Matte(Rubber) + Cylinder(0.16f, 0.14f).Metal(Silver) + bolts.Matte(Black)).AlongX();
    }
}
