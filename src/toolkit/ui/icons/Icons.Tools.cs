/*
 * Adds the drawings for editing tools, building parts, effects and solid shapes to the same static
 * Icons class. The fields are readonly, so callers share one VectorIcon per name. Points are
 * absolute positions on the square of roughly 24 units, so shifting a shape means changing all of
 * its numbers. Many shapes rely on an arc starting exactly where the line before it stops, and a
 * change to a centre or radius then has to be carried into the neighbouring points.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

// Tools, editors and shapes.
public static partial class Icons
{
    public static readonly VectorIcon Cursor = new("M5 3 20 11 13 13.5 10 20.5 Z");
    public static readonly VectorIcon Move = new(
        "M12 2 12 22 M2 12 22 12 M9 5 12 2 15 5 M9 19 12 22 15 19 M5 9 2 12 5 15 M19 9 22 12 19 15");
    /// <summary>
    /// The arc runs from 15 to 330 degrees and leaves a gap of 45 at the right. It stops near 19.4
    /// 7.8, and the L joins it to the corner of the arrowhead at 20.5 9.5.
    /// </summary>
    public static readonly VectorIcon Rotate = new("A12 12 8.5 15 330 L20.5 9.5 M20.5 3.5 20.5 9.5 14.5 9.5", "O12 12 2");
    public static readonly VectorIcon Scale = new("R3 13 8 8 1 M3 9 3 3 10 3 M15 21 21 21 21 14 M14 10 21 3 M15 3 21 3 21 9");
    /// <summary>
    /// The triangles mirror each other about x 12, so an x of 8 pairs with 16 and 2 with 22. The
    /// axis is drawn in three pieces to look dashed.
    /// </summary>
    public static readonly VectorIcon Mirror = new("M12 2 12 5 M12 10 12 14 M12 19 12 22 M8 7 2 17 8 17 Z M16 7 22 17 16 17 Z");
    public static readonly VectorIcon Axes = new("M10 14 10 3 M10 14 21 14 M10 14 3 21 M7 6 10 3 13 6 M18 11 21 14 18 17 M3 17 3 21 7 21");
    public static readonly VectorIcon Snap = new("M9 3 9 21 M15 3 15 21 M3 9 21 9 M3 15 21 15");
    /// <summary>
    /// The inner arc goes from 180 down to 0 and the outer from 0 up to 180. Both pass through 90,
    /// which is the bottom because y grows downwards, so they form one U about the centre 12 13.
    /// The radii follow from the legs: 15 - 12 = 3 and 20 - 12 = 8.
    /// </summary>
    public static readonly VectorIcon Magnet = new("M4 3 9 3 9 13 J12 13 3 180 0 V3 H20 V13 J12 13 8 0 180 Z M4 7.5 9 7.5 M15 7.5 20 7.5");
    /// <summary>
    /// Only the top sheet is a closed shape. The two below show just their front edges, as if the
    /// sheet above hid the rest.
    /// </summary>
    public static readonly VectorIcon Layers = new("M12 3 21.5 8 12 13 2.5 8 Z M2.5 12.5 12 17.5 21.5 12.5 M2.5 16.5 12 21.5 21.5 16.5");
    public static readonly VectorIcon Select = new("M3 8 3 3 8 3 M16 3 21 3 21 8 M21 16 21 21 16 21 M8 21 3 21 3 16 R8.5 8.5 7 7 1");
    public static readonly VectorIcon Brush = new(
        "M9.5 12 18 3.5 Q22 2 20.5 6 L12 14.5 M9.5 12 C3 12 7 19 2.5 20.5 C9 22.5 13 19 12 14.5 Z");
    public static readonly VectorIcon Bucket = new(
        "M10 3 19 12 11 20 3 12 10.5 4.5 M3.5 12.5 18.5 12.5",
        "M20.5 15 Q25 22 20.5 22 Q16 22 20.5 15");
    public static readonly VectorIcon Roller = new("R3 3 15 6 1.5 M18 6 21 6 21 12 11 12 11 15 R9.5 15 3 7 1");
    /// <summary>
    /// The rim starts at the bottom, 12 21.5, and runs by way of the left and the top to 21.5 12.
    /// The curves after it lead back to the start, so no Z is needed. The second text holds the
    /// dabs of paint.
    /// </summary>
    public static readonly VectorIcon Palette = new(
        "A12 12 9.5 90 360 Q21.5 15.5 17 15.5 C11 15.5 16.5 21.5 12 21.5",
        "O7 12.5 1.5 O9 7.7 1.5 O14 7 1.5 O17.2 10.7 1.5");
    public static readonly VectorIcon Eraser = new("M8 20 2.5 14.5 14 3 21.5 10.5 12 20 M8 20 21 20 M8 9 15.5 16.5");
    public static readonly VectorIcon Broom = new("M21 3 13 11 M10.5 8.5 15.5 13.5 Q15 19 11 22 L2 13 Q5 9 10.5 8.5 M6 17 9 14.5");
    public static readonly VectorIcon Texture = new("R3 3 18 18 2", "M3 3 12 3 12 12 3 12 M12 12 21 12 21 21 12 21");
    public static readonly VectorIcon Wrench = new(
        "M3.5 17.5 10.3 10.7 C8.5 5 13 1.5 17.5 3.2 L14 6.7 17.3 10 20.8 6.5 C22.5 11 19 15.5 13.3 13.7 L6.5 20.5 Q2 22 3.5 17.5");
    public static readonly VectorIcon Hammer = new("M9 7 13.5 2.5 21.5 10.5 17 15 Z M11.5 10 3 18.5 5.5 21 14 12.5");
    public static readonly VectorIcon Scissors = new("O6 6 3 O6 18 3 M8.3 8 21 20 M8.3 16 21 4");
    /// <summary>
    /// The three moves at the end of the first text have no line after them and give single points
    /// between the four rays.
    /// </summary>
    public static readonly VectorIcon Wand = new(
        "M3 21 14 10 M17 2 17 4 M17 10 17 12 M20 7 22 7 M12 7 14 7 M20.5 3.5 M20.5 10.5 M13.5 3.5",
        "O17 7 1.2");
    public static readonly VectorIcon Hand = new(
        "M8 13 8 5 M12 11 12 3 M16 11 16 4.5 M20 8 20 14 C20 23 10 23.5 7 19 L3 13 Q5.5 11 8 15 V13");
    public static readonly VectorIcon Rope = new("O5 19 2.5 O19 5 2.5 M7.5 18.5 C20 17 4 7 16.5 5.5");
    public static readonly VectorIcon Spring = new("M5 3 19 3 M12 3 18 6 6 9 18 12 6 15 18 18 12 21 M5 21 19 21");
    public static readonly VectorIcon Hinge = new("O12 15 3 M9 15 2 15 M14 12.5 20 4 A12 15 9 195 275");
    public static readonly VectorIcon Balloon = new("M12 16 C2 11 6 2 12 2 C18 2 22 11 12 16 L10.5 18 13.5 18 Z M12 18 Q14 20.5 11.5 22.5");
    public static readonly VectorIcon Thruster = new("M9 3 15 3 15 7 18 13 6 13 9 7 Z M8 17 8 19 M12 17 12 22 M16 17 16 19");
    /// <summary>
    /// The arms' arc is lowest at 12.5 + 8.5 = 21, exactly where the shank ends, so the two have to
    /// move together.
    /// </summary>
    public static readonly VectorIcon Anchor = new("O12 5 2.5 M12 7.5 12 21 M8 11 16 11 A12 12.5 8.5 10 170");
    public static readonly VectorIcon Weight = new("O12 6 2.8 M7 9 17 9 20.5 21 3.5 21 Z");
    public static readonly VectorIcon Flame = new("M11 2 C12 7 19 9 19 15 J12 15 7 0 180 Q5 11.5 7.5 9 Q8 12 10 12 Q8.5 6 11 2");
    public static readonly VectorIcon Bolt = new("M13.5 2 4 14 11 14 10.5 22 20 10 13 10 Z");
    /// <summary>
    /// The side reaches 19 14.5, where the arc of radius 7 about 12 14.5 starts. It passes the
    /// bottom and leaves at 5 14.5 for the other side.
    /// </summary>
    public static readonly VectorIcon Drop = new("M12 2.5 Q19 10.5 19 14.5 J12 14.5 7 0 180 Q5 10.5 12 2.5");
    /// <summary>
    /// Each curl starts at the end of its line: 6.2 + 2.8 = 9 for the top one. Going from 90 down
    /// to -150 curls upwards, while -90 up to 150 curls the lowest line downwards.
    /// </summary>
    public static readonly VectorIcon Wind = new(
        "M3 9 11 9 J11 6.2 2.8 90 -150 M3 13 18 13 J18 10 3 90 -150 M3 17 14 17 J14 19.5 2.5 -90 150");
    public static readonly VectorIcon Gravity = new("M12 2 12 15 M8 11 12 15 16 11 M3 20 21 20 M5 4 5 9 M19 4 19 9");
    public static readonly VectorIcon SlowMotion = new(
        "M6 3 18 3 M6 21 18 21 M7.5 3 Q7.5 9.5 12 12 Q16.5 14.5 16.5 21 M16.5 3 Q16.5 9.5 12 12 Q7.5 14.5 7.5 21");
    public static readonly VectorIcon Stopwatch = new("O12 13.5 8 M9.5 2 14.5 2 M12 13.5 15 10");
    /// <summary>
    /// The cube's outline is left open at the lower right to make room for the plus sign centred on
    /// 19 18.5.
    /// </summary>
    public static readonly VectorIcon Spawn = new(
        "M12 2.5 20.5 7 20.5 12 M12 2.5 3.5 7 3.5 17 12 21.5 12 11.5 M3.5 7 12 11.5 20.5 7 M19 15.5 19 21.5 M16 18.5 22 18.5");
    public static readonly VectorIcon Cube = new("M12 2.5 20.5 7 20.5 17 12 21.5 3.5 17 3.5 7 Z M3.5 7 12 11.5 20.5 7 M12 11.5 12 21.5");
    public static readonly VectorIcon Sphere = new("O12 12 9.5 M2.5 12 C5 17.5 19 17.5 21.5 12");
    public static readonly VectorIcon Cylinder = new("M5 6 C5 2 19 2 19 6 C19 10 5 10 5 6 V18 C5 22.5 19 22.5 19 18 V6");
    public static readonly VectorIcon Cone = new("M4 17.5 12 2.5 20 17.5 C20 22.5 4 22.5 4 17.5");
    public static readonly VectorIcon Ramp = new("M2.5 19 21 19 21 6 Z");
    public static readonly VectorIcon Stairs = new("M3 21 3 16 9 16 9 10 15 10 15 4 21 4 21 21 Z");
    public static readonly VectorIcon Shapes = new("M12 2.5 17 10.5 7 10.5 Z R3 14.5 7 7 1 O17.5 18 3.7");
    /// <summary>
    /// The head's arc runs over the top from 4.5 10 to 19.5 10, the two points where the curved
    /// sides meet it.
    /// </summary>
    public static readonly VectorIcon Pin = new("M12 22 Q4.5 15 4.5 10 J12 10 7.5 180 360 Q19.5 15 12 22 O12 10 2.5");
    public static readonly VectorIcon Map = new("M3 6 9 3.5 15 6 21 3.5 21 18 15 20.5 9 18 3 20.5 Z M9 3.5 9 18 M15 6 15 20.5");
    /// <summary>
    /// The road touches the rims of its end circles, at 5.5 + 2.5 = 8 and 18.5 - 2.5 = 16. The
    /// first bend goes from 90 down to -90, by way of the right, and climbs from y 18.5 to 12. The
    /// second goes from 90 up to 270, by way of the left, and climbs from 12 to 5.5.
    /// </summary>
    public static readonly VectorIcon Route = new(
        "O5.5 18.5 2.5 O18.5 5.5 2.5 M8 18.5 16 18.5 J16 15.25 3.25 90 -90 H8 J8 8.75 3.25 90 270 H16");
    /// <summary>
    /// The rays stop at 4 and start again at 20, while the disc spans 8 to 16, which leaves an even
    /// gap around it.
    /// </summary>
    public static readonly VectorIcon Sun = new(
        "O12 12 4 M12 2 12 4 M12 20 12 22 M2 12 4 12 M20 12 22 12 M5 5 6.3 6.3 M17.7 17.7 19 19 M19 5 17.7 6.3 M6.3 17.7 5 19");
    public static readonly VectorIcon Dice = new("R3 3 18 18 3", "O8 8 1.5 O16 8 1.5 O12 12 1.5 O8 16 1.5 O16 16 1.5");
}
