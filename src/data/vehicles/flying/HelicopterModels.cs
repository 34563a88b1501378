/*
 * Composes the helicopters from simple solids and lofted hulls, with +Z towards the nose and +Y
 * up. Civil and Armed shape their own hulls but share the boom, tail, skids, mast and cockpit, so
 * a change to those must fit both. Moving parts such as the blades, the rotor head and the chin
 * gun are separate shapes, modelled about their own pivots. The hub and pod points are also read
 * by the code that mounts rotors and launchers, which keeps the mechanics in line with the model.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.Fuselage;

/// <summary>The helicopters' shapes. They stand on their skids, with the mast over the origin.</summary>
internal static class HelicopterModels
{
    /// <summary>
    /// The blades reach back to z = -4.1, and the tail rotor reaches forward to -5.1 + 0.7 = -4.4,
    /// which leaves about 0.3 between them. A longer blade or a nearer tail hub eats into that gap.
    /// </summary>
    public const float RotorRadius = 4.1f;
    /// <summary>
    /// The lowest point of the blades is 2.05 - 0.7 = 1.35, just above the guard at 1.2.
    /// </summary>
    public const float TailRotorRadius = 0.7f;

    /// <summary>The cabin's floor.</summary>
    private const float Deck = 0.8f;

    public static readonly Vector3 Hub = V(0, 2.95f, 0);
    public static readonly Vector3 TailHub = V(0.3f, 2.05f, -5.1f);
    /// <summary>
    /// Places both the visible hoop and its collider, so they move as one.
    /// </summary>
    private static readonly Vector3 TailGuard = V(0, 1.2f, -5.05f);
    /// <summary>
    /// Given for the +X side; the launcher code flips X for the other. The pod's centre lies 0.7
    /// behind this point and its front face at 0.575 from that centre, so the mouth is 0.125 clear
    /// of the tube.
    /// </summary>
    public static readonly Vector3 PodMouth = V(1.45f, 0.95f, 0.7f);

    /// <summary>The cabin and the boom, roughly.</summary>
    public static Shape Bulk => Box(1.9f, 1.7f, 3.8f).At(0, 1.4f, 0.3f) + Box(0.45f, 0.35f, 3.6f).At(0, 1.7f, -3.4f);

    public static Shape Civil()
    {
        // Sections run from tail to nose, and their first number is the position along Z, the same
        // measure that the hoops, rails and cuts below use.
        var cabin = new Fuselage(
            (-1.9f, 0.22f, 1.55f, 0.2f, 0.25f), (-1f, 0.72f, 1.25f, 0.62f, 0.8f), (0.1f, 0.88f, 1.15f, 0.68f, 1.05f),
            (1.2f, 0.82f, 1.1f, 0.62f, 1.02f), (2f, 0.52f, 1.02f, 0.44f, 0.55f), (2.35f, 0.06f, 0.98f, 0.08f, 0.08f));
        var cowling = new Fuselage(
            (-1.7f, 0.15f, 1.95f, 0.2f, 0.12f), (-0.6f, 0.42f, 2.05f, 0.3f, 0.42f), (0.65f, 0.2f, 2.12f, 0.1f, 0.14f));
        // The upper cabin is painted behind z = -0.45 and glass ahead of it, with a hoop laid over
        // the joint. Move the cut, the hoop and the start of the top rail together, or a seam
        // shows.
        return (cabin.Lower(Deck) + Boom() + cowling.Whole()).Gloss(Red)
               + cabin.Upper(to: -0.45f).Gloss(White)
               + cabin.Upper(from: -0.45f).Glass(Window)
               + (cabin.Hoop(-0.45f, 0.04f) + cabin.Hoop(0.3f, 0.05f) + cabin.Hoop(1.3f, 0.03f)
                   + cabin.Rail(0, -1.8f, 2.35f, 0.045f).MirrorX()
                  + cabin.Rail(90, -0.45f, 1.3f, 0.04f)).Gloss(White)
               + cabin.Rail(-14, -1.7f, 2.3f, 0.025f).MirrorX().Gloss(Navy)
               + Cylinder(0.13f, 0.5f).AlongZ().Rotate(12, 0, 0).At(0, 2.15f, -1.75f).Metal(Gunmetal)
               + Sphere(0.09f).At(0, 0.72f, 2.1f).Glow(Lamp)
               + Tail(White, Red) + Skids() + Mast() + Cockpit(1.2f);
    }

    public static Shape Armed()
    {
        var hull = new Fuselage(
            (-2f, 0.22f, 1.55f, 0.2f, 0.25f), (-1f, 0.55f, 1.35f, 0.68f, 0.75f), (0.1f, 0.62f, 1.28f, 0.78f, 0.95f),
            (1.2f, 0.58f, 1.22f, 0.7f, 0.88f), (2.1f, 0.42f, 1.12f, 0.45f, 0.3f), (2.9f, 0.08f, 1.02f, 0.1f, 0.06f));
        // The engine and the pod are built about their own origins, then placed and mirrored, so
        // one edit changes both sides.
        Shape engine = Capsule(0.3f, 1.9f).AlongZ().Gloss(Olive.Darker()) + Torus(0.2f, 0.06f).AlongZ().At(0, 0, 0.85f).Metal(Steel)
                       + Cylinder(0.19f, 0.5f).AlongZ().At(0, 0, -0.95f).Metal(Gunmetal);
        Shape pod = Cylinder(0.23f, 1.15f).Matte(Charcoal) + Cylinder(0.24f, 0.08f).At(0, 0.35f, 0).Matte(Yellow)
                    + Cone(0.055f, 0.18f, sides: 8).At(0.13f, 0.66f, 0).Around(6).Gloss(Red);
        // The canopy's glass runs from 0.35 to 2, exactly between the two painted pieces, and
        // hoops cover both joints.
        return (hull.Lower(Deck) + hull.Upper(to: 0.35f) + hull.Upper(from: 2f) + Boom()).Matte(Olive)
               + hull.Upper(0.35f, 2f).Glass(Window)
               + (hull.Hoop(0.35f, 0.04f) + hull.Hoop(1.45f, 0.025f) + hull.Hoop(2f, 0.035f) + hull.Rail(0, 0.35f, 2f, 0.035f).MirrorX())
               .Matte(Charcoal)
               + hull.Rail(-25, -1.8f, 2.8f, 0.03f).MirrorX().Matte(Khaki)
               + engine.At(0.55f, 2f, -0.7f).MirrorX()
               + Wing(V(0.4f, 1.35f, 0.45f), 1.1f, V(1.8f, 1.2f, 0.3f), 0.75f, 0.14f).MirrorX().Matte(Olive.Darker())
               + pod.AlongZ().At(PodMouth + Vector3.Back * 0.7f).MirrorX()
               + Sphere(0.17f).At(0, 1.03f, 2.82f).Gloss(Black)
               + Tail(Olive.Darker(), Yellow) + Skids() + Mast() + Cockpit(1.24f);
    }

    /// <summary>
    /// Centred on the ball, about which the turret turns. The barrels are 0.75 long with their
    /// middle at z = 0.5, so they end at 0.875; the muzzle must stay beyond that.
    /// </summary>
    public static Shape ChinGun() =>
        Sphere(0.2f).Matte(Charcoal)
        + (Cylinder(0.022f, 0.75f, sides: 6).At(0.04f, 0, 0).Around(3) + Cylinder(0.075f, 0.05f).At(0, 0.26f, 0)).AlongZ().At(0, 0, 0.5f)
            .Metal(Gunmetal);

    /// <summary>Along +X from the hub.</summary>
    public static Shape Blade(float length, float chord) =>
        Box(length * 0.82f, chord * 0.14f, chord).At(length * 0.49f, 0, 0).Matte(Charcoal)
        + Box(length * 0.1f, chord * 0.14f, chord).At(length * 0.95f, 0, 0).Matte(Yellow);

    public static Shape RotorHead() => (Cylinder(0.2f, 0.12f) + Dome(0.14f).At(0, 0.06f, 0) + Box(0.9f, 0.07f, 0.12f)).Metal(Steel);

    /// <summary>
    /// The cabin reaches down to the skids, and the boom to the chest: a runner meets a wall, and nothing to climb or to wedge himself
    /// under. The guard holds him off the tail rotor.
    /// </summary>
    public static Shape Solids() =>
        Box(1.5f, 2.1f, 3.6f).At(0, 1.2f, 0.35f) + Box(0.2f, 0.55f, 3.6f).At(0, 1.55f, -3.3f)
        + Box(0.14f, 0.1f, 3.4f).At(1f, 0.05f, 0).MirrorX() + Box(0.76f, 0.06f, 1.4f).At(TailGuard);

    /// <summary>
    /// Its front end at z = -1.4 lies inside both hulls, which begin at -1.9 and -2, so no gap
    /// opens between them.
    /// </summary>
    private static Shape Boom() =>
        new Fuselage((-5.3f, 0.08f, 1.8f, 0.1f, 0.1f), (-3f, 0.17f, 1.68f, 0.18f, 0.18f), (-1.4f, 0.3f, 1.58f, 0.32f, 0.32f)).Whole();

    /// <summary>
    /// The coloured fin tip starts at the very point and chord (0.48) where the fin ends, so the
    /// two read as one surface. Changing one end means changing the other.
    /// </summary>
    private static Shape Tail(Color color, Color tips) =>
        (Wing(V(0, 1.8f, -4.55f), 0.8f, V(0, 2.65f, -5.15f), 0.48f, 0.16f) + Wing(V(0, 1.8f, -4.7f), 0.6f, V(0, 1.15f, -5.15f), 0.3f)
         + Wing(V(0, 1.72f, -3.5f), 0.55f, V(0.95f, 1.72f, -3.62f), 0.4f).MirrorX()).Gloss(color)
        + (Wing(V(0, 2.65f, -5.15f), 0.48f, V(0, 2.9f, -5.33f), 0.38f, 0.16f) + Box(0.04f, 0.4f, 0.45f).At(0.96f, 1.76f, -3.85f).MirrorX())
            .Gloss(tips)
        + (Rod(TailHub with { X = 0 }, TailHub, 0.06f) + Torus(0.36f, 0.022f).Scale(1, 1, 1.85f).At(TailGuard)).Metal(Steel)
        + Sphere(0.05f).At(0, 2.93f, -5.5f).Glow(Red);

    /// <summary>
    /// The runner's centre is at 0.06 and its radius 0.055, so it rests a hair above y = 0, the
    /// ground the model stands on.
    /// </summary>
    private static Shape Skids() =>
        (Tube(Curved([V(1, 0.06f, -1.6f), V(1, 0.06f, 1.2f), V(1, 0.06f, 1.65f), V(1, 0.32f, 2f)]), 0.055f)
         + Tube(Curved([V(1, 0.06f, 0), V(0.92f, 0.55f, 0), V(0.3f, 0.68f, 0)]), 0.045f).Row(2, 0, 0, 1.7f).At(0, 0, 0.15f)).MirrorX()
             .Metal(Gunmetal);

    private static Shape Mast() =>
        Rod(Hub with { Y = 2.1f }, Hub, 0.075f).Metal(Steel) + Cone(0.3f, 0.4f, 0.14f).At(0, 2.4f, 0).Matte(Charcoal);

    /// <summary>
    /// The waist is the height of the dashboard, and must be above Deck. Its post fills the space
    /// between: for the civil cabin's 1.2 it is 0.4 high and centred at 1.0. The dashboard's rear
    /// face is at 1.62 - 0.11 = 1.51, and the instruments sit at 1.505 so that they are not buried
    /// in it.
    /// </summary>
    private static Shape Cockpit(float waist) =>
        (Box(0.55f, 0.85f, 0.12f, 0.05f).Rotate(-8, 0, 0).At(0, 1.45f, 0.5f)
         + Box(0.5f, 1f - Deck, 0.5f, 0.04f).At(0, (1f + Deck) / 2f, 0.75f)
         + Box(0.66f, 0.24f, 0.22f, 0.05f).At(0, waist + 0.08f, 1.62f) + Box(0.2f, waist - Deck, 0.14f).At(0, (waist + Deck) / 2f, 1.66f))
            .Matte(Charcoal)
        + Instruments.ForFlying(0.062f).At(0, waist + 0.1f, 1.505f);
}
