namespace Tarnwick.Data.Demos.FlightKit;

using Corvane.AircraftPhysics;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.AeroplaneBuilder;

/// <summary>What the flight test's aeroplanes have beyond the game's, as it has a key that puts everything right again.</summary>
internal static class TestPlanes
{
    private const string GearIsDown = "isGearDown", Raising = "Raising", Lowering = "Lowering";
    private const float GearSeconds = 1.5f;
    private const float GearMass = 40f;

    private static SceneObject Explosion => field ??= Template.Build(() => Shells.Burst(new Blast(9f) { IsHarmful = false }));

    private static MotionController GearMotions => field ??= new(new MotionLayer(
        new MotionState("Down", Folding(from: 0f, to: 0f, seconds: 0.1f)) { Exits = [new(Raising, 0f, When.Off(GearIsDown))] },
        new MotionState(Raising, Folding(from: 0f, to: 1f, GearSeconds)) { Exits = [new(Lowering, 0f, When.On(GearIsDown))] },
        new MotionState(Lowering, Folding(from: 1f, to: 0f, GearSeconds, new ClipEvent("Locked", 0.95f)))
        {
            Exits = [new(Raising, 0f, When.Off(GearIsDown))],
        }))
    {
        Defaults = new() { [GearIsDown] = 1f },
    };

    /// <summary>Gives it damage, a tank that runs dry, and a gear that retracts.</summary>
    public static AeroplaneBuilder WithAllSystems(this AeroplaneBuilder plane)
    {
        Aircraft flight = plane.Flight;
        (flight.allowDamage, flight.useFuel, flight.bingoFuelSND) = (true, true, FlyingSounds.Stall);
        (flight.fuelIddleTime, flight.fuelMaxPowerTime) = (20f, 4f);
        flight.useAnimationGear = true;
        flight.gearAnimator = plane.Root.Transform.Find(Undercarriage)!.SceneObject.Add(new RigAnimator { Controller = GearMotions });

        // At the centre of mass, so that the plane trims the same with and without it.
        Body airframe = plane.Root.Require<Body>();
        SceneObject gear = plane.Root.AddChild("Gear", airframe.CenterOfMass);
        flight.gearsRB = [gear.Add(new Body { Mass = GearMass })];
        gear.Add(new WeldJoint { ConnectedBody = airframe });
        gear.Add(new RetractingGear { Aircraft = flight });
        return plane;
    }

    /// <summary>Makes an explosion leave a burning shell in place of all that the plane shows so far.</summary>
    public static void AddWreck(AeroplaneBuilder plane)
    {
        Aircraft flight = plane.Flight;
        Transform root = plane.Root.Transform;
        flight.deactivateAfterExplosion =
        [
            .. root.Children.Where(part => part.GetInChildren<MeshVisual>() is not null).Select(part => part.SceneObject),
        ];

        SceneObject wreck = root.Find("Model")!.SceneObject.Instantiate(root);
        wreck.GetAllInChildren<MeshVisual>().ForEach(static visual => OnlyFirstMaterial.Repaint(visual, VehicleTemplate.Burnt));
        VehicleParts.AddFire(wreck, V(0f, 1.5f, 0f)).SetActive(true);
        wreck.SetActive(false);
        (flight.activateAfterExplosion, flight.explosionPreFab) = ([wreck], Explosion);
        plane.Root.Add(new CrashRecovery { CrashMessage = "Crashed! Space takes you back to the runway" });
    }

    /// <summary>From 0, down, to 1, away: the nose leg folds back and the main legs inwards.</summary>
    private static MotionClip Folding(float from, float to, float seconds, params ClipEvent[] events)
    {
        return new MotionClip("Gear", seconds, Leg(NoseLeg, V(105, 0, 0)), Leg(LeftLeg, V(0, 0, 135)), Leg(RightLeg, V(0, 0, -135)))
        {
            Events = events,
        };

        BoneTrack Leg(string name, Vector3 folded) =>
            new(name) { Rotations = [Quaternion.FromAngles(folded * from), Quaternion.FromAngles(folded * to)] };
    }
}
