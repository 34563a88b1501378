/*
 * Wraps component searches so that success comes back as a bool and the component as an out value,
 * and adds searches that go one level down. The first-depth methods rest on OnDirectChildren,
 * which yields matches in child order.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>Component searches in the "try" form, and searches among the direct children only. Nothing uses it.</summary>
public static class ComponentExtensions
{
    public static bool TryGetComponentInChildren<T>(this SceneElement start, [NotNullWhen(true)] out T? found) where T : class =>
        (found = start.GetInChildren<T>()) is not null;

    public static bool TryGetComponentInParent<T>(this SceneElement start, [NotNullWhen(true)] out T? found) where T : class =>
        (found = start.GetInParents<T>()) is not null;

    public static bool TryGetComponentInChildrenFirstDepth<T>(this SceneElement start, [NotNullWhen(true)] out T? found) where T : class =>
        (found = start.GetComponentInChildrenFirstDepth<T>()) is not null;

    public static bool TryGetComponentInChildrenFirstDepthLast<T>(this SceneElement start, [NotNullWhen(true)] out T? found)
        where T : class =>
        (found = start.GetComponentInChildrenFirstDepthLast<T>()) is not null;

    public static T? GetComponentInChildrenFirstDepth<T>(this SceneElement start) where T : class =>
        OnDirectChildren<T>(start).FirstOrDefault();

    /// <summary>
    /// With a T on the first and second of three children, this gives the second.
    /// </summary>
    public static T? GetComponentInChildrenFirstDepthLast<T>(this SceneElement start) where T : class =>
        OnDirectChildren<T>(start).LastOrDefault();

    /// <summary>
    /// Each child is asked once, so it adds at most one entry, and OfType drops the nulls. The
    /// start itself is not asked.
    /// </summary>
    private static IEnumerable<T> OnDirectChildren<T>(SceneElement start) where T : class =>
        start.Transform.Children.Select(child => child.Get<T>()).OfType<T>();
}
