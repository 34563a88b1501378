namespace Tarnwick.Data.Modelling;

public sealed partial class Shape
{
    /// <summary>Colours each vertex by its position and normal: gradients, bellies, snow lines.</summary>
    public Shape Shade(Func<Vector3, Vector3, Color> colorAt) =>
        Rework(geometry => geometry with { Shades = [.. geometry.Positions.Zip(geometry.Normals, colorAt)] });

    /// <summary>Moves each vertex, and works the normals out anew: bends, bulges, lumpy rocks.</summary>
    public Shape Warp(Func<Vector3, Vector3> move, float crease = Shapes.DefaultCrease) => Rework(geometry =>
    {
        Vector3[] moved = [.. geometry.Positions.Select(move)];
        var facets = new Facets(moved);
        for (int i = 0; i < geometry.Triangles.Length; i += 3)
            facets.AddTriangle(geometry.Triangles[i], geometry.Triangles[i + 1], geometry.Triangles[i + 2]);

        var warped = facets.ToGeometry(crease);
        ILookup<Vector3, Color> shades = moved.Zip(geometry.Shades!).ToLookup(vertex => vertex.First, vertex => vertex.Second);
        return warped with { Shades = [.. warped.Positions.Select(position => shades[position].First())] };
    });

    /// <summary>Narrows the shape towards its top, where its width and length are these shares of those at its bottom.</summary>
    public Shape Taper(float width, float length)
    {
        (Vector3 min, Vector3 max) = (Bounds.Min, Bounds.Max);
        Vector3 centre = (min + max) / 2;
        var top = new Vector3(width, 1, length);
        return Warp(point => centre + (point - centre) * Maths.Lerp(Vector3.One, top, Maths.InverseLerp(min.Y, max.Y, point.Y)), 35);
    }

    /// <summary>Leaves out the triangles that lie wholly below a height, where nobody will see them.</summary>
    public Shape Above(float height) => Rework(geometry => geometry with
    {
        Triangles = [.. geometry.Triangles.Chunk(3).Where(t => t.Any(i => geometry.Positions[i].Y > height)).SelectMany(t => t)],
    });

    /// <summary>Shows every face flat.</summary>
    public Shape Faceted() => Warp(point => point, crease: 1);

    /// <summary>Splits triangles until no edge is longer than this, without cracks, so that a panel can take dents.</summary>
    public Shape Subdivide(float longestEdge)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(longestEdge);
        return Rework(geometry => Subdivided(geometry, longestEdge));
    }

    private static Geometry Subdivided(Geometry geometry, float longestEdge)
    {
        List<Vector3> positions = [.. geometry.Positions];
        List<Vector3> normals = [.. geometry.Normals];
        List<Color> shades = [.. geometry.Shades!];
        List<int> triangles = [];
        var middles = new Dictionary<(int, int), int>();
        for (int i = 0; i < geometry.Triangles.Length; i += 3)
            Split(geometry.Triangles[i], geometry.Triangles[i + 1], geometry.Triangles[i + 2]);

        return new Geometry([.. positions], [.. normals], [.. triangles], [.. shades]);

        // Whether an edge is halved depends on that edge alone, so the triangles on its two sides always agree.
        void Split(int a, int b, int c)
        {
            while (Length(a, b) < MathF.Max(Length(b, c), Length(c, a)))
                (a, b, c) = (b, c, a);

            if (Length(a, b) <= longestEdge)
            {
                triangles.AddRange(a, b, c);
                return;
            }

            int middle = Middle(Math.Min(a, b), Math.Max(a, b));
            Split(a, middle, c);
            Split(middle, b, c);
        }

        float Length(int from, int to) => Vector3.Distance(positions[from], positions[to]);

        int Middle(int a, int b)
        {
            if (middles.TryAdd((a, b), positions.Count))
            {
                positions.Add((positions[a] + positions[b]) / 2);
                normals.Add((normals[a] + normals[b]).Normalized);
                shades.Add(Color.Lerp(shades[a], shades[b], 0.5f));
            }

            return middles[(a, b)];
        }
    }

    private Shape Rework(Func<Geometry, Geometry> change) => Each(piece =>
    {
        Geometry changed = change(piece.Bake());
        bool plain = Array.TrueForAll(changed.Shades!, shade => shade == piece.Color);
        return piece with { Geometry = plain ? changed with { Shades = null } : changed, Placement = Matrix4x4.Identity };
    });
}
