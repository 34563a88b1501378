/*
 * Makes the town's buildings by adding simple solids together, each coloured and moved into place.
 * Doors, windows and shop fronts are made facing -Z around x = 0, then pushed out to a wall or
 * turned onto another side. Where a building varies, it draws colours, sizes and roof clutter from
 * the Random it is given. Callers hand one Random to several buildings, so adding, dropping or
 * reordering a draw changes whatever is drawn after it.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The buildings of the town. They stand on the origin with their doors towards -Z.</summary>
internal static class Buildings
{
    public const float Storey = 3;

    /// <summary>
    /// Windows holds back 0.6 m of the wall and drops the fraction, so a 12 m wall gets (int)(11.4
    /// / 2.9) = 3 columns and one under 3.5 m gets none.
    /// </summary>
    private const float WindowSpacing = 2.9f;

    private static readonly Color[] Walls = [Coral, Cream, Mint, Yellow.Lighter(0.3f), Sky, Brick, Pink, White, Orange.Lighter(0.25f)];
    private static readonly Color[] Accents = [Red, Teal, Blue, Green, Purple, Navy];
    private static readonly Color[] Roofs = [Brick, Slate, Red.Darker(), Teal.Darker(), Navy];
    private static readonly string[] Trades =
        ["CAFE", "BAKERY", "BOOKS", "PIZZA", "TOYS", "BANK", "HOTEL", "TOOLS", "CLINIC", "MUSIC", "DINER"];

    /// <summary>
    /// Must stay above SashWindow: static fields are set in written order, and SashWindow reaches
    /// this one through Panel. A sheet lies flat, so it is turned upright here; its unit size lets
    /// Panel scale it straight to the size wanted.
    /// </summary>
    private static readonly Shape Pane = Sheet(1, 1).Rotate(-90, 0, 0);

    private static readonly Shape SashWindow = Panel(1.55f, 1.85f, 0.03f).Matte(White) + Glazing(0.6f, 1.6f).Row(2, 0.68f, 0, 0);

    /// <summary>Flats over a shop, under a flat roof.</summary>
    public static Shape Shop(Random random, float width, float depth, int storeys)
    {
        Color wall = random.Pick(Walls);
        Color accent = random.Pick(Accents);
        // Rows of windows start two storeys up, above the sign, so storeys - 1 of them fit. With 3
        // storeys the height is 12 and the rows centre on 7.6 and 10.6.
        float height = (storeys + 1) * Storey;
        Shape front = Panel(width - 1.2f, 2.7f, 0.03f).At(0, 1.45f, 0).Matte(accent.Darker(0.3f))
                      + Glazing(width / 2 - 2, 1.9f).At(width / 4 + 0.05f, 1.55f, 0).MirrorX() + Door(accent)
                      + StreetFurniture.Awning(width - 1, 1.5f, accent).At(0, 2.8f, 0)
                      + Box(width * 0.62f, 1.3f, 0.3f, 0).At(0, 4.55f, 0).Matte(accent)
                      + Lettering.Upright(random.Pick(Trades), 0.85f).At(0, 4.55f, -0.17f).Matte(White);
        return Block(width, height, depth, 0.1f).Matte(wall).Wall()
               + Block(width + 0.1f, 0.5f, depth + 0.04f, 0).Matte(wall.Darker(0.3f))
               + Box(width + 0.2f, 0.25f, depth + 0.3f, 0).At(0, Storey * 2 - 0.2f, 0).Matte(White)
               + front.At(0, 0, -depth / 2)
               + AllRound(width, depth, side => Windows(side, storeys - 1).At(0, Storey * 2, 0))
               + Windows(depth, 1).At(0, 0.8f, -width / 2).Yaw(90).MirrorX()
               + FlatRoof(random, width, depth, White).At(0, height, 0);
    }

    /// <summary>An office tower with bands of glass.</summary>
    public static Shape Tower(Random random, float width, int storeys, Color wall)
    {
        float height = storeys * Storey;
        // A band sits 0.3 m above each floor but the lowest: 9 storeys give 8 bands around 13.8,
        // from 3.3 to 24.3.
        return Block(width, height, width, 0).Gloss(Color.Lerp(Window, Teal, random.Between(0, 0.4f))).Wall(Surfaces.Glass)
               + Box(width + 0.3f, 1.1f, width + 0.3f, 0).Row(storeys - 1, 0, Storey, 0).At(0, height / 2 + 0.3f, 0).Matte(wall)
               + AllRound(width, width, side => Block(0.22f, height, 0.2f, 0).Row(5, side / 6, 0, 0)).Matte(wall.Darker(0.15f))
               + Block(1.2f, height, 1.2f).At(width / 2 - 0.3f, 0, width / 2 - 0.3f).MirrorX().MirrorZ().Matte(wall)
               + (Door(Navy).Row(2, 1.5f, 0, 0).At(0, 0, -0.1f) + Box(6, 0.3f, 3).At(0, 3, -1.4f).Matte(Red).Floor()).At(0, 0, -width / 2)
               + FlatRoof(random, width + 0.4f, width + 0.4f, wall).At(0, height, 0);
    }

    public static Shape House(Random random)
    {
        const float Depth = 8;
        float width = random.Between(9.5f, 12);
        // The upper bound is excluded, so this is 1 or 2. With 1, the windows above the porch have
        // zero storeys, and Row must accept that count.
        int storeys = random.Next(1, 3);
        float height = storeys * Storey + 0.3f;
        Color wall = random.Pick(Walls);
        Color roof = random.Pick(Roofs);
        Shape porch = Door(random.Pick(Accents)) + Block(2.6f, 0.15f, 1.6f, 0).At(0, 0, -0.8f).Matte(Concrete)
                      + Block(0.14f, 2.6f, 0.14f, 0).At(1.1f, 0, -1.4f).MirrorX().Matte(White)
                      + ExtrudeZ([(-1.5f, 2.6f), (1.5f, 2.6f), (0, 3.3f)], 1.7f, 0).At(0, 0, -0.85f).Matte(roof)
                      + SashWindow.At(width * 0.3f, 1.7f, 0).MirrorX() + Windows(width, storeys - 1).At(0, Storey, 0);
        // The chimney stands level with the top of the walls, inside the roof. At z = 1 the gable
        // is 2.4 * (1 - 1 / 4) = 1.8 m high, so about 1.4 m of the chimney shows.
        return Block(width, height, Depth).Matte(wall).Wall()
               + porch.At(0, 0, -Depth / 2)
               + Windows(width, storeys).At(0, 0, -Depth / 2).Yaw(180) + Windows(Depth, storeys).At(0, 0, -width / 2).Yaw(90).MirrorX()
               + (PitchedRoof(width, Depth, wall, roof) + Block(0.9f, 3.2f, 0.9f).At(width / 4, 0, 1).Matte(Brick).Wall()).At(0, height, 0);
    }

    public static Shape ClockTower()
    {
        const float Width = 5.5f;
        const float Height = 17;
        // Built lying flat and stood up last. The layers share a centre, so half thicknesses of
        // 0.1, 0.15, 0.18 and 0.2 put rim, face, hour marks and hands each a little in front of
        // the one before.
        Shape clock = (Cylinder(1.9f, 0.2f, 24, 0).Matte(Navy) + Cylinder(1.65f, 0.3f, 24, 0).Matte(White)
                       + (Box(0.1f, 0.36f, 0.3f, 0).At(0, 0, 1.35f).Around(12) + Box(0.14f, 0.4f, 1.3f, 0).At(0, 0, 0.55f).Yaw(60)
                          + Box(0.2f, 0.4f, 0.9f, 0).At(0, 0, 0.35f).Yaw(-55)).Matte(Charcoal)).Rotate(-90, 0, 0);
        return Block(Width, Height, Width).Matte(Brick).Wall()
               + (Block(0.8f, Height, 0.8f).At(Width / 2 - 0.25f, 0, Width / 2 - 0.25f).Around(4)
                  + Box(Width + 0.6f, 0.45f, Width + 0.6f).Row(3, 0, 6, 0).At(0, 11, 0)).Matte(Cream)
               + AllRound(Width, Width, _ => clock.At(0, 14, 0) + SashWindow.At(0, 8, 0) + Door(Teal))
               + Cone(4.8f, 6, 0, 4).At(0, Height + 3.2f, 0).Matte(Teal).Wall(Surfaces.Metal)
               + Flag(Red).Scale(0.7f).At(0, Height + 5, 0);
    }

    /// <summary>Rows of windows on a wall that faces -Z.</summary>
    public static Shape Windows(float width, int storeys) =>
        SashWindow.Row((int)((width - 0.6f) / WindowSpacing), WindowSpacing, 0, 0).Row(storeys, 0, Storey, 0)
            .At(0, storeys * Storey / 2 + 0.1f, 0);

    public static Shape Door(Color color) =>
        Box(1.5f, 2.45f, 0.14f, 0).At(0, 1.22f, 0).Matte(White) + Panel(1.2f, 2.25f, 0.09f).At(0, 1.15f, 0).Matte(color)
        + Glazing(0.7f, 0.7f).At(0, 1.7f, -0.05f);

    public static Shape FlatRoof(Random random, float width, float depth, Color trim)
    {
        Shape vent = Block(1.8f, 1.1f, 1.3f, 0).Matte(Silver).Floor(Surfaces.Metal) + Marking(1.3f, 0.9f, Slate).At(0, 1.1f, 0);
        Shape tank = (Cylinder(1.2f, 2, 10, 0).At(0, 2.2f, 0).Matte(Wood) + Cone(1.35f, 0.8f, 0, 10).At(0, 3.6f, 0).Matte(DarkWood))
                     .Wall(Surfaces.Wood) + Block(0.14f, 1.3f, 0.14f, 0).At(0.7f, 0, 0.7f).Around(4).Matte(Charcoal);
        // Tank or vent, the roof makes the same three draws, so the choice doesn't shift later
        // ones. The two objects are 0.38 of the depth apart, 3.8 m on a 10 m roof, which keeps
        // them clear of each other whatever X they draw.
        return Box(width, 0.1f, depth, 0).Paint(Grey.Lighter(), Finishes.Paved).Floor()
               + AllRound(width, depth, side => Box(side + 0.35f, 0.6f, 0.4f, 0)).Matte(trim).Floor()
               + vent.At(random.Between(-0.3f, 0.3f) * width, 0, depth * 0.28f)
               + (random.Next(3) == 0 ? tank : vent.Yaw(90)).At(random.Between(-0.3f, 0.3f) * width, 0, -depth * 0.1f);
    }

    private static Shape PitchedRoof(float width, float depth, Color gable, Color tiles)
    {
        float rise = depth * 0.3f;
        // Each slab runs from 0.6 m outside the wall to 0.05 m past the ridge, so the mirrored
        // pair overlap there and leave no slit.
        return ExtrudeX([(-depth / 2, 0), (depth / 2, 0), (0, rise)], width, 0).Matte(gable).Wall()
               + Beam(V(0, -0.3f, depth / 2 + 0.6f), V(0, rise + 0.08f, -0.05f), width + 0.9f, 0.22f).MirrorZ()
                   .Paint(tiles, Finishes.Paved).Floor();
    }

    // Puts something on each of four walls. It is made for a wall of the given width that faces -Z.
    private static Shape AllRound(float width, float depth, Func<float, Shape> onWall) =>
        onWall(width).At(0, 0, -depth / 2).Around(2) + onWall(depth).At(0, 0, -width / 2).Yaw(90).Around(2);

    /// <summary>
    /// Sheets at the same distance would flicker through each other, so Glazing's 0.06 has to
    /// exceed the 0.03 of the panels it lies over. Glazing also shades by the sign of Y, which
    /// works only while the pane is still centred on its origin.
    /// </summary>
    private static Shape Panel(float width, float height, float proud) => Pane.Scale(width, height, 1).At(0, 0, -proud);

    // Paler towards the top, which reads as the sky's reflection.
    private static Shape Glazing(float width, float height) =>
        Panel(width, height, 0.06f).Gloss(Window).Shade((point, _) => point.Y > 0 ? Sky : Window.Darker(0.35f));
}
