namespace Tarnwick.Data.Modelling;

using System.Runtime.CompilerServices;
using Tarnwick.Engine.Rendering;

public sealed partial class Shape
{
    /// <summary>Shows the shape on an object.</summary>
    public MeshVisual AddTo(SceneObject owner) => ToModel(owner.Name).AddTo(owner);

    /// <summary>Shows the shape on a new child, which can then move by itself: a wheel, a door, a slide.</summary>
    public MeshVisual AddAsChild(SceneObject parent, string name, Vector3 localPosition = default) =>
        AddTo(parent.AddChild(name, localPosition));

    /// <summary>The material slots are in the order in which the finishes first appear in the shape.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Model ToModel(string name = "")
    {
        int count = Pieces.Sum(piece => piece.Geometry.Positions.Length);
        (Vector3[] positions, Vector3[] normals, Pixel[] colors) = (new Vector3[count], new Vector3[count], new Pixel[count]);
        int first = 0;
        OrderedDictionary<Material, List<int>> slots = [];
        foreach (Piece piece in Pieces)
        {
            Geometry baked = piece.Bake();
            if (!slots.TryGetValue(piece.Material, out List<int>? triangles))
                slots[piece.Material] = triangles = [];

            foreach (int corner in baked.Triangles)
                triangles.Add(first + corner);

            baked.Positions.CopyTo(positions, first);
            baked.Normals.CopyTo(normals, first);
            Array.ConvertAll(baked.Shades!, Pixel.From).CopyTo(colors, first);
            first += baked.Positions.Length;
        }

        var mesh = new Mesh
        {
            AssetName = name,
            Positions = positions,
            Normals = normals,
            Colors = colors,
            Submeshes = [.. slots.Values.Select(triangles => triangles.ToArray())],
        };
        mesh.ShareWithEquals();
        return new Model(mesh, [.. slots.Keys]);
    }

    /// <summary>The whole shape in a single material slot, for a collider or a material of your own.</summary>
    public Mesh ToMesh(string name = "") => Each(piece => piece with { Material = Finishes.Matte }).ToModel(name).Mesh;
}
