/*
 * Models the frame and trim parts and sets the grid that they share. Cells draws a box of whole
 * cells and puts a socket on each outer face. Faces computes those places and also feeds the snap
 * points in CraftParts, so the sockets that are seen and the points where parts attach come from
 * one source. Outlines for ExtrudeX are pairs of depth and height.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The looks of the frame parts. Each stands on the origin, which is where it is mounted.</summary>
internal static class PartShapes
{
    /// <summary>The edge of one cell of the grid that all parts fit.</summary>
    public const float Cell = 0.5f;

    public const float PlateThickness = 0.125f;

    public static Shape Block => Cells(1, 1, 1, Orange);

    public static Shape Crossbar => Cells(3, 1, 1, Blue);

    public static Shape Strut => Cells(1, 3, 1, Teal);

    /// <summary>
    /// Row spreads its copies about the middle, so the sockets lie at -0.5, 0 and 0.5 both ways,
    /// right on the upper snap points.
    /// </summary>
    public static Shape Plate => Box(3f * Cell, PlateThickness, 3f * Cell, 0.03f).Grounded().Gloss(Silver)
        + Socket.At(0f, PlateThickness, 0f).Row(3, Cell, 0f, 0f).Row(3, 0f, 0f, Cell);

    public static Shape Slope =>
        ExtrudeX([(-0.25f, 0f), (0.25f, 0f), (0.25f, 0.06f), (-0.19f, Cell), (-0.25f, Cell)], Cell, 0.025f).Gloss(Yellow);

    /// <summary>
    /// On a front face the part's Y points forward, so the outline's height of 0.75 becomes the
    /// length of the nose.
    /// </summary>
    public static Shape Nose =>
        ExtrudeX([(-0.25f, 0f), (0.25f, 0f), (0.25f, 0.75f), (0.1f, 0.75f), (-0.17f, 0.25f)], Cell, 0.035f).Gloss(Red)
        + Box(1.3f, 0.26f, 0.06f, 0.025f).At(0f, 0.6f, 0.2f).Gloss(White)
        + Box(0.05f, 0.32f, 0.18f, 0.02f).At(0.66f, 0.6f, 0.16f).MirrorX().Gloss(Red);

    public static Shape Spoiler => Foot(0.18f)
        + Beam(V(0.12f, 0.04f, 0.05f), V(0.12f, 0.55f, -0.1f), 0.04f, 0.12f).MirrorX().Metal(Gunmetal)
        + ExtrudeX([(0.14f, 0.53f), (0.12f, 0.58f), (-0.32f, 0.68f), (-0.3f, 0.62f)], 1.4f, 0.015f).Gloss(White)
        + Box(0.05f, 0.26f, 0.52f, 0.02f).At(0.71f, 0.6f, -0.09f).MirrorX().Gloss(Red);

    /// <summary>
    /// The lens is flattened before AlongZ, while still upright, which makes it thin along the
    /// beam.
    /// </summary>
    public static Shape Headlamp => Foot(0.12f)
        + Cylinder(0.035f, 0.14f).Grounded().Metal(Steel)
        + Lathe([(0f, -0.14f), (0.09f, -0.11f), (0.14f, 0f), (0.14f, 0.08f), (0f, 0.08f)]).AlongZ().At(0f, 0.25f, 0f).Gloss(Charcoal)
        + Dome(0.12f).Scale(1f, 0.4f, 1f).AlongZ().At(0f, 0.25f, 0.08f).Glow(Lamp);

    /// <summary>
    /// The backrest is modelled upright at its own origin, then tilted by 10 degrees and moved onto
    /// the base, whose top is at 0.5.
    /// </summary>
    public static Shape Seat => Cells(1, 1, 3, Red)
        + Box(0.5f, 0.1f, 0.5f, 0.04f).At(0f, 0.54f, -0.3f).Matte(Charcoal)
        + (Box(0.52f, 0.66f, 0.12f, 0.05f).At(0f, 0.33f, 0f).Matte(Charcoal)
           + Box(0.2f, 0.56f, 0.03f, 0.012f).At(0f, 0.33f, 0.06f).Matte(Yellow)
           + Box(0.07f, 0.44f, 0.2f, 0.03f).At(0.27f, 0.25f, 0.06f).MirrorX().Matte(Slate)
           + Box(0.28f, 0.2f, 0.1f, 0.045f).At(0f, 0.78f, 0f).Matte(Charcoal)).Rotate(-10f, 0f, 0f).At(0f, 0.52f, -0.56f)
        + Tube(Curved([V(-0.22f, 0.48f, -0.71f), V(-0.24f, 1.52f, -0.82f), V(0.24f, 1.52f, -0.82f), V(0.22f, 0.48f, -0.71f)]), 0.028f)
            .Metal(Steel)
        + Rod(V(0f, 0.48f, 0.62f), V(0f, 0.98f, 0.16f), 0.025f).Metal(Steel)
        + (Torus(0.16f, 0.024f).Matte(Rubber) + Box(0.3f, 0.02f, 0.05f).Metal(Steel) + Cylinder(0.05f, 0.05f).Gloss(Yellow))
            .Rotate(-55f, 0f, 0f).At(0f, 0.99f, 0.15f);

    private static Shape Socket =>
        Cylinder(0.1f, 0.014f, sides: 12, bevel: 0f).Metal(Gunmetal) + Cylinder(0.045f, 0.026f, sides: 6, bevel: 0f).Metal(Silver);

    /// <summary>The bolted flange that a module stands on.</summary>
    public static Shape Foot(float radius) => Cylinder(radius, 0.05f).Grounded().Metal(Gunmetal)
        + Cylinder(0.018f, 0.03f, sides: 6, bevel: 0f).At(radius * 0.75f, 0.055f, 0f).Around(6).Metal(Silver);

    /// <summary>The middle of each outer cell face of a box that stands on the origin, and the way that it looks.</summary>
    public static IEnumerable<(Vector3 Point, Vector3 Normal)> Faces(int wide, int high, int deep)
    {
        Vector3[] normals = [Vector3.Up, Vector3.Down, Vector3.Right, Vector3.Left, Vector3.Forward, Vector3.Back];
        // Whole-number coordinates, so that a step along a normal matches the neighbouring cell
        // exactly and inner faces can be told from outer ones.
        HashSet<Vector3> cells =
        [
            .. from x in Enumerable.Range(0, wide)
               from y in Enumerable.Range(0, high)
               from z in Enumerable.Range(0, deep)
               select V(x, y, z),
        ];
        // The middle of the first cell, counted in cells, for a box centred in X and Z that stands
        // on Y = 0. For 3, 1, 1 it is (-1, 0.5, 0), so the right end lies at (-1 + 2 + 0.5) * 0.5
        // = 0.75.
        Vector3 first = V((1 - wide) / 2f, 0.5f, (1 - deep) / 2f);
        return from cell in cells
               from normal in normals
               where !cells.Contains(cell + normal)
               select ((first + cell + normal / 2f) * Cell, normal);
    }

    /// <summary>
    /// Sockets are turned before they are moved; the other way round they would swing about the
    /// origin.
    /// </summary>
    private static Shape Cells(int wide, int high, int deep, Color color) =>
        Box(V(wide, high, deep) * Cell, 0.045f).Grounded().Gloss(color)
        + Merge(Faces(wide, high, deep).Select(face => Socket.Rotate(ModuleAlignment.Onto(Axis.Y, face.Normal)).At(face.Point)));
}
