namespace Tarnwick.Data.Modelling;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>Collects faces over shared points and works out their normals: smooth across gentle folds, sharp across the rest.</summary>
/// <remarks>Modelling is over before the runtime gets round to optimising it, so its inner loops ask for that outright.</remarks>
internal sealed class Facets(Vector3[] points)
{
    private const float SmallestFaceSquared = 1e-20f;

    private readonly List<int> _corners = [];

    // The normal of the whole face at each triangle, as long as the face is large: big faces stay flat and their bevels do the bending.
    private readonly List<Vector3> _faceNormals = [];

    public void AddTriangle(int a, int b, int c) => AddTriangle(a, b, c, Vector3.Cross(points[b] - points[a], points[c] - points[a]));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AddQuad(int a, int b, int c, int d)
    {
        var normal = Vector3.Cross(points[c] - points[a], points[d] - points[b]);
        AddTriangle(a, b, c, normal);
        AddTriangle(a, c, d, normal);
    }

    /// <summary>Adds a flat face, convex or not, through a run of consecutive points.</summary>
    public void AddPolygon(int first, int count, bool reversed)
    {
        List<int> corners = [.. Enumerable.Range(first, count)];
        if (reversed)
            corners.Reverse();

        Vector3 normal = Vector3.Zero;
        for (int i = 1; i + 1 < count; i++)
            normal += Vector3.Cross(points[corners[i]] - points[corners[0]], points[corners[i + 1]] - points[corners[0]]);

        if (normal.LengthSquared() < SmallestFaceSquared)
            return;

        while (corners.Count >= 3)
        {
            int ear = FindEar(corners, normal);
            AddTriangle(corners[(ear + corners.Count - 1) % corners.Count], corners[ear], corners[(ear + 1) % corners.Count], normal);
            corners.RemoveAt(ear);
        }
    }

    /// <summary>Turns a closed surface right side out, so that nobody has to mind the order of an outline's points.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void FaceOutwards()
    {
        Vector3 origin = points[0];
        float volume = 0;
        for (int i = 0; i < _corners.Count; i += 3)
        {
            var across = Vector3.Cross(points[_corners[i + 1]] - origin, points[_corners[i + 2]] - origin);
            volume += Vector3.Dot(points[_corners[i]] - origin, across);
        }

        if (volume >= 0)
            return;

        for (int i = 0; i < _faceNormals.Count; i++)
        {
            (_corners[i * 3], _corners[i * 3 + 1]) = (_corners[i * 3 + 1], _corners[i * 3]);
            _faceNormals[i] = -_faceNormals[i];
        }
    }

    /// <param name="crease">Faces that meet at more degrees than this get a sharp edge.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Geometry ToGeometry(float crease)
    {
        float leastAgreement = MathF.Cos(float.DegreesToRadians(crease)) - 1e-4f;
        Junction[] junctions = JoinEqualPoints();
        for (int i = 0; i < _corners.Count; i++)
            junctions[_corners[i]].Meet(_faceNormals[i / 3]);

        List<Vector3> positions = new(points.Length);
        List<Vector3> normals = new(points.Length);
        int[] triangles = new int[_corners.Count];
        for (int i = 0; i < _corners.Count; i++)
        {
            Junction junction = junctions[_corners[i]];
            Vector3 normal = junction.Blend(Unit(_faceNormals[i / 3]), leastAgreement);
            triangles[i] = junction.VertexWith(normal, next: positions.Count);
            if (triangles[i] < positions.Count)
                continue;

            positions.Add(points[_corners[i]]);
            normals.Add(normal);
        }

        return new Geometry([.. positions], [.. normals], triangles);
    }

    // The normal of a face a millimetre across is short enough for Normalized to call it zero.
    private static Vector3 Unit(Vector3 normal) => normal / normal.Length();

    private Junction[] JoinEqualPoints()
    {
        var byPlace = new Dictionary<Vector3, Junction>(points.Length);
        return Array.ConvertAll(points, point => CollectionsMarshal.GetValueRefOrAddDefault(byPlace, point, out _) ??= new Junction());
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddTriangle(int a, int b, int c, Vector3 normal)
    {
        float size = Vector3.Cross(points[b] - points[a], points[c] - points[a]).LengthSquared();
        if (size < SmallestFaceSquared || normal.LengthSquared() < SmallestFaceSquared)
            return;

        _corners.Add(a);
        _corners.Add(b);
        _corners.Add(c);
        _faceNormals.Add(normal);
    }

    private int FindEar(List<int> corners, Vector3 normal)
    {
        for (int i = 0; i < corners.Count; i++)
        {
            Vector3 a = points[corners[(i + corners.Count - 1) % corners.Count]];
            Vector3 b = points[corners[i]];
            Vector3 c = points[corners[(i + 1) % corners.Count]];
            if (Turn(a, b, c) > 0 && !corners.Exists(corner => Covers(a, b, c, points[corner])))
                return i;
        }

        return 0;

        float Turn(Vector3 from, Vector3 to, Vector3 point) => Vector3.Dot(Vector3.Cross(to - from, point - from), normal);

        bool Covers(Vector3 a, Vector3 b, Vector3 c, Vector3 point) =>
            point != a && point != b && point != c && Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;
    }

    /// <summary>A place where faces meet, which gets one vertex for each different normal.</summary>
    private sealed class Junction
    {
        private readonly List<Vector3> _faces = [];
        private readonly List<(Vector3 Normal, int Index)> _vertices = new(1);

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Meet(Vector3 faceNormal)
        {
            foreach (Vector3 known in _faces)
            {
                if (known == faceNormal)
                    return;
            }

            _faces.Add(faceNormal);
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public Vector3 Blend(Vector3 own, float leastAgreement)
        {
            Vector3 sum = Vector3.Zero;
            foreach (Vector3 other in _faces)
            {
                if (Vector3.Dot(Unit(other), own) >= leastAgreement)
                    sum += other;
            }

            return sum.LengthSquared() < SmallestFaceSquared ? own : Unit(sum);
        }

        /// <summary>The index of the vertex with that normal, which is <paramref name="next"/> if there was none.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public int VertexWith(Vector3 normal, int next)
        {
            foreach ((Vector3 known, int index) in _vertices)
            {
                if (known == normal)
                    return index;
            }

            _vertices.Add((normal, next));
            return next;
        }
    }
}
