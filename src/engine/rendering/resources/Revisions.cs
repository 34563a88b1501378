namespace Tarnwick.Engine.Rendering;

/// <summary>Hands out numbers that name one state of one mesh or texture. They are never reused, also across restarts.</summary>
internal static class Revisions
{
    private static long _last;

    public static long Next() => Interlocked.Increment(ref _last);
}
