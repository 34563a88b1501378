namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Input;

/// <summary>Which characters a text field accepts from the player.</summary>
public enum TextKind
{
    Any,
    WholeNumber,
    DecimalNumber,
}

/// <summary>Text that the player edits. While it has the focus, the game gets no keys.</summary>
public sealed partial class TextField() : ValueControl<string>(""), IDragTarget
{
    private const float CaretWidth = 1.5f;
    private const float BlinkSeconds = 1f;
    private const float DoubleClickSeconds = 0.35f;
    private const char SecretMark = '•';

    private int _caret;
    private int _selectionStart;
    private float _lastActivity;
    private float _lastPress = float.NegativeInfinity;

    public event Action? EditingBegan;

    /// <summary>Raised with the text when the focus goes, for whatever reason.</summary>
    public event Action<string>? EditingEnded;

    /// <summary>Raised with the text when the player presses Enter.</summary>
    public event Action<string>? Submitted;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => Value;
        set => Value = value ?? "";
    }

    /// <summary>The label that shows the text. It should clip, and let its text overflow.</summary>
    public Label? Display { get; set; }

    /// <summary>Shown while the text is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>Enabled while the field has the focus.</summary>
    public Outline? FocusRing { get; set; }

    public Color SelectionColor { get; set; } = new(0.3f, 0.55f, 1f, 0.4f);

    /// <summary>Zero means none.</summary>
    public int CharacterLimit { get; set; }

    public TextKind Kind { get; set; }

    public bool IsMultiline { get; set; }

    /// <summary>Shows dots, and never lets the text be copied.</summary>
    public bool IsSecret { get; set; }

    public bool IsReadOnly { get; set; }

    public bool HasFocus => UiFocus.Field == this;

    /// <summary>When <see cref="Focus"/> last gave it the keyboard.</summary>
    internal int FocusedFrame { get; private set; } = -1;

    /// <summary>Also true of an empty field.</summary>
    internal bool IsAllSelected => Selection == (0, Text.Length);

    bool IDragTarget.DragsAtOnce => true;

    private (int Start, int End) Selection => (Math.Min(_caret, _selectionStart), Math.Max(_caret, _selectionStart));

    /// <summary>Takes the keyboard, with all the text selected so that typing replaces it.</summary>
    public void Focus()
    {
        if (!CanCarryOut(IsRunning) || !IsUsable)
            return;

        FocusedFrame = Clock.Frame;
        UiFocus.MoveTo(this);
        SelectAll();
    }

    void IDragTarget.Dragged(PointerEvent pointer)
    {
        if (HasFocus)
            MoveCaret(IndexUnder(pointer), extend: true);
    }

    internal void GainFocus()
    {
        KeyGate.Withhold(this);
        Show();
        EditingBegan?.Invoke();
    }

    internal void LoseFocus()
    {
        KeyGate.Release(this);
        Show();
        EditingEnded?.Invoke(Text);
    }

    /// <summary>Called by the display before it draws its letters, which is also when its size is known.</summary>
    internal void PaintCaret(UiPainter painter)
    {
        Label display = Display!;
        SlideToCaret(display);

        for (int index = Selection.Start; index < Selection.End; index++)
        {
            (Rect before, Rect after) = (display.CaretAt(index), display.CaretAt(index + 1));
            if (before.Y == after.Y)
                painter.Box(before with { Width = after.X - before.X }, new BoxLook(SelectionColor));
        }

        if ((Clock.RealTime - _lastActivity) % BlinkSeconds < BlinkSeconds / 2f)
            painter.Box(display.CaretAt(_caret) with { Width = CaretWidth }, new BoxLook(display.Color));
    }

    protected override void WhenPressed(PointerEvent pointer)
    {
        int index = IndexUnder(pointer);
        bool isDoubleClick = HasFocus && index == _caret && Clock.RealTime - _lastPress < DoubleClickSeconds;
        _lastPress = Clock.RealTime;

        UiFocus.MoveTo(this);
        if (isDoubleClick)
            SelectAll();
        else
            MoveCaret(index, extend: false);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (HasFocus)
            UiFocus.Clear();
    }

    protected override string Limit(string value) => CharacterLimit > 0 && value.Length > CharacterLimit ? value[..CharacterLimit] : value;

    protected override void Show()
    {
        (_caret, _selectionStart) = (Math.Min(_caret, Text.Length), Math.Min(_selectionStart, Text.Length));
        Placeholder?.IsEnabled = Text.Length == 0;
        FocusRing?.IsEnabled = HasFocus;
        if (Display is null)
            return;

        Display.ReadsTags = false;
        Display.Text = IsSecret ? new string(SecretMark, Text.Length) : Text;
        Display.Editor = HasFocus ? this : null;
        if (!HasFocus)
            Display.Slide = Vector2.Zero;
    }

    private int IndexUnder(PointerEvent pointer) => Display?.IndexAt(Display.Rect.ScreenToLocal(pointer.Position)) ?? Text.Length;

    private void SlideToCaret(Label display)
    {
        // First back as far as the end of the text allows, so that deleting brings hidden text into view again.
        Rect area = display.Rect.Area;
        Rect end = display.CaretAt(Text.Length);
        display.Slide = new Vector2(
            MathF.Min(0f, display.Slide.X + MathF.Max(0f, area.Max.X - end.X)),
            MathF.Max(0f, display.Slide.Y - MathF.Max(0f, end.Y - area.Y)));

        Rect caret = display.CaretAt(_caret);
        Vector2 push = Vector2.Max(area.Min - caret.Min, Vector2.Zero) + Vector2.Min(area.Max - caret.Max, Vector2.Zero);
        display.Slide += IsMultiline ? push with { X = 0f } : push with { Y = 0f };
    }
}
