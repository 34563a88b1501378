using System.Diagnostics.CodeAnalysis;

/// <summary>Walks through object trees, and paths that name a place in one.</summary>
public static class TransformUtility
{
    private const string ComponentMark = "ComponentIndex";

    /// <summary>The whole tree, level by level. A transform's children are read only once the caller is done with it.</summary>
    public static IEnumerable<Transform> GetChildren(this Transform target, bool includeSelf = false) =>
        target.GetChildrenWithPaths(includeSelf).Select(found => found.Transform);

    public static IEnumerable<(Transform Transform, string Path)> GetChildrenWithPaths(
        this Transform target, bool includeTargetTransform = false)
    {
        Queue<(Transform Transform, string Path)> waiting = new([(target, "")]);
        while (waiting.TryDequeue(out (Transform Transform, string Path) next))
        {
            if (includeTargetTransform || next.Transform != target)
                yield return next;

            foreach (Transform child in next.Transform.Children)
                waiting.Enqueue((child, next.Path.Length == 0 ? child.Name : $"{next.Path}/{child.Name}"));
        }
    }

    /// <summary>The first transform, depth first, that the selector accepts. A branch that the filter rejects is not entered.</summary>
    public static Transform? FindDeepChild(this Transform transform, Func<Transform, bool> selector, Func<Transform, bool>? filter = null)
    {
        if (filter?.Invoke(transform) == false)
            return null;

        return selector(transform)
            ? transform
            : transform.Children.Select(child => child.FindDeepChild(selector, filter)).FirstOrDefault(found => found is not null);
    }

    public static Vector3 TransformPointUnscaled(this Transform transform, Vector3 point) => transform.Pose * point;

    public static Vector3 InverseTransformPointUnscaled(this Transform transform, Vector3 point) => transform.Pose.Inverted * point;

    public static bool TryFind(this Transform transform, string path, [NotNullWhen(true)] out Transform? found) =>
        (found = transform.Find(path)) is not null;

    /// <summary>Such as "/Body/Head". The root's own name is not part of it.</summary>
    public static string GetHierarchyPath(this Transform transform) =>
        transform.Parent is { } parent ? $"{parent.GetHierarchyPath()}/{transform.Name}" : "";

    public static string GetUniqueHierarchyPath(this Transform transform) =>
        transform.Parent is null ? "" : $"{transform.GetHierarchyPath()} (SiblingIndex {transform.SiblingIndex})";

    public static string GetComponentHierarchyPath(this Component component, string? objectPath = null) =>
        $"{objectPath ?? component.Transform.GetHierarchyPath()}/{ComponentMark}{component.GetAll<Component>().IndexOf(component)}";

    /// <summary>Finds the component at a path made by <see cref="GetComponentHierarchyPath"/>.</summary>
    public static bool TryGetComponent(Transform root, string? path, [NotNullWhen(true)] out Component? component)
    {
        component = null;
        int mark = path?.LastIndexOf('/' + ComponentMark, StringComparison.Ordinal) ?? -1;
        if (mark < 0 || !int.TryParse(path.AsSpan(mark + 1 + ComponentMark.Length), out int index))
            return false;

        component = (mark == 0 ? root : root.Find(path.AsSpan(0, mark).TrimStart('/')))?.GetAll<Component>().ElementAtOrDefault(index);
        return component is not null;
    }
}
