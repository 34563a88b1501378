/*
 * Wraps raw OpenGL calls in methods that take care of pointers, counts and zero-terminated text,
 * and finds the addresses of the functions. Find runs while the type's static fields are being
 * initialised, and loads the library on its first call. The draw methods also keep the running
 * count in DrawCalls, which a direct call to a draw pointer would miss.
 */
namespace Tarnwick.Desktop.Gpu;

using System.Runtime.InteropServices;
using System.Text;

internal static unsafe partial class Gl
{
    /// <summary>
    /// Zero until Find loads the library. It has no initialiser, because one could run after Find
    /// and wipe the handle.
    /// </summary>
    private static nint _library;

    /// <summary>Whether the processor does the drawing, for want of a GPU.</summary>
    public static bool IsSoftware => DriverName.Contains("llvmpipe") || DriverName.Contains("softpipe") || DriverName.Contains("Software");

    /// <summary>
    /// Read from the driver once and then kept, as IsSoftware may ask for it three times.
    /// </summary>
    public static string DriverName => field ??= new string(GetString(Renderer));

    public static string DriverVendor => new(GetString(Vendor));

    public static string DriverVersion => new(GetString(Version));

    /// <summary>Draw calls made since the program started.</summary>
    public static long DrawCalls { get; private set; }

    public static void DrawVertices(int first, int count, int instances = 1)
    {
        // Counts calls, not instances: one call for 50 instances adds 1.
        DrawCalls++;
        DrawArraysInstanced(Triangles, first, count, instances);
    }

    public static void DrawIndices(int first, int count, int instances)
    {
        DrawCalls++;
        // OpenGL wants the start as a byte offset into the bound index buffer, so index 6 becomes
        // 24.
        DrawElementsInstanced(Triangles, count, UnsignedInt, first * sizeof(int), instances);
    }

    public static void Switch(int feature, bool on) => (on ? Enable : Disable)(feature);

    public static uint NewBuffer() => New(GenBuffers);

    public static uint NewVertexArray() => New(GenVertexArrays);

    public static uint NewTexture() => New(GenTextures);

    public static uint NewFramebuffer() => New(GenFramebuffers);

    public static uint NewRenderbuffer() => New(GenRenderbuffers);

    public static void Delete(delegate* unmanaged<int, uint*, void> delete, uint name) => delete(1, &name);

    public static int Limit(int name)
    {
        int value;
        GetIntegerv(name, &value);
        return value;
    }

    /// <summary>Binds a buffer and replaces its content.</summary>
    public static void Upload<T>(int target, uint buffer, ReadOnlySpan<T> items, int usage = StreamDraw) where T : unmanaged
    {
        // The buffer stays bound to the target afterwards.
        BindBuffer(target, buffer);
        // An empty span pins as null, which with a size of 0 leaves the buffer empty.
        fixed (T* first = items)
            BufferData(target, (nint)items.Length * sizeof(T), first, usage);
    }

    /// <summary>
    /// C# strings carry no terminator that survives the encoding, so it is added for the C side.
    /// </summary>
    public static byte[] Text(string text) => Encoding.UTF8.GetBytes(text + '\0');

    private static uint New(delegate* unmanaged<int, uint*, void> generate)
    {
        uint name;
        generate(1, &name);
        return name;
    }

    private static nint Find(string function)
    {
        if (_library == 0)
        {
            _library = NativeLibrary.Load(
                OperatingSystem.IsWindows() ? "opengl32.dll"
                : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
                : "libGL.so.1");
        }

        // On Windows the library itself exports only the oldest functions; newer ones need the
        // lookup below.
        if (NativeLibrary.TryGetExport(_library, function, out nint address))
            return address;

        // The Windows lookup works only while a context is current on the calling thread.
        nint lookUp = NativeLibrary.GetExport(_library, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB");
        fixed (byte* name = Text(function))
            return ((delegate* unmanaged<byte*, nint>)lookUp)(name);
    }
}
