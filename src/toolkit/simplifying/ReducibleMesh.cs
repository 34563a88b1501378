namespace Tarnwick.Toolkit.Simplifying;

using Tarnwick.Engine.Rendering;

/// <summary>Gives a mesh any share of its triangles, and all of them back. It changes the mesh itself.</summary>
public sealed class ReducibleMesh(Mesh mesh)
{
    private readonly Vector3[] _positions = mesh.Positions;
    private readonly SkinWeights[] _weights = mesh.Weights;
    private readonly IReadOnlyList<int[]> _submeshes = mesh.Submeshes;

    /// <summary>For each vertex, the first that lies on the same spot. Those move together, so that no seam opens.</summary>
    private int[] _pointOf = [];
    private List<Collapse>? _collapses;
    private int _allTriangles;

    public Mesh Mesh { get; } = mesh;

    /// <summary>The slow part, which is done once.</summary>
    public void Analyse()
    {
        if (_collapses is not null)
            return;

        Dictionary<Vector3, int> firstAt = [];
        _pointOf = [.. _positions.Select((position, vertex) => firstAt.TryAdd(position, vertex) ? vertex : firstAt[position])];
        List<int[]> triangles =
        [
            .. _submeshes.SelectMany(corners => corners.Select(vertex => _pointOf[vertex]).Chunk(3)).Where(HasArea),
        ];
        _allTriangles = triangles.Count;
        _collapses = new EdgeCollapser(_positions, triangles).Run();
    }

    /// <summary>Gives the number of triangles left, which is more than was asked for when no more can go.</summary>
    /// <param name="share">From 0 to 1.</param>
    public int Keep(float share)
    {
        Analyse();
        int[] mergedInto = [.. Enumerable.Range(0, _positions.Length)];
        int left = _allTriangles;
        foreach (Collapse collapse in _collapses!.TakeWhile(_ => left > _allTriangles * share))
            (mergedInto[collapse.From], left) = (collapse.Into, collapse.TrianglesLeft);

        int[] survivors = Array.ConvertAll(_pointOf, Survivor);
        Mesh.Positions = Array.ConvertAll(survivors, point => _positions[point]);
        if (_weights.Length > 0)
            Mesh.Weights = Array.ConvertAll(survivors, point => _weights[point]);
        Mesh.Submeshes = [.. _submeshes.Select(Remaining)];
        return left;

        int Survivor(int point)
        {
            while (mergedInto[point] != point)
                point = mergedInto[point];
            return point;
        }

        int[] Remaining(int[] corners) => [.. corners.Chunk(3).Where(Survives).SelectMany(triangle => triangle)];

        bool Survives(int[] triangle) => HasArea(Array.ConvertAll(triangle, vertex => survivors[vertex]));
    }

    private static bool HasArea(int[] points) => points is [var a, var b, var c] && a != b && b != c && c != a;
}
