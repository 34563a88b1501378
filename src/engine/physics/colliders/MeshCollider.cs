/*
 * Gives the base collider either one convex hull or a separate shape for each usable triangle of a
 * mesh. IsFaceted makes that choice, and both mounting and ClosestPoint follow it. Measure
 * supplies the hull from a cache shared by all mesh colliders, while CutFacets and FindNearest go
 * through the triangles themselves, placed by Corners.
 */
namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using Tarnwick.Engine.Rendering;

/// <summary>
/// A collider in the shape of a mesh: its triangles, solid from the front, or its convex wrapping. Triggers and the colliders of
/// bodies that are not kinematic always use the wrapping.
/// </summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Twice the area, in square metres, below which a triangle has no usable normal.</summary>
    private const float MinFacetSize = 1e-6f;

    /// <summary>
    /// Keys are held weakly, so a hull does not keep its mesh alive.
    /// </summary>
    private static readonly ConditionalWeakTable<Mesh, Wrapping> Wrappings = [];

    [Authored] private Mesh? _mesh;
    [Authored] private bool _isConvex;

    /// <summary>Set it again after changing the mesh's vertices, to have the collider follow.</summary>
    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            // Skips the equality check of Change, since setting the same mesh again must still
            // reshape after its vertices were edited.
            _mesh = value;
            Reshape();
        }
    }

    public bool IsConvex
    {
        get => _isConvex;
        set => Change(ref _isConvex, value);
    }

    private protected override Vector3 LocalCenter => Vector3.Zero;

    private protected override bool HasVolume => _mesh is { Positions.Length: > 0 };

    /// <summary>
    /// Scenery has a null Body and so passes the last test, as does a kinematic body.
    /// </summary>
    private protected override bool IsFaceted => !_isConvex && !IsTrigger && Body is not { IsKinematic: false };

    public override Vector3 ClosestPoint(Vector3 point) => IsFaceted ? FindNearest(point).Point : base.ClosestPoint(point);

    internal int NearestTriangle(Vector3 point) => FindNearest(point).Triangle;

    private protected override ConvexGeometry Measure(Vector3 scale)
    {
        // A hull needs points, so a missing or empty mesh measures as a box of no size, and Mount
        // adds no shapes for it.
        if (!HasVolume)
            return ConvexGeometry.Box(Vector3.Zero);

        // A changed Revision means that the cached hull no longer fits the vertices.
        if (!Wrappings.TryGetValue(_mesh!, out Wrapping? wrapping) || wrapping.Revision != _mesh!.Revision)
        {
            wrapping = new Wrapping(new Hull(_mesh!.Positions), _mesh.Revision);
            Wrappings.AddOrUpdate(_mesh, wrapping);
        }

        // Keeps a flattened axis from reaching zero, yet leaves its sign, so that a mirrored
        // object gets a mirrored hull.
        var size = Vector3.Max(Vector3.Abs(scale), new Vector3(ConvexGeometry.MinHalfSize));
        return ConvexGeometry.Of(wrapping.Hull, Vector3.CopySign(size, scale));
    }

    private protected override RigidBodyShape[] CutFacets(Vector3 scale, Vector3 offset, Quaternion rotation)
    {
        // An odd number of negative axes turns triangles inside out: (-1, 1, 1) does, (-1, -1, 1)
        // does not. Swapping two corners below turns the fronts outwards again.
        bool isMirrored = scale.X * scale.Y * scale.Z < 0f;
        var triangles = new List<JTriangle>();
        var drawn = new List<int>();
        int[] corners = _mesh!.Triangles;
        for (int index = 0; index < corners.Length / 3; index++)
        {
            (Vector3 a, Vector3 b, Vector3 c) = Corners(corners.AsSpan(index * 3), scale, offset, rotation);
            // Written as a negated comparison so that a NaN area is skipped too.
            if (!(Vector3.Cross(b - a, c - a).Length() >= MinFacetSize))
                continue;

            triangles.Add(isMirrored ? new JTriangle(a, c, b) : new JTriangle(a, b, c));
            // Remembers the triangle's number in the mesh, which differs from its place in the
            // list once one has been skipped.
            drawn.Add(index);
        }

        var surface = new TriangleMesh(triangles, ignoreDegenerated: true);
        return [.. drawn.Take(surface.Indices.Length).Select((drawnIndex, index) => new FacetShape(this, surface, index, drawnIndex))];
    }

    private (Vector3 A, Vector3 B, Vector3 C) Corners(ReadOnlySpan<int> triangle, Vector3 scale, Vector3 offset, Quaternion rotation)
    {
        Vector3 Corner(int vertex) => offset + rotation * (_mesh!.Positions[vertex] * scale);

        return (Corner(triangle[0]), Corner(triangle[1]), Corner(triangle[2]));
    }

    /// <summary>
    /// Tries each triangle in world space, so the cost grows with the mesh. Without triangles it
    /// gives -1 and the object's position.
    /// </summary>
    private (int Triangle, Vector3 Point) FindNearest(Vector3 point)
    {
        (Vector3 scale, Vector3 position, Quaternion rotation) = (Transform.WorldScale, Transform.Position, Transform.Rotation);
        (int Triangle, Vector3 Point) best = (Triangle: -1, Point: position);
        float bestGap = float.PositiveInfinity;
        int[] corners = _mesh?.Triangles ?? [];
        for (int index = 0; index < corners.Length / 3; index++)
        {
            (Vector3 a, Vector3 b, Vector3 c) = Corners(corners.AsSpan(index * 3), scale, position, rotation);
            Vector3 nearest = new JTriangle(a, b, c).ClosestPoint(point);
            float gap = Vector3.DistanceSquared(nearest, point);
            // On a tie the earlier triangle stays.
            if (gap < bestGap)
                (best, bestGap) = ((index, nearest), gap);
        }

        return best;
    }

    private sealed record Wrapping(Hull Hull, long Revision);
}
