namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Sizes and places a node, and arranges what is in it. Every method returns the node.</summary>
public static class NodeLayout
{
    private const int SpotsPerRow = 3;

    extension<TNode>(TNode node)
        where TNode : Node
    {
        public TNode Width(float width)
        {
            node.Sizing.Width = width;
            node.Rect.SizeOffset = node.Rect.SizeOffset with { X = width };
            node.SceneObject.Get<FitToContent>()?.FitsWidth = false;
            return node;
        }

        public TNode Height(float height)
        {
            node.Sizing.Height = height;
            node.Rect.SizeOffset = node.Rect.SizeOffset with { Y = height };
            node.SceneObject.Get<FitToContent>()?.FitsHeight = false;
            return node;
        }

        public TNode Size(float width, float height) => node.Width(width).Height(height);

        public TNode Size(float side) => node.Size(side, side);

        public TNode AtLeast(float width = 0f, float height = 0f) => node.Adjusted(n => n.Sizing.Minimum = new Vector2(width, height));

        public TNode AtMost(float width = float.PositiveInfinity, float height = float.PositiveInfinity) =>
            node.Adjusted(n => n.Sizing.Maximum = new Vector2(width, height));

        /// <summary>Makes the height follow the width.</summary>
        public TNode Aspect(float widthOverHeight) => node.Adjusted(n => n.Sizing.Aspect = widthOverHeight);

        /// <summary>Takes a share of the spare room along its row or column.</summary>
        public TNode Grow(float share = 1f) => node.Adjusted(n => n.Sizing.Growth = share);

        /// <summary>Covers its parent, outside any layout that the parent has.</summary>
        public TNode Fill(Edges margin = default) => node.Span(Vector2.Zero, Vector2.One, margin);

        /// <summary>Stretches between two points of its parent, given in shares of its size from the bottom-left.</summary>
        public TNode Span(Vector2 from, Vector2 to, Edges margin = default)
        {
            node.SceneObject.Get<FitToContent>()?.DestroyComponentNow();
            node.Sizing.IsIgnored = true;
            node.Rect.Span(from, to, margin);
            return node;
        }

        /// <summary>Pins it to a spot of its parent, a margin in from the edges, as large as its content or its stated size.</summary>
        public TNode At(Spot spot, float margin = 0f) => node.At(spot, margin, margin);

        /// <summary>The margins count inwards from an edge; along the middle of the parent they have no effect.</summary>
        public TNode At(Spot spot, float sideMargin, float endMargin)
        {
            Vector2 point = new Vector2((int)spot % SpotsPerRow, (int)spot / SpotsPerRow) / 2f;
            LayoutSize sizing = node.Sizing;
            sizing.IsIgnored = true;
            node.Rect.Pin(point, (Vector2.One - 2f * point) * new Vector2(sideMargin, endMargin));

            FitToContent fit = node.SceneObject.GetOrAdd<FitToContent>();
            (fit.FitsWidth, fit.FitsHeight) = (sizing.Width is null, sizing.Height is null);
            return node;
        }

        /// <summary>Moves a pinned node to the right and up.</summary>
        public TNode Shifted(float x, float y) => node.Adjusted(n => n.Rect.Offset += new Vector2(x, y));

        public TNode Padding(Edges padding) => node.Adjusted(n => n.Body.Require<Layout>().Padding = padding);

        public TNode Padding(float horizontal, float vertical) => node.Padding(new Edges(horizontal, vertical));

        /// <summary>The room between children.</summary>
        public TNode Gap(float gap)
        {
            node.Body.Get<LineLayout>()?.Spacing = gap;
            node.Body.Get<GridLayout>()?.Spacing = new Vector2(gap);
            return node;
        }

        /// <summary>Where the children gather along a row or column.</summary>
        public TNode Along(Align align)
        {
            node.Body.Get<LineLayout>()?.Along = align;
            node.Body.Get<GridLayout>()?.Along = align;
            return node;
        }

        /// <summary>Where the children sit across a row or column.</summary>
        public TNode Across(Align align) => node.Adjusted(n => n.Body.Require<LineLayout>().Across = align);

        /// <summary>Gives a grid a fixed number of columns.</summary>
        public TNode Columns(int count) => node.Adjusted(n => n.Body.Require<GridLayout>().Columns = count);

        public TNode Clipped() => node.With(new Clipper());
    }
}
