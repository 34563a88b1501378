/*
 * Builds the controls that hold a value. Field, SwitchLook and Stepper only compose nodes; the
 * other public methods compose the look first, then hand its changing parts to one widget
 * component and return node and widget together through Around. Toggles end in Toggling, with
 * Marked shared by Checkbox and Radio, and both text inputs go through Editable. Where a widget
 * takes its face from a scene object's Image, Background has to run first, since the Image comes
 * from that call.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

// Controls that hold a value.
public static partial class Ui
{
    private const float FieldWidth = 240f;
    private const float KnobSize = 20f;
    private const float MarkSize = 22f;
    private const float TallestPopup = 280f;
    /// <summary>
    /// As a negative margin it stretches a dropdown's backdrop 10000 units past the popup on each
    /// side, so that it covers the screen wherever the popup stands.
    /// </summary>
    private const float BeyondAnyScreen = 10000f;

    /// <summary>A line of a form: its name at the left, its controls at the right.</summary>
    public static Node Field(string text, params IEnumerable<Node?> controls) =>
        Row(Text(text).Grow()).Holding(controls).Named("Field").Gap(Theme.Gap).AtLeast(height: Theme.SmallControlHeight);

    /// <summary>An on-off switch, to go in a <see cref="Field"/>.</summary>
    public static Node<Toggle> Switch(bool isOn = false)
    {
        (Node off, Node on) = (SwitchLook(isOn: false), SwitchLook(isOn: true));
        Node<Image> face = Box(Color.Clear, Theme.FullRadius).Fill();
        // The knob is KnobSize - 2 = 18 high in a switch of 26, which leaves 4 above and below,
        // the same as its offset of 4 from the side.
        Node node = Layer(off, on, face).Named("Switch").Size(48f, 26f).Background(Color.Clear);
        return Toggling(node, new Toggle { Face = face, ShownWhenOn = [on], ShownWhenOff = [off] }, isOn);
    }

    /// <summary>One state of a switch as a plain picture, for a button that keeps the state itself.</summary>
    public static Node SwitchLook(bool isOn) => Box(isOn ? Theme.Accent : Color.Hex(0x46506A), Theme.FullRadius)
        .Named(isOn ? "On" : "Off").Fill()
        .Holding(Box(isOn ? Theme.OnAccent : Theme.Text, Theme.FullRadius).Size(KnobSize - 2f).At(isOn ? Spot.Right : Spot.Left, 4f));

    public static Node<Toggle> Checkbox(string text, bool isOn = false) =>
        Marked(text, isOn, null, Theme.SmallRadius, Icon(Icons.Check).Fill(3f));

    public static Node<Toggle> Radio(string text, ToggleGroup group, bool isOn = false) =>
        Marked(text, isOn, group, Theme.FullRadius, Icon(Icons.Dot).Fill(2f));

    /// <summary>A button that stays selected: a tag, a filter, or one of a group.</summary>
    public static Node<Toggle> Choice(string text, bool isOn = false, ToggleGroup? group = null)
    {
        // Starts hidden and fills the row; the toggle shows it while the choice is on.
        Node mark = SelectionMark(Theme.SmallGap);
        Node row = Row(mark, Text(text).Bold()).Named(text).Along(Align.Center).Padding(Theme.LargeGap, 0f);
        row.Height(Theme.ControlHeight - Theme.SmallGap).Background(Theme.Raised, Theme.SmallGap);
        return Toggling(row, new Toggle { Face = row.SceneObject.Get<Image>(), ShownWhenOn = [mark], Group = group }, isOn);
    }

    public static Node<Slider> Slider(float min = 0f, float max = 1f, float value = 0f, bool wholeNumbers = false)
    {
        Node<Image> filled = Box(Theme.Accent, Theme.FullRadius).Named("Filled").Fill();
        Node<Image> knob = Box(Color.Hex(0xE3E8F2), Theme.FullRadius).Named("Knob").Size(KnobSize);
        knob.Widget.ShadowSize = 3f;

        Node<Image> track = Box(Color.Hex(0x46506A), Theme.FullRadius).Named("Track").Holding(filled, knob);
        // The track keeps half a knob (10) free at each end, so a knob centred on either end stays
        // inside the control. The -3 grows a line of no height by 3 each way, to a track 6 high.
        track.Span(new Vector2(0f, 0.5f), new Vector2(1f, 0.5f), new Edges(KnobSize / 2f, -3f));

        // The tuple below assigns from left to right, so the range and the rounding are in place
        // before Value arrives.
        var slider = new Slider { Track = track.Rect, Filled = filled.Rect, Handle = knob.Rect, Face = knob };
        (slider.Min, slider.Max, slider.WholeNumbers, slider.Value) = (min, max, wholeNumbers, value);
        // The clear background gives the pointer the full height of the control to hit, not just
        // the thin track.
        return Around(Wanting(FieldWidth, Layer(track)).Named("Slider").Height(Theme.SmallControlHeight).Background(Color.Clear), slider);
    }

    /// <summary>
    /// Only composes the row: no click is wired here, so the buttons and the label are handed over
    /// in the StepperNode for whoever changes the value.
    /// </summary>
    public static StepperNode Stepper(string value = "")
    {
        ButtonNode previous = IconButton(Icons.ChevronLeft, "Previous").Small().Rounded(Theme.SmallGap);
        ButtonNode next = IconButton(Icons.ChevronRight, "Next").Small().Rounded(Theme.SmallGap);
        Node<Label> label = Text(value).Bold().Centered().ShrinksTo(SmallestCaption).Grow();
        Node row = Row(previous, label, next).Named("Stepper").Padding(Theme.TinyGap).AtLeast(FieldWidth);
        return new StepperNode(row.Background(Theme.Sunken, Theme.Gap), label, previous, next);
    }

    public static Node<TextField> TextField(string placeholder = "", Sprite? icon = null) =>
        Editable(placeholder, icon, isMultiline: false).Height(Theme.ControlHeight);

    public static Node<TextField> TextArea(string placeholder = "", float height = 110f) =>
        Editable(placeholder, null, isMultiline: true).Height(height);

    public static Node<Dropdown> Dropdown(params IEnumerable<string> options)
    {
        Node<Image> tick = Icon(Icons.Check, Theme.SmallIconSize).Colored(Theme.Accent).Hidden();
        Node item = Row(Text().Grow(), tick).Named("Option").Padding(Theme.SmallGap, 0f).Height(Theme.SmallControlHeight + Theme.TinyGap);
        item.Background(Color.Clear, Theme.SmallRadius).Hidden();
        // The row is a hidden pattern for the options. Its toggle is added directly because the
        // dropdown needs only the component, not a typed node.
        Toggle template = item.SceneObject.Add(new Toggle { Face = item.SceneObject.Get<Image>(), ShownWhenOn = [tick] });

        // Clear but still hit by the pointer, so while the list is open a click beside it does not
        // reach the controls underneath.
        Node backdrop = new Node("Backdrop").Background(Color.Clear).Fill(-BeyondAnyScreen);
        // The popup is as wide as the dropdown and as high as its options, up to TallestPopup;
        // beyond that the list scrolls. Its own canvas lifts it over the controls that follow.
        Node popup = Column(backdrop, List(item).Gap(0f)).Named("Options").Padding(Theme.TinyGap).AtMost(height: TallestPopup).Hidden();
        popup.Fill().Background(Theme.Raised).Outlined(Theme.Line).Shadowed()
            .With(new FitToContent { FitsWidth = false })
            .With(new Canvas { SortsByItself = true, SortOrder = Theme.PopupOrder });

        Node<Label> caption = Text().Grow();
        Node row = Row(caption, Icon(Icons.ChevronDown, Theme.SmallIconSize).Colored(Theme.MutedText), popup).Named("Dropdown");
        row.Padding(Theme.Gap, 0f).Height(Theme.ControlHeight).AtLeast(FieldWidth).Background(Theme.Raised);

        var dropdown = new Dropdown { Face = row.SceneObject.Get<Image>(), Caption = caption, Popup = popup.Rect, ItemTemplate = template };
        dropdown.SetOptions(options);
        // Sits on the popup, not on the row, because only the unfolded list should react to Esc.
        // The static lambda is handed the dropdown and captures nothing.
        popup.SceneObject.Add(new ClosesOnEscape()).Closing.Wire(dropdown, static unfolded => unfolded.Fold());
        return Around(row, dropdown);
    }

    /// <summary>A width that the node asks for, but does not insist on.</summary>
    private static Node Wanting(float width, Node node) => node.Adjusted(n => n.Rect.SizeOffset = n.Rect.SizeOffset with { X = width });

    /// <summary>
    /// Sets the state before the toggle joins the scene object, so the component never starts there
    /// with the wrong one.
    /// </summary>
    private static Node<Toggle> Toggling(Node node, Toggle toggle, bool isOn)
    {
        toggle.IsOn = isOn;
        return Around(node, toggle);
    }

    /// <summary>
    /// Checkbox and Radio differ only in corner radius, mark and group; a null group leaves the
    /// toggle on its own. The mark's inset decides its size: 22 - 2 * 3 = 16 for the tick, 22 - 2 *
    /// 2 = 18 for the dot. The clear background makes the caption clickable too.
    /// </summary>
    private static Node<Toggle> Marked(string text, bool isOn, ToggleGroup? group, float radius, Node mark)
    {
        Node<Image> on = Box(Theme.Accent, radius).Named("On").Fill().Holding(mark.Colored(Theme.OnAccent));
        Node<Image> box = Box(Theme.Sunken, radius).Outlined(Theme.FaintText, 1.5f).Size(MarkSize).Holding(on);
        Node row = Row(box, Text(text)).Named(text).Gap(Theme.SmallGap + 2f).AtLeast(height: Theme.SmallControlHeight);
        return Toggling(row.Background(Color.Clear), new Toggle { Face = box, ShownWhenOn = [on], Group = group }, isOn);
    }

    /// <summary>
    /// The typed text and the hint lie on top of each other in one area, so they must share
    /// wrapping and alignment, or the text would jump when the first letter replaces the hint.
    /// </summary>
    private static Node<TextField> Editable(string placeholder, Sprite? icon, bool isMultiline)
    {
        Node<Label> display = Text().Fill().With(new Clipper { Margin = 2f });
        Node<Label> hint = Text(placeholder).Colored(Theme.FaintText).Fill();
        // Text may run past its area; the clipper cuts off what sticks out.
        display.Widget.Overflows = true;
        foreach (Label label in (Label[])[display, hint])
            (label.Wraps, label.VerticalAlign) = (isMultiline, isMultiline ? Align.Start : Align.Center);

        Node<Image> ring =
            Box(Color.Clear).Fill().With(new Outline { Color = Theme.Accent, Width = SelectionRimWidth }, out Outline focusRing);
        // The row stretches its children in height, so the icon sits in a layer of fixed width and
        // fits itself inside without distortion.
        Node? mark = icon is null ? null : Layer(Icon(icon).Colored(Theme.MutedText).Fill()).Width(ButtonIconSize);
        // Asks for the field width less the row's padding of Theme.Gap on both sides, so that a
        // field without an icon comes to FieldWidth.
        Node area = Wanting(FieldWidth - 2f * Theme.Gap, Layer(hint, display)).Grow();
        Node row = Row(mark, area, ring).Named("Text field").Across(Align.Stretch).Padding(Theme.Gap, Theme.SmallGap + 2f);

        return Around(row.Background(Theme.Sunken).Outlined(Theme.Line), new TextField
        {
            Display = display,
            Placeholder = hint,
            FocusRing = focusRing,
            IsMultiline = isMultiline,
            SelectionColor = Theme.Info.WithAlpha(0.45f),
        });
    }
}
