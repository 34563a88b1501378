/*
 * Models the two tanks in code, from simple solids that are shaped, coloured, moved and added
 * together. BattleIn and HunterIn build a whole design in a given paint, taking hull and wheel
 * from TankParts and turret and barrel from the private methods here. Battle and Hunter each keep
 * one finished design in a standard paint, while the In methods build a new one at every call.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The looks of the two tanks: a round cast one, and an angular modern one.</summary>
internal static class TankDesigns
{
    private static readonly Color Moss = Color.Lerp(Olive, Green, 0.25f);
    private static readonly Color Dune = Color.Lerp(Sand, Khaki, 0.45f);

    public static TankDesign Battle => field ??= BattleIn(Moss);

    public static TankDesign Hunter => field ??= HunterIn(Dune);

    public static TankDesign BattleIn(Color paint) => new("Battle tank",
        (TankParts.Hull(paint) + TankParts.Tools(paint) + TankParts.FuelDrums()).ToModel("Battle tank"),
        CastTurret(paint).ToModel("Cast turret"),
        (Cylinder(0.3f, 0.85f).AlongX() + Cone(0.24f, 0.5f, 0.16f).AlongZ().At(0, 0, 0.42f)).Matte(paint.Darker(0.18f)).ToModel("Mantlet"),
        LongBarrel(paint).ToModel("Long barrel"),
        TankParts.RoadWheel(paint).ToModel("Road wheel"));

    public static TankDesign HunterIn(Color paint) => new("Hunter tank",
        (TankParts.Hull(paint) + TankParts.Skirts(paint)).ToModel("Hunter tank"),
        WedgeTurret(paint).ToModel("Wedge turret"),
        Box(0.62f, 0.46f, 0.9f, 0.07f).At(0, 0, 0.2f).Matte(Slate).ToModel("Mantlet"),
        LauncherBarrel(paint).ToModel("Launcher barrel"),
        TankParts.RoadWheel(paint).ToModel("Road wheel"))
    {
        // The Battle tank keeps the record's defaults, so against it this one is faster by 1, has
        // 600 fewer hit points and takes 0.6 seconds longer to reload. LocksOn also makes the
        // builder choose guided shells, a lighter recoil and the locker.
        TopSpeed = 9f,
        HitPoints = 2400f,
        ReloadSeconds = 2.2f,
        LocksOn = true,
    };

    private static Shape CastTurret(Color paint)
    {
        // The pairs are radius and height. The profile starts and ends at radius 0, which closes
        // it below and above, and the scale then makes it 8 per cent longer than wide.
        Shape casting = Lathe([(0, 0.08f), (0.95f, 0.08f), (1.08f, 0.2f), (1.06f, 0.45f), (0.92f, 0.72f), (0.68f, 0.85f), (0, 0.88f)], 24)
            .Scale(1, 1, 1.08f);
        Shape bustle = Box(1.35f, 0.5f, 0.9f, 0.14f).At(0, 0.48f, -1.05f);
        // Seven blocks ring the drum. Their outer faces lie at 0.3 + 0.02 = 0.32, just outside its
        // radius of 0.31, or they would be buried.
        Shape cupola = (Cylinder(0.31f, 0.2f).Matte(paint)
            + Box(0.13f, 0.06f, 0.04f).At(0, 0.02f, 0.3f).Around(7).Gloss(Navy)
            + Dome(0.28f).Scale(1, 0.35f, 1).At(0, 0.1f, 0).Matte(paint.Darker(0.18f))).At(0.34f, 0.93f, -0.2f);
        Shape machineGun =
            (Box(0.09f, 0.11f, 0.4f) + Rod(V(0, 0.01f, 0), V(0, 0.01f, 0.7f), 0.022f) + Rod(V(0, -0.3f, 0), V(0, 0, 0), 0.025f))
            .Metal(Gunmetal).At(0.34f, 1.14f, 0.25f) + Box(0.14f, 0.12f, 0.14f).At(0.46f, 1.11f, 0.25f).Matte(Khaki);
        // The lens is centred on the lamp's front face, so half of its 0.03 stands out. Flush
        // faces would flicker.
        Shape searchlight =
            (Cylinder(0.15f, 0.2f).AlongZ().Matte(paint.Darker(0.3f)) + Cylinder(0.12f, 0.03f).AlongZ().At(0, 0, 0.1f).Glow(Lamp))
            .At(-0.58f, 0.88f, 0.68f);
        Shape bedroll = (Capsule(0.16f, 1.15f).Matte(Khaki) + Cylinder(0.168f, 0.05f).Row(2, 0, 0.6f, 0).Matte(DarkWood))
            .AlongX().At(0, 0.55f, -1.62f);
        Shape handrail = Tube([V(0.9f, 0.62f, 0.35f), V(1.05f, 0.62f, 0.3f), V(1.03f, 0.62f, -0.4f), V(0.88f, 0.62f, -0.45f)], 0.018f);
        // At height 0.35 the casting's radius is about 1.068. The cream disc reaches 1.062 + 0.025
        // = 1.087 and the orange one 1.092, so each stands clear of what is behind it.
        Shape roundel = (Cylinder(0.17f, 0.05f).Matte(Cream) + Cylinder(0.09f, 0.06f).Matte(Orange)).AlongX().At(1.062f, 0.35f, 0);
        return (casting + bustle).Matte(paint) + TurretRing() + cupola + machineGun + searchlight + bedroll
            + Cylinder(0.24f, 0.06f).At(-0.38f, 0.88f, -0.15f).Matte(paint.Darker(0.18f))
            + (handrail.Metal(Gunmetal) + roundel).MirrorX() + Aerial(V(-0.5f, 0.7f, -1.25f), Orange);
    }

    private static Shape WedgeTurret(Color paint)
    {
        // The pairs are sideways and forward, and the left half mirrors the right, so change both.
        // The first and last points form the back of a notch, 0.68 wide before the taper, where
        // the gun passes.
        Outline plan = [(0.34f, 1f), (0.42f, 1.35f), (1.12f, 0.55f), (1.12f, -0.9f), (0.85f, -1.6f), (-0.85f, -1.6f), (-1.12f, -0.9f),
            (-1.12f, 0.55f), (-0.42f, 1.35f), (-0.34f, 1f)];
        Shape shell = ExtrudeY(plan, 0.62f, 0.05f).Taper(0.82f, 0.88f).At(0, 0.44f, 0).Matte(paint);
        Shape tubes = (Cylinder(0.1f, 0.04f).Matte(Black) + Cone(0.075f, 0.14f).At(0, 0.06f, 0).Gloss(Red))
            .AlongZ().At(0, 0, 0.56f).Row(2, 0, 0.24f, 0);
        // The pod is tilted about its own middle before it is moved out to the side. The other way
        // round, it would swing about the turret's centre.
        Shape pod = (Box(0.32f, 0.56f, 1.1f, 0.05f).Matte(Slate) + Box(0.33f, 0.57f, 0.1f).At(0, 0, 0.3f).Matte(Yellow) + tubes)
            .Rotate(-8, 0, 0).At(1.2f, 0.66f, -0.5f);
        Shape seeker = Cylinder(0.13f, 0.25f).At(0, -0.2f, 0).Matte(Slate) + Sphere(0.23f).Gloss(Cream)
            + Cylinder(0.12f, 0.08f).AlongZ().At(0, 0, 0.19f).Matte(Black) + Cylinder(0.07f, 0.03f).AlongZ().At(0, 0, 0.235f).Glow(Mint);
        Shape sight = Box(0.36f, 0.18f, 0.34f).Matte(paint.Darker(0.2f)) + Box(0.28f, 0.1f, 0.03f).At(0, 0.01f, 0.165f).Gloss(Navy);
        Shape smokeTubes = Rod(V(0.8f, 0.62f, 0.4f), V(0.98f, 0.86f, 0.58f), 0.045f).Row(3, -0.09f, 0, 0.1f).Matte(Charcoal);
        // The rails begin at -1.4, inside the shell, and run out to -1.9, so that their open ends
        // do not show.
        Shape basket = Tube([V(0.75f, 0.48f, -1.4f), V(0.75f, 0.48f, -1.9f), V(-0.75f, 0.48f, -1.9f), V(-0.75f, 0.48f, -1.4f)], 0.022f)
            .Row(2, 0, 0.24f, 0).Metal(Gunmetal) + Box(0.6f, 0.36f, 0.34f).At(-0.33f, 0.5f, -1.7f).Matte(Olive)
            + Box(0.26f, 0.42f, 0.3f).At(0.33f, 0.53f, -1.7f).Row(2, 0.3f, 0, 0).Gloss(Red.Darker(0.2f));
        return shell + TurretRing() + (pod + smokeTubes).MirrorX() + seeker.At(-0.42f, 1.08f, -0.5f) + sight.At(0.45f, 0.82f, 0.35f)
            + Cylinder(0.29f, 0.08f, 8).At(0.38f, 0.78f, -0.5f).Matte(paint.Darker(0.2f)) + basket + Aerial(V(0.55f, 0.7f, -1.25f), Teal);
    }

    /// <summary>
    /// The tube and its rings are made upright and laid forward by AlongZ, while the muzzle block
    /// is placed along z directly. The black disc in the muzzle ends at 2.9 + 0.2 + 0.01 = 3.11. As
    /// the farthest point it sets BarrelLength, and so where shells appear.
    /// </summary>
    private static Shape LongBarrel(Color paint) =>
        (Cone(0.115f, 2.4f, 0.085f).At(0, 1.6f, 0) + Capsule(0.145f, 0.6f).At(0, 1.75f, 0)).Matte(paint).AlongZ()
        + Cylinder(0.1f, 0.07f).At(0, 2.35f, 0).Row(2, 0, 0.14f, 0).Matte(Cream).AlongZ()
        + (Box(0.3f, 0.21f, 0.4f, 0.05f).Metal(Gunmetal) + Box(0.31f, 0.11f, 0.09f).Row(2, 0, 0, 0.16f).Matte(Black)
            + Cylinder(0.07f, 0.02f).AlongZ().At(0, 0, 0.2f).Matte(Black)).At(0, 0, 2.9f);

    /// <summary>
    /// Here the last disc ends at 2.63 + 0.01 = 2.64, which becomes BarrelLength.
    /// </summary>
    private static Shape LauncherBarrel(Color paint) =>
        (Cylinder(0.17f, 1.9f, 8).At(0, 1.4f, 0).Matte(paint) + Cylinder(0.19f, 0.1f, 8).At(0, 1.4f, 0).Row(2, 0, 0.6f, 0).Matte(Slate)
            + Cone(0.18f, 0.36f, 0.22f, 8).At(0, 2.45f, 0).Matte(Slate) + Cylinder(0.16f, 0.02f, 8).At(0, 2.63f, 0).Matte(Black)).AlongZ();

    /// <summary>
    /// It reaches from 0.15 above the ring's height down to 0.03 below it, so no gap shows over the
    /// deck.
    /// </summary>
    private static Shape TurretRing() => Cylinder(0.92f, 0.18f, 24).At(0, 0.06f, 0).Matte(Charcoal);

    /// <summary>
    /// The rod leans back 0.08 over its height of 1, and the pennant's first two points, 0.07 back
    /// at 0.8 and 0.08 back at 0.98, follow it. Change the lean and the points together, or the
    /// flag comes off the rod.
    /// </summary>
    private static Shape Aerial(Vector3 foot, Color pennant) => (Cylinder(0.045f, 0.16f, 8).At(0, 0.06f, 0).Matte(Charcoal)
        + Rod(Vector3.Zero, V(0, 1f, -0.08f), 0.01f, 5).Matte(Charcoal)
        + ExtrudeX([(-0.07f, 0.8f), (-0.08f, 0.98f), (-0.42f, 0.87f)], 0.012f, 0).Matte(pennant)).At(foot);
}
