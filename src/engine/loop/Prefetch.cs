namespace Tarnwick.Engine;

using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

/// <summary>
/// Asks the processor for objects ahead of their use. A big crowd does not fit in its caches, and a loop over one would otherwise spend
/// more time waiting for each object in turn than working on it. It is only a hint, and changes no result.
/// </summary>
internal static class Prefetch
{
    private const int CacheLine = 64;

    /// <summary>Fetches about so many bytes from the start of an object. That the collector may move it meanwhile does no harm.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static unsafe void Object(object? thing, int bytes)
    {
        if (!Sse.IsSupported)
            return;

        var start = (byte*)Unsafe.As<object?, nint>(ref thing);
        for (var offset = 0; offset < bytes + CacheLine; offset += CacheLine)
            Sse.Prefetch0(start + offset);
    }
}
