namespace Tarnwick.Engine.Physics;

using Jitter2.Collision.Shapes;

/// <summary>One triangle of a concave collider.</summary>
internal sealed class FacetShape(Collider owner, TriangleMesh mesh, int index, int drawnIndex) : TriangleShape(mesh, index)
{
    public Collider Owner { get; } = owner;

    /// <summary>The triangle's number in the drawn mesh, which also counts the triangles without area that are left out here.</summary>
    public int DrawnIndex { get; } = drawnIndex;
}
