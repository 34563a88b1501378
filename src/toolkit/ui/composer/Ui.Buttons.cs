namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

// Everything that is clicked. Each is named after its text, and has a selected look: see ButtonNode.Selection.
public static partial class Ui
{
    private const float ButtonIconSize = 20f;
    private const float ListItemHeight = 52f;
    private const float SmallestCaption = 10f;
    private const float CardIconInset = 0.22f;

    // Room for two lines, so that the icons of neighbouring tiles stay level when only some of their texts wrap.
    private const float TileDetailHeight = 34f;

    public static ButtonNode Button(string text, Sprite? icon = null)
    {
        Node<Image>? picture = icon is null ? null : Icon(icon, ButtonIconSize);
        Node<Label> caption = Text(text).Bold();
        Node row = Row(picture, caption).Named(text).Along(Align.Center).Padding(Theme.LargeGap + 2f, 0f).Height(Theme.ControlHeight);
        return new ButtonNode(row.Background(Theme.Raised)) { Caption = caption, Icon = picture?.Widget! };
    }

    /// <summary>A square button without text. Its name shows when the mouse rests on it.</summary>
    public static ButtonNode IconButton(Sprite icon, string name)
    {
        Node<Image> picture = Icon(icon, Theme.IconSize - 2f);
        Node row = Row(picture).Named(name).Along(Align.Center).Size(Theme.ControlHeight).Hint(name);
        return new ButtonNode(row.Background(Theme.Raised)) { Icon = picture };
    }

    /// <summary>An icon over a small caption, for HUDs and tool bars.</summary>
    public static ButtonNode ToolButton(Sprite icon, string text)
    {
        Node<Image> picture = Icon(icon, Theme.IconSize + 2f);
        Node<Label> caption = Text(text).FontSize(11f).Bold().ShrinksTo(SmallestCaption - 1f);
        Node column = Column(picture, caption).Named(text).Gap(3f).Padding(new Edges(2f, Theme.TinyGap, 2f, 0f));
        column.Along(Align.Center).Across(Align.Center).Size(64f, 60f).Background(Theme.Glass, Theme.Gap);
        return new ButtonNode(column.Outlined(Theme.Line)) { Caption = caption, Icon = picture };
    }

    /// <summary>A large choice: an icon, a name and a line or two about it.</summary>
    public static ButtonNode Tile(Sprite icon, string text, string? detail = null)
    {
        Node<Image> picture = Icon(icon, Theme.LargeIconSize).Colored(Theme.Accent);
        Node<Label> caption = Heading(text);
        Node<Label>? note = detail is null
            ? null
            : Paragraph(detail).FontSize(Theme.SmallTextSize).Centered().AtLeast(height: TileDetailHeight);
        Node column = Column(picture, caption, note).Named(text).Gap(Theme.SmallGap).Padding(Theme.LargeGap, Theme.HugeGap);
        column.Along(Align.Center).Across(Align.Center).Background(Theme.Raised, Theme.LargeRadius);
        return new ButtonNode(column) { Caption = caption, Detail = note?.Widget!, Icon = picture };
    }

    /// <summary>A picture over a name, for a cell of a grid. Pin badges to it with <c>Holding</c> and <c>At</c>.</summary>
    public static ButtonNode Card(string text = "", Sprite? picture = null, string? detail = null)
    {
        var inset = new Vector2(picture is VectorIcon ? CardIconInset : 0f);
        Node<Image> image = Picture(picture).Rounded(Theme.SmallRadius).Span(inset, Vector2.One - inset);
        Node<Image> well = Box(Color.Hex(0x4F608A), Theme.SmallRadius).Named("Well").Holding(image).Grow();
        well.Widget.BottomColor = Color.Hex(0x3F4C6E);

        Node<Label> caption = Text(text).FontSize(Theme.SmallTextSize + 1f).Bold().Centered().ShrinksTo(SmallestCaption + 1f).Verbatim();
        Node<Label>? note = detail is null ? null : Note(detail).Centered();
        Node texts = Column(caption, note).Gap(0f).Padding(2f, 6f);
        Node column = Column(well, texts).Named(text.Length > 0 ? text : "Card").Gap(0f).Padding(new Edges(5f, 5f, 5f, 0f));
        return new ButtonNode(column.Background(Theme.Raised)) { Caption = caption, Detail = note?.Widget!, Icon = image };
    }

    /// <summary>A row of a list. Whatever is added with <c>Holding</c> goes to its right end.</summary>
    public static ButtonNode ListItem(string text = "", Sprite? icon = null, string? detail = null)
    {
        Node<Image>? picture = icon is null ? null : Icon(icon);
        Node<Label> caption = Text(text).Bold().Verbatim();
        Node<Label>? note = detail is null ? null : Note(detail);
        Node row = Row(picture, Column(caption, note).Gap(0f).Grow()).Named(text.Length > 0 ? text : "Item").Gap(Theme.Gap);
        row.Padding(Theme.Gap, Theme.TinyGap).AtLeast(height: detail is null ? Theme.ControlHeight : ListItemHeight).Background(Theme.Tint);
        return new ButtonNode(row) { Caption = caption, Detail = note?.Widget!, Icon = picture?.Widget! };
    }

    /// <summary>A dot of colour to choose. The widget's <c>Icon</c> is the dot.</summary>
    public static ButtonNode Swatch(Color color)
    {
        Node<Image> dot = Box(color, Theme.FullRadius).Outlined(Theme.Line).Fill(Theme.TinyGap + 1f);
        Node node = Layer(dot).Named("Swatch").Size(Theme.SmallControlHeight + Theme.SmallGap).Background(Color.Clear, Theme.FullRadius);
        return new ButtonNode(node) { Icon = dot };
    }

    /// <summary>Makes any node clickable.</summary>
    public static ButtonNode Clickable(Node node) => new(node.SceneObject.Get<Image>() is { } face
        ? node.Adjusted(_ => face.BlocksPointer = true)
        : node.Background(Color.Clear));

    /// <summary>One tab of a <see cref="TabBar"/>, for an owner that switches the pages itself.</summary>
    public static ButtonNode Tab(string text, Sprite? icon = null) =>
        Button(text, icon).Height(Theme.ControlHeight - Theme.SmallGap).Padding(Theme.LargeGap, 0f).Background(Color.Clear, Theme.SmallGap);

    public static Node TabBar(params IEnumerable<Node?> tabs) =>
        Row(tabs).Named("Tabs").Gap(Theme.TinyGap).Padding(Theme.TinyGap).Background(Theme.Sunken, Theme.Gap);

    /// <summary>A tab bar over pages that it switches by itself.</summary>
    public static Node Tabs(params (string Text, Node Page)[] pages)
    {
        Node bar = TabBar().With(new ToggleGroup(), out ToggleGroup group);
        foreach ((int index, (string text, Node page)) in pages.Index())
        {
            Node<Toggle> tab = Choice(text, isOn: index == 0, group).Background(Color.Clear, Theme.SmallGap).Grow();
            tab.Widget.ShownWhenOn.Add(page.Grow());
            page.SceneObject.SetActive(index == 0);
            bar.Holding(tab);
        }

        return Column([bar, .. pages.Select(tab => tab.Page)]).Gap(Theme.LargeGap).Grow();
    }

    /// <summary>The buttons that end a window or a dialog, gathered at the right. Put the expected answer last: Enter gives it.</summary>
    public static Node Actions(params Node[] buttons)
    {
        buttons[^1].With(new KeyShortcut { Key = Key.Enter });
        return Row(buttons).Named("Actions").Along(Align.End);
    }
}
