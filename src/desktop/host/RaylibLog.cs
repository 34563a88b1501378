namespace Tarnwick.Desktop;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>Passes Raylib's warnings on to the log, and ends the program in plain words when no window can be had.</summary>
internal static unsafe class RaylibLog
{
    private const string NoOpenGl = "GLFW: Error: 65542 ";
    private const string OpenGlTooOld = "GLFW: Error: 65543 ";

    public static void Connect()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Receive);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Receive(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        Log.Warning($"Raylib: {text}");

        // Raylib carries on after these and crashes, so this is the last chance to say what is wrong.
        if (text == "GLFW: Failed to initialize GLFW")
            GiveUp("Tarnwick needs a display, and none could be opened.");
        else if (text == "GLFW: Failed to initialize Window" || text.StartsWith(NoOpenGl) || text.StartsWith(OpenGlTooOld))
            GiveUp("Tarnwick needs OpenGL 3.3, which this graphics driver does not offer.");
    }

    private static void GiveUp(string reason)
    {
        Log.Error(reason);
        Console.Error.WriteLine(reason);
        Environment.Exit(1);
    }
}
