namespace Tarnwick.Engine;

using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

/// <summary>
/// Asks the processor for objects ahead of their use. A big crowd does not fit in its caches, and a loop over one would otherwise spend
/// more time waiting for each object in turn than working on it. These are only hints: a wrong size changes no result.
/// </summary>
public static class Prefetch
{
    private const int CacheLine = 64;

    /// <summary>Fetches about so many bytes from the start of an object. That the collector may move it meanwhile does no harm.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static unsafe void Object(object? thing, int bytes = 3 * CacheLine)
    {
        if (!Sse.IsSupported || thing is null)
            return;

        byte* start = (byte*)Unsafe.As<object, nint>(ref thing);
        for (int offset = 0; offset <= bytes; offset += CacheLine)
            Sse.Prefetch0(start + offset);
    }

    /// <summary>For <c>foreach</c>: fetches the items some way ahead, and their parts once they have had time to arrive.</summary>
    internal static Walk<T> Ahead<T>(ReadOnlySpan<T> items, int bytes) where T : class, IHasParts => new(items, bytes);

    internal ref struct Walk<T>(ReadOnlySpan<T> items, int bytes) where T : class, IHasParts
    {
        private const int Lead = 4;

        private readonly ReadOnlySpan<T> _items = items;
        private int _index = -1;

        public readonly T Current => _items[_index];

        public readonly Walk<T> GetEnumerator() => this;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public bool MoveNext()
        {
            if (++_index + 2 * Lead < _items.Length)
            {
                Object(_items[_index + 2 * Lead], bytes);
                _items[_index + Lead].PrefetchParts();
            }

            return _index < _items.Length;
        }
    }
}

/// <summary>Something whose work also reads other objects that belong to it.</summary>
internal interface IHasParts
{
    void PrefetchParts();
}
