namespace Tarnwick.Toolkit.Fbx;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Writes a tree of objects and its meshes the way that modelling programs expect them: right-handed, in metres, with a mesh that
/// is used twice stored once. A skinned mesh is written as it is posed. Materials, lights, cameras and animation are left out.
/// </summary>
public sealed class FbxSceneExporter
{
    private const long SceneRoot = 0;
    private const double CentimetresInAUnit = 100;

    private readonly FbxDocument _document = new();
    private readonly Dictionary<Mesh, FbxNode> _geometries = [];
    private readonly bool _includesInactive;

    private FbxSceneExporter(bool includesInactive) => _includesInactive = includesInactive;

    public static FbxDocument Export(SceneObject root, bool includesInactive = true)
    {
        var exporter = new FbxSceneExporter(includesInactive);
        exporter.AddHeader();
        exporter._document.AddObjectsAndConnections();
        exporter.AddModel(root.Transform, SceneRoot);
        return exporter._document;
    }

    private static Vector3 Mirrored(Vector3 vector) => vector with { X = -vector.X };

    /// <summary>The turns about X, then Y, then Z that make up the mirrored rotation, in degrees.</summary>
    private static Vector3 MirroredAngles(Quaternion rotation)
    {
        const float AlmostUpright = 0.99999f;

        Matrix4x4 m = Matrix4x4.CreateFromQuaternion(new Quaternion(rotation.X, -rotation.Y, -rotation.Z, rotation.W));
        float y = MathF.Asin(Math.Clamp(-m.M13, -1f, 1f));
        Vector3 radians = MathF.Abs(m.M13) < AlmostUpright
            ? new Vector3(MathF.Atan2(m.M23, m.M33), y, MathF.Atan2(m.M12, m.M11))
            : new Vector3(MathF.Atan2(-m.M32, m.M22), y, 0f);
        return radians / Maths.DegreesToRadians;
    }

    private static double[] Flat(Vector3[] vectors) => [.. vectors.Select(Mirrored).SelectMany(v => new double[] { v.X, v.Y, v.Z })];

    private static FbxNode Placement(string name, Vector3 value) =>
        new("P", name, name, "", "A", (double)value.X, (double)value.Y, (double)value.Z);

    private static void AddLayerElement(FbxNode geometry, FbxNode layer, string type, string contents, double[] values)
    {
        if (values is [])
            return;

        geometry.Add(new FbxNode(type, 0)).With("Version", 101).With("Name", "")
            .With("MappingInformationType", "ByVertice").With("ReferenceInformationType", "Direct").With(contents, values);
        layer.Add(new FbxNode("LayerElement")).With("Type", type).With("TypedIndex", 0);
    }

    private void AddHeader()
    {
        _document.Add(new FbxNode("FBXHeaderExtension")).With("FBXHeaderVersion", 1003).With("FBXVersion", _document.Version);
        _document.With("Creator", "Tarnwick");
        _document.Add(new FbxNode("GlobalSettings")).With("Version", 1000).Add(new FbxNode("Properties70"))
            .With("P", "UpAxis", "int", "Integer", "", 1)
            .With("P", "UnitScaleFactor", "double", "Number", "", CentimetresInAUnit);
    }

    private void AddModel(Transform transform, object parentId)
    {
        Mesh? mesh = transform.Get<SurfaceVisual>() switch
        {
            SkinnedVisual { Mesh: not null } skin => skin.Snapshot(),
            var visual => visual?.Mesh,
        };
        FbxNode model = AddObject("Model", transform.Name, mesh is null ? "Null" : "Mesh").With("Version", 232);
        model.Add(new FbxNode("Properties70")).Children.AddRange(
            Placement("Lcl Translation", Mirrored(transform.LocalPosition)),
            Placement("Lcl Rotation", MirroredAngles(transform.LocalRotation)),
            Placement("Lcl Scaling", transform.LocalScale));
        _document.Connect(model.Id, parentId);
        if (mesh is not null)
            _document.Connect((_geometries.GetValueOrDefault(mesh) ?? AddGeometry(mesh)).Id, model.Id);

        foreach (Transform child in transform.Children.Where(child => _includesInactive || child.SceneObject.IsActive))
            AddModel(child, model.Id);
    }

    private FbxNode AddGeometry(Mesh mesh)
    {
        // Mirroring turns every triangle inside out, unless two corners swap. The last corner of a polygon is stored inverted.
        int[] corners = [.. mesh.Triangles.Chunk(3).SelectMany(triangle => new[] { triangle[0], triangle[2], ~triangle[1] })];
        FbxNode geometry = AddObject("Geometry", mesh.AssetName, "Mesh")
            .With("GeometryVersion", 124).With("Vertices", Flat(mesh.Positions)).With("PolygonVertexIndex", corners);

        FbxNode layer = new FbxNode("Layer", 0).With("Version", 100);
        AddLayerElement(geometry, layer, "LayerElementNormal", "Normals", Flat(mesh.Normals));
        AddLayerElement(geometry, layer, "LayerElementUV", "UV", [.. mesh.Uvs.SelectMany(uv => new double[] { uv.X, uv.Y })]);
        geometry.Add(layer);
        return _geometries[mesh] = geometry;
    }

    private FbxNode AddObject(string type, string name, string kind) =>
        _document.AddObject(new FbxNode(type, (long)_document.NewId(), $"{type}::{name}", kind));
}
