namespace Tarnwick.Desktop;

using System.Runtime.InteropServices;

/// <summary>The C library's heap, which the graphics driver uses.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MappingThreshold = -3;
    private const int Megabyte = 1024 * 1024;

    /// <summary>
    /// Mesa's software renderer takes tens of megabytes for each frame and frees them after it. Left to itself, Linux's C library may
    /// hand them back to the system every time, and getting them again takes longer than drawing the frame.
    /// </summary>
    public static void KeepRoomForAFrame()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint export))
            return;

        var set = (delegate* unmanaged<int, int, int>)export;
        set(TrimThreshold, 128 * Megabyte);
        set(MappingThreshold, 2 * Megabyte);
    }
}
