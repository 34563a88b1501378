namespace Tarnwick.Data.Menus;

using Tarnwick.Toolkit.UI;

/// <summary>Gives composed nodes the game's own button, panel and window components. Each method hands out the component.</summary>
internal static class GameControls
{
    extension(ButtonNode node)
    {
        public ButtonNode AsButton(out UIButton button) => node.AsButton(new UIButton(), out button);

        /// <summary>For any kind of button. One that can be highlighted shows the node's selected look.</summary>
        public ButtonNode AsButton<T>(T component, out T button) where T : UIButton
        {
            component._button = node.Widget;
            if (component is UIHighlightedButton highlighted)
                highlighted._activateObjects.Add(node.Selection);

            return node.With(component, out button);
        }

        public ButtonNode AsHighlighted(out UIHighlightedButton button) => node.AsButton(new UIHighlightedButton(), out button);

        public ButtonNode AsToggle(out UIToggleButton button) => node.AsButton(new UIToggleButton(), out button);
    }

    extension<TNode>(TNode node) where TNode : Node
    {
        /// <summary>The node is hidden until the panel is shown.</summary>
        public TNode AsPanel(out UIPanel panel) => node.AsPanel(new UIPanel(), out panel);

        public TNode AsPanel<T>(T component, out T panel) where T : UIPanel => node.Hidden().With(component, out panel);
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
