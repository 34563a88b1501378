/*
 * Finds the X display through the OpenGL context that is current on the calling thread, so the
 * window must be open first.
 */
namespace Tarnwick.Desktop.Input;

using System.Runtime.InteropServices;

internal static partial class X11Display
{
    /// <returns>Zero where the window is not an X window.</returns>
    public static nint Find()
    {
        // The library is looked up at the first call, so a system without it ends up in the catch
        // and counts as having no X window.
        try
        {
            return OperatingSystem.IsLinux() ? GetCurrentDisplay() : 0;
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return 0;
        }
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint GetCurrentDisplay();
}
