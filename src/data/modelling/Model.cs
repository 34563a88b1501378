namespace Tarnwick.Data.Modelling;

using Tarnwick.Engine.Rendering;

/// <summary>A finished shape: one mesh, with a submesh and a material for each finish in it. Many objects can share one.</summary>
public sealed record Model(Mesh Mesh, IReadOnlyList<Material> Materials)
{
    public MeshVisual AddTo(SceneObject owner) => owner.Add(new MeshVisual { Mesh = Mesh, Materials = [.. Materials] });
}
