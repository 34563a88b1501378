namespace Tarnwick.Engine.Physics;

using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>
/// What the joint solver relies on. A broken one is logged as an error, which fails any test, and the game goes on. A Release build,
/// as a published game is, has neither the calls nor their conditions.
/// </summary>
internal static class Invariant
{
    [Conditional("DEBUG")]
    public static void Holds(bool condition, [CallerArgumentExpression(nameof(condition))] string text = "")
    {
        if (!condition)
            Report(text);
    }

    private static void Report(string text) => Log.Error($"[Physics] The joint solver relies on {text}, which does not hold.");
}
