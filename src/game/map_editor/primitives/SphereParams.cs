/*
 * Makes a ball's mesh from its radius alone, with a convex collider that suits its shape.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A ball.</summary>
public sealed class SphereParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 0.5f, "Radius")] public float Radius = 0.5f;

    public SphereParams() => Type = "sphere";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Sphere(Radius, segments: 18);
}
