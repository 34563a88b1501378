/*
 * Boils a mesh down to the points needed for support queries, and measures its bounds and mass
 * once, on construction. ConvexGeometry applies each collider's scale to the results afterwards.
 * The points and bounds must be set before the mass is measured, which reads them all.
 */
namespace Tarnwick.Engine.Physics;

using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>The convex wrapping of a mesh, unscaled, shared by all colliders of that mesh.</summary>
internal sealed class Hull
{
    private const int MaxExactPoints = 192;
    private const int SamplingDetail = 3;

    /// <summary>A hull that fills less of its bounds than this is a sheet, whose own volume is rounding noise.</summary>
    private const float MinFill = 0.01f;

    private readonly VertexSupportMap _points;

    public Hull(ReadOnlySpan<Vector3> vertices)
    {
        var distinct = new HashSet<JVector>();
        // At least one vertex is required, as the first one seeds the bounds.
        Vector3 min = vertices[0];
        Vector3 max = min;
        foreach (Vector3 vertex in vertices)
        {
            distinct.Add(vertex);
            min = Vector3.Min(min, vertex);
            max = Vector3.Max(max, vertex);
        }

        _points = new VertexSupportMap(distinct.Count <= MaxExactPoints ? distinct : ShapeHelper.SampleHull(distinct, SamplingDetail));
        BoundsCenter = (min + max) / 2f;
        HalfSize = Vector3.Max((max - min) / 2f, new Vector3(ConvexGeometry.MinHalfSize));
        Mass = MeasureMass();
    }

    public Vector3 BoundsCenter { get; }

    public Vector3 HalfSize { get; }

    public MassShare Mass { get; }

    public Vector3 Furthest(Vector3 direction)
    {
        _points.SupportMap(direction, out JVector point);
        return point;
    }

    /// <summary>
    /// Sums the tetrahedra between a point inside and each face. A flat square of 1 by 1 has a box
    /// volume of 0.001, so a sum up to 0.00001 gives way to the box.
    /// </summary>
    private MassShare MeasureMass()
    {
        MassShare box = MassShare.OfBox(HalfSize) with { Center = BoundsCenter };
        _points.GetCenter(out JVector inside);
        var sum = default(MassShare);
        foreach (JTriangle face in ShapeHelper.Tessellate(_points, SamplingDetail))
            sum += MassShare.OfTetrahedron(inside, face.V0, face.V1, face.V2);

        return sum.Volume > box.Volume * MinFill ? sum : box;
    }
}
