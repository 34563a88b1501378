/*
 * Paints a label glyph by glyph, and converts between character indexes and points for the caret
 * and the pointer. Layers go from back to front: caret and selection, shadow, outline copies, then
 * the letters. PaintText, CaretAt and IndexAt share ShownSize and CornerOf, so a change to size,
 * alignment or Slide moves text and caret together. Line widths and advances are in ems until they
 * are multiplied by the size.
 */
namespace Tarnwick.Engine.UI;

public sealed partial class Label
{
    private const char Ellipsis = '…';
    private const int OutlineCopies = 8;

    private static readonly Color ShadowColor = new(0f, 0f, 0f, 0.6f);

    /// <summary>How far a text field has slid the text, to keep its caret in view.</summary>
    internal Vector2 Slide { get; set; }

    /// <summary>The text field whose caret and selection are drawn with this text.</summary>
    internal TextField? Editor { get; set; }

    internal override void Paint(UiPainter painter)
    {
        Editor?.PaintCaret(painter);
        // The caret comes before this check so that an empty field still shows it. Overflowing
        // text is painted regardless, since it can be in view while its rectangle is not.
        if (_text.Length == 0 || !(Overflows || painter.Sees(Rect.Area)))
            return;

        // Y runs upwards, so the shadow falls by a sixteenth of the font size: 2 at size 32, and
        // never less than 1.
        if (HasShadow)
            PaintText(painter, new Vector2(0f, -MathF.Max(1f, FontSize / 16f)), ShadowColor);

        if (Rect.Running<Outline>() is { } outline)
        {
            // The copies stand 45 degrees apart on a circle as wide as the outline, and together
            // look like a rim. Each one is a full pass over the text.
            for (int copy = 0; copy < OutlineCopies; copy++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * copy / OutlineCopies);
                PaintText(painter, new Vector2(cos, sin) * outline.Width, outline.Color);
            }
        }

        PaintText(painter, Vector2.Zero, null);
    }

    /// <summary>The gap before a character: a box without width, one line high.</summary>
    internal Rect CaretAt(int index)
    {
        float size = ShownSize;
        List<TextLine> lines = Lines(size, Rect.Width);
        // The search runs from the last row up, so an index where one row ends and the next begins
        // belongs to the lower row.
        int row = lines.Count - 1;
        while (row > 0 && lines[row].Start > index)
            row--;

        // An index between this row's end and the next row's start is held at the row's end.
        float before = Block.WidthOf(lines[row].Start, Math.Min(index, lines[row].End)) * size;
        Vector2 corner = CornerOf(row, lines.Count, lines[row].Width, size);
        return new Rect(corner + new Vector2(before, 0f), new Vector2(0f, size * TextBlock.LineHeight));
    }

    /// <summary>The gap between characters that is nearest to a local point.</summary>
    internal int IndexAt(Vector2 point)
    {
        float size = ShownSize;
        List<TextLine> lines = Lines(size, Rect.Width);
        // Counted from the bottom of the first row: a point 1.3 lines below it rounds up to row 2,
        // the third. Points above or below the text are clamped to the first or last row.
        float rowsDown = (CornerOf(0, lines.Count, 0f, size).Y - point.Y) / (size * TextBlock.LineHeight);
        int row = Math.Clamp((int)MathF.Ceiling(rowsDown), 0, lines.Count - 1);
        float ems = (point.X - CornerOf(row, lines.Count, lines[row].Width, size).X) / size;

        int index = lines[row].Start;
        // A character is passed once the point lies beyond its middle. With advances of 0.6, a
        // point at 0.8 passes the first, leaves 0.2, and stops before the second.
        for (; index < lines[row].End && ems > Block.Characters[index].Advance / 2f; index++)
            ems -= Block.Characters[index].Advance;

        return index;
    }

    /// <summary>The bottom-left corner of a line.</summary>
    private Vector2 CornerOf(int row, int rows, float widthInEms, float size)
    {
        Rect area = Rect.Area;
        float lineHeight = size * TextBlock.LineHeight;
        // Two lines of 30 centred in a height of 100 leave 40 spare, so the text starts 20 below
        // the top. Text taller than the area makes the spare room negative and, when centred,
        // sticks out equally at both ends.
        float top = area.Max.Y - (area.Size.Y - rows * lineHeight) * VerticalAlign.Share();
        return new Vector2(area.Min.X + (area.Size.X - widthInEms * size) * Align.Share(), top - (row + 1) * lineHeight) + Slide;
    }

    /// <summary>From the last baseline to the top of the first line's capitals, as wide as the widest line.</summary>
    private Rect InkedArea(List<TextLine> lines, int rows, float size, Vector2 baseline)
    {
        float width = lines.Max(static line => line.Width);
        // Capitals are centred in their line, so the gap under the last baseline equals the gap
        // over the first capitals; both are taken off.
        float height = rows * size * TextBlock.LineHeight - 2f * baseline.Y;
        return new Rect(CornerOf(rows - 1, rows, width, size) + baseline, new Vector2(width * size, height));
    }

    private void PaintText(UiPainter painter, Vector2 shift, Color? backdrop)
    {
        float size = ShownSize;
        Vector2 room = Rect.Size;
        List<TextLine> lines = Lines(size, room.X);
        int rows = Overflows ? lines.Count : Math.Min(lines.Count, LinesThatFit(size, room.Y));
        var ellipsis = new StyledCharacter(Ellipsis, Weight, null);

        // Capitals are centred in the line, which makes captions sit level with the icons beside them.
        var baseline = new Vector2(0f, size * (TextBlock.LineHeight - Typeface.Of(Weight).CapitalHeight) / 2f);
        var capital = new Vector2(0f, size * Typeface.Of(Weight).CapitalHeight);
        // Shadow and outline passes keep their one flat colour.
        TextShading? shading = backdrop is null ? Rect.Running<TextShading>() : null;
        Rect inked = shading is null ? default : InkedArea(lines, rows, size, baseline);

        for (int row = 0; row < rows; row++)
        {
            TextLine line = lines[row];
            // A line is cut when it is too wide, or when it is the last row shown and more lines
            // follow.
            bool isCut = !Overflows && (Block.EndWithin(line, room.X / size) < line.End || (row == rows - 1 && rows < lines.Count));
            // The end is sought again in a narrower room, so that the ellipsis fits as well.
            int end = isCut ? Block.EndWithin(line, room.X / size - ellipsis.Advance) : line.End;
            Vector2 pen =
                CornerOf(row, rows, isCut ? Block.WidthOf(line.Start, end) + ellipsis.Advance : line.Width, size) + baseline + shift;

            // A cut line takes one step past its end, and that step draws the ellipsis.
            for (int i = line.Start; i < (isCut ? end + 1 : end); i++)
            {
                StyledCharacter character = i < end ? Block.Characters[i] : ellipsis;
                // The label's own alpha is set aside here because the next line applies it to
                // every tint. Otherwise an alpha of 0.5 would count twice and give 0.25.
                Color tint = backdrop ?? character.Color ?? Color with { A = 1f };
                var look = new BoxLook(tint with { A = tint.A * Color.A });
                if (shading is not null)
                {
                    Vector2 foot = pen + new Vector2(character.Advance * size / 2f, 0f);
                    look = look with { Top = shading.ColorAt(foot + capital, inked), Bottom = shading.ColorAt(foot, inked) };
                }

                painter.Glyph(pen, character, size, look);
                pen.X += character.Advance * size;
            }
        }
    }
}
