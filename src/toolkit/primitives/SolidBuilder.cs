namespace Tarnwick.Toolkit.Primitives;

using Tarnwick.Engine.Rendering;

/// <summary>A point of an outline that is swept around the Y axis. The normal is (outwards, up).</summary>
internal readonly record struct ProfilePoint(float Radius, float Height, Vector2 Normal);

/// <summary>Gathers the surfaces of a solid, one submesh after the other. Texture coordinates are in metres.</summary>
internal sealed class SolidBuilder
{
    private const float NoArea = 1e-14f;
    private const float Level = 0.999f;

    private readonly List<Vector3> _positions = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uvs = [];
    private readonly List<List<int>> _submeshes = [];

    /// <summary>Angles are in degrees, and run from +Z towards +X.</summary>
    public static Vector3 Outwards(float angle) =>
        new(MathF.Sin(angle * Maths.DegreesToRadians), 0f, MathF.Cos(angle * Maths.DegreesToRadians));

    public SolidBuilder BeginSubmesh()
    {
        _submeshes.Add([]);
        return this;
    }

    /// <summary>A flat convex polygon that is a submesh by itself.</summary>
    public SolidBuilder Side(Vector3 normal, params ReadOnlySpan<Vector3> corners) => BeginSubmesh().AddPolygon(normal, corners);

    /// <summary>The corners may run either way round.</summary>
    public SolidBuilder AddPolygon(Vector3 normal, params ReadOnlySpan<Vector3> corners)
    {
        Vector3 across = MathF.Abs(normal.Y) > Level ? Vector3.Right : Vector3.Cross(normal, Vector3.Up).Normalized;
        var along = Vector3.Cross(across, normal);
        int first = _positions.Count;
        foreach (Vector3 corner in corners)
            AddVertex(corner, normal, new Vector2(Vector3.Dot(corner, across), Vector3.Dot(corner, along)));

        for (int i = 2; i < corners.Length; i++)
            AddTriangle(first, first + i - 1, first + i);
        return this;
    }

    /// <summary>A level ring or disc that is a submesh by itself.</summary>
    public SolidBuilder Cap(float inner, float outer, float height, bool facesUp, int segments, float from = 0f, float to = 360f)
    {
        var normal = new Vector2(0f, facesUp ? 1f : -1f);
        int first = _positions.Count;
        Sweep([new(inner, height, normal), new(outer, height, normal)], segments, from, to);
        for (int i = first; i < _positions.Count; i++)
            _uvs[i] = _positions[i].XZ;
        return this;
    }

    /// <summary>A smooth surface of revolution that is a submesh by itself.</summary>
    public SolidBuilder Sweep(ProfilePoint[] profile, int segments, float from = 0f, float to = 360f)
    {
        // A whole number of metres all the way round lets a pattern meet itself at the seam.
        float girth = MathF.Max(1f, MathF.Round(MathF.Tau * profile.Max(point => point.Radius)));
        BeginSubmesh();
        int first = _positions.Count;
        for (int segment = 0; segment <= segments; segment++)
        {
            float angle = float.Lerp(from, to, (float)segment / segments);
            AddMeridian(profile, Outwards(angle % 360f), -girth * angle / 360f);
        }

        for (int segment = 0; segment < segments; segment++)
        {
            for (int row = 0; row < profile.Length - 1; row++)
            {
                int here = first + segment * profile.Length + row;
                int beside = here + profile.Length;
                AddTriangle(here, beside, beside + 1);
                AddTriangle(here, beside + 1, here + 1);
            }
        }

        return this;
    }

    public Mesh ToMesh(string name) => new()
    {
        AssetName = name,
        Positions = [.. _positions],
        Normals = [.. _normals],
        Uvs = [.. _uvs],
        Submeshes = _submeshes.ConvertAll(indices => indices.ToArray()),
    };

    private void AddMeridian(ProfilePoint[] profile, Vector3 outwards, float u)
    {
        float v = 0f;
        ProfilePoint previous = profile[0];
        foreach (ProfilePoint point in profile)
        {
            v += float.Hypot(point.Radius - previous.Radius, point.Height - previous.Height);
            Vector3 normal = outwards * point.Normal.X + Vector3.Up * point.Normal.Y;
            AddVertex(outwards * point.Radius + Vector3.Up * point.Height, normal, new Vector2(u, v));
            previous = point;
        }
    }

    private void AddVertex(Vector3 position, Vector3 normal, Vector2 uv)
    {
        _positions.Add(position);
        _normals.Add(normal);
        _uvs.Add(uv);
    }

    /// <summary>Winds the triangle so that it faces as its normals do. One that has collapsed, as at a tip, is left out.</summary>
    private void AddTriangle(int a, int b, int c)
    {
        var facing = Vector3.Cross(_positions[b] - _positions[a], _positions[c] - _positions[a]);
        if (facing.LengthSquared() < NoArea)
            return;

        bool isReversed = Vector3.Dot(facing, _normals[a] + _normals[b] + _normals[c]) < 0f;
        _submeshes[^1].AddRange(a, isReversed ? c : b, isReversed ? b : c);
    }
}
