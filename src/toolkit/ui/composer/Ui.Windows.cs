namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

// Modal windows: they dim and cover what is behind them, free the cursor, keep keys from the game, and close on Esc.
public static partial class Ui
{
    internal const float TallestWindow = 720f - 2f * Theme.HugeGap;

    private const float DialogWidth = 460f;

    /// <summary>A box in the middle of the screen, as tall as its content, with a title bar over a column.</summary>
    public static WindowNode Window(string title, float width, params IEnumerable<Node?> children)
    {
        Node<Label> heading = Title(title);
        Node tools = Row().Named("Tools").Along(Align.End).Grow();
        ButtonNode close = IconButton(Icons.Close, "Close").Quiet().Size(Theme.ControlHeight - Theme.TinyGap);
        Node header = Row(heading, tools, close).Named("Header").Gap(Theme.LargeGap).AtLeast(height: Theme.ControlHeight);
        Node body = Column(children).Named("Body").Gap(Theme.LargeGap).Grow();

        Node frame = Column(header, body).Named("Frame").Padding(new Edges(Theme.HugeGap, Theme.LargeGap, Theme.HugeGap, Theme.HugeGap));
        frame.Background(Theme.Surface, Theme.LargeRadius).Outlined(Theme.Line).Shadowed();
        frame.Width(width).AtMost(height: TallestWindow).At(Spot.Center);

        Node<Canvas> root = Screen(title.Length > 0 ? title : "Window", frame).Background(Theme.Scrim, 0f)
            .With(new WithholdsKeys())
            .With(new ClosesOnEscape { CloseButton = close });
        return new WindowNode(root) { Body = body.Rect, Frame = frame, Title = heading, Tools = tools, CloseButton = close };
    }

    /// <summary>A window that takes the whole screen but for a margin: a catalogue or a browser.</summary>
    public static WindowNode FullWindow(string title, params IEnumerable<Node?> children) =>
        Window(title, 0f, children).Adjusted(window => window.Frame.Fill(Theme.HugeGap));

    /// <summary>A question or a notice, with its answers.</summary>
    public static WindowNode Dialog(string title, string message, params Node[] buttons)
    {
        Node<Label> text = Paragraph(message);
        WindowNode dialog = Window(title, DialogWidth, text, Actions(buttons).Padding(new Edges(0f, Theme.SmallGap, 0f, 0f)));
        dialog.Message = text;
        return dialog;
    }
}
