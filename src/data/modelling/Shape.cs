namespace Tarnwick.Data.Modelling;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Painted triangles on their way to becoming a <see cref="Model"/>. Every operation gives a new shape, so one can be used many
/// times over. Start from <see cref="Shapes"/>, and join with <c>+</c>.
/// </summary>
public sealed partial class Shape
{
    internal Shape(Piece[] pieces) => Pieces = pieces;

    internal Shape(Geometry geometry) => Pieces = [new Piece(geometry, Matrix4x4.Identity, Color.White, Finishes.Matte)];

    public static Shape Empty { get; } = new([]);

    public Bounds Bounds =>
        Bounds.Around([.. Pieces.SelectMany(piece => piece.Geometry.Positions.Select(p => Vector3.Transform(p, piece.Placement)))]);

    internal Piece[] Pieces { get; }

    public static Shape operator +(Shape first, Shape second) => new([.. first.Pieces, .. second.Pieces]);

    /// <summary>Moves the shape by this much.</summary>
    public Shape At(float x, float y, float z) => At(new Vector3(x, y, z));

    public Shape At(Vector3 offset) => Transformed(Matrix4x4.CreateTranslation(offset));

    /// <summary>Lifts or lowers the shape until it rests on height 0.</summary>
    public Shape Grounded() => At(0, -Bounds.Min.Y, 0);

    public Shape Rotate(float pitch, float yaw, float roll) => Rotate(Quaternion.FromAngles(pitch, yaw, roll));

    public Shape Rotate(Quaternion rotation) => Transformed(Matrix4x4.CreateFromQuaternion(rotation));

    public Shape Yaw(float degrees) => Rotate(0, degrees, 0);

    /// <summary>Lays an upright shape down with its top towards +X, as a wheel.</summary>
    public Shape AlongX() => Rotate(0, 0, -90);

    /// <summary>Lays an upright shape down with its top towards +Z, as a barrel.</summary>
    public Shape AlongZ() => Rotate(90, 0, 0);

    public Shape Scale(float factor) => Scale(factor, factor, factor);

    /// <summary>Stretches the shape; a negative factor gives its mirror image.</summary>
    public Shape Scale(float x, float y, float z) => Transformed(Matrix4x4.CreateScale(x, y, z));

    public Shape Transformed(Matrix4x4 change) => Each(piece => piece with { Placement = piece.Placement * change });

    /// <summary>The shape together with its mirror image on the other side of x = 0.</summary>
    public Shape MirrorX() => this + Scale(-1, 1, 1);

    /// <summary>The shape together with its mirror image on the other side of z = 0.</summary>
    public Shape MirrorZ() => this + Scale(1, 1, -1);

    /// <summary>A row of copies, each a step from the last, centred on where the shape is.</summary>
    public Shape Row(int count, float x, float y, float z) =>
        Shapes.Merge(Enumerable.Range(0, count).Select(i => At(new Vector3(x, y, z) * (i - (count - 1) / 2f))));

    /// <summary>Copies spread evenly round the Y axis: spokes, blades, legs.</summary>
    public Shape Around(int count) => Shapes.Merge(Enumerable.Range(0, count).Select(i => Yaw(360f * i / count)));

    public Shape Matte(Color color) => Paint(color, Finishes.Matte);

    public Shape Gloss(Color color) => Paint(color, Finishes.Gloss);

    public Shape Metal(Color color) => Paint(color, Finishes.Metal);

    public Shape Glass(Color color) => Paint(color, Finishes.Glass);

    public Shape Glow(Color color) => Paint(color, Finishes.Glow);

    public Shape Paint(Color color, Material material) =>
        Each(piece => piece with { Geometry = piece.Geometry with { Shades = null }, Color = color, Material = material });

    private Shape Each(Func<Piece, Piece> change) => new(Array.ConvertAll(Pieces, piece => change(piece)));
}
