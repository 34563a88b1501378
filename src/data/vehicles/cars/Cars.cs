/*
 * Describes six cars as data and turns each into a catalogue entry. Static initialisers run from
 * top to bottom, so the lookup table and the shared saloon shape come first, the cars next and the
 * list of them last. Entry makes a car's body, hands the catalogue the steps that build its
 * template, and files the design and body under the entry, where MakeOf finds them. The private
 * shape helpers model parts that designs hang on through their Extras.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The cars of the catalogue.</summary>
public static class Cars
{
    /// <summary>
    /// Must stay above the cars: their initialisers call Entry, which writes here, and further down
    /// the table would still be null.
    /// </summary>
    private static readonly Dictionary<VehicleEntity, (CarDesign Design, CarBody Body)> Makes = [];

    /// <summary>
    /// The police car and the taxi share this one object, so a change here alters both. The deck's
    /// first and last keys also set Tail and Nose, here -2.25 and 2.25, so the keys must run from
    /// back to front.
    /// </summary>
    private static readonly CarShape Saloon = new()
    {
        Deck = Curve.Smooth((-2.25f, 0.88f), (-2f, 0.96f), (-1.3f, 0.98f), (0.9f, 0.95f), (1.8f, 0.87f), (2.25f, 0.76f)),
        HalfWidth = 0.92f,
        Sill = 0.23f,
        Roof = 1.48f,
        Axles = (-1.35f, 1.42f),
        Cabin = (-1.55f, 0.92f),
        RoofSpan = (-1.02f, 0.3f),
        DoorRear = -0.32f,
        WheelRadius = 0.34f,
    };

    /// <summary>
    /// The front wheel arch, not the cabin, limits the door here: DoorFront is the lesser of 0.78
    /// and 1.15 - 0.365 - 0.07 = 0.715. The aerial starts at shape.Roof, so it follows a change of
    /// roof height.
    /// </summary>
    public static VehicleEntity Hatchback { get; } = Entry("b41c7e0a92d34f6e8a15c3d7f09b2e64", "Small, light and eager in the bends.", new()
    {
        Name = "Hatchback",
        Shape = new CarShape
        {
            Deck = Curve.Smooth((-1.7f, 0.92f), (-1.45f, 0.97f), (0.75f, 0.93f), (1.4f, 0.86f), (1.78f, 0.76f)),
            HalfWidth = 0.85f,
            Sill = 0.22f,
            Roof = 1.5f,
            Axles = (-1.12f, 1.15f),
            Cabin = (-1.58f, 0.78f),
            RoofSpan = (-1.28f, 0.28f),
            DoorRear = -0.42f,
            WheelRadius = 0.31f,
            TyreWidth = 0.21f,
        },
        Paint = Teal,
        RoofPaint = White,
        Rims = White,
        Seats = Cream,
        Spokes = 4,
        HasRoundLamps = true,
        Extras = shape => Rod(V(0, shape.Roof, -1.05f), V(0, shape.Roof + 0.3f, -1.25f), 0.008f).Matte(Black),
        Mass = 950f,
        Drivetrain = Drivetrain.Front,
        Torque = 180f,
        GearedTopSpeed = 48f,
        EngineSound = CarSounds.Engine(pitch: 88f, growl: 0.2f),
        Horn = CarSounds.Horn(500f),
    });

    /// <summary>
    /// Extras and Ornament ignore the shape and use fixed places, so they must be moved by hand if
    /// the body changes. The side boxes, for one, reach 0.955 + 0.025 = 0.98, a centimetre outside
    /// the half width of 0.97. Tune receives the engine and sets its four turbo and boost values in
    /// one assignment.
    /// </summary>
    public static VehicleEntity Sports { get; } = Entry("e8a35d19c7b0426f9d42a6e1b5c8f073", "A turbo, and two seconds of nitro.", new()
    {
        Name = "Sports car",
        Shape = new CarShape
        {
            Deck = Curve.Smooth((-1.97f, 0.85f), (-1.35f, 0.9f), (-0.3f, 0.81f), (0.8f, 0.78f), (1.35f, 0.79f), (1.85f, 0.7f),
                (2.2f, 0.56f)),
            HalfWidth = 0.97f,
            Sill = 0.16f,
            Roof = 1.32f,
            Axles = (-1.3f, 1.32f),
            Cabin = (-1.55f, 0.9f),
            RoofSpan = (-0.8f, -0.12f),
            DoorRear = -0.56f,
            TyreWidth = 0.29f,
            Recline = 22f,
        },
        Paint = Red,
        Bumpers = Red.Darker(0.1f),
        Stripes = White,
        Rims = Brass,
        Seats = Charcoal,
        Spokes = 7,
        Extras = _ => Box(0.05f, 0.2f, 0.2f).Rotate(-20, 0, 0).At(0.955f, 0.55f, -0.74f).MirrorX().Matte(Black),
        Ornament = _ => Box(1.72f, 0.035f, 0.32f).Rotate(8, 0, 0).At(0, 1.1f, -1.8f).Gloss(Charcoal)
                        + Box(0.025f, 0.14f, 0.38f).At(0.86f, 1.1f, -1.8f).MirrorX().Gloss(Red)
                        + Beam(V(0.5f, 0.85f, -1.7f), V(0.5f, 1.09f, -1.8f), 0.03f, 0.11f).MirrorX().Gloss(Charcoal),
        Mass = 1250f,
        Drivetrain = Drivetrain.Rear,
        Torque = 420f,
        GearedTopSpeed = 78f,
        Gears = [3.7f, 2.5f, 1.8f, 1.32f, 1f],
        Grip = 1.55f,
        SuspensionTravel = 0.16f,
        SpringRate = 2f,
        Tune = engine =>
            (engine.EnableTurbo, engine.EnableBoost, engine.BoostAdditionalPower, engine.ProbabilityBackfire) = (true, true, 0.4f, 0.6f),
        EngineSound = CarSounds.Engine(pitch: 120f, growl: 0.6f),
        Horn = CarSounds.Horn(440f),
    });

    /// <summary>
    /// The body is the taxi's; paint, lightbar, bull bar and handling set it apart.
    /// </summary>
    public static VehicleEntity Police { get; } = Entry("2f96b8c4a0e1475db37e9c05d4a1f682", "Quick, with lights and a siren.", new()
    {
        Name = "Police car",
        Shape = Saloon,
        Paint = Navy,
        DoorPaint = White,
        RoofPaint = White,
        Rims = Silver,
        Spokes = 6,
        Lettering = "POLICE",
        HasLightbar = true,
        Extras = shape => BullBar(shape, halfWidth: 0.33f),
        Tags = AimTargetTag.SecurityForce,
        Mass = 1600f,
        Drivetrain = Drivetrain.Rear,
        Torque = 430f,
        GearedTopSpeed = 62f,
        Grip = 1.35f,
        EngineSound = CarSounds.Engine(pitch: 80f, growl: 0.9f),
        Horn = CarSounds.Horn(370f),
    });

    /// <summary>
    /// The roof sign is 0.17 high and centred 0.09 above the roof, so its underside clears the roof
    /// by 5 mm. Its word is repeated by Around(2), which turns the copy and so keeps it readable
    /// from behind.
    /// </summary>
    public static VehicleEntity Taxi { get; } = Entry("91d0e4f7b3a8425c86f2b7a9c1e6d538", "Soft springs and a loose tail.", new()
    {
        Name = "Taxi",
        Shape = Saloon,
        Paint = Yellow,
        Bumpers = Silver,
        Seats = DarkWood,
        Spokes = 10,
        HasRoundLamps = true,
        Lettering = "TAXI",
        Ornament = shape => (Box(0.56f, 0.17f, 0.18f).Taper(0.9f, 0.8f).Glow(Lamp)
                             + Lettering.Upright("TAXI", 0.1f).At(0, 0, -0.092f).Around(2).Matte(Black)).At(0, shape.Roof + 0.09f, -0.25f),
        Mass = 1450f,
        Drivetrain = Drivetrain.Rear,
        Torque = 320f,
        GearedTopSpeed = 52f,
        Grip = 1.1f,
        SpringRate = 1.3f,
        EngineSound = CarSounds.Engine(pitch: 72f, growl: 0.45f),
        Horn = CarSounds.Horn(410f),
    });

    /// <summary>
    /// BedFront ends the hull's solids at -0.48, so ExtraSolids has to supply the bed. Its floor is
    /// centred at 0.8775 and 0.355 thick, which puts the top at 1.055, level with the planks that
    /// RollBar draws. It runs from -2.42 to -0.48 and meets the hull exactly; the sides and
    /// tailgate stand on it up to 1.285.
    /// </summary>
    public static VehicleEntity Pickup { get; } = Entry("5c7a2d8e61f94b03a9e8d1b4f7c3062a", "Four driven wheels on long springs.", new()
    {
        Name = "Pickup",
        Shape = new CarShape
        {
            Deck = Curve.Smooth((-2.45f, 1.3f), (-0.6f, 1.3f), (1f, 1.3f), (2f, 1.25f), (2.35f, 1.16f)),
            HalfWidth = 1f,
            Sill = 0.48f,
            Roof = 1.92f,
            Axles = (-1.5f, 1.55f),
            Cabin = (-0.48f, 1f),
            RoofSpan = (-0.4f, 0.58f),
            DoorRear = -0.3f,
            WheelRadius = 0.47f,
            TyreWidth = 0.34f,
            HasOpenBack = true,
            BedFront = -0.48f,
            Recline = 8f,
        },
        Paint = Orange,
        Rims = Grey,
        Spokes = 6,
        HasKnobblyTyres = true,
        HasRoundLamps = true,
        Extras = shape => BullBar(shape, halfWidth: 0.42f) + RollBar(shape),
        ExtraSolids = _ => Box(1.86f, 0.355f, 1.94f).At(0, 0.8775f, -1.45f) + Box(0.1f, 0.23f, 1.94f).At(0.88f, 1.17f, -1.45f).MirrorX()
                           + Box(1.7f, 0.23f, 0.08f).At(0, 1.17f, -2.38f),
        Mass = 1900f,
        Drivetrain = Drivetrain.All,
        Torque = 400f,
        GearedTopSpeed = 46f,
        Grip = 1.15f,
        SuspensionTravel = 0.38f,
        SpringRate = 1.25f,
        EngineSound = CarSounds.Engine(pitch: 60f, growl: 1f),
        Horn = CarSounds.Horn(290f),
    });

    /// <summary>
    /// The back is open from above and CargoBox covers it. ExtraSolids gives that box a roof, two
    /// sides and a back, set slightly inside the drawn walls: the sides reach 0.945 against 0.96.
    /// The figures are written out in both places, so a change to one must be carried to the other.
    /// </summary>
    public static VehicleEntity Van { get; } = Entry("c3e59a07d8b24e1fb60a4f9d2e7b8c15", "Slow to start and hard to stop.", new()
    {
        Name = "Van",
        Shape = new CarShape
        {
            Deck = Curve.Smooth((-2.5f, 1.15f), (0.2f, 1.15f), (1.6f, 1.15f), (2.1f, 1.05f), (2.4f, 0.9f)),
            HalfWidth = 0.98f,
            Sill = 0.28f,
            Roof = 1.92f,
            Axles = (-1.45f, 1.65f),
            Cabin = (0.2f, 1.62f),
            RoofSpan = (0.2f, 1.12f),
            DoorRear = 0.3f,
            WheelRadius = 0.37f,
            HasOpenBack = true,
            Recline = 5f,
        },
        Paint = Blue,
        RoofPaint = White,
        Rims = White,
        Spokes = 8,
        Extras = _ => CargoBox(),
        ExtraSolids = _ => Box(1.86f, 0.06f, 2.6f).At(0, 2.24f, -1.14f) + Box(0.05f, 1.05f, 2.6f).At(0.92f, 1.68f, -1.14f).MirrorX()
                           + Box(1.8f, 1.05f, 0.05f).At(0, 1.68f, -2.42f),
        Mass = 2300f,
        Drivetrain = Drivetrain.Rear,
        Torque = 370f,
        GearedTopSpeed = 40f,
        Grip = 1f,
        SuspensionTravel = 0.26f,
        SpringRate = 1.45f,
        EngineSound = CarSounds.Engine(pitch: 52f, growl: 0.5f),
        Horn = CarSounds.Horn(330f),
    });

    /// <summary>
    /// Has to follow the cars, since an entry not yet initialised would be listed as null.
    /// </summary>
    public static IReadOnlyList<VehicleEntity> All { get; } = [Hatchback, Sports, Police, Taxi, Pickup, Van];

    /// <summary>
    /// Throws for an entry that did not come from this class's Entry.
    /// </summary>
    internal static (CarDesign Design, CarBody Body) MakeOf(VehicleEntity car) => Makes[car];

    private static VehicleEntity Entry(string id, string description, CarDesign design)
    {
        // One body serves the preparation, the builder and the lookup, so MakeOf returns the same
        // object that the template was built from.
        var body = new CarBody(design);
        VehicleEntity entry = Catalogue.Entry(
            new VehicleEntity { ID = id, Name = design.Name, Description = description, ResourceTags = [ResourceTag.Vehicle] },
            new Groundwork(body.Prepare).Then(() => new CarBuilder(design, body).Build()));
        // Filed under what the catalogue returned, as that is the object callers hold.
        Makes[entry] = (design, body);
        return entry;
    }

    /// <summary>
    /// Takes its measures from the shape: the saloon has a sill of 0.23, a deck of 0.76 at the nose
    /// and a nose at 2.25, so the bar runs from 0.33 to 0.78 high and stands at 2.42, clear of the
    /// bumper.
    /// </summary>
    private static Shape BullBar(CarShape shape, float halfWidth)
    {
        (float low, float high, float z) = (shape.Sill + 0.1f, shape.DeckAt(shape.Nose) + 0.02f, shape.Nose + 0.17f);
        Vector3[] hoop = [V(-halfWidth, low, z), V(-halfWidth, high, z), V(halfWidth, high, z), V(halfWidth, low, z)];
        // The extra points 0.1 below the two upper corners hold the curve to the uprights, so that
        // it bends near the corners and not along the whole hoop.
        return (Tube(Curved([hoop[0], hoop[1] - V(0, 0.1f, 0), hoop[1], hoop[2], hoop[2] - V(0, 0.1f, 0), hoop[3]]), 0.032f)
                + Rod(V(-halfWidth, high - 0.2f, z), V(halfWidth, high - 0.2f, z), 0.024f)).Gloss(Black);
    }

    /// <summary>
    /// Fits the pickup alone: just the height comes from the shape, while the feet at 1.3 repeat
    /// its deck height and the places along z assume its bed.
    /// </summary>
    private static Shape RollBar(CarShape shape)
    {
        float top = shape.Roof + 0.04f;
        // Half a hoop, from the left foot to the middle at x = 0, with a stay running back to the
        // bedside. MirrorX supplies the other half, so the last point must stay on the centre
        // line.
        Shape hoop =
            Tube(Curved([V(-0.84f, 1.3f, -0.66f), V(-0.76f, top - 0.15f, -0.66f), V(-0.72f, top, -0.66f), V(0, top, -0.66f)]), 0.04f)
                     + Rod(V(-0.75f, top - 0.12f, -0.66f), V(-0.86f, 1.3f, -1.6f), 0.035f);
        // The lens is centred on the housing's front face at 0.045 and is 0.02 thick, so it stands
        // a centimetre proud and is not buried.
        Shape lamp = Cylinder(0.085f, 0.09f).AlongZ().Gloss(Black) + Cylinder(0.07f, 0.02f).AlongZ().At(0, 0, 0.045f).Glow(Lamp);
        return hoop.MirrorX().Metal(Steel) + lamp.At(0, top + 0.11f, -0.64f).Row(4, 0.3f, 0, 0)
               + Box(1.66f, 0.05f, 1.85f).At(0, 1.03f, -1.43f).Paint(Wood, Finishes.Planks)
               + Box(0.2f, 0.04f, 1.5f).At(1f, 0.46f, 0.05f).MirrorX().Metal(Gunmetal);
    }

    /// <summary>
    /// Modelled around z = 0 and moved back by 1.14 at the very end. The box is 2.68 long, so it
    /// then runs from -2.48 to 0.2, where the van's cabin begins.
    /// </summary>
    private static Shape CargoBox()
    {
        // The wall's face is at 0.96; the stripe and the letters sit a few millimetres further out
        // so that they do not flicker against it.
        Shape side = Box(0.01f, 0.14f, 2.5f).At(0.962f, 1.36f, 0).Gloss(Orange)
                     + Lettering.Upright("PARCELS", 0.34f).Yaw(-90).At(0.965f, 1.8f, 0).Gloss(Blue);
        // The second side is turned by 180 degrees, not mirrored, because a mirrored word would
        // read backwards. That works while the box is still centred on the origin, hence the shift
        // comes last.
        return (Box(1.92f, 1.15f, 2.68f, 0.09f).At(0, 1.71f, 0).Gloss(White).Subdivide(0.3f) + side + side.Yaw(180)
                + Box(0.02f, 0.98f, 0.01f).At(0, 1.7f, -1.342f).Matte(Slate)
                + Box(0.03f, 0.2f, 0.03f).At(0.08f, 1.5f, -1.35f).MirrorX().Metal(Steel)).At(0, 0, -1.14f);
    }
}
