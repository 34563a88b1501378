namespace Tarnwick.Engine;

using System.Diagnostics.CodeAnalysis;

/// <summary>A reference to something destroyed is not null, yet must read as absent. This is the one test for that.</summary>
public static class Liveness
{
    /// <summary>False for null and for a destroyed object, component or transform, also behind an interface.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) =>
        thing is SceneElement element ? !element.IsGone : thing is not null;

    /// <summary>The thing itself, or null once it is destroyed: for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? IfAlive<T>(this T? thing) where T : class => thing.IsAlive() ? thing : null;
}
