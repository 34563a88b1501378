namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>A modal window while it is being composed. The node is the screen-filling root; children go into its body.</summary>
public sealed class WindowNode : Node
{
    internal WindowNode(Node root)
        : base(root)
    {
    }

    /// <summary>The visible box.</summary>
    public required Node Frame { get; init; }

    public required Label Title { get; init; }

    /// <summary>The cross in the corner, which Esc also presses.</summary>
    public required ButtonNode CloseButton { get; init; }

    /// <summary>The room in the title bar between the title and the cross.</summary>
    public required Node Tools { get; init; }

    /// <summary>The text of a dialog. Null for other windows.</summary>
    public Label Message { get; internal set; } = null!;

    /// <summary>Puts tabs, a search field or buttons into the title bar.</summary>
    public WindowNode WithTools(params IEnumerable<Node?> tools) => this.Adjusted(window => window.Tools.Holding(tools));

    /// <summary>A fixed height, for a window whose lists and pages should not make it jump.</summary>
    public WindowNode Tall(float height = Ui.TallestWindow) => this.Adjusted(window => window.Frame.Height(height));

    /// <summary>For a window that the player has to answer or wait for: no cross, and Esc does nothing.</summary>
    public WindowNode WithoutCloseButton() => this.Adjusted(window => window.CloseButton.Hidden());

    /// <summary>Draws it by its own order, in place of among its siblings.</summary>
    public WindowNode SortedAt(int order)
    {
        Canvas canvas = SceneObject.Require<Canvas>();
        (canvas.SortOrder, canvas.SortsByItself) = (order, true);
        return this;
    }
}
