namespace Tarnwick.Engine.Input;

/// <summary>Whether the mouse points at things or steers the view. The host makes the real cursor follow.</summary>
public static class Cursor
{
    public static bool IsCaptured { get; internal set; }

    /// <summary>Asks for the cursor to be captured whenever no window needs it.</summary>
    public static bool IsCaptureWanted { get; set; }

    internal static void Reset() => IsCaptured = IsCaptureWanted = false;
}
