/*
 * Draws one mesh with its object's world matrix and no bones; without a mesh it adds nothing, and
 * its bounds start from a default box.
 */
namespace Tarnwick.Engine.Rendering;

/// <summary>Draws a rigid mesh at its object's transform.</summary>
public sealed class MeshVisual : SurfaceVisual
{
    public override Bounds WorldBounds => (Mesh?.Bounds ?? default).Transformed(Transform.WorldMatrix);

    internal override void AddTo(DrawList list, in Bounds bounds)
    {
        if (Mesh is not null)
            list.AddSurface(this, Mesh, new DrawInstance(Transform.WorldMatrix, Tint), bounds.Center);
    }
}
