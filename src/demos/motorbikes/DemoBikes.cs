/*
 * Describes three bikes as designs and has KitMotorbikeBuilder turn them, and the game's own dirt
 * bike, into scene objects with a rider each. A design holds functions for the frame, fork and
 * wheel, next to the seating, sound and top speed, so the shapes are modelled when the builder
 * asks for them. The moped and the bicycle are weakened after building, and the bicycle also gets
 * pedals and loses its nitrous.
 */
namespace Tarnwick.Data.Demos.BikeKit;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Vehicles;
using Wendleby;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>The four bikes of the test ride. They share the wheelbase and the steering head of the game's own.</summary>
internal static class DemoBikes
{
    /// <summary>
    /// Sets both the length of the crank arms and the distance of the pedals from the axle, so that
    /// they meet.
    /// </summary>
    private const float CrankLength = 0.15f;

    /// <summary>
    /// The crank, the frame tubes, the chain and the rider's ankles are all placed from here. It
    /// must stay above BicycleDesign, since static fields are set in the order they are written and
    /// the design would otherwise read zeros.
    /// </summary>
    private static readonly Vector3 BottomBracket = V(0, 0.33f, -0.12f);
    /// <summary>
    /// Each pair is a distance along the bike, negative towards the rear, and a height; MopedFrame
    /// stretches the outline sideways to a width of 0.38.
    /// </summary>
    private static readonly Outline MopedTail =
        [(-1.05f, 0.48f), (-0.95f, 0.78f), (-0.15f, 0.78f), (-0.14f, 0.32f), (-0.4f, 0.32f), (-0.5f, 0.48f)];

    private static readonly MotorbikeDesign MopedDesign = Design(
        MopedFrame, () => Fork(V(0.28f, 1.16f, 0.28f), Silver) + Lamp(1.06f)
            + Mudguard(WheelRadius + 0.03f, 20, 160).At(FrontHub).Gloss(Mint),
        () => Wheel(0.06f, Cylinder(0.2f, 0.04f).Gloss(Cream), Cream).AlongX(),
        hips: V(0, 0.96f, -0.3f), wrist: V(0.27f, 1.2f, 0.21f), ankle: V(0.13f, 0.43f, 0.02f), recline: -10f,
        CarSounds.Engine(pitch: 92, growl: 0.15f)[2], topSpeedMph: 35f);

    private static readonly MotorbikeDesign ChopperDesign = Design(
        ChopperFrame, () => Fork(V(0.36f, 1.3f, 0.1f), Silver) + Lamp(0.92f), () => Spoked(0.08f),
        hips: V(0, 0.88f, -0.38f), wrist: V(0.35f, 1.33f, 0.03f), ankle: V(0.27f, 0.47f, 0.2f), recline: 2f,
        CarSounds.Engine(pitch: 26, growl: 1f)[2], topSpeedMph: 80f);

    /// <summary>
    /// The ankles are given as the axle of the crank, the middle of the circle that the pedals go
    /// round.
    /// </summary>
    private static readonly MotorbikeDesign BicycleDesign = Design(
        BicycleFrame, () => Fork(V(0.28f, 1.12f, 0.34f), Teal), () => Spoked(0.028f),
        hips: V(0, 1.03f, -0.3f), wrist: V(0.27f, 1.16f, 0.27f), ankle: BottomBracket, recline: -28f,
        Synth.Loop("Freewheel", 1, s => s.Square(9, duty: 0.02f).HighPass(3000).Level(0.2f)), topSpeedMph: 25f);

    public static SceneObject Motocross() => new KitMotorbikeBuilder("Motocross", Motorbikes.Dirt).BuildForKit(Riders.Scrambler);

    /// <summary>
    /// The moped keeps 55% of the kit's torque in first and top gear.
    /// </summary>
    public static SceneObject Moped() => Weakened(new KitMotorbikeBuilder("Moped", MopedDesign).BuildForKit(Riders.Racer), 0.55f);

    public static SceneObject Chopper() => new KitMotorbikeBuilder("Chopper", ChopperDesign).BuildForKit(Riders.Biker);

    public static SceneObject Bicycle()
    {
        // AddPedals is handed to the builder, which calls it with the bicycle and gets the pedals
        // back.
        SceneObject bicycle = Weakened(new KitMotorbikeBuilder("Bicycle", BicycleDesign).BuildForKit(Mannequin.Plain, AddPedals), 0.4f);
        // The manager is required to be there, so it is emptied and switched off in place of being
        // removed.
        NitrousManager nitrous = bicycle.Require<NitrousManager>();
        (nitrous.hasNitrous, nitrous.numberOfTanks) = (false, 0);
        return bicycle;
    }

    /// <summary>
    /// Gives the three bikes designed here the same suspension; the motocross bike does not pass
    /// through it and keeps the values of its own design.
    /// </summary>
    private static MotorbikeDesign Design(
        Func<Shape> frame, Func<Shape> fork, Func<Shape> wheel, Vector3 hips, Vector3 wrist, Vector3 ankle, float recline,
        Engine.Audio.SoundClip sound, float topSpeedMph) =>
        new(frame, fork, wheel, new Seating(hips, wrist, ankle, Exit: default) { Recline = recline }, sound)
        {
            TopSpeedMph = topSpeedMph,
            SuspensionTravel = 0.16f,
            SpringRate = 15f,
        };

    /// <summary>
    /// Scales the torque in place and returns the same bike. A second call would compound: 0.55
    /// twice leaves about 0.3.
    /// </summary>
    private static SceneObject Weakened(SceneObject bike, float share)
    {
        RB_Controller kit = bike.Require<RB_Controller>();
        kit.firstGearTorque *= share;
        kit.topGearTorque *= share;
        return bike;
    }

    private static SceneObject[] AddPedals(SceneObject bicycle)
    {
        // The arm runs forwards at x = 0.09. Its copy, turned by 180 degrees, runs backwards at x
        // = -0.09, which makes the two arms opposite.
        Shape arm = Beam(V(0.09f, 0, 0), V(0.09f, 0, CrankLength), 0.015f, 0.03f);
        SceneObject crank = bicycle.AddModel(
            "Crank", () => (arm + arm.Yaw(180) + Cylinder(0.1f, 0.008f).AlongX().At(0.06f, 0, 0)).Metal(Silver));
        crank.Transform.LocalPosition = BottomBracket;
        // The pedal manager and the builder are given this same array, with the pedal on the
        // negative x side first.
        SceneObject[] pedals = [Pedal(-1f), Pedal(1f)];
        bicycle.Add(new PedalManager
        {
            pedalRotationOBJ = crank,
            pedals = pedals,
            gearRatioInFirstGear = 1.6f,
            gearRatioInLastGear = 3.6f
        });
        return pedals;

        SceneObject Pedal(float side)
        {
            SceneObject pedal = crank.AddModel("Pedal", () => Box(0.1f, 0.02f, 0.08f).Matte(Black));
            // The side flips x and z together: 1 gives (0.15, 0, 0.15) and -1 gives (-0.15, 0,
            // -0.15), each at the end of its arm. Being children of the crank, the pedals go round
            // with it.
            pedal.Transform.LocalPosition = V(0.15f, 0, CrankLength) * side;
            return pedal;
        }
    }

    /// <summary>
    /// A spoke ends where the tyre begins, two tyre radii in from the rim: 0.16 for the chopper and
    /// 0.056 for the bicycle. Eighteen copies go round the hub.
    /// </summary>
    private static Shape Spoked(float tyre) =>
        Wheel(tyre, Rod(V(0.03f, 0, 0.03f), V(WheelRadius - 2f * tyre, 0, 0), 0.004f, sides: 4).Around(18).Metal(Steel), Silver).AlongX();

    /// <summary>
    /// The glowing ball is smaller than the silver one but set 0.035 forward, so it reaches 0.105
    /// against 0.085 and shows as a lens 0.02 proud at the front.
    /// </summary>
    private static Shape Lamp(float height) =>
        (Sphere(0.085f).Metal(Silver) + Sphere(0.07f).At(0, 0, 0.035f).Glow(Palette.Lamp)).At(0, height, 0.54f);

    /// <summary>
    /// Parts are bracketed by finish, since a finish covers the whole group before it; a new part
    /// takes the colour of the bracket it is put in.
    /// </summary>
    private static Shape MopedFrame() =>
        (ExtrudeX(MopedTail.Round(0.07f), 0.38f, 0.07f)
         + Beam(V(0, 0.33f, 0.26f), V(0, 1f, 0.42f), 0.46f, 0.06f) + Box(0.42f, 0.05f, 0.5f).At(0, 0.32f, 0.04f)).Gloss(Mint)
        + Box(0.3f, 0.1f, 0.65f, 0.045f).At(0, 0.83f, -0.48f).Matte(DarkWood) + Box(0.34f, 0.02f, 0.36f).At(0, 0.35f, 0.04f).Matte(Rubber)
        + Box(0.38f, 0.28f, 0.3f, 0.05f).At(0, 0.98f, -0.98f).Gloss(Cream) + Box(0.14f, 0.06f, 0.05f).At(0, 0.66f, -1.02f).Glow(Red)
        + Rod(V(0.2f, 0.35f, -0.5f), Tailpipe, 0.035f).Metal(Steel);

    /// <summary>
    /// The rails, pegs and side bags are modelled on the positive x side and mirrored. The rear
    /// mudguard is stretched 1.6 times in width alone, so it still follows the wheel at 0.05 beyond
    /// its radius.
    /// </summary>
    private static Shape ChopperFrame() =>
        Frame(Purple, seatHeight: 0.76f) + Mudguard(WheelRadius + 0.05f, 60, 175).Scale(1.6f, 1, 1).At(RearHub).Gloss(Purple)
        + (Tube(Curved([V(0.11f, 0.6f, -0.75f), V(0.1f, 1.3f, -0.92f), V(0, 1.36f, -0.93f)]), 0.013f)
           + Rod(V(0.12f, 0.38f, 0.15f), V(0.34f, 0.38f, 0.26f), 0.018f)).MirrorX().Metal(Silver)
        + (Box(0.2f, 0.3f, 0.06f, 0.03f).Rotate(-13, 0, 0).At(0, 1.05f, -0.83f)
        + Box(0.13f, 0.26f, 0.38f, 0.05f).At(0.22f, 0.62f, -0.74f).MirrorX())
        .Matte(DarkWood)
        + Box(0.1f, 0.05f, 0.05f).At(0, 0.56f, -1.07f).Glow(Red);

    private static Shape BicycleFrame()
    {
        // The top tube, seat tube, rear stays and seat post meet here. The post ends at 0.91,
        // inside the saddle, whose underside is at 0.895.
        Vector3 cluster = V(0, 0.8f, -0.28f);
        // The stays go to 0.07 on one side of the rear hub and are mirrored to straddle the wheel.
        // The last two rods are the chain: they leave 0.1 above and below the axle, the radius of
        // the disc in AddPedals, share its x of 0.06, and close to 0.04 at the hub.
        return (Rod(SteeringHead, cluster, 0.022f) + Rod(SteeringHead, BottomBracket, 0.026f) + Rod(BottomBracket, cluster, 0.022f)
                + (Rod(cluster, RearHub with { X = 0.07f }, 0.012f) + Rod(BottomBracket, RearHub with { X = 0.07f }, 0.014f)).MirrorX())
                    .Gloss(Teal)
            + Rod(cluster, V(0, 0.91f, -0.32f), 0.014f).Metal(Silver)
            + Box(0.15f, 0.05f, 0.26f, 0.022f).At(0, 0.92f, -0.31f).Matte(DarkWood)
            + (Rod(BottomBracket + V(0.06f, 0.1f, 0), RearHub + V(0.06f, 0.04f, 0), 0.005f)
               + Rod(BottomBracket + V(0.06f, -0.1f, 0), RearHub + V(0.06f, -0.04f, 0), 0.005f)).Metal(Gunmetal);
    }
}
