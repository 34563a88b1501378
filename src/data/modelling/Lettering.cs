namespace Tarnwick.Data.Modelling;

using static Shapes;

/// <summary>Chunky capitals and digits as flat shapes, for signs, labels and ground markings.</summary>
public static class Lettering
{
    // A glyph is drawn on a grid 4 wide and 6 high.
    private const float GridHeight = 6;
    private const float GridWidth = 4;
    private const float Advance = 6.2f;
    private const float StrokeWidth = 1.15f;

    // Each word is one stroke, through points given as two digits: x, then y.
    private static readonly Dictionary<char, Shape> Glyphs = """
        A=000516364540 0242;B=00063645443303 3342413000;C=4536160501103041;D=00063645413000;E=46060040 0333;F=460600 0333;
        G=45361605011030414323;H=0006 4046 0343;I=1636 2620 1030;J=4641301001;K=0006 461340;L=060040;M=0006234640;N=00064046;
        O=100105163645413010;P=00063645443303;Q=100105163645413010 2240;R=00063645443303 2340;S=453616050413334241301001;
        T=0646 2620;U=060110304146;V=062046;W=0600234046;X=0046 0640;Y=062346 2320;Z=06460040;0=100105163645413010;1=152620 1030;
        2=05163645440040;3=05163645443323 334241301001;4=30360242;5=460604344341301001;6=36160501103041423303;7=064610;
        8=13040516364544331302011030414233;9=10304145361605041343;-=1333;+=0343 2125
        """.Split(';', StringSplitOptions.TrimEntries)
        .ToDictionary(entry => entry[0], entry => Merge(entry[2..].Split(' ').Select(Stroke)));

    /// <summary>A centred line of text standing upright, to be read looking along +Z. What has no glyph becomes a space.</summary>
    public static Shape Upright(string text, float height) => Flat(text, height).Rotate(-90, 0, 0);

    /// <summary>A centred line of text lying on the ground, with its top towards +Z.</summary>
    public static Shape Flat(string text, float height) =>
        Merge(text.ToUpperInvariant().Select((letter, i) => Glyph(letter).At((i - (text.Length - 1) / 2f) * Advance, 0, 0)))
            .Scale(height / (GridHeight + StrokeWidth));

    private static Shape Glyph(char letter) => Glyphs.GetValueOrDefault(letter, Shape.Empty);

    private static Shape Stroke(string digits)
    {
        Vector3[] points = [.. digits.Chunk(2).Select(pair => V(pair[0] - '0' - GridWidth / 2, 0, pair[1] - '0' - GridHeight / 2))];
        return Merge(points.Zip(points.Skip(1), (from, to) =>
            Sheet(Outline.Rectangle(StrokeWidth, Vector3.Distance(from, to) + StrokeWidth).Round(StrokeWidth * 0.3f, 1))
                .Rotate(Quaternion.Looking(to - from))
                .At((from + to) / 2)));
    }
}
