/*
 * Supplies finished vehicles to the kit's scenes. Car looks up the design and body of a make and
 * has KitCarBuilder assemble them; Templates and Tractor build on it. Racer goes to the builder
 * directly with a repainted design, and keeps the bodies it has made in a dictionary.
 */
namespace Tarnwick.Data.Demos.CarKit;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The cars of the car kit's own scenes, each standing over the origin.</summary>
internal static class KitVehicles
{
    private const float TowBallOverhang = 0.35f;

    /// <summary>
    /// Racers of the same paint share one body, whatever their names. It is made from the design of
    /// the first racer in that colour.
    /// </summary>
    private static readonly Dictionary<Color, CarBody> RacerBodies = [];

    /// <summary>
    /// The builders are passed as functions, so Template.Build decides when each vehicle is made.
    /// </summary>
    public static List<VehicleController> Templates() =>
    [
        .. new[] { Cars.Sports, Cars.Hatchback, Cars.Taxi }.Select(make => Template.Build(() => Car(make))),
        Template.Build(KitBike.Build),
    ];

    public static CarController Car(VehicleEntity make)
    {
        (CarDesign design, CarBody body) = Cars.MakeOf(make);
        return new KitCarBuilder(design, body).BuildForKit();
    }

    /// <summary>The sports car in a team's colour.</summary>
    public static CarController Racer(string name, Color paint)
    {
        CarDesign design = Cars.MakeOf(Cars.Sports).Design with { Name = name, Paint = paint, Bumpers = paint.Darker(0.1f) };
        if (!RacerBodies.TryGetValue(paint, out CarBody? body))
            RacerBodies[paint] = body = new CarBody(design);

        return new KitCarBuilder(design, body).BuildForKit();
    }

    public static CarController Tractor()
    {
        CarController pickup = Car(Cars.Pickup);
        SceneObject ball = pickup.SceneObject.AddModel("Tow ball", () =>
            (Sphere(0.045f) + Tube([V(0, 0, 0), V(0, -0.07f, 0.05f), V(0, 0.04f, 0.4f)], 0.03f)).Metal(Steel));
        // The ball is level with the trailer's coupling and 0.35 behind the tail. Its tube runs
        // 0.4 forwards, so it ends 0.05 inside the body.
        ball.Transform.LocalPosition = V(0, KitTrailer.HitchHeight, Cars.MakeOf(Cars.Pickup).Design.Shape.Tail - TowBallOverhang);
        (pickup.TrailerConnectorPosition, pickup.TrailerConnectorMask) = (ball.Transform, LayerMask.Of(KitTrailer.HitchLayer));
        return pickup;
    }
}
