namespace Tarnwick.Engine.Physics;

using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>One triangle of a concave collider.</summary>
internal sealed class FacetShape(Collider owner, TriangleMesh mesh, int index, int drawnIndex) : TriangleShape(mesh, index)
{
    /// <summary>A ray on the very edge of a triangle counts as a miss, and would pass between two that meet there.</summary>
    private const float Overlap = 0.0001f;

    public Collider Owner { get; } = owner;

    /// <summary>The triangle's number in the drawn mesh, which also counts the triangles without area that are left out here.</summary>
    public int DrawnIndex { get; } = drawnIndex;

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        TriangleMesh.Triangle corners = Mesh.Indices[Index];
        (JVector a, JVector b, JVector c) = (Mesh.Vertices[corners.IndexA], Mesh.Vertices[corners.IndexB], Mesh.Vertices[corners.IndexC]);
        JVector middle = (a + b + c) * (1f / 3f);
        var grown = new JTriangle(a + (a - middle) * Overlap, b + (b - middle) * Overlap, c + (c - middle) * Overlap);
        return grown.RayIntersect(origin, direction, JTriangle.CullMode.BackFacing, out normal, out lambda) && lambda >= 0f;
    }
}
