namespace Tarnwick.Engine.UI;

/// <summary>Text in a rectangle. What does not fit is shrunk, if that is allowed, and then cut short with an ellipsis.</summary>
public sealed partial class Label : Graphic, IMeasured
{
    private const float ShrinkStep = 0.5f;
    private const float RoundingSlack = 0.05f;

    [Authored] private string _text = "";

    private readonly TextBlock _block = new();
    private (string Text, FontWeight Weight, bool ReadsTags)? _measured;
    private (Vector2 Room, float FontSize, float Size)? _shrunk;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => _text;
        set => Change(ref _text, value ?? "");
    }

    public float FontSize { get; set => Change(ref field, value); } = 16f;

    /// <summary>Above zero, the text shrinks as far as this size to fit its rectangle.</summary>
    public float MinFontSize { get; set; }

    public FontWeight Weight { get; set => Change(ref field, value); }

    public bool Wraps { get; set => Change(ref field, value); }

    /// <summary>It asks a layout for no more lines than this.</summary>
    public int MostLines { get; set => Change(ref field, value); } = int.MaxValue;

    /// <summary>Whether colour and bold tags are obeyed. Switch it off for text that players wrote.</summary>
    public bool ReadsTags { get; set => Change(ref field, value); } = true;

    public Align Align { get; set; }

    public Align VerticalAlign { get; set; } = Align.Center;

    /// <summary>Lets the text run out of its rectangle in place of being cut short.</summary>
    public bool Overflows { get; set; }

    /// <summary>A dark copy behind the letters, for text that stands directly over the scene.</summary>
    public bool HasShadow { get; set; }

    /// <summary>The text without its tags.</summary>
    public string PlainText => string.Concat(Block.Characters.Select(character => character.Value));

    /// <summary>Whether some of the text is missing for lack of room.</summary>
    public bool IsCutShort => !Overflows && !Fits(ShownSize, Rect.Size);

    private TextBlock Block
    {
        get
        {
            if (_measured != (_text, Weight, ReadsTags))
            {
                (_measured, _shrunk) = ((_text, Weight, ReadsTags), null);
                _block.Set(_text, Weight, ReadsTags);
            }

            return _block;
        }
    }

    private float ShownSize
    {
        get
        {
            if (MinFontSize <= 0f || Block.Characters.Count == 0)
                return FontSize;

            Vector2 room = Rect.Size;
            if (_shrunk is { } known && known.Room == room && known.FontSize == FontSize)
                return known.Size;

            float size = FontSize;
            while (size - ShrinkStep >= MinFontSize && (!Fits(size, room) || SplitsAWord(size, room.X)))
                size -= ShrinkStep;

            _shrunk = (room, FontSize, size);
            return size;
        }
    }

    public float MeasureWidth() => MathF.Ceiling(Block.NaturalWidth * FontSize);

    public float MeasureHeight(float width) =>
        MathF.Ceiling(Math.Min(Lines(FontSize, width).Count, MostLines) * TextBlock.LineHeight * FontSize);

    private static int LinesThatFit(float size, float height) => Math.Max(1, (int)(height / (size * TextBlock.LineHeight) + RoundingSlack));

    private List<TextLine> Lines(float size, float width) => Block.LinesWithin(Wraps ? width / size : float.PositiveInfinity);

    private bool SplitsAWord(float size, float width)
    {
        List<TextLine> lines = Lines(size, width);
        for (int i = 1; i < lines.Count; i++)
        {
            if (lines[i].Start == lines[i - 1].End)
                return true;
        }

        return false;
    }

    private bool Fits(float size, Vector2 room) =>
        (Wraps || Block.NaturalWidth * size <= room.X + RoundingSlack) && Lines(size, room.X).Count <= LinesThatFit(size, room.Y);
}
