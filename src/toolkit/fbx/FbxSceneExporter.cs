/*
 * Turns a tree of scene objects into an FbxDocument. Export gathers the transforms, the
 * constructor gives each an id and notes which serve as bones, and AddModel walks the tree, adding
 * each Model with its content and connections. Ids come first because a skin may refer to a bone
 * whose Model is written later. Positions, rotations and matrices are mirrored across X, and
 * AddGeometry reorders corners to match. AddObjectsAndConnections must run before the walk, which
 * adds to both of those nodes.
 */
namespace Tarnwick.Toolkit.Fbx;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Writes a tree of objects and its meshes the way that modelling programs expect them: right-handed, in metres, with a mesh that
/// is used twice stored once. A skinned mesh keeps its bones, or is written as it is posed if they are not all there, once each.
/// Materials, lights, cameras and animation are left out.
/// </summary>
public sealed partial class FbxSceneExporter
{
    private const long SceneRoot = 0;
    private const string BoneKind = "LimbNode";
    /// <summary>
    /// Positions are written unscaled, and this factor tells the reading program that a unit is a
    /// metre.
    /// </summary>
    private const double CentimetresInAUnit = 100;

    private readonly FbxDocument _document = new();
    /// <summary>
    /// Holds only geometries that objects may share, so neither skinned nor posed ones.
    /// </summary>
    private readonly Dictionary<Mesh, FbxNode> _geometries = [];
    /// <summary>
    /// Holds just the exported transforms, so it also serves as the test of whether a bone or child
    /// is part of the export.
    /// </summary>
    private readonly Dictionary<Transform, long> _ids;
    private readonly HashSet<Transform?> _bones;

    private FbxSceneExporter(IEnumerable<Transform> exported)
    {
        _ids = exported.ToDictionary(transform => transform, _ => NewId());
        IEnumerable<SkinnedVisual> skins = _ids.Keys.Select(node => node.Get<SkinnedVisual>()).OfType<SkinnedVisual>();
        // IsWhole looks bones up in _ids, so _ids must be complete by now. Bones of skins that
        // will be written as posed are not counted here.
        _bones = [.. skins.Where(IsWhole).SelectMany(skin => skin.Bones)];
    }

    public static FbxDocument Export(SceneObject root, bool includesInactive = true)
    {
        var exporter = new FbxSceneExporter(TreeOf(root.Transform));
        exporter.AddHeader();
        exporter._document.AddObjectsAndConnections();
        exporter.AddModel(root.Transform, SceneRoot, Matrix4x4.Identity);
        return exporter._document;

        // The root is taken even if inactive, but an inactive child can be skipped, and its whole
        // branch goes with it.
        IEnumerable<Transform> TreeOf(Transform top) =>
            top.Children.Where(child => includesInactive || child.SceneObject.IsActive).SelectMany(TreeOf).Prepend(top);
    }

    private static Vector3 Mirrored(Vector3 vector) => vector with { X = -vector.X };

    /// <summary>The turns about X, then Y, then Z that make up the mirrored rotation, in degrees.</summary>
    private static Vector3 MirroredAngles(Quaternion rotation)
    {
        const float AlmostUpright = 0.99999f;

        // Mirroring X keeps turns about X and reverses those about Y and Z, so 30 degrees about Y
        // comes out as -30.
        var m = Matrix4x4.CreateFromQuaternion(new Quaternion(rotation.X, -rotation.Y, -rotation.Z, rotation.W));
        // Rounding can push the entry slightly past 1, where Asin would give NaN.
        float y = MathF.Asin(Math.Clamp(-m.M13, -1f, 1f));
        // Within about a quarter of a degree of 90 about Y, the X and Z turns share an axis and
        // cannot be told apart. Z is then set to 0 and X takes the whole turn.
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
        // A mesh without this data gets neither the element nor its entry in the layer, so the two
        // always agree.
        if (values is [])
            return;

        // The values are given for each vertex in order, so they need no index list. The 0 here is
        // what TypedIndex refers to below.
        geometry.Add(new FbxNode(type, 0)).With("Version", 101).With("Name", "")
            .With("MappingInformationType", "ByVertice").With("ReferenceInformationType", "Direct").With(contents, values);
        layer.Add(new FbxNode("LayerElement")).With("Type", type).With("TypedIndex", 0);
    }

    private void AddHeader()
    {
        _document.Add(new FbxNode("FBXHeaderExtension")).With("FBXHeaderVersion", 1003).With("FBXVersion", _document.Version);
        _document.With("Creator", "Tarnwick");
        // Add gives the child while With gives the node it is called on, so the P entries land in
        // Properties70 and not in GlobalSettings.
        _document.Add(new FbxNode("GlobalSettings")).With("Version", 1000).Add(new FbxNode("Properties70"))
            .With("P", "UpAxis", "int", "Integer", "", 1)
            .With("P", "UnitScaleFactor", "double", "Number", "", CentimetresInAUnit);
    }

    private void AddModel(Transform transform, long parentId, Matrix4x4 parentToScene)
    {
        long id = _ids[transform];
        // Vectors multiply from the left, so scale applies first, then rotation, translation and
        // the parent. The result is not mirrored yet; Flat does that.
        Matrix4x4 toScene = Matrix4x4.CreateScale(transform.LocalScale) * Matrix4x4.CreateFromQuaternion(transform.LocalRotation)
            * Matrix4x4.CreateTranslation(transform.LocalPosition) * parentToScene;
        SurfaceVisual? visual = transform.Get<SurfaceVisual>();
        // A mesh takes precedence: a bone that also shows one is written as "Mesh" and gets no
        // NodeAttribute below.
        string kind = visual?.Mesh is not null ? "Mesh" : _bones.Contains(transform) ? BoneKind : "Null";

        FbxNode model = _document.AddObject(new FbxNode("Model", id, $"Model::{transform.Name}", kind)).With("Version", 232);
        model.Add(new FbxNode("Properties70")).Children.AddRange(
            Placement("Lcl Translation", Mirrored(transform.LocalPosition)),
            Placement("Lcl Rotation", MirroredAngles(transform.LocalRotation)),
            Placement("Lcl Scaling", transform.LocalScale));
        _document.Connect(id, parentId);

        // The order of cases matters. A whole skin keeps its bones, any other skinned mesh is
        // frozen in its own pose, and only then may a plain mesh reuse a stored geometry.
        FbxNode? content = visual switch
        {
            SkinnedVisual skin when IsWhole(skin) => AddSkinnedGeometry(skin, toScene),
            SkinnedVisual { Mesh.IsSkinned: true } skin => AddGeometry(Posed(skin)),
            { Mesh: { } mesh } => _geometries.GetValueOrDefault(mesh) ?? (_geometries[mesh] = AddGeometry(mesh)),
            _ when kind == BoneKind => AddObject("NodeAttribute", transform.Name, BoneKind).With("TypeFlags", "Skeleton"),
            _ => null,
        };
        if (content is not null)
            _document.Connect(content.Id, id);

        // Children that TreeOf left out have no id, and looking one up would throw.
        foreach (Transform child in transform.Children.Where(_ids.ContainsKey))
            AddModel(child, id, toScene);
    }

    /// <summary>
    /// Triangle 4, 5, 6 becomes 4, 6, -6, since ~5 is -6. The negative number marks where the
    /// polygon ends.
    /// </summary>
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
        return geometry;
    }

    private FbxNode AddObject(string type, string name, string kind) =>
        _document.AddObject(new FbxNode(type, NewId(), $"{type}::{name}", kind));

    /// <summary>
    /// Widened to long so that ids in objects and connections alike are written as 64-bit numbers.
    /// </summary>
    private long NewId() => _document.NewId();
}
