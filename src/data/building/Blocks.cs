/*
 * Describes the modular pieces of a house as shapes put together from boxes, beams and rows, and
 * registers each as a catalogue entry. An entry holds a function that makes its PieceTemplate, so
 * the shape is put together when that function is called, not when the property is set. Floors and
 * walls go through shared helpers that pair the detailed shape with a plain slab, and a piece then
 * overrides surface, colour or centre using "with". Wall openings are plain rectangles, from which
 * panels, bricks and trim are all derived.
 */
namespace Tarnwick.Data.Building;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The floors, walls and stairs that houses are built from.</summary>
public static class Blocks
{
    private const float Module = PieceTemplate.Module;
    /// <summary>
    /// Walls run from -Half to Half across and from 0 to Module upwards, while floors are centred
    /// on the origin in all three directions.
    /// </summary>
    private const float Half = Module / 2f;
    private const float Thickness = 0.2f;
    private const int StairSteps = 12;

    /// <summary>
    /// The tiles reach 0.09 + 0.02 = 0.11, just above the slab's top at 0.1, and leave joints of
    /// 0.06 between them.
    /// </summary>
    public static BuildEntity StoneFloor { get; } = Entry(
        "a41f0c6e2b8d4e73915c7d0a3e6b2f18", "Stone floor", "A firm start for any building.", () =>
        Floor(FloorSlab.Matte(Grey) + Box(0.94f, 0.04f, 0.94f).At(0, 0.09f, 0).Row(3, 1, 0, 0).Row(3, 0, 0, 1).Matte(Concrete)) with
        {
            Color = Concrete,
        });

    /// <summary>
    /// The planks end at 0.04 + 0.06 = 0.1 and the joists at -0.05 - 0.05 = -0.1, so together they
    /// fill the height of the plain slab that Floor pairs with them.
    /// </summary>
    public static BuildEntity WoodFloor { get; } = Entry(
        "6d2b9e41c07a4f58b3e1a9c45d7f0b26", "Wooden floor", "Planks for an upper storey.", () =>
        Floor(Planks(Module, Thickness * 0.6f).At(0, 0.04f, 0) + Box(Module, 0.1f, 0.2f).At(0, -0.05f, 1.2f).MirrorZ().Matte(DarkWood)) with
        {
            Surface = Surfaces.Wood,
            Color = Wood,
        });

    public static BuildEntity BrickWall { get; } = Entry(
        "c93e5a170d4b4c2f8a6e1b7d92f03c54", "Brick wall", "Made to be knocked down.", () => Masonry(Whole));

    public static BuildEntity WindowWall { get; } = Entry(
        "18f7d3b6a5e24091bc4d6e8f07a2c935", "Wall with window", "Brickwork with a view.", () => Masonry(
        Around(new Rect(-0.75f, 1f, 1.5f, 1.25f)),
        Frame(new Rect(-0.75f, 1f, 1.5f, 1.25f)) + Box(1.7f, 0.08f, 0.36f).At(0, 1f, 0).Matte(White)));

    /// <summary>
    /// The opening starts at height 0, so the panel below it has no height and Around drops it.
    /// </summary>
    public static BuildEntity DoorWall { get; } = Entry(
        "e5a08c2d71f34b96a0d7c3b58e19f462", "Wall with doorway", "Brickwork with a way in.", () =>
        Masonry(Around(new Rect(-0.75f, 0f, 1.5f, 2.5f)), Frame(new Rect(-0.75f, 0f, 1.5f, 2.5f))) with
        {
            // Under the middle of this wall there is only the doorway.
            Center = V(1.1f, Half, 0),
        });

    public static BuildEntity WoodWall { get; } = Entry(
        "7b4c1f90e3d6482aa95e2c6d0b8f1a37", "Wooden wall", "Quick to build, quick to splinter.", () => Wall(
        Planks(Module, 0.12f).Rotate(90, 0, 0).At(0, Half, 0)
        + (Box(Module, 0.2f, Thickness).At(0, Half, 0).Row(2, 0, 2.4f, 0)
            + Beam(V(-1.3f, 0.4f, 0), V(1.3f, 2.6f, 0), 0.19f, 0.18f)).Matte(DarkWood),
        Whole) with
        {
            Surface = Surfaces.Wood,
            Color = Wood,
        });

    /// <summary>
    /// The uprights are 0.16 deep and the crossbars 0.15, which keeps their faces from coinciding
    /// where they cross.
    /// </summary>
    public static BuildEntity GlassWall { get; } = Entry(
        "2f6e8b03d9a7451cb1f4e7a0c62d5b89", "Glass wall", "No stones, please.", () => Wall(
        Box(2.9f, 2.9f, 0.04f).At(0, Half, 0).Glass(Sky)
        + (Box(0.1f, Module, 0.16f).At(0, Half, 0).Row(3, 1.45f, 0, 0)
            + Box(Module, 0.1f, 0.15f).At(0, Half, 0).Row(3, 0, 1.45f, 0)).Metal(Slate),
        Whole) with
        {
            Surface = Surfaces.Glass,
            Color = Sky,
            Breakable = Box(Module, Module, 0.06f).At(0, Half, 0),
        });

    public static BuildEntity Stairs { get; } = Entry(
        "d07a4e95b21c46f38e5b0f3a71c9d6e2", "Stairs", "Up to the next storey.", StairsTemplate);

    /// <summary>
    /// Seven rivets 0.45 apart span 2.7, from -1.35 to 1.35, so the rows along the four edges meet
    /// at the corners.
    /// </summary>
    public static BuildEntity Plate { get; } = Entry(
        "90c5f2a8e64d4b17a3d81e6c5b0f7a43", "Steel plate", "A plain sheet of riveted steel.", () => new PieceTemplate(
        "Steel plate",
        Box(Module, 0.12f, Module).Metal(Steel) + Dome(0.06f, 8).At(1.35f, 0.06f, 0).Row(7, 0, 0, 0.45f).Around(4).Metal(Gunmetal),
        Box(Module, 0.12f, Module))
        {
            Type = BuildType.Universal,
            Color = Steel,
        });

    /// <summary>
    /// A new piece has to be added here by hand, or it is missing from this list.
    /// </summary>
    public static IEnumerable<BuildEntity> All =>
        [StoneFloor, WoodFloor, BrickWall, WindowWall, DoorWall, WoodWall, GlassWall, Stairs, Plate];

    private static Shape FloorSlab => Box(Module, Thickness, Module);

    private static Rect[] Whole => [new(-Half, 0f, Module, Module)];

    /// <summary>
    /// The name given here replaces the general one, such as "Floor" or "Wall", that the helpers
    /// set.
    /// </summary>
    private static BuildEntity Entry(string id, string name, string description, Func<PieceTemplate> piece) => Catalogue.Entry(
        new BuildEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.BuildingPart] },
        () => (piece() with { Name = name }).Build(),
        new Portrait { Angles = new Vector3(28f, 30f, 0f) });

    private static PieceTemplate Floor(Shape shape) => new("Floor", shape, FloorSlab) { Type = BuildType.Floor, Surface = Surfaces.Stone };

    /// <summary>
    /// Each panel gets its own slab, so the gap between panels stays open in the plain shape too.
    /// </summary>
    private static PieceTemplate Wall(Shape shape, Rect[] panels) =>
        new("Wall", shape, Merge(panels.Select(panel => Slab(panel, Thickness)))) { Type = BuildType.Wall, Surface = Surfaces.Stone };

    /// <summary>
    /// The cream backing is 0.16 deep and the bricks are 0.2, so bricks stand out by 0.02 on either
    /// face and the backing shows as mortar in the joints.
    /// </summary>
    private static PieceTemplate Masonry(Rect[] panels, Shape? trim = null) => Wall(
        Merge(panels.Select(panel => Slab(panel, Thickness * 0.8f))).Matte(Cream)
        + Merge(panels.SelectMany(Bricks))
        + (trim ?? Shape.Empty),
        panels) with
    {
        Color = Brick,
    };

    /// <summary>The parts of a wall that are left round an opening.</summary>
    private static Rect[] Around(Rect opening) => Array.FindAll<Rect>(
    [
        Rect.Between(new(-Half, 0f), new(opening.X, Module)),
        Rect.Between(new(opening.Max.X, 0f), new(Half, Module)),
        new(opening.X, 0f, opening.Width, opening.Y),
        Rect.Between(new(opening.X, opening.Max.Y), new(opening.Max.X, Module)),
    ], panel => !panel.IsEmpty);

    private static Shape Slab(Rect area, float depth) => Box(area.Width, area.Height, depth, bevel: 0).At(area.Center.X, area.Center.Y, 0);

    /// <summary>
    /// Fits only an opening centred on x = 0, as one jamb is mirrored to make the other and the
    /// lintel sits at 0.
    /// </summary>
    private static Shape Frame(Rect opening) =>
        (Box(0.1f, opening.Height, 0.26f).At(opening.X, opening.Center.Y, 0).MirrorX()
            + Box(opening.Width + 0.2f, 0.12f, 0.28f).At(0, opening.Max.Y, 0)).Matte(White);

    /// <summary>The bricks of a running bond that fall within a panel.</summary>
    private static IEnumerable<Shape> Bricks(Rect panel)
    {
        const float Length = 0.75f, Height = 0.25f, Joint = 0.03f;
        for (int row = 0; row < Module / Height; row++)
        {
            // One column more than fits, because odd rows start half a brick to the left and would
            // otherwise fall short on the right.
            for (int column = 0; column <= Module / Length; column++)
            {
                // The grid is counted from the wall's corner, not the panel's, so courses line up
                // around an opening. In row 1, column 0 starts 0.375 outside the wall and is cut
                // to half a brick.
                Rect brick = new Rect(-Half + (column - row % 2 / 2f) * Length, row * Height, Length, Height).Intersection(panel);
                // Slivers no larger than the joint are dropped, since taking the joint off them
                // would leave no size or a negative one.
                if (brick.Width > Joint && brick.Height > Joint)
                    yield return Slab(new Rect(brick.Min + new Vector2(Joint / 2f), brick.Size - new Vector2(Joint)), Thickness)
                        .Matte(Brick.Darker(Noise.Hash(row, column) * 0.16f));
            }
        }
    }

    private static Shape Planks(float side, float thickness) => Stripes(8, Wood, Wood.Darker(0.08f), i =>
        Box(side / 8f - 0.015f, thickness, side).At((i - 3.5f) * side / 8f, 0, 0));

    /// <summary>
    /// Each tread is as deep as it is high, so the flight climbs at 45 degrees, and the ramp and
    /// the breakable boxes follow the same slope.
    /// </summary>
    private static PieceTemplate StairsTemplate()
    {
        const float Rise = Module / StairSteps;
        // The extra 0.06 of depth makes neighbouring treads overlap, leaving no cracks between
        // them.
        Shape treads = Stripes(
            StairSteps, Concrete, Concrete.Darker(0.08f),
            i => Box(2.8f, Rise, Rise + 0.06f).At(0, (i + 0.5f) * Rise, (i + 0.5f) * Rise - Half));
        Shape strings = Beam(V(1.42f, 0.05f, -Half + 0.05f), V(1.42f, Module - 0.1f, Half - 0.1f), 0.16f, 0.45f).MirrorX().Gloss(Orange);

        // A ramp to walk on, whose top edge meets the floor above.
        return new PieceTemplate(
            "Stairs",
            treads + strings,
            ExtrudeX([(-Half - 0.1f, 0), (-Half + 0.3f, 0), (Half, Module - 0.3f), (Half, Module + 0.1f)], Module, bevel: 0))
        {
            Type = BuildType.Stairs,
            Surface = Surfaces.Stone,
            Color = Concrete,
            Breakable = Box(Module, 0.5f, 1f).At(0, Half, 0).Row(3, 0, 1f, 1f),
        };
    }
}
