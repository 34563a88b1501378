namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Changes how a node looks. Every method returns the node.</summary>
public static class NodeLooks
{
    extension<TNode>(TNode node)
        where TNode : Node
    {
        /// <summary>Puts a rounded box behind the node's children. It stops the pointer.</summary>
        public TNode Background(Color color, float radius = Theme.Radius)
        {
            Image image = node.SceneObject.GetOrAdd<Image>();
            (image.Color, image.CornerRadius) = (color, radius);
            return node;
        }

        /// <summary>Hides what lies behind a screen, in place of dimming that.</summary>
        public TNode OnBackdrop() => node.Background(Theme.Backdrop.Top, 0f)
            .Adjusted(n => n.SceneObject.Require<Image>().BottomColor = Theme.Backdrop.Bottom);

        public TNode Rounded(float radius = Theme.FullRadius) => node.Adjusted(n => n.SceneObject.Require<Image>().CornerRadius = radius);

        public TNode Outlined(Color color, float width = 1f)
        {
            Outline outline = node.SceneObject.GetOrAdd<Outline>();
            (outline.Color, outline.Width) = (color, width);
            return node;
        }

        /// <summary>A soft shadow under a box, or a hard one behind text that stands over the scene.</summary>
        public TNode Shadowed()
        {
            node.SceneObject.Get<Image>()?.ShadowSize = Theme.LargeGap;
            node.SceneObject.Get<Label>()?.HasShadow = true;
            return node;
        }

        /// <summary>The colour of the node's own text, icon or box.</summary>
        public TNode Colored(Color color) => node.Adjusted(n => n.SceneObject.Require<Graphic>().Color = color);
    }

    extension(Node<Label> node)
    {
        public Node<Label> FontSize(float size) => node.Adjusted(n => n.Widget.FontSize = size);

        public Node<Label> Bold(FontWeight weight = FontWeight.SemiBold) => node.Adjusted(n => n.Widget.Weight = weight);

        public Node<Label> Aligned(Align align) => node.Adjusted(n => n.Widget.Align = align);

        public Node<Label> Centered() => node.Aligned(Align.Center);

        public Node<Label> Wrapped() => node.Adjusted(n => n.Widget.Wraps = true);

        /// <summary>Lets the text shrink to fit before it is cut short.</summary>
        public Node<Label> ShrinksTo(float size) => node.Adjusted(n => n.Widget.MinFontSize = size);

        /// <summary>Shows tags as they stand: for names and descriptions that players wrote.</summary>
        public Node<Label> Verbatim() => node.Adjusted(n => n.Widget.ReadsTags = false);
    }
}
