namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>A UI object while it is being composed. It is only a handle: what stays is the scene object.</summary>
public class Node
{
    public Node(string name)
    {
        SceneObject = new SceneObject(name);
        Rect = SceneObject.Add(new UiRect { SizeOffset = Vector2.Zero });
    }

    /// <summary>A handle of another kind on the same object.</summary>
    protected Node(Node other) => (SceneObject, Rect, Body) = (other.SceneObject, other.Rect, other.Body);

    public SceneObject SceneObject { get; }

    public UiRect Rect { get; }

    /// <summary>Where children go: the node itself, or the content of a window or a list.</summary>
    public UiRect Body { get => field ?? Rect; init; }

    internal LayoutSize Sizing => SceneObject.GetOrAdd<LayoutSize>();

    public static implicit operator SceneObject(Node node) => node.SceneObject;
}

/// <summary>A node made for one component, such as a label or a slider.</summary>
public class Node<TWidget>(Node node, TWidget widget) : Node(node)
    where TWidget : Component
{
    public TWidget Widget => widget;

    public static implicit operator TWidget(Node<TWidget> node) => node.Widget;

    /// <summary>Keeps a reference to the component, in the middle of a larger expression.</summary>
    public Node<TWidget> As(out TWidget kept)
    {
        kept = widget;
        return this;
    }
}
