namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>Anything clickable while it is being composed: a button, a tab, a tile, a card or a row of a list.</summary>
public sealed class ButtonNode : Node<Button>
{
    internal ButtonNode(Node node)
        : base(node, node.SceneObject.Add(new Button { Face = node.SceneObject.Require<Image>() }))
    {
    }

    public Image Face => Widget.Face!;

    /// <summary>The main text. Null on a button that was made without one.</summary>
    public Label Caption { get; internal init; } = null!;

    /// <summary>The second line of a tile, card or row. Null where there is none.</summary>
    public Label Detail { get; internal init; } = null!;

    /// <summary>The icon, or a card's picture. Null on a button that was made without one.</summary>
    public Image Icon { get; internal init; } = null!;

    /// <summary>An inactive child, made on first use, that shows the button as selected while it is active.</summary>
    public SceneObject Selection => field ??= AddSelection();

    /// <summary>The one action that the player most likely wants.</summary>
    public ButtonNode Primary() => Styled(Theme.Accent, Theme.OnAccent);

    /// <summary>An action that destroys something.</summary>
    public ButtonNode Danger() => Styled(Theme.Danger, Color.White);

    /// <summary>No box until the mouse is over it.</summary>
    public ButtonNode Quiet() => Styled(Color.Clear, Theme.MutedText);

    /// <summary>For a button that stands directly over the scene.</summary>
    public ButtonNode Glass() => Styled(Theme.Glass, Theme.Text).Outlined(Theme.Line);

    public ButtonNode Small() => Resized(Theme.SmallControlHeight, Theme.SmallTextSize, Theme.SmallIconSize, Theme.Gap);

    public ButtonNode Large() => Resized(Theme.LargeControlHeight, Theme.HeadingSize, Theme.IconSize, Theme.HugeGap);

    public ButtonNode Selected() => this.Adjusted(button => button.Selection.SetActive(true));

    /// <summary>Has a key press the button, and shows that key on it.</summary>
    public ButtonNode Shortcut(Key key) => ShowsKey(Keyboard.Caption(key)).With(new KeyShortcut { Key = key });

    /// <summary>Only shows a key, for a button whose action is bound to it elsewhere.</summary>
    public ButtonNode ShowsKey(string caption)
    {
        Node<Label> cap = Ui.KeyCap(caption);
        if (Caption is null)
            return this.Holding(cap.At(Spot.Bottom, -Theme.Gap));

        bool isRow = SceneObject.Get<LineLayout>() is { IsVertical: false };
        return this.Holding(isRow ? cap : cap.At(Spot.TopRight, -Theme.TinyGap, -Theme.Gap));
    }

    /// <summary>Wires the click to a target, in a way that survives copying: the lambda must be static.</summary>
    public ButtonNode OnClick<TTarget>(TTarget target, Action<TTarget> call)
        where TTarget : class => this.Adjusted(button => button.Widget.Wire(target, call));

    private ButtonNode Styled(Color face, Color content)
    {
        Face.Color = face;
        Caption?.Color = content;
        Detail?.Color = content.WithAlpha(0.75f);
        if (Icon is { Sprite: VectorIcon })
            Icon.Color = content;

        return this;
    }

    private ButtonNode Resized(float height, float textSize, float iconSize, float padding)
    {
        if (Icon?.Get<LayoutSize>() is { } icon)
            (icon.Width, icon.Height) = (iconSize, iconSize);
        if (Caption is null)
            return this.Size(height);

        Caption.FontSize = textSize;
        return this.Height(height).Padding(padding, 0f);
    }

    private SceneObject AddSelection()
    {
        Node mark = Ui.SelectionMark(Face.CornerRadius).Into(Rect.Transform);

        // Unknown content might cover a mark behind it, and dark content would be lost on one: those get only the rim, in front.
        if ((Caption is null && Icon is null) || Face.Color == Theme.Accent)
            return mark.Colored(Color.Clear);

        mark.Rect.Transform.SiblingIndex = 0;
        return mark;
    }
}
