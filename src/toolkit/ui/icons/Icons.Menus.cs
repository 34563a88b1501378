/*
 * Holds the drawings for menus, files, devices and everyday objects as fields of the shared Icons
 * class, built when that class is initialised. Each drawing is path text on a square of roughly 24
 * units, with x running right and y running down. The first text carries the lines and the second,
 * where given, the solid parts. C# sets no order between fields in separate parts of a partial
 * class, so each initialiser uses only literals and never another icon. FolderListing takes its
 * place and file-type icons from here.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

// Menus, files, devices and the workshop.
public static partial class Icons
{
    public static readonly VectorIcon Home = new("M3 11 12 3 21 11 M5 9.5 5 21 10 21 10 15 14 15 14 21 19 21 19 9.5");
    /// <summary>
    /// The outline is the same when turned half a circle about 12 12, so 9.7 5.4 is matched by 14.3
    /// 18.6; move such points in pairs. The space that ends each joined piece matters, as without
    /// it 18.6 and 13.9 would run together.
    /// </summary>
    public static readonly VectorIcon Settings = new(
        "M9.7 5.4 10.1 2.4 13.9 2.4 14.3 5.4 16.6 6.7 19.4 5.6 21.3 8.8 18.9 10.7 18.9 13.3 21.3 15.2 19.4 18.4 16.6 17.3 14.3 18.6 "
        + "13.9 21.6 10.1 21.6 9.7 18.6 7.4 17.3 4.6 18.4 2.7 15.2 5.1 13.3 5.1 10.7 2.7 8.8 4.6 5.6 7.4 6.7 "
        + "Z O12 12 3");
    /// <summary>
    /// Each rail is broken around its knob. The top knob at x 16 with radius 2.3 covers 13.7 to
    /// 18.3, so its line stops at 13 and starts again at 19.
    /// </summary>
    public static readonly VectorIcon Sliders = new(
        "M3 6 13 6 M19 6 21 6 O16 6 2.3 M3 12 5 12 M11 12 21 12 O8 12 2.3 M3 18 12 18 M18 18 21 18 O15 18 2.3");
    public static readonly VectorIcon Tiles = new("R3 3 7 7 1.5 R14 3 7 7 1.5 R3 14 7 7 1.5 R14 14 7 7 1.5");
    public static readonly VectorIcon List = new("M9 6 21 6 M9 12 21 12 M9 18 21 18", "O4 6 1.5 O4 12 1.5 O4 18 1.5");
    public static readonly VectorIcon Folder = new("M3 5 9 5 11 8 21 8 21 19 3 19 Z");
    public static readonly VectorIcon FolderOpen = new("M3 19 3 5 9 5 11 8 18 8 18 11 M3 19 6.5 11.5 22 11.5 19 19 Z");
    public static readonly VectorIcon File = new("M5 3 14 3 19 8 19 21 5 21 Z M13 3 13 9 19 9");
    public static readonly VectorIcon Document = new("M5 3 14 3 19 8 19 21 5 21 Z M9 12 15 12 M9 16 15 16 M9 8 11 8");
    public static readonly VectorIcon Archive = new("R3 4 18 5 1 M5 9 5 20 19 20 19 9 M10 13 14 13");
    public static readonly VectorIcon Picture = new("R3 4 18 16 2 M3 17 9 11 14 16 17 13 21 17", "O16 8.5 1.6");
    public static readonly VectorIcon Camera = new("M3 7 7 7 9 4 15 4 17 7 21 7 21 20 3 20 Z O12 13 3.5");
    public static readonly VectorIcon Video = new("R2 6 14 12 2 M16 11 22 7.5 22 16.5 16 13");
    public static readonly VectorIcon Advert = new("R2 4 20 14 2 M8 21.5 16 21.5", "M9.5 7.5 16 11 9.5 14.5");
    public static readonly VectorIcon NoAdverts = new("R2 5 20 14 2 M3 2 21 22");
    public static readonly VectorIcon Monitor = new("R2 4 20 13 2 M8 21 16 21 M12 17 12 21");
    /// <summary>
    /// A move followed by another move gives a point with no line. Those points are the keys, and
    /// the one real line at y 15 is the long key below them.
    /// </summary>
    public static readonly VectorIcon Keyboard = new("R2 5 20 14 2 M8 15 16 15 M6 9 M10 9 M14 9 M18 9 M8 12 M12 12 M16 12");
    public static readonly VectorIcon Mouse = new("R6 2 12 20 6 M12 6 12 10");
    public static readonly VectorIcon Gamepad = new(
        "M7 6 17 6 C21 6 23 18 20.5 19 Q18.5 19.5 16 16 H8 Q5.5 19.5 3.5 19 C1 18 3 6 7 6 M6.5 11 10.5 11 M8.5 9 8.5 13 M15 12 M17 10");
    /// <summary>
    /// An A arc gives centre, radius, start angle and end angle in degrees. Angle 0 points right,
    /// so -40 to 40 bulges to the right, evenly about y 12.
    /// </summary>
    public static readonly VectorIcon Sound = new("M3 9 7 9 12 4.5 12 19.5 7 15 3 15 Z A12 12 5 -40 40 A12 12 9.5 -45 45");
    public static readonly VectorIcon Music = new("M9 18 9 5 20 3 20 16 O6 18 3 O17 16 3");
    public static readonly VectorIcon Globe = new("O12 12 9.5 M2.5 12 21.5 12 M12 2.5 C6.5 8 6.5 16 12 21.5 C17.5 16 17.5 8 12 2.5");
    /// <summary>
    /// J continues the current line with an arc, where A starts a new one. The outer arcs reach the
    /// same base, 14.5 + 4.5 = 19 and 15 + 4 = 19, so the closing Z draws a flat bottom.
    /// </summary>
    public static readonly VectorIcon Cloud = new("A7 14.5 4.5 90 265 J12.5 10.5 6 190 355 J18 15 4 -75 90 Z");
    /// <summary>
    /// Repeats the Cloud text and adds a slash, so a change to the cloud's shape has to be made in
    /// both.
    /// </summary>
    public static readonly VectorIcon Offline = new("A7 14.5 4.5 90 265 J12.5 10.5 6 190 355 J18 15 4 -75 90 Z M3 3 21 22");
    /// <summary>
    /// The awning's three arcs run from right to left because the line before them ends at 21 9.
    /// The first, centred on 18 with radius 3, goes from 21 to 15, where the next begins.
    /// </summary>
    public static readonly VectorIcon Shop = new(
        "M3 9 5 4 19 4 21 9 J18 9 3 0 180 J12 9 3 0 180 J6 9 3 0 180 M5 12 5 20 19 20 19 12 M10 20 10 16 14 16 14 20");
    public static readonly VectorIcon Gift = new(
        "R3 8 18 4 1 M5 12 5 21 19 21 19 12 M12 8 12 21 M12 8 C10 0 3 5 8 8 M12 8 C14 0 21 5 16 8");
    public static readonly VectorIcon Coin = new("O12 12 9.5 M12 7 16 12 12 17 8 12 Z");
    public static readonly VectorIcon Crown = new("M3 7 8 12 12 4 16 12 21 7 19 19 5 19 Z");
    public static readonly VectorIcon Star = new(
        "M12 2.8 14.8 8.8 21.3 9.6 16.5 14.1 17.8 20.5 12 17.3 6.2 20.5 7.5 14.1 2.7 9.6 9.2 8.8 Z");
    /// <summary>
    /// Uses the Star outline for both the line and the solid part, so the three copies of these
    /// points must change together.
    /// </summary>
    public static readonly VectorIcon StarFilled = new(
        "M12 2.8 14.8 8.8 21.3 9.6 16.5 14.1 17.8 20.5 12 17.3 6.2 20.5 7.5 14.1 2.7 9.6 9.2 8.8 Z",
        "M12 2.8 14.8 8.8 21.3 9.6 16.5 14.1 17.8 20.5 12 17.3 6.2 20.5 7.5 14.1 2.7 9.6 9.2 8.8 Z");
    public static readonly VectorIcon ThumbUp = new("M3 11 7 11 11 3 Q15 3 14 9 H19 Q21.5 9 21 12 L19.5 19 Q19 21 17 21 H3 Z M7 11 7 21");
    /// <summary>
    /// ThumbUp turned upside down: each y becomes 24 minus y, so 3 becomes 21 and 9 becomes 15,
    /// while x stays as it is.
    /// </summary>
    public static readonly VectorIcon ThumbDown = new("M3 13 7 13 11 21 Q15 21 14 15 H19 Q21.5 15 21 12 L19.5 5 Q19 3 17 3 H3 Z M7 13 7 3");
    public static readonly VectorIcon Bookmark = new("M6 3 18 3 18 21 12 16.5 6 21 Z");
    public static readonly VectorIcon Tag = new("M3 3 12 3 21.5 12.5 12.5 21.5 3 12 Z", "O8 8 1.6");
    public static readonly VectorIcon Flag = new("M5 22 5 3 M5 4 20 4 16.5 9 20 14 5 14");
    public static readonly VectorIcon Mail = new("R2 5 20 14 2 M3 7 12 13.5 21 7");
    public static readonly VectorIcon Chat = new("M3 4 21 4 21 17 9 17 3 21 Z M8 9 16 9 M8 12.5 13 12.5");
    public static readonly VectorIcon User = new("O12 7.5 4 M4 21 C4 12.5 20 12.5 20 21");
    public static readonly VectorIcon Users = new("O9 8 3.5 M2 20 C2 13 16 13 16 20 A15 8 3.5 -70 70 M19 15 Q22 16.5 22 20");
    public static readonly VectorIcon Clock = new("O12 12 9.5 M12 7 12 12 15.5 14");
    public static readonly VectorIcon Book = new("M12 6 Q8 3.5 2.5 4.5 V18.5 Q8 17.5 12 20.5 Q16 17.5 21.5 18.5 V4.5 Q16 3.5 12 6 V20");
    public static readonly VectorIcon Bug = new(
        "R7 7 10 14 5 A12 7 3.5 180 360 M12 13 12 20 M3 13 7 13 M17 13 21 13 M4 7 7.5 9.5 M20 7 16.5 9.5 M4 20 7.5 17.5 "
        + "M20 20 16.5 17.5");
    public static readonly VectorIcon Key = new("O7.5 16 4.5 M11 12.5 20 3.5 M17 6.5 20.5 10 M14 9.5 16.5 12");
    /// <summary>
    /// The fingertip arc goes from 180 to 360, over the top, and so joins the finger's sides at x 9
    /// and x 13.
    /// </summary>
    public static readonly VectorIcon Pointer = new(
        "M9 14 9 4 J11 4 2 180 360 V10 L18 11 Q20.5 11.5 20 14 L19 21.5 10 21.5 4 14.5 Q6 11.5 9 15");
}
