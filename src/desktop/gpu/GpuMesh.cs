namespace Tarnwick.Desktop.Gpu;

using System.Buffers;
using Tarnwick.Engine.Rendering;

/// <summary>Vertices, and perhaps indices, in GPU memory. The attribute numbers are those of surface.vert.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int FirstSkinAttribute = 4;
    private const int FirstInstanceAttribute = 6;
    private const int InstanceVectors = 5;

    private static readonly Pixel White = new(255, 255, 255);

    private readonly uint _layout = Gl.NewVertexArray();
    private readonly uint _vertices = Gl.NewBuffer();
    private readonly uint _skin = Gl.NewBuffer();
    private readonly uint _indices = Gl.NewBuffer();
    private readonly List<(int First, int Count)> _submeshes = [];

    public GpuMesh()
    {
        Gl.BindVertexArray(_layout);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        Describe(0, 3, Gl.Float, sizeof(DrawVertex), 0);
        Describe(1, 3, Gl.Float, sizeof(DrawVertex), sizeof(Vector3));
        Describe(2, 2, Gl.Float, sizeof(DrawVertex), sizeof(Vector3) * 2);
        Describe(3, 4, Gl.UnsignedByte, sizeof(DrawVertex), sizeof(DrawVertex) - sizeof(Pixel), isFraction: true);

        for (var attribute = FirstInstanceAttribute; attribute <= FirstInstanceAttribute + InstanceVectors; attribute++)
        {
            Gl.EnableVertexAttribArray(attribute);
            Gl.VertexAttribDivisor(attribute, 1);
        }
    }

    public GpuMesh(Mesh mesh) : this()
    {
        if (Array.Exists(mesh.Triangles, index => index < 0 || index >= mesh.VertexCount))
        {
            Log.Error($"Mesh '{mesh.AssetName}' is not drawn: its triangles use vertices that it does not have.");
            return;
        }

        UploadVertices(mesh);
        Gl.Upload<int>(Gl.IndexBuffer, _indices, mesh.Triangles, Gl.StaticDraw);
        foreach (var indices in mesh.Submeshes)
            _submeshes.Add((_submeshes.Count == 0 ? 0 : _submeshes[^1].First + _submeshes[^1].Count, indices.Length));

        if (!mesh.IsSkinned)
            return;

        Gl.Upload<SkinWeights>(Gl.ArrayBuffer, _skin, mesh.Weights, Gl.StaticDraw);
        Describe(FirstSkinAttribute, SkinWeights.Slots, Gl.UnsignedInt, sizeof(SkinWeights), 0);
        Describe(FirstSkinAttribute + 1, SkinWeights.Slots, Gl.Float, sizeof(SkinWeights), sizeof(int) * SkinWeights.Slots);
    }

    public void Stream(ReadOnlySpan<DrawVertex> vertices) => Gl.Upload(Gl.ArrayBuffer, _vertices, vertices);

    public void Draw(in DrawBatch batch, uint instances)
    {
        // OpenGL 3.3 cannot start a draw at a given instance, so the attributes are pointed at it instead.
        Gl.BindVertexArray(_layout);
        Gl.BindBuffer(Gl.ArrayBuffer, instances);
        for (var i = 0; i <= InstanceVectors; i++)
        {
            var offset = batch.FirstInstance * sizeof(DrawInstance) + i * sizeof(Vector4);
            Gl.VertexAttribPointer(FirstInstanceAttribute + i, i < InstanceVectors ? 4 : 1, Gl.Float, 0, sizeof(DrawInstance), offset);
        }

        if (batch.Mesh is null)
        {
            Gl.DrawVertices(batch.FirstQuadVertex, batch.QuadVertexCount, batch.InstanceCount);
        }
        else if (_submeshes.Count > Math.Max(batch.Submesh, 0))
        {
            var (first, count) = batch.Submesh == DrawBatch.WholeMesh
                ? (0, _submeshes[^1].First + _submeshes[^1].Count)
                : _submeshes[batch.Submesh];
            Gl.DrawIndices(first, count, batch.InstanceCount);
        }
    }

    public void Dispose()
    {
        Gl.Delete(Gl.DeleteVertexArrays, _layout);
        Gl.Delete(Gl.DeleteBuffers, _vertices);
        Gl.Delete(Gl.DeleteBuffers, _skin);
        Gl.Delete(Gl.DeleteBuffers, _indices);
    }

    private static void Describe(int attribute, int count, int type, int stride, int offset, bool isFraction = false)
    {
        Gl.EnableVertexAttribArray(attribute);
        Gl.VertexAttribPointer(attribute, count, type, isFraction ? (byte)1 : (byte)0, stride, offset);
    }

    private void UploadVertices(Mesh mesh)
    {
        if (mesh.Normals.Length != mesh.VertexCount)
        {
            mesh = mesh.Copy();
            mesh.ComputeNormals();
        }

        var vertices = ArrayPool<DrawVertex>.Shared.Rent(mesh.VertexCount);
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var color = i < mesh.Colors.Length ? Pixel.From(mesh.Colors[i]) : White;
            vertices[i] = new DrawVertex(mesh.Positions[i], mesh.Normals[i], i < mesh.Uvs.Length ? mesh.Uvs[i] : default, color);
        }

        Gl.Upload<DrawVertex>(Gl.ArrayBuffer, _vertices, vertices.AsSpan(0, mesh.VertexCount), Gl.StaticDraw);
        ArrayPool<DrawVertex>.Shared.Return(vertices);
    }
}
