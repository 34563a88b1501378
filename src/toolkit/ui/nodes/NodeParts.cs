namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Gives a node children and components, and keeps references to them. Every method returns the node.</summary>
public static class NodeParts
{
    extension<TNode>(TNode node)
        where TNode : Node
    {
        public TNode Named(string name)
        {
            node.SceneObject.Name = name;
            return node;
        }

        /// <summary>Appends children. Nulls are skipped, so that a child can be conditional.</summary>
        public TNode Holding(params IEnumerable<Node?> children)
        {
            foreach (Node? child in children)
                child?.Into(node.Body.Transform);

            return node;
        }

        public TNode Into(Transform parent)
        {
            node.SceneObject.Transform.SetParent(parent, keepWorldPose: false);
            return node;
        }

        public TNode With(Component component) => node.Adjusted(n => n.SceneObject.Add(component));

        public TNode With<TComponent>(TComponent component, out TComponent kept)
            where TComponent : Component
        {
            kept = node.SceneObject.Add(component);
            return node;
        }

        /// <summary>Adds a component that needs the node's own parts.</summary>
        public TNode With<TComponent>(Func<TNode, TComponent> make, out TComponent kept)
            where TComponent : Component => node.With(make(node), out kept);

        /// <summary>Keeps a reference to the node, in the middle of a larger expression.</summary>
        public TNode Keep(out TNode kept) => kept = node;

        /// <summary>For whatever has no method of its own.</summary>
        public TNode Adjusted(Action<TNode> adjust)
        {
            adjust(node);
            return node;
        }

        public TNode Hidden()
        {
            node.SceneObject.SetActive(false);
            return node;
        }

        public TNode Disabled()
        {
            node.SceneObject.Require<Control>().IsInteractable = false;
            return node;
        }

        /// <summary>Lets the pointer pass through the node and all in it, as markers and read-outs over the scene should.</summary>
        public TNode ClickThrough()
        {
            node.SceneObject.GetOrAdd<UiGroup>().BlocksPointer = false;
            return node;
        }

        /// <summary>A line of text that appears when the mouse rests on the node.</summary>
        public TNode Hint(string text) => node.With(new Tooltip { Text = text });
    }
}
