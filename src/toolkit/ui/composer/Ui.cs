namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>
/// Composes themed screens as nested calls, each of which makes its scene objects at once. This file holds the containers.
/// </summary>
public static partial class Ui
{
    private const float BarWidth = 6f;

    /// <summary>A root that covers the screen, for a HUD or a menu. Its children are pinned with <c>At</c> or <c>Fill</c>.</summary>
    public static Node<Canvas> Screen(string name, params IEnumerable<Node?> children) =>
        Around(new Node(name).Fill(), new Canvas()).Holding(children);

    /// <summary>An invisible container that leaves its children to their anchors.</summary>
    public static Node Layer(params IEnumerable<Node?> children) => new Node("Layer").Holding(children);

    /// <summary>Side by side, centred in height.</summary>
    public static Node Row(params IEnumerable<Node?> children) =>
        new Node("Row").With(new LineLayout { Spacing = Theme.SmallGap, Across = Align.Center }).Holding(children);

    /// <summary>One below the other, each as wide as the column.</summary>
    public static Node Column(params IEnumerable<Node?> children) =>
        new Node("Column").With(new LineLayout { IsVertical = true, Spacing = Theme.Gap }).Holding(children);

    /// <summary>As many columns as fit, with the cells scaled up from the given size to fill the width.</summary>
    public static Node Grid(float cellWidth, float cellHeight, params IEnumerable<Node?> children) => new Node("Grid")
        .With(new GridLayout { CellSize = new Vector2(cellWidth, cellHeight), Spacing = new Vector2(Theme.Gap), FillsWidth = true })
        .Holding(children);

    /// <summary>A column on a translucent box, to stand over the scene.</summary>
    public static Node Panel(params IEnumerable<Node?> children) =>
        Column(children).Named("Panel").Padding(Theme.LargeGap).Background(Theme.Glass, Theme.LargeRadius).Outlined(Theme.Line);

    /// <summary>A lightly tinted column that holds related things together inside a window.</summary>
    public static Node Group(params IEnumerable<Node?> children) =>
        Column(children).Named("Group").Padding(Theme.LargeGap).Background(Theme.Tint);

    /// <summary>A column that scrolls, and takes the spare room of its parent.</summary>
    public static Node<ScrollView> List(params IEnumerable<Node?> children) => Scroll(Column(children).Gap(Theme.SmallGap));

    /// <summary>A grid that scrolls, and takes the spare room of its parent.</summary>
    public static Node<ScrollView> ScrollGrid(float cellWidth, float cellHeight, params IEnumerable<Node?> children) =>
        Scroll(Grid(cellWidth, cellHeight, children));

    /// <summary>Scrolls any content up and down. Its bar stands just outside, in the padding of the parent.</summary>
    public static Node<ScrollView> Scroll(Node content)
    {
        content.Span(Vector2.UnitY, Vector2.One).With(new FitToContent { FitsWidth = false });
        Node<Scrollbar> bar = Bar(isVertical: true).Span(Vector2.UnitX, Vector2.One, new Edges(BarWidth, 0f, -2f * BarWidth, 0f));
        return Scrolling(content, bar, new ScrollView());
    }

    /// <summary>Pushes its neighbours apart.</summary>
    public static Node Spacer() => new Node("Spacer").Grow();

    /// <summary>Empty room of a fixed length.</summary>
    public static Node Space(float length) => new Node("Space").Adjusted(node => node.Rect.SizeOffset = new Vector2(length));

    public static Node Divider() => Box(Theme.Line, 0f).Named("Divider").Height(1f);

    private static Node<T> Around<T>(Node node, T widget)
        where T : Component => new(node, node.SceneObject.Add(widget));

    private static Node<ScrollView> Scrolling(Node content, Node<Scrollbar> bar, ScrollView view)
    {
        content.Named("Content").Rect.Pivot = Vector2.UnitY;
        (view.Content, view.Bar) = (content.Rect, bar.Widget);

        Node window = Layer(content).Named("Window").Fill().Background(Color.Clear).With(new Clipper { Margin = Theme.TinyGap });
        Node root = Layer(window, bar.Hidden()).Named("Scroll").Grow().With(view);
        return new Node<ScrollView>(root, view) { Body = content.Body };
    }

    private static Node<Scrollbar> Bar(bool isVertical)
    {
        Node<Image> handle = Box(Theme.FaintText, Theme.FullRadius).Named("Handle").Fill();

        // A bar this thin is hard to hit, so it catches the pointer in a wider strip.
        Node reach = new Node("Reach").Background(Color.Clear).Fill(-Theme.TinyGap);
        Node track = Layer(reach, handle).Named("Bar").Background(Theme.Tint, Theme.FullRadius);
        return Around(track, new Scrollbar { IsVertical = isVertical, Handle = handle.Rect, Face = handle });
    }
}
