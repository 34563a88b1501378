namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

// Things that are only looked at. None of them stops the pointer.
public static partial class Ui
{
    private const float ChipHeight = 20f;
    private const float SelectionRimWidth = 2f;

    /// <summary>One line of text.</summary>
    public static Node<Label> Text(string text = "") =>
        Around(new Node("Text"), new Label { Text = text, FontSize = Theme.TextSize, Color = Theme.Text });

    public static Node<Label> Title(string text) => Text(text).Named("Title").FontSize(Theme.TitleSize).Bold(FontWeight.Bold);

    public static Node<Label> Heading(string text) => Text(text).Named("Heading").FontSize(Theme.HeadingSize).Bold();

    /// <summary>Small and muted: a date, a unit, the name of a section.</summary>
    public static Node<Label> Note(string text = "") => Text(text).FontSize(Theme.SmallTextSize).Colored(Theme.MutedText);

    /// <summary>Muted text that wraps.</summary>
    public static Node<Label> Paragraph(string text = "") =>
        Text(text).Wrapped().Colored(Theme.MutedText).Adjusted(node => node.Widget.VerticalAlign = Align.Start);

    public static Node<Image> Icon(Sprite? icon, float size = Theme.IconSize) =>
        Around(new Node("Icon"), new Image { Sprite = icon, Fit = ImageFit.Contain, NeedsSprite = true, BlocksPointer = false }).Size(size);

    /// <summary>A picture that covers its box, and is empty until it has one. Give it a size or an aspect.</summary>
    public static Node<Image> Picture(Sprite? picture = null) =>
        Box(Color.White).Named("Picture").Adjusted(node =>
            (node.Widget.Sprite, node.Widget.Fit, node.Widget.NeedsSprite) = (picture, ImageFit.Cover, true));

    public static Node<Image> Box(Color color, float radius = Theme.Radius) =>
        Around(new Node("Box"), new Image { Color = color, CornerRadius = radius, BlocksPointer = false });

    /// <summary>A circle's rim. Its <c>FillAmount</c> runs clockwise, for timers and dials.</summary>
    public static Node<Image> Ring(float size, float thickness, Color color) => Box(color, Theme.FullRadius).Named("Ring").Size(size)
        .Adjusted(node => (node.Widget.RimWidth, node.Widget.Fill) = (thickness, ImageFill.Clockwise));

    /// <summary>A bar on a track. The widget is the bar: set its <c>FillAmount</c>.</summary>
    public static Node<Image> Progress(float amount = 0f)
    {
        Node<Image> bar = Box(Theme.Accent, Theme.FullRadius).Named("Bar").Fill();
        bar.Widget.FillAmount = amount;
        return new Node<Image>(Box(Theme.Sunken, Theme.FullRadius).Named("Progress").Height(Theme.SmallGap).Holding(bar), bar);
    }

    public static Node Spinner(float size = Theme.IconSize) =>
        Layer(Icon(Icons.Spinner).Colored(Theme.Accent).Fill().With(new Spin())).Named("Spinner").Size(size);

    /// <summary>The name of a key, or of several, on a chip that looks like one. Name them as on a US keyboard.</summary>
    public static Node<Label> KeyCap(string caption) =>
        Chip(KeyNames.Printed(caption), Color.Hex(0xE9EDF5), Theme.OnAccent, Theme.TinyGap).Named("Key");

    /// <summary>A key and what it does, for a line of help.</summary>
    public static Node KeyHelp(string caption, string action) => Box(Theme.Glass, Theme.SmallGap).Named("Key help")
        .With(new LineLayout { Spacing = Theme.SmallGap, Across = Align.Center })
        .Padding(new Edges(Theme.TinyGap, Theme.TinyGap, Theme.Gap, Theme.TinyGap))
        .Holding(KeyCap(caption), Note(action).Colored(Theme.Text));

    /// <summary>The dot in the middle of the screen that shows where tools and weapons aim.</summary>
    public static Node AimMark() => Box(Color.White, Theme.FullRadius)
        .Named("AimMark").Size(Theme.SmallGap).Outlined(Theme.OnAccent, SelectionRimWidth).At(Spot.Center);

    /// <summary>A count or a word such as NEW, on a coloured pill.</summary>
    public static Node<Label> Badge(string text, Color? color = null) =>
        Chip(text, color ?? Theme.Accent, Theme.OnAccent, Theme.FullRadius).Named("Badge");

    /// <summary>What an empty list shows: why it is empty, and what to do next.</summary>
    public static Node Empty(Sprite icon, string heading, string advice, Node? action = null) =>
        Column(Icon(icon, Theme.LargeIconSize).Colored(Theme.FaintText), Heading(heading), Paragraph(advice).Centered(), action)
            .Named("Empty").Gap(Theme.SmallGap).Padding(Theme.HugeGap).Along(Align.Center).Across(Align.Center).Grow();

    /// <summary>An inactive layer that marks its parent as selected.</summary>
    internal static Node SelectionMark(float radius) =>
        Box(Theme.Selected, radius).Named("Selection").Outlined(Theme.Accent, SelectionRimWidth).Fill().Hidden();

    private static Node<Label> Chip(string text, Color face, Color ink, float radius)
    {
        Node<Label> label = Text(text).FontSize(11f).Bold(FontWeight.Bold).Colored(ink);
        Node<Image> chip = Box(face, radius).With(new LineLayout { Along = Align.Center, Padding = new Edges(6f, 0f) }).Holding(label);
        return new Node<Label>(chip.Height(ChipHeight).AtLeast(ChipHeight), label);
    }
}
