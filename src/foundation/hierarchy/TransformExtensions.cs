using Tarnwick.Engine.UI;

public static class TransformExtensions
{
    public static void SetAnchoredY(this UiRect rect, float y) => rect.Offset = rect.Offset with { Y = y };

    /// <summary>Whether the candidate is above the transform. The transform itself does not count.</summary>
    public static bool CheckParent(this Transform transform, Transform candidate) => transform.Parent?.IsWithin(candidate) ?? false;

    /// <summary>The component of the highest ancestor that has one. The transform's own object is not searched.</summary>
    public static T? GetTopmostParentComponent<T>(this Transform transform) where T : class =>
        transform.Parent is { } parent ? parent.GetTopmostParentComponent<T>() ?? parent.Get<T>() : null;
}
