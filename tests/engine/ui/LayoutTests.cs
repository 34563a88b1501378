/*
 * Checks the layout of boxes, rows and grids on a canvas, and the breaking, shrinking and painting
 * of text. Tests build boxes with Box, change something, and read the result through BoundsOf,
 * which forces a layout and rounds to whole pixels, so most need no frame to pass. Positions count
 * from the bottom-left of the screen. The text tests also go below the labels, to the text block,
 * the typefaces and the painter.
 */
namespace Tarnwick.Engine.Tests.UI;

using Tarnwick.Engine.UI;

public sealed class LayoutTests : UiFixture
{
    /// <summary>
    /// The scale is the smaller of width / 1280 and height / 720. At 1024 by 768 that is 0.8
    /// against 1.07, and at 2560 by 720 it is 1 against 2.
    /// </summary>
    [Theory]
    [InlineData(1280f, 720f, 1f)]
    [InlineData(1920f, 1080f, 1.5f)]
    [InlineData(1024f, 768f, 0.8f)]
    [InlineData(2560f, 720f, 1f)]
    public void AnchorsFollowTheScreen(float width, float height, float scale)
    {
        UiRect corner = Box(Canvas, 0f, 0f, 100f, 50f).Require<UiRect>();
        corner.Pin(Vector2.One, new Vector2(-10f));
        UiRect cover = Box(Canvas, 0f, 0f, 0f, 0f).Require<UiRect>();
        cover.Fill(20f);
        Engine.RunFrames();

        // The size changes after a frame has been laid out, so the boxes must follow a change and
        // not merely start out right.
        Host.ScreenSize = new Vector2(width, height);

        Assert.Equal(new Rect(width - 110f * scale, height - 60f * scale, 100f * scale, 50f * scale), BoundsOf(corner));
        Assert.Equal(new Rect(20f * scale, 20f * scale, width - 40f * scale, height - 40f * scale), BoundsOf(cover));
    }

    [Fact]
    public void AMoveOfTheTransformBecomesTheOffsetAndSurvivesLayoutAndCopying()
    {
        SceneObject box = Box(Canvas, 10f, 10f, 50f, 50f);
        // The move is made through the transform and copied before any layout has run, so both
        // boxes still have to turn it into an offset.
        box.Transform.Position = new Vector3(300f, 200f, 0f);
        SceneObject copy = box.Instantiate(Canvas.Transform);
        Host.ScreenSize *= 2f;

        Assert.Equal(new Vector2(300f, 200f), box.Require<UiRect>().Offset);
        Assert.All([box, copy], moved => Assert.Equal(new Rect(600f, 400f, 100f, 100f), BoundsOf(moved)));
    }

    [Fact]
    public void ARowSharesItsRoomAndFollowsChangesToItsChildren()
    {
        SceneObject row = Box(Canvas, 0f, 0f, 400f, 40f);
        row.Add(new LineLayout { Spacing = 10f, Padding = 5f });
        (SceneObject first, SceneObject second, SceneObject third) =
            (Box(row, 0f, 0f, 100f, 0f), Box(row, 0f, 0f, 30f, 0f), Box(row, 0f, 0f, 50f, 0f));
        second.Add(new LayoutSize { Growth = 1f });
        // Padding leaves 390 and two gaps leave 370. The boxes ask for 180, and the spare 190 goes
        // to the only one that grows: 30 + 190 = 220, starting at 5 + 100 + 10 = 115.
        Assert.Equal(new Rect(115f, 5f, 220f, 30f), BoundsOf(second));

        first.SetActive(false);
        // A hidden child gives up its gap as well as its width: 390 - 10 - 50 = 330.
        Assert.Equal(new Rect(5f, 5f, 330f, 30f), BoundsOf(second));

        third.Transform.SiblingIndex = 0;
        Assert.Equal(65f, BoundsOf(second).X);

        third.Transform.SetParent(Canvas.Transform);
        Assert.Equal(390f, BoundsOf(second).Width);
    }

    [Fact]
    public void AGridWrapsAndItsOwnerGrowsWithIt()
    {
        SceneObject grid = Box(Canvas, 0f, 0f, 330f, 0f);
        grid.Add(new GridLayout { CellSize = new Vector2(100f, 50f), Spacing = new Vector2(10f) });
        grid.Add(new FitToContent { FitsWidth = false });
        var cells = Enumerable.Range(0, 7).Select(_ => Box(grid, 0f, 0f, 1f, 1f)).ToList();

        // Three columns take 320 of the 330, so seven cells need three rows: 3 * 50 + 2 * 10 =
        // 170.
        Assert.Equal(170f, BoundsOf(grid).Height);
        // Rows fill from the top while Y counts from the bottom, so the fifth cell is in the
        // middle of the second row, at 50 + 10 = 60.
        Assert.Equal(new Rect(110f, 60f, 100f, 50f), BoundsOf(cells[4]));

        cells[0].DestroyNow();
        Assert.Equal(110f, BoundsOf(grid).Height);
    }

    [Fact]
    public void OnlyAChangedBranchIsMeasuredAgain()
    {
        SceneObject column = Box(Canvas, 0f, 0f, 200f, 400f);
        column.Add(new LineLayout { IsVertical = true });
        MeasureCounter counter = column.AddChild("Counter").Add<MeasureCounter>();
        Label label = column.AddChild("Label").Add(new Label { Wraps = true, Text = "Short" });
        Engine.RunFrames();
        (int measures, float height) = (counter.Measures, label.Rect.Height);

        label.Text = "Long enough to need a second line in this column";
        Engine.RunFrames(3);

        Assert.Equal(measures, counter.Measures);
        Assert.True(label.Rect.Height > 1.9f * height);
    }

    /// <summary>
    /// A word too long for its line is split between characters, and even a width of 0 takes one
    /// character a line. The space at a break belongs to neither line, a final newline opens an
    /// empty one, and unknown tags stay as text.
    /// </summary>
    [Theory]
    [InlineData("one two three", 4.2f, "one two|three")]
    [InlineData("one\n\ntwo\n", 100f, "one||two|")]
    [InlineData("0000000", 1.8f, "000|000|0")]
    [InlineData("мир дому", 3f, "мир|дому")]
    [InlineData("<color=#FF0000>a <b>b</b></color> <c> 1<2", 100f, "a b <c> 1<2")]
    [InlineData("ab", 0f, "a|b")]
    public void TextBreaksIntoLines(string text, float ems, string expected)
    {
        var block = new TextBlock();
        block.Set(text, FontWeight.Regular, readsTags: true);

        IEnumerable<string> lines =
            block.LinesWithin(ems).Select(line => string.Concat(block.Characters[line.Start..line.End].Select(c => c.Value)));

        Assert.Equal(expected, string.Join('|', lines));
    }

    [Fact]
    public void TextShrinksBeforeItIsCutShort()
    {
        Label label = Box(Canvas, 0f, 0f, 100f, 30f).Add(new Label { Text = "A rather long caption" });
        Assert.True(label.IsCutShort);

        // A minimum size permits shrinking; until it was set, the caption was cut short at its
        // full size.
        label.MinFontSize = 8f;
        Assert.False(label.IsCutShort);
    }

    [Fact]
    public void EveryLatinAndCyrillicLetterHasInk()
    {
        IEnumerable<int> letters = Enumerable.Range('!', 94).Concat(Enumerable.Range('À', 192)).Concat(Enumerable.Range('Ѐ', 96));
        foreach (Typeface typeface in Enum.GetValues<FontWeight>().Select(Typeface.Of))
        {
            Assert.All(letters, letter =>
            {
                int glyph = typeface.GlyphOf((char)letter);
                (Vector2 min, Vector2 max) = typeface.OutlineOf(glyph).Extent();
                // Glyph 0 is what a font shows for a character it lacks, so a letter must map to
                // another one.
                Assert.NotEqual(0, glyph);
                Assert.InRange((max - min).Length(), 0.05f, 2f);
            });
        }
    }

    [Fact]
    public void AFullAtlasIsStartedAfreshWithoutLosingAFrame()
    {
        Label label = Box(Canvas, 0f, 0f, 1200f, 700f).Add(new Label { Text = "WM@" });
        var painter = new UiPainter();
        // Thirty font sizes of three large letters are painted in turn, so that the atlas runs out
        // of room on the way.
        for (label.FontSize = 300f; label.FontSize < 330f; label.FontSize++)
        {
            painter.PaintFrame();
            // One quad for the image that Box adds and three for the letters, six vertices each. A
            // frame that dropped letters while the atlas restarted would have fewer.
            Assert.Equal(4 * 6, painter.Vertices.Length);
        }
    }

    private sealed class MeasureCounter : UiComponent, IMeasured
    {
        public int Measures { get; private set; }

        public float MeasureWidth() => ++Measures;

        /// <summary>
        /// Both methods add to one count, so a repeated measurement of either kind shows up in the
        /// test.
        /// </summary>
        public float MeasureHeight(float width) => ++Measures;
    }
}
