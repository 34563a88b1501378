namespace Tarnwick.Engine.UI;

/// <summary>Characters with their styles, measured in ems and broken into lines. Needs no window, so tests see what players see.</summary>
internal sealed class TextBlock
{
    /// <summary>The distance between baselines, in ems.</summary>
    public const float LineHeight = 1.3f;

    // Text measured to fit exactly must not wrap because of rounding.
    private const float Slack = 0.01f;

    private readonly List<StyledCharacter> _characters = [];
    private readonly List<TextLine> _lines = [];
    private float _wrappedAt = float.NaN;

    public List<StyledCharacter> Characters => _characters;

    /// <summary>The width of the longest line when only line feeds break the text.</summary>
    public float NaturalWidth { get; private set; }

    public void Set(string text, FontWeight weight, bool readsTags)
    {
        _characters.Clear();
        TextMarkup.Read(text, weight, readsTags, _characters);
        _wrappedAt = float.NaN;

        NaturalWidth = 0f;
        foreach (TextLine line in LinesWithin(float.PositiveInfinity))
            NaturalWidth = MathF.Max(NaturalWidth, line.Width);
    }

    /// <summary>Breaks at spaces, and inside a word only when it is longer than a whole line. There is always at least one line.</summary>
    public List<TextLine> LinesWithin(float width)
    {
        if (width == _wrappedAt)
            return _lines;

        _wrappedAt = width;
        _lines.Clear();
        for (int start = 0; start <= _characters.Count;)
        {
            (int end, int next) = FindBreak(start, width + Slack);
            _lines.Add(new TextLine(start, end, WidthOf(start, end)));
            start = next;
        }

        return _lines;
    }

    public float WidthOf(int start, int end)
    {
        float width = 0f;
        for (int i = start; i < end; i++)
            width += _characters[i].Advance;

        return width;
    }

    /// <summary>Where the line must be cut for what is left to be no wider than <paramref name="width"/>.</summary>
    public int EndWithin(TextLine line, float width)
    {
        int end = line.End;
        for (float used = line.Width; end > line.Start && used > width + Slack; end--)
            used -= _characters[end - 1].Advance;

        return end;
    }

    private (int End, int Next) FindBreak(int start, float width)
    {
        int lastSpace = -1;
        float used = 0f;
        for (int i = start; i < _characters.Count; i++)
        {
            if (_characters[i].Value == '\n')
                return (i, i + 1);
            if (_characters[i].Value == ' ')
                lastSpace = i;

            used += _characters[i].Advance;
            if (used > width && i > start)
                return lastSpace > start ? (lastSpace, lastSpace + 1) : (i, i);
        }

        return (_characters.Count, _characters.Count + 1);
    }
}

/// <summary>A run of characters on one line; <paramref name="End"/> is the first that is not on it.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);

/// <summary>One character to show. It has a colour only inside a colour tag.</summary>
internal readonly record struct StyledCharacter(char Value, FontWeight Weight, Color? Color)
{
    public float Advance { get; } = char.IsControl(Value) ? 0f : Typeface.Of(Weight).AdvanceOf(Value);
}
