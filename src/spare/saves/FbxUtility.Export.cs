/*
 * Turns scene objects into FBX in two ways: FromSceneObject leaves the whole job to the toolkit's
 * exporter and writer, while TryConvert builds an FbxDocument node by node. TryConvert walks down
 * the transforms, and each gets a Model node with the geometry of its meshes tied to it. A skinned
 * mesh also gets a skin deformer, with a cluster for each bone that has a bind pose. The document
 * is handed through the calls and collects the nodes. Connect ties them by id, child first and
 * then parent, so a node has to be added with its id before anything is connected to it.
 */
using System.Diagnostics.CodeAnalysis;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Fbx;

public static partial class FbxUtility
{
    private const string BoneKind = "LimbNode";

    /// <summary>
    /// The top-level nodes that CopyMeta takes over. One that the source lacks is skipped without
    /// an error, because CopyMeta ignores what TryCopy returns.
    /// </summary>
    private static readonly string[] MetaNodes =
        ["FBXHeaderExtension", "FileId", "CreationTime", "Creator", "GlobalSettings", "Definitions"];

    /// <summary>Writes the object and its descendants for a modelling program. The stream stays open; a failure fails the task.</summary>
    public static async Task FromSceneObject(SceneObject sceneObject, Stream stream)
    {
        // The export and the write both run before the first await, so a large object holds up the
        // caller until its bytes are written.
        FbxBinaryWriter.Write(FbxSceneExporter.Export(sceneObject), stream);
        await Wait.NextFrame;
    }

    /// <summary>Describes the object and its descendants node by node, in the game's own axes.</summary>
    /// <param name="metaSource">A document whose header the new one takes over.</param>
    public static bool TryConvert(SceneObject? sceneObject, [NotNullWhen(true)] out FbxDocument? result, FbxDocument? metaSource = null)
    {
        result = null;
        if (!sceneObject.IsAlive())
        {
            Log.Error("The object to convert is missing.");
            return false;
        }

        result = new FbxDocument();
        result.AddObjectsAndConnections();
        if (metaSource is not null)
        {
            CopyMeta(metaSource, result);
            // Has to come after the header has been copied and before ExportTransform asks the
            // document for its first new id.
            result.CollectIds();
        }

        ExportTransform(result, sceneObject.Transform, parentNode: null);
        return true;
    }

    public static void CopyMeta(FbxNode from, FbxNode to) => Array.ForEach(MetaNodes, name => TryCopy(from, to, name));

    public static bool TryCopy(FbxNode from, FbxNode to, string name)
    {
        if (from[name] is not { } found)
            return false;

        to.Add(found.Copy());
        return true;
    }

    /// <summary>
    /// Works from the top down: the model is added before its children are visited, because each
    /// child connects to its parent's id. The topmost transform comes in with a null parent and is
    /// connected to none.
    /// </summary>
    public static void ExportTransform(FbxDocument document, Transform transform, FbxNode? parentNode)
    {
        FbxNode model = AddPlaced(document, transform, "Model");
        if (parentNode is not null)
            document.Connect(model.Id, parentNode.Id);
        if (transform.Get<MeshVisual>() is { Mesh: { } mesh })
            ExportMesh(document, mesh, transform.Name, model);
        if (transform.Get<SkinnedVisual>() is { Mesh: not null } skin)
            ExportSkinnedMesh(document, skin, transform.Name, model);

        foreach (Transform child in transform.Children)
            ExportTransform(document, child, model);
    }

    public static void ExportMesh(FbxDocument document, Mesh mesh, string name, FbxNode parentNode)
    {
        var geometry = new FbxNode("Geometry", document.NewId(), $"Geometry::{name}", "Mesh");
        AddGeometry(document, geometry, mesh, parentNode, normals: new FbxNode("LayerElementNormal", 0), numbersLayers: false);
    }

    /// <summary>
    /// Ties the parts into a chain: cluster to skin, skin to geometry, and geometry to model. Each
    /// bone's node is in turn tied to its cluster. The renderer's mesh must not be null, which
    /// ExportTransform checks before it calls this.
    /// </summary>
    public static void ExportSkinnedMesh(FbxDocument document, SkinnedVisual renderer, string name, FbxNode parentNode)
    {
        Mesh mesh = renderer.Mesh!;
        var geometry = new FbxNode("Geometry", document.NewId(), $"{name}_SkinnedMesh", "Geometry");
        var normals = new FbxNode("Normals", document.NewId(), "LayerElementNormal");
        AddGeometry(document, geometry, mesh, parentNode, normals, numbersLayers: true);

        FbxNode skin = document.AddObject(new FbxNode("Deformer", document.NewId(), $"Deformer::Skin {name}", "Skin"))
            .With("Version", 101).With("Link_DeformAcuracy", 50);
        document.Connect(skin.Id, geometry.Id);

        // Bones beyond the last bind pose are left out, since AddCluster reads the bind pose at
        // the bone's number. Five bones with four bind poses give clusters 0 to 3.
        foreach ((int number, Transform? bone) in renderer.Bones.Take(mesh.BindPoses.Length).Index())
        {
            FbxNode cluster = AddCluster(document, mesh, name, number);
            document.Connect(cluster.Id, skin.Id);
            // A missing bone still gets its cluster, so the numbers and weights of the others stay
            // as they are; only the link to a bone node is left out.
            if (bone.IsAlive())
                document.Connect(cluster.Id, FindOrExportBone(document, bone).Id);
        }
    }

    /// <summary>
    /// Looks for a node with the bone's name whose kind stands second of two properties, as
    /// AddPlaced writes it, or third of three or more. Bones with the same name therefore share one
    /// node. A node made here is not connected to any parent. The document's Objects must exist
    /// already.
    /// </summary>
    public static FbxNode FindOrExportBone(FbxDocument document, Transform bone) =>
        document.Objects!.Children.Find(node => node.Name == bone.Name && node.Properties is [_, BoneKind] or [_, _, BoneKind, ..])
        ?? AddPlaced(document, bone, BoneKind);

    public static float[] MakeFlatVector3(Vector3 vector) => [vector.X, vector.Y, vector.Z];

    public static float[] MakeFlatVector3Array(Vector3[] vectors) => [.. vectors.SelectMany(MakeFlatVector3)];

    public static float[] MakeFlatVector2Array(Vector2[] vectors) => [.. vectors.SelectMany(vector => new[] { vector.X, vector.Y })];

    /// <summary>The three axes and then the translation, four numbers each.</summary>
    public static float[] ConvertMatrixToFbx(Matrix4x4 matrix) => [.. Enumerable.Range(0, 16).Select(i => matrix[i / 4, i % 4])];

    /// <summary>Inverts the last index of each triangle, which is how the format marks the end of a polygon.</summary>
    public static int[] ConvertTriangles(int[] indices) => [.. indices.Select((index, i) => i % 3 == 2 ? ~index : index)];

    /// <summary>Undoes <see cref="ConvertTriangles"/>.</summary>
    public static int[] GenerateUVIndex(int[] indices) => Array.ConvertAll(indices, index => index < 0 ? ~index : index);

    /// <summary>
    /// The transform's name becomes the node's own name, and the kind follows the id.
    /// FindOrExportBone searches by both, so the two methods have to change together. The values
    /// are local, relative to the transform's parent.
    /// </summary>
    private static FbxNode AddPlaced(FbxDocument document, Transform transform, string kind) =>
        document.AddObject(new FbxNode(transform.Name, document.NewId(), kind))
            .With("Lcl Translation", MakeFlatVector3(transform.LocalPosition))
            .With("Lcl Rotation", MakeFlatVector3(transform.LocalRotation.Angles))
            .With("Lcl Scaling", MakeFlatVector3(transform.LocalScale));

    /// <summary>
    /// The part that plain and skinned meshes share. The callers differ in the nodes they pass and
    /// in numbersLayers, which gives each UV layer the number of its set instead of 0.
    /// </summary>
    private static void AddGeometry(FbxDocument document, FbxNode geometry, Mesh mesh, FbxNode model, FbxNode normals, bool numbersLayers)
    {
        // The triangles 0 1 2 and 2 1 3 are written as 0 1 -3 and 2 1 -4, because the complement
        // of n is -n - 1.
        document.AddObject(geometry)
            .With("Vertices", MakeFlatVector3Array(mesh.Positions)).With("PolygonVertexIndex", ConvertTriangles(mesh.Triangles));
        document.Connect(geometry.Id, model.Id);
        // Mapped by vertex and direct, entry i of the layer belongs to vertex i, so the normals
        // must be in the same order as the positions.
        ByVertex(geometry.Add(normals).With("Version", 102).With("Normals", MakeFlatVector3Array(mesh.Normals)));

        // Sets are numbered before the empty ones are dropped, so a mesh that has only second UVs
        // gets a layer named UVSet1, not UVSet0.
        foreach ((int set, Vector2[] uvs) in new[] { mesh.Uvs, mesh.SecondUvs }.Index().Where(set => set.Item.Length > 0))
        {
            FbxNode layer = geometry.Add(new FbxNode("LayerElementUV", numbersLayers ? set : 0));
            ByVertex(layer.With("Version", 101).With("Name", $"UVSet{set}")).With("UV", MakeFlatVector2Array(uvs));
        }

        static FbxNode ByVertex(FbxNode layer) =>
            layer.With("MappingInformationType", "ByVertex").With("ReferenceInformationType", "Direct");
    }

    /// <summary>Lists every slot that names the bone, also those without weight.</summary>
    private static FbxNode AddCluster(FbxDocument document, Mesh mesh, string name, int bone)
    {
        (int Vertex, float Share)[] moved =
        [
            .. from vertex in Enumerable.Range(0, mesh.Weights.Length)
               from slot in Enumerable.Range(0, SkinWeights.Slots)
               where mesh.Weights[vertex][slot].Bone == bone
               select (vertex, mesh.Weights[vertex][slot].Share),
        ];
        // Indexes and Weights come from the same list, so entry i of one belongs to entry i of the
        // other. A vertex that names the bone in two slots appears twice.
        return document.AddObject(new FbxNode("Deformer", document.NewId(), $"SubDeformer::Cluster {name} {bone}", "Cluster"))
            .With("Version", 100)
            .With("Indexes", Array.ConvertAll(moved, entry => entry.Vertex))
            .With("Weights", Array.ConvertAll(moved, entry => entry.Share))
            .With("TransformLink", ConvertMatrixToFbx(mesh.BindPoses[bone]));
    }
}
