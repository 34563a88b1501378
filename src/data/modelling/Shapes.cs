namespace Tarnwick.Data.Modelling;

/// <summary>
/// The solids that everything is modelled from; meant for <c>using static</c>. They are white, matte and centred on the origin,
/// and round ones stand along Y. Without a bevel given, edges get one in proportion; pass 0 for sharp edges.
/// </summary>
public static partial class Shapes
{
    internal const float DefaultCrease = 50;

    private const float BevelShare = 0.08f;
    private const float LargestDefaultBevel = 0.06f;

    private static readonly Geometry UnitCube = BevelledBox(new Vector3(0.5f), 0);

    public static Vector3 V(float x, float y, float z) => new(x, y, z);

    public static Shape Merge(params IEnumerable<Shape> shapes) => new([.. shapes.SelectMany(shape => shape.Pieces)]);

    /// <summary>A number of shapes, each made from its index, painted in two colours by turns.</summary>
    public static Shape Stripes(int count, Color first, Color second, Func<int, Shape> stripe) =>
        Merge(Enumerable.Range(0, count).Select(i => stripe(i).Matte(i % 2 == 0 ? first : second)));

    public static Shape Box(float width, float height, float length, float? bevel = null) => Box(V(width, height, length), bevel);

    public static Shape Box(Vector3 size, float? bevel = null)
    {
        float cut = BevelFor(MathF.Min(size.X, MathF.Min(size.Y, size.Z)), bevel);
        return cut > 0 ? new Shape(BevelledBox(size / 2, cut)) : new Shape(UnitCube).Scale(size.X, size.Y, size.Z);
    }

    /// <summary>A ramp that fills the lower half of a box and rises towards +Z.</summary>
    public static Shape Wedge(float width, float height, float length, float? bevel = null) =>
        ExtrudeX([(-length / 2, -height / 2), (length / 2, -height / 2), (length / 2, height / 2)], width, bevel);

    public static Shape Cylinder(float radius, float height, int sides = 16, float? bevel = null)
    {
        float cut = BevelFor(MathF.Min(radius * 2, height), bevel);
        float end = height / 2;
        return Lathe([(radius - cut, -end), (radius, cut - end), (radius, end - cut), (radius - cut, end)], sides);
    }

    public static Shape Cone(float radius, float height, float topRadius = 0, int sides = 16) =>
        Lathe([(radius, -height / 2), (topRadius, height / 2)], sides);

    public static Shape Sphere(float radius, int sides = 16) =>
        Lathe(Outline.Arc(0, 0, radius, -90, 90, Math.Max(3, sides / 2)), sides, crease: 90);

    /// <summary>The upper half of a sphere, standing on the origin.</summary>
    public static Shape Dome(float radius, int sides = 16) => Lathe(Outline.Arc(0, 0, radius, 0, 90, Math.Max(2, sides / 4)), sides);

    /// <param name="height">From tip to tip.</param>
    public static Shape Capsule(float radius, float height, int sides = 16)
    {
        float centre = MathF.Max(0, height / 2 - radius);
        int steps = Math.Max(2, sides / 4);
        return Lathe([.. Outline.Arc(0, -centre, radius, -90, 0, steps), .. Outline.Arc(0, centre, radius, 0, 90, steps)], sides, 90);
    }

    public static Shape Torus(float radius, float tubeRadius, int sides = 20, int tubeSides = 8) =>
        Ring(Outline.Circle(tubeRadius, tubeSides).Move(radius, 0), sides, crease: 90);

    /// <summary>A round bar between two points.</summary>
    public static Shape Rod(Vector3 from, Vector3 to, float radius, int sides = 8) => Tube([from, to], radius, sides);

    /// <summary>A square bar between two points.</summary>
    public static Shape Beam(Vector3 from, Vector3 to, float width, float height, float? bevel = null) =>
        Box(width, height, Vector3.Distance(from, to), bevel).Rotate(Quaternion.Looking(to - from)).At((from + to) / 2);

    /// <summary>A rectangle lying flat, seen only from above: markings, labels, window panes.</summary>
    public static Shape Sheet(float width, float length) => Sheet(Outline.Rectangle(width, length));

    public static Shape Sheet(Outline plan)
    {
        Vector3[] points = plan.AtY(0);
        float area = points.Select((point, i) => Vector3.Cross(point, points[(i + 1) % points.Length]).Y).Sum();
        var facets = new Facets(points);
        facets.AddPolygon(0, points.Length, reversed: area < 0);
        return new Shape(facets.ToGeometry(0));
    }

    /// <summary>Ground: a grid of cells from one corner (x, z) to the other, lifted to a height at each (x, z).</summary>
    public static Shape Terrain(Vector2 from, Vector2 to, int cells, Func<float, float, float> heightAt, float crease = DefaultCrease)
    {
        int row = cells + 1;
        var points = new Vector3[row * row];
        for (int i = 0; i < points.Length; i++)
        {
            Vector2 place = from + (to - from) * new Vector2(i % row, i / row) / cells;
            points[i] = V(place.X, heightAt(place.X, place.Y), place.Y);
        }

        var facets = new Facets(points);
        for (int cell = 0; cell < cells * cells; cell++)
        {
            int corner = cell + cell / cells;
            facets.AddTriangle(corner, corner + row, corner + row + 1);
            facets.AddTriangle(corner, corner + row + 1, corner + 1);
        }

        return new Shape(facets.ToGeometry(crease));
    }

    private static float BevelFor(float thinnest, float? asked) =>
        Math.Clamp(asked ?? MathF.Min(thinnest * BevelShare, LargestDefaultBevel), 0, MathF.Max(0, thinnest * 0.49f));

    // Every corner has one vertex on each of its three faces. They keep their face's normal, which makes a plain chamfer look round.
    private static Geometry BevelledBox(Vector3 half, float bevel)
    {
        const int Corners = 8;
        var positions = new Vector3[Corners * 3];
        var normals = new Vector3[Corners * 3];
        for (int vertex = 0; vertex < positions.Length; vertex++)
        {
            (int corner, int axis) = Math.DivRem(vertex, 3);
            Vector3 side = V(corner & 1, (corner >> 1) & 1, corner >> 2) * 2 - Vector3.One;
            normals[vertex][axis] = side[axis];
            positions[vertex] = side * (half - new Vector3(bevel)) + normals[vertex] * bevel;
        }

        List<int> triangles = [];
        for (int corner = 0; corner < Corners; corner++)
        {
            if (bevel > 0)
                AddTriangle(corner * 3, corner * 3 + 1, corner * 3 + 2);

            for (int axis = 0; axis < 3; axis++)
                AddFacesFrom(corner, axis, (axis + 1) % 3, (axis + 2) % 3);
        }

        return new Geometry(positions, normals, [.. triangles]) { IsBox = true };

        void AddFacesFrom(int corner, int axis, int u, int v)
        {
            int acrossU = corner | 1 << u;
            int acrossV = corner | 1 << v;
            int along = corner | 1 << axis;
            if (acrossU != corner && acrossV != corner)
                AddQuad(corner * 3 + axis, acrossU * 3 + axis, (acrossU | acrossV) * 3 + axis, acrossV * 3 + axis);

            if (bevel > 0 && along != corner)
                AddQuad(corner * 3 + u, corner * 3 + v, along * 3 + v, along * 3 + u);
        }

        void AddQuad(int a, int b, int c, int d)
        {
            AddTriangle(a, b, c);
            AddTriangle(a, c, d);
        }

        void AddTriangle(int a, int b, int c)
        {
            bool outwards = Vector3.Dot(Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]), positions[a]) > 0;
            triangles.AddRange(a, outwards ? b : c, outwards ? c : b);
        }
    }
}
