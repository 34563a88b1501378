namespace Tarnwick.Data.Menus;

using Tarnwick.Toolkit.UI;

/// <summary>Gives composed nodes the game's own button, panel and window components.</summary>
internal static class GameControls
{
    extension(ButtonNode node)
    {
        public ButtonNode AsButton(out UIButton button) => node.AsButton(new UIButton(), out button);

        public ButtonNode AsButton<T>(T component, out T button) where T : UIButton => node.AsButton(button = component);

        /// <summary>For any kind of button. One that can be highlighted shows the node's selected look.</summary>
        public ButtonNode AsButton(UIButton component)
        {
            component._button = node.Widget;
            if (component is UIHighlightedButton highlighted)
                highlighted._activateObjects.Add(node.Selection);

            return node.With(component);
        }

        public ButtonNode AsHighlighted(out UIHighlightedButton button) => node.AsButton(new UIHighlightedButton(), out button);

        /// <summary>Makes the node a second way to press the window's cross.</summary>
        public ButtonNode ClosesThe(WindowNode window) => node.OnClick(window.CloseButton.Widget, static cross => cross.Click());
    }

    extension<TNode>(TNode node) where TNode : Node
    {
        public TNode ShownIf(bool isShown) => isShown ? node : node.Hidden();

        /// <summary>The node is hidden until the panel is shown.</summary>
        public TNode AsPanel(out UIPanel panel) => node.AsPanel(new UIPanel(), out panel);

        public TNode AsPanel<T>(T component, out T panel) where T : UIPanel => node.AsPanel(panel = component);

        public TNode AsPanel(UIPanel component) => node.Hidden().With(component);
    }

    extension(WindowNode node)
    {
        /// <summary>The game's side of the cross in the corner.</summary>
        public UIButton Cross => node.CloseButton.SceneObject.GetOrAdd<UIButton>();

        /// <summary>The cross, and so Esc, becomes the window's close button.</summary>
        public WindowNode AsWindow(UIWindow window)
        {
            window._closeWindowButton = node.Cross;
            return node.With(window);
        }
    }
}
