/*
 * Holds the arrows, marks and common actions of the Icons class, whose other parts add more
 * drawings under the same name. Callers read a field such as Icons.Download, and FolderListing
 * passes such fields on as a Sprite. Drawings come in related pairs, such as left and right or
 * open and shut, that share most of their numbers, so a change to one usually belongs in its
 * partner too.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>The icon set: line drawings in one style. This file holds arrows, marks and the common actions.</summary>
public static partial class Icons
{
    public static readonly VectorIcon Close = new("M6 6 18 18 M18 6 6 18");
    public static readonly VectorIcon Check = new("M4.5 12.5 9.5 17.5 19.5 7");
    public static readonly VectorIcon Plus = new("M12 5 12 19 M5 12 19 12");
    public static readonly VectorIcon Minus = new("M5 12 19 12");
    public static readonly VectorIcon ChevronLeft = new("M15 5 8 12 15 19");
    /// <summary>
    /// ChevronLeft mirrored about x 12: each x becomes 24 minus x, so 15 becomes 9 and 8 becomes
    /// 16.
    /// </summary>
    public static readonly VectorIcon ChevronRight = new("M9 5 16 12 9 19");
    public static readonly VectorIcon ChevronDown = new("M5 9 12 16 19 9");
    public static readonly VectorIcon ArrowLeft = new("M20 12 4 12 M10 6 4 12 10 18");
    public static readonly VectorIcon ArrowRight = new("M4 12 20 12 M14 6 20 12 14 18");
    public static readonly VectorIcon ArrowUp = new("M12 20 12 4 M6 10 12 4 18 10");
    public static readonly VectorIcon ArrowDown = new("M12 4 12 20 M6 14 12 20 18 14");
    public static readonly VectorIcon Menu = new("M4 6 20 6 M4 12 20 12 M4 18 20 18");
    public static readonly VectorIcon More = new("", "O5 12 2 O12 12 2 O19 12 2");
    /// <summary>
    /// The same triangle serves as line and solid part. The line needs Z to draw its third side,
    /// and the points in both texts must stay equal.
    /// </summary>
    public static readonly VectorIcon Play = new("M8 5 19 12 8 19 Z", "M8 5 19 12 8 19");
    public static readonly VectorIcon Pause = new("", "R6 4 4 16 1.2 R14 4 4 16 1.2");
    public static readonly VectorIcon Stop = new("", "R5 5 14 14 2.5");
    public static readonly VectorIcon FastForward = new("M4 7 11 12 4 17 Z M14 7 21 12 14 17 Z", "M4 7 11 12 4 17 M14 7 21 12 14 17");
    public static readonly VectorIcon Dot = new("", "O12 12 6");
    /// <summary>
    /// The bend starts at 14 9, where the shaft ends, and passes the right side to 14 20, from
    /// where H9 runs back to the left.
    /// </summary>
    public static readonly VectorIcon Undo = new("M8 4 3 9 8 14 M3 9 14 9 J14 14.5 5.5 -90 90 H9");
    /// <summary>
    /// The second arrow is the first turned half a circle: 200 becomes 380, the same as 20, and 335
    /// becomes 155. The corner at 20 10 becomes 4 14.
    /// </summary>
    public static readonly VectorIcon Refresh = new("A12 12 8 200 335 L20 10 M20 4 20 10 14 10 A12 12 8 20 155 L4 14 M4 20 4 14 10 14");
    /// <summary>
    /// Going from 165 down to -150 passes the bottom first, then the right and the top, so the arc
    /// ends beside the arrowhead on the left.
    /// </summary>
    public static readonly VectorIcon RotateLeft = new("A12 12.5 8 165 -150 L3.5 10 M3.5 4 3.5 10 9.5 10");
    public static readonly VectorIcon RotateRight = new("A12 12.5 8 15 330 L20.5 10 M20.5 4 20.5 10 14.5 10");
    public static readonly VectorIcon Swap = new("M4 8 20 8 M16 4 20 8 16 12 M20 16 4 16 M8 12 4 16 8 20");
    public static readonly VectorIcon Shuffle = new("M3 7 7 7 15 17 21 17 M3 17 7 17 15 7 21 7 M18 4 21 7 18 10 M18 14 21 17 18 20");
    public static readonly VectorIcon Search = new("O10.5 10.5 6.5 M15.5 15.5 21 21");
    public static readonly VectorIcon Filter = new("M3 4 21 4 14 12.5 14 20 10 18 10 12.5 Z");
    public static readonly VectorIcon Sort = new("M7 4 7 20 M3 16 7 20 11 16 M13 5 21 5 M14 10 19 10 M15 15 17 15");
    public static readonly VectorIcon Edit = new("M4 20 5 15 16 4 20 8 9 19 Z M13.5 6.5 17.5 10.5");
    public static readonly VectorIcon Trash = new("M4 7 20 7 M9 7 9 3.5 15 3.5 15 7 M6 7 7 21 17 21 18 7 M10 11 10 17 M14 11 14 17");
    /// <summary>
    /// Only the visible part of the rear sheet is drawn. Its line breaks off at 5 15 and 15 5,
    /// short of the front sheet that starts at 9 9.
    /// </summary>
    public static readonly VectorIcon Copy = new("R9 9 12 12 2 M5 15 Q3 15 3 13 V5 Q3 3 5 3 H13 Q15 3 15 5");
    public static readonly VectorIcon Save = new("M4 4 16 4 20 8 20 20 4 20 Z M8 4 8 8 14 8 M8 20 8 13 16 13 16 20");
    public static readonly VectorIcon Download = new("M12 3 12 15 M7 10 12 15 17 10 M4 16 4 20 20 20 20 16");
    public static readonly VectorIcon Upload = new("M12 15 12 3 M7 8 12 3 17 8 M4 16 4 20 20 20 20 16");
    public static readonly VectorIcon Import = new("M14 4 20 4 20 20 14 20 M3 12 15 12 M10 7 15 12 10 17");
    public static readonly VectorIcon Export = new("M10 5 4 5 4 20 19 20 19 14 M11 13 21 3 M15 3 21 3 21 9");
    public static readonly VectorIcon Exit = new("M10 4 4 4 4 20 10 20 M9 12 21 12 M16 7 21 12 16 17");
    public static readonly VectorIcon Share = new("O6 12 3 O18 5 3 O18 19 3 M8.7 10.5 15.3 6.5 M8.7 13.5 15.3 17.5");
    /// <summary>
    /// The left half goes from 270 down to 90, by way of the left, and the right half from -90 up
    /// to 90, by way of the right, so both bulge outwards.
    /// </summary>
    public static readonly VectorIcon Link = new("M9 7 7 7 J7 12 5 270 90 H9 M15 7 17 7 J17 12 5 -90 90 H15 M8 12 16 12");
    public static readonly VectorIcon Lock = new("R5 11 14 10 2 M8 11 8 7 J12 7 4 180 360 V11", "O12 16 1.5");
    /// <summary>
    /// The shackle stops at 335 degrees instead of 360 and lacks the V11 that brings it down to the
    /// body in Lock, so its right side stays open.
    /// </summary>
    public static readonly VectorIcon Unlock = new("R5 11 14 10 2 M8 11 8 7 J12 7 4 180 335", "O12 16 1.5");
    public static readonly VectorIcon Eye = new("M2 12 C7 3.5 17 3.5 22 12 C17 20.5 7 20.5 2 12 O12 12 2.8");
    public static readonly VectorIcon EyeOff = new("M2 12 C7 3.5 17 3.5 22 12 C17 20.5 7 20.5 2 12 M4 3 20 21");
    public static readonly VectorIcon Info = new("O12 12 9.5 M12 11.5 12 16.5", "O12 7.7 1.3");
    /// <summary>
    /// The hook ends at 410, which is 360 + 50, so it goes from the left over the top to the lower
    /// right before curving into the stem.
    /// </summary>
    public static readonly VectorIcon Help = new("O12 12 9.5 A12 9.5 2.8 190 410 Q12 12.6 12 13.5", "O12 17 1.3");
    public static readonly VectorIcon Warning = new("M12 3 22 20 2 20 Z M12 10 12 13.5", "O12 16.8 1.2");
    public static readonly VectorIcon Error = new("O12 12 9.5 M9 9 15 15 M15 9 9 15");
    public static readonly VectorIcon Success = new("O12 12 9.5 M8 12.3 11 15.3 16.3 9");
    /// <summary>
    /// Three quarters of a ring, from the top by way of the right and bottom to the left. A full
    /// circle would look the same at any angle.
    /// </summary>
    public static readonly VectorIcon Spinner = new("A12 12 9 -90 180");
    /// <summary>
    /// The ring sweeps 280 degrees from -50 to 230 and leaves a gap of 80 centred on the top, where
    /// the upright line passes through.
    /// </summary>
    public static readonly VectorIcon Power = new("A12 13 8 -50 230 M12 3 12 12");
}
