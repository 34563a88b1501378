/*
 * Defines the two motorbikes and lists them in the catalogue. Each entry pairs its texts with a
 * function that runs a new MotorbikeBuilder over one of the designs, so a spent builder is never
 * used again. Register hands both entries over.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>The motorbikes of the catalogue.</summary>
public static class Motorbikes
{
    /// <summary>
    /// Static fields are set in the order written, so these four vectors must stay above the
    /// designs that read them; below, they would still be zero.
    /// </summary>
    private static readonly Vector3 Ankle = V(0.22f, 0.43f, -0.2f);
    private static readonly Vector3 Exit = V(-0.9f, 0.1f, -0.2f);
    private static readonly Vector3 PalmDown = V(0f, 0f, 90f);

    /// <summary>Knees bend the way the feet lean: over level feet they would splay out, instead of gripping the tank.</summary>
    private static readonly Vector3 ToesDown = V(35f, 0f, 0f);

    internal static readonly MotorbikeDesign Road = new(
        MotorbikeModels.Racer,
        RacerFork,
        RoadWheel,
        new Seating(V(0, 0.93f, -0.28f), V(0.28f, 1.06f, 0.29f), Ankle, Exit)
        {
            Recline = -36f,
            HandAngles = PalmDown,
            FootAngles = ToesDown,
        },
        CarSounds.Engine(pitch: 64, growl: 0.25f)[2])
    {
        // A spring rate of 13 radians a second is about 2 bounces a second; the dirt bike's 10 is
        // about 1.6.
        TopSpeedMph = 90f,
        SuspensionTravel = 0.2f,
        SpringRate = 13f,
    };

    /// <summary>
    /// Against Road, it has half as much travel again, softer springs, and a higher seat and grip
    /// to match its own frame and fork.
    /// </summary>
    internal static readonly MotorbikeDesign Dirt = new(
        MotorbikeModels.Scrambler,
        ScramblerFork,
        KnobblyWheel,
        new Seating(V(0, 1.01f, -0.22f), V(0.33f, 1.23f, 0.27f), Ankle, Exit)
        {
            Recline = -18f,
            HandAngles = PalmDown,
            FootAngles = ToesDown,
        },
        CarSounds.Engine(pitch: 44, growl: 0.8f)[2])
    {
        TopSpeedMph = 60f,
        SuspensionTravel = 0.3f,
        SpringRate = 10f,
    };

    public static VehicleEntity Racer { get; } = VehicleParts.Entry(
        "c9351e7ab0f64d28a7b4860de2f19c53",
        "Sports bike",
        "Quicker than anything else on the road, and no seat belt.",
        name => new MotorbikeBuilder(name, Road).Build());

    public static VehicleEntity Scrambler { get; } = VehicleParts.Entry(
        "16ab74f9e52c40d3b8e9c3057a4d8f61",
        "Dirt bike",
        "Long springs, for ramps, stairs and wheelies.",
        name => new MotorbikeBuilder(name, Dirt).Build());

    internal static void Register() => Catalogue.Register([Racer, Scrambler]);
}
