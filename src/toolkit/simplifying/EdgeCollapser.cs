namespace Tarnwick.Toolkit.Simplifying;

/// <summary>One step of simplifying: a point is merged into its neighbour.</summary>
internal readonly record struct Collapse(int From, int Into, int TrianglesLeft);

/// <summary>
/// Works out the order in which a surface can lose its points, those first that stray least from the planes they lay on.
/// It keeps open borders where they are, and never folds a triangle over.
/// </summary>
internal sealed class EdgeCollapser
{
    /// <summary>The cosine of the most that one step may turn a triangle.</summary>
    private const float LeastAlignment = 0.2f;

    private readonly Vector3[] _points;
    private readonly List<int[]>[] _trianglesAt;

    /// <summary>For each point, the form that sums its squared distances to the planes that it stands for.</summary>
    private readonly Matrix4x4[] _errors;

    /// <summary>Counts each point's changes, so that candidates that were priced before one can be told apart.</summary>
    private readonly int[] _revisions;
    private readonly bool[] _isOnBorder;
    private readonly PriorityQueue<(int From, int Into, int Revisions), float> _candidates = new();
    private int _trianglesLeft;

    /// <param name="points">Where the points are.</param>
    /// <param name="triangles">Three different points each. They are changed.</param>
    public EdgeCollapser(Vector3[] points, List<int[]> triangles)
    {
        (_points, _trianglesLeft) = (points, triangles.Count);
        _trianglesAt = Array.ConvertAll(points, _ => new List<int[]>());
        (_errors, _revisions) = (new Matrix4x4[points.Length], new int[points.Length]);
        foreach (int[] triangle in triangles)
        {
            Matrix4x4 error = ErrorOf(triangle);
            foreach (int corner in triangle)
            {
                _trianglesAt[corner].Add(triangle);
                _errors[corner] += error;
            }
        }

        _isOnBorder = [.. Enumerable.Range(0, points.Length).Select(IsOnBorder)];
    }

    public List<Collapse> Run()
    {
        for (int point = 0; point < _points.Length; point++)
            Propose(point);

        List<Collapse> collapses = [];
        while (_candidates.TryDequeue(out (int From, int Into, int Revisions) edge, out _))
        {
            if (edge.Revisions != _revisions[edge.From] + _revisions[edge.Into] || !CanMerge(edge.From, edge.Into))
                continue;

            Merge(edge.From, edge.Into);
            collapses.Add(new Collapse(edge.From, edge.Into, _trianglesLeft));
        }

        return collapses;
    }

    private Vector3 Facing(int[] triangle, int from = -1, int into = -1)
    {
        (Vector3 a, Vector3 b, Vector3 c) = (At(0), At(1), At(2));
        return Vector3.Cross(b - a, c - a);

        Vector3 At(int corner) => _points[triangle[corner] == from ? into : triangle[corner]];
    }

    /// <summary>Weighted by area, so that a small detail gives way before a large face.</summary>
    private Matrix4x4 ErrorOf(int[] triangle)
    {
        Vector3 facing = Facing(triangle);
        float area = facing.Length();
        if (area == 0f)
            return default;

        var plane = new Vector4(facing / area, -Vector3.Dot(facing / area, _points[triangle[0]]));
        return Matrix4x4.Create(plane * plane.X, plane * plane.Y, plane * plane.Z, plane * plane.W) * area;
    }

    private IEnumerable<int> Around(int point) => _trianglesAt[point].SelectMany(triangle => triangle).Where(other => other != point);

    private bool IsOnBorder(int point) => Around(point).CountBy(other => other).Any(edge => edge.Value == 1);

    private void Propose(int point)
    {
        foreach (int neighbour in Around(point).Distinct())
        {
            Propose(point, neighbour);
            Propose(neighbour, point);
        }
    }

    private void Propose(int from, int into)
    {
        if (_isOnBorder[from])
            return;

        var place = new Vector4(_points[into], 1f);
        float error = Vector4.Dot(Vector4.Transform(place, _errors[from] + _errors[into]), place);
        _candidates.Enqueue((from, into, _revisions[from] + _revisions[into]), error);
    }

    private bool CanMerge(int from, int into) =>
        _trianglesAt[from].Exists(triangle => triangle.Contains(into))
        && _trianglesAt[from].TrueForAll(triangle =>
            triangle.Contains(into) || KeepsFacing(Facing(triangle), Facing(triangle, from, into)));

    private static bool KeepsFacing(Vector3 before, Vector3 after) =>
        Vector3.Dot(before, after) > LeastAlignment * before.Length() * after.Length();

    private void Merge(int from, int into)
    {
        foreach (int[] triangle in _trianglesAt[from].ToList())
        {
            if (triangle.Contains(into))
            {
                Array.ForEach(triangle, corner => _trianglesAt[corner].Remove(triangle));
                _trianglesLeft--;
            }
            else
            {
                triangle[Array.IndexOf(triangle, from)] = into;
                _trianglesAt[into].Add(triangle);
            }
        }

        _trianglesAt[from].Clear();
        _errors[into] += _errors[from];
        _revisions[from]++;
        _revisions[into]++;
        Propose(into);
    }
}
