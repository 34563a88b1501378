/*
 * Checks reading, writing, stripping and exporting of FBX documents. A document is a tree of named
 * nodes with typed properties, and both readers and both exporters produce that same tree, so the
 * tests look into it by node name. Some tests go through real files or bytes: text is read,
 * stripped, saved in binary and read again, and one binary file is put together by hand. The
 * exporters are judged by the geometry, bones and placements they store.
 */
namespace Tarnwick.Gameplay.Tests;

using System.IO.Compression;
using System.Text;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Fbx;

public sealed class FbxTests : IDisposable
{
    /// <summary>
    /// Holds the awkward cases: a header comment whose version differs from FBXVersion, a semicolon
    /// inside a quoted name, a number too big for an int, an exponent, arrays with and without line
    /// breaks, a bare T, and a Content value that runs over two lines.
    /// </summary>
    private const string TextFile = """
        ; FBX 7.4.0 project file
        FBXHeaderExtension:  { FBXVersion: 7300 }
        Objects:  {
            Geometry: 5000000000, "Geometry::Leaf; one", "Mesh" {
                Vertices: *3 { a: 0,-1.5,2e1 }
                PolygonVertexIndex: *3 {
                    a: 0,1,-3
                }
                Normals: *3 { a: 0,1,0 }
                Shading: T
            }
            Video: 7, "Video::Bark", "Clip" { Content: ,
                "AAAA", "BBBB" }
        }
        Properties70:  {
            P: "Lcl Scaling", "Lcl Scaling", "", "A",1,2,1.5
            P: "TimeSpanStop", "KTime", "Time", "",0
            P: "UpAxis", "int", "Integer", "",1
        }
        Connections:  { C: "OO",7,0 }
        """;

    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Binary files from version 7500 on use 64-bit offsets and counts in node headers, and older
    /// ones use 32-bit, so both layouts are tried.
    /// </summary>
    [Theory]
    [InlineData(7400)]
    [InlineData(7500)]
    public void EveryKindOfPropertyComesBackFromABinaryFile(int version)
    {
        object[] properties =
        [
            true, (short)-2, 3, 4L, 5f, 6d, "Model::Ünï", new byte[] { 7 },
            new[] { true }, new[] { -8 }, new[] { 9L }, new[] { 1.5f }, new[] { 2.5 },
        ];
        var document = new FbxDocument { Version = version };
        document.Add(new FbxNode("Outer")).Add(new FbxNode("Inner", properties)).With("Empty");

        FbxDocument read = FbxBinaryReader.Read(new MemoryStream(Bytes(document)));

        Assert.Equal(properties, read["Outer"]!["Inner"]!.Properties);
        Assert.NotNull(read["Outer"]!["Inner"]!["Empty"]);
    }

    [Fact]
    public void ACompressedArrayIsUnpacked()
    {
        using var packed = new MemoryStream();
        // The compressor must be disposed before the bytes are taken, because it writes its last
        // block then. ToArray still works on the MemoryStream this closes.
        using (var zip = new ZLibStream(packed, CompressionMode.Compress))
            zip.Write([1, 0, 0, 0, 2, 0, 0, 0]);
        // An array property is its type letter, element count, encoding (1 for zlib), packed
        // length and then the data.
        byte[] array = [(byte)'i', .. Number(2), .. Number(1), .. Number(packed.ToArray().Length), .. packed.ToArray()];
        byte[] header = [.. "Kaydara FBX Binary  \0\u001A\0"u8, .. Number(7400)];
        // The first number is where the node ends, counted from the start of the file. The 14
        // covers three 4-byte numbers, the name's length byte and the one-letter name.
        byte[] node = [.. Number(header.Length + 14 + array.Length), .. Number(1), .. Number(array.Length), 1, (byte)'A', .. array];

        // Thirteen zero bytes are an empty node header, which closes the top-level list.
        FbxDocument read = FbxBinaryReader.Read(new MemoryStream([.. header, .. node, .. new byte[13]]));

        Assert.Equal([1, 2], (int[])read["A"]!.Id);

        static byte[] Number(int value) => BitConverter.GetBytes(value);
    }

    [Fact]
    public void ATextFileIsReadStrippedAndWrittenBesideItselfInBinary()
    {
        string path = Path.Combine(_engine.DataFolder, "Tree.fbx");
        File.WriteAllText(path, TextFile);

        FbxUtility.StripTexturesAndSaveFile(FbxUtility.FromFile(path).Document, path);

        FbxDocument stripped = FbxUtility.FromFile(Path.Combine(_engine.DataFolder, "Tree Stripped.fbx")).Document;
        FbxNode leaf = stripped.Objects!["Geometry"]!;
        Assert.Equal(7300, stripped.Version);
        Assert.Equal([5000000000L, "Geometry::Leaf; one", "Mesh"], leaf.Properties);
        Assert.Equal([new[] { 0, -1.5, 20 }, new[] { 0, 1, -3 }, new[] { 0d, 1d, 0d }, true], leaf.Children.Select(child => child.Id));
        // The normals are written 0,1,0 with no decimal point, yet must arrive as doubles, while
        // PolygonVertexIndex stays whole.
        Assert.IsType<double[]>(leaf["Normals"]!.Id);
        // Values start after the first four columns of a row, and the declared type decides how
        // they are read: a scaling of 1 becomes a double, a KTime of 0 a long and an int stays an
        // int.
        Assert.Equal([1d, 2d, 1.5, 0L, 1], stripped["Properties70"]!.Children.SelectMany(row => row.Properties[4..]));
        Assert.Equal(["OO", 7L, 0L], stripped.Connections!["C"]!.Properties);
        Assert.Equal(7L, stripped.Objects["Video"]!.Id);
        // The two strings of Content are gone, and a single loadable image 16 pixels wide takes
        // their place.
        Assert.Equal(16, TextureUtility.Load((byte[])Assert.Single(stripped.Objects["Video"]!["Content"]!.Properties))!.Width);

        FbxUtility.Print(stripped);
        Assert.Equal(1, _engine.CountLines("  Properties (3): 7, \"Video::Bark\", \"Clip\";"));
    }

    [Fact]
    public void ADamagedFileIsReadOrRefusedButNeverBreaksTheReader()
    {
        byte[] text = Encoding.UTF8.GetBytes(TextFile);
        (byte[] File, Func<Stream, FbxDocument> Read)[] formats =
            [(text, FbxTextReader.Read), (Bytes(FbxTextReader.Read(new MemoryStream(text))), FbxBinaryReader.Read)];
        foreach ((byte[] file, Func<Stream, FbxDocument> read) in formats)
        {
            // Half a file leaves nodes open or data short, which must be refused rather than
            // returned as a smaller document.
            Assert.Throws<InvalidDataException>(() => read(new MemoryStream(file[..(file.Length / 2)])));
            for (int at = 0; at < file.Length; at++)
            {
                // One byte at a time is swapped for a random one. The result may still be
                // readable, so no exception is fine, but one other than InvalidDataException fails
                // the test and names the position.
                byte[] damaged = [.. file[..at], (byte)Chance.Range(0, 256), .. file[(at + 1)..]];
                Assert.True(Record.Exception(() => read(new MemoryStream(damaged))) is null or InvalidDataException, $"At byte {at}");
            }
        }
    }

    [Fact]
    public void ASkinGetsAClusterForEachBoneAndSharesItsBonesWithOtherSkins()
    {
        var root = new SceneObject("Root");
        Transform[] bones = [root.AddChild("Hip").Transform, root.AddChild("Knee").Transform];
        Mesh mesh = Triangle();
        (mesh.Weights, mesh.BindPoses) =
            ([SkinWeights.Rigid(0), SkinWeights.Blend(0, 1, 0.25f), SkinWeights.Rigid(1)], [Matrix4x4.Identity, Matrix4x4.Identity]);
        root.AddChild("Leg").Add(new SkinnedVisual { Mesh = mesh, Bones = bones });
        root.AddChild("Trousers").Add(new SkinnedVisual { Mesh = mesh, Bones = bones });

        Assert.True(FbxUtility.TryConvert(root, out FbxDocument? document));

        List<FbxNode> objects = document.Objects!.Children;
        FbxNode knee = objects.Single(node => node.Properties is [_, "SubDeformer::Cluster Leg 1", _]);
        // The knee is bone 1. Vertex 0 belongs wholly to the hip, vertex 1 gives the knee 0.25 and
        // vertex 2 gives it everything, so vertex 0 is left out.
        Assert.Equal([new[] { 1, 2 }, new[] { 0.25f, 1f }], [knee["Indexes"]!.Id, knee["Weights"]!.Id]);
        Assert.Equal(2, objects.Count(node => node.Properties is [_, "LimbNode"]));
        // The last corner of a polygon is stored as its bitwise complement, so 2 becomes -3.
        Assert.Equal([0, 1, -3], (int[])document.Objects["Geometry"]!["PolygonVertexIndex"]!.Id);
    }

    [Fact]
    public void AnExportedSceneIsTheMirrorImageAndStoresASharedMeshOnce()
    {
        var root = new SceneObject("Root");
        Mesh mesh = Triangle();
        Transform turned = root.AddChild("Turned", new Vector3(1f, 2f, 3f), Quaternion.FromAngles(20f, 50f, -70f))
            .Add(new MeshVisual { Mesh = mesh }).Transform;
        root.AddChild("Twin").Add(new MeshVisual { Mesh = mesh });

        List<FbxNode> objects = FbxSceneExporter.Export(root).Objects!.Children;

        double[] stored = (double[])objects.Single(node => node.Name == "Geometry")["Vertices"]!.Id;
        List<Vector3> placement = objects[1]["Properties70"]!.Children.ConvertAll(row => Vector([.. row.Properties[4..].Cast<double>()]));
        Vector3 angles = placement[1] * Maths.DegreesToRadians;
        // Row vectors are multiplied from the left, so this turns round X first, then Y, then Z.
        // The stored angles are in degrees, hence the conversion above.
        Matrix4x4 turn = Matrix4x4.CreateRotationX(angles.X) * Matrix4x4.CreateRotationY(angles.Y) * Matrix4x4.CreateRotationZ(angles.Z);
        Vector3 corner = Vector3.Transform(Vector(stored[6..]), turn) + placement[0];
        // Flipping X back must give the point the scene itself computes, which ties vertices,
        // rotation and position together.
        Assert.InRange(Vector3.Distance(corner with { X = -corner.X }, turned.PointToWorld(mesh.Positions[2])), 0f, 0.001f);

        static Vector3 Vector(double[] parts) => new((float)parts[0], (float)parts[1], (float)parts[2]);
    }

    [Fact]
    public void AnExportedSkinKeepsItsBonesAndItsSize()
    {
        var root = new SceneObject("Root");
        Transform knee = root.AddChild("Knee", Vector3.Right).Transform;
        Mesh mesh = Triangle();
        mesh.Weights = [.. mesh.Positions.Select(_ => SkinWeights.Rigid(0))];
        mesh.BindPoses = [Matrix4x4.CreateTranslation(-1f, 0f, 0f)];
        SkinnedVisual leg = root.AddChild("Leg").Add(new SkinnedVisual { Mesh = mesh, Bones = [knee] });
        root.Transform.LocalScale = Vector3.One * 2f;

        FbxNode objects = FbxSceneExporter.Export(root).Objects!;
        FbxNode withoutItsBone = FbxSceneExporter.Export(leg.SceneObject).Objects!;

        FbxNode cluster = objects.Children.Single(node => node.Properties is [_, _, "Cluster"]);
        Assert.Contains(objects.Children, node => node.Properties is [_, "Model::Knee", "LimbNode"]);
        Assert.Equal([new[] { 0, 1, 2 }, new[] { 1d, 1d, 1d }], [cluster["Indexes"]!.Id, cluster["Weights"]!.Id]);
        // Element 12 is the X translation. The bind pose's -1 is mirrored to 1, and the knee, at 1
        // under a root scaled by 2, is mirrored to -2.
        Assert.Equal((1d, -2d), (((double[])cluster["Transform"]!.Id)[12], ((double[])cluster["TransformLink"]!.Id)[12]));
        // The vertices keep the mesh's own size despite the root's scale, also when the leg is
        // exported without the object that holds its bone.
        Assert.All([objects, withoutItsBone], file => Assert.Equal([-1, 0.5, 2], ((double[])file["Geometry"]!["Vertices"]!.Id)[6..]));

        // Other programs crash on a bone that bends a skin twice.
        (leg.Bones, mesh.BindPoses) = ([knee, knee], [mesh.BindPoses[0], Matrix4x4.Identity]);
        Assert.DoesNotContain(FbxSceneExporter.Export(root).Objects!.Children, node => node.Properties is [_, _, "Cluster"]);
    }

    [Fact]
    public void AnExportThatCannotBeWrittenFails()
    {
        Task export = FbxUtility.FromSceneObject(new SceneObject("Root"), new MemoryStream([], writable: false));

        // The task is not awaited, so it must already have failed when it is returned: Exception
        // is null on a running task. It wraps the real error in an AggregateException.
        Assert.IsType<NotSupportedException>(export.Exception?.InnerException);
    }

    /// <summary>
    /// The third corner has three different non-zero coordinates, so a swapped or wrongly mirrored
    /// axis shows.
    /// </summary>
    private static Mesh Triangle() => new() { Positions = [Vector3.Zero, Vector3.Up, new Vector3(1f, 0.5f, 2f)], Triangles = [0, 1, 2] };

    private static byte[] Bytes(FbxDocument document)
    {
        using var file = new MemoryStream();
        FbxBinaryWriter.Write(document, file);
        return file.ToArray();
    }
}
