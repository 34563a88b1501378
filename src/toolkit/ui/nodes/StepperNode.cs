namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>A value between a button that steps back and one that steps on. What the steps do is up to its owner.</summary>
public sealed class StepperNode : Node<Label>
{
    internal StepperNode(Node row, Label value, ButtonNode previous, ButtonNode next)
        : base(row, value) => (Previous, Next) = (previous, next);

    public ButtonNode Previous { get; }

    public ButtonNode Next { get; }
}
