/*
 * Keeps one mesh in three OpenGL buffers, for vertices, skin weights and indices. One constructor
 * uploads a mesh once; the other leaves the buffers empty for Stream, whose vertices are drawn as
 * quads. No object has a vertex array of its own: Draw takes the shared one from NewLayout and
 * points its attributes at these buffers and at the caller's instance buffer before it draws. The
 * order matters, since each pointer call records whichever array buffer is bound at that moment.
 */
namespace Tarnwick.Desktop.Gpu;

using System.Buffers;
using Tarnwick.Engine.Rendering;

/// <summary>Vertices, and perhaps indices, in GPU memory. The attribute numbers are those of surface.vert.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>
    /// Attributes 0 to 3 come from the vertex, 4 and 5 from the skin, 6 to 10 are the instance's
    /// vectors, and 11 is one float after them.
    /// </summary>
    private const int FirstSkinAttribute = 4;
    private const int FirstInstanceAttribute = 6;
    private const int InstanceVectors = 5;

    private readonly uint _vertices = Gl.NewBuffer();
    private readonly uint _skin = Gl.NewBuffer();
    private readonly uint _indices = Gl.NewBuffer();
    private readonly List<(int First, int Count)> _submeshes = [];
    /// <summary>
    /// Stays false for streamed and rejected meshes, whose skin buffer is never filled.
    /// </summary>
    private readonly bool _isSkinned;

    /// <summary>An empty one, to <see cref="Stream"/> into.</summary>
    public GpuMesh()
    {
    }

    public GpuMesh(Mesh mesh)
    {
        // An index outside the vertices would make the GPU read past the buffer. Returning here
        // leaves _submeshes empty, which makes Draw skip the mesh, but the three buffers exist
        // already and still need Dispose.
        if (mesh.Submeshes.Any(indices => Array.Exists(indices, index => index < 0 || index >= mesh.VertexCount)))
        {
            Log.Error($"Mesh '{mesh.AssetName}' is not drawn: its triangles use vertices that it does not have.");
            return;
        }

        UploadVertices(mesh);
        UploadIndices(mesh.Submeshes);
        _isSkinned = mesh.IsSkinned;
        if (_isSkinned)
            Gl.Upload<SkinWeights>(Gl.ArrayBuffer, _skin, mesh.Weights, Gl.StaticDraw);
    }

    /// <summary>
    /// The vertex array through which all meshes are drawn. Mesa rearranges one after its first few draws, and compiles each shader
    /// for both arrangements: with an array for each mesh, a newcomer would stall on shaders that have long been in use.
    /// </summary>
    public static uint NewLayout()
    {
        uint layout = Gl.NewVertexArray();
        Gl.BindVertexArray(layout);
        // The bound is inclusive, to take in the lone float at 6 + 5 = 11. Divisor 0 advances an
        // attribute with each vertex, divisor 1 with each instance.
        for (int attribute = 0; attribute <= FirstInstanceAttribute + InstanceVectors; attribute++)
        {
            Gl.EnableVertexAttribArray(attribute);
            Gl.VertexAttribDivisor(attribute, attribute < FirstInstanceAttribute ? 0 : 1);
        }

        return layout;
    }

    public void Stream(ReadOnlySpan<DrawVertex> vertices) => Gl.Upload(Gl.ArrayBuffer, _vertices, vertices);

    public void Draw(in DrawBatch batch, uint layout, uint instances)
    {
        // This has to come first, as the index buffer and all attribute pointers set below are
        // stored in the bound vertex array.
        Gl.BindVertexArray(layout);
        PointAtVertices();
        PointAtSkin();

        // OpenGL 3.3 cannot start a draw at a given instance, so the attributes are pointed at it instead.
        Gl.BindBuffer(Gl.ArrayBuffer, instances);
        for (int i = 0; i <= InstanceVectors; i++)
        {
            // For i = 2 this is 32 bytes into the first instance of the batch. The last step, i =
            // 5, reads a single float at byte 80, behind the five vectors.
            int offset = batch.FirstInstance * sizeof(DrawInstance) + i * sizeof(Vector4);
            Gl.VertexAttribPointer(FirstInstanceAttribute + i, i < InstanceVectors ? 4 : 1, Gl.Float, 0, sizeof(DrawInstance), offset);
        }

        // A batch without a mesh draws a range of the streamed vertices. Otherwise a submesh
        // number beyond the list draws nothing, and WholeMesh draws from index 0 to the end of the
        // last submesh in one call.
        if (batch.Mesh is null)
        {
            Gl.DrawVertices(batch.FirstQuadVertex, batch.QuadVertexCount, batch.InstanceCount);
        }
        else if (_submeshes.Count > Math.Max(batch.Submesh, 0))
        {
            (int first, int count) = batch.Submesh == DrawBatch.WholeMesh
                ? (0, _submeshes[^1].First + _submeshes[^1].Count)
                : _submeshes[batch.Submesh];
            Gl.DrawIndices(first, count, batch.InstanceCount);
        }
    }

    /// <summary>
    /// The layout and the instance buffer belong to the caller and are left alone.
    /// </summary>
    public void Dispose()
    {
        Gl.Delete(Gl.DeleteBuffers, _vertices);
        Gl.Delete(Gl.DeleteBuffers, _skin);
        Gl.Delete(Gl.DeleteBuffers, _indices);
    }

    private static void Describe(int attribute, int count, int type, int stride, int offset, bool isFraction = false) =>
        Gl.VertexAttribPointer(attribute, count, type, isFraction ? (byte)1 : (byte)0, stride, offset);

    private void PointAtVertices()
    {
        Gl.BindBuffer(Gl.IndexBuffer, _indices);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        Describe(0, 3, Gl.Float, sizeof(DrawVertex), 0);
        Describe(1, 3, Gl.Float, sizeof(DrawVertex), sizeof(Vector3));
        Describe(2, 2, Gl.Float, sizeof(DrawVertex), sizeof(Vector3) * 2);
        // The colour takes the last bytes of the vertex, so its offset is counted back from the
        // end. As a fraction, byte 255 reaches the shader as 1.0.
        Describe(3, 4, Gl.UnsignedByte, sizeof(DrawVertex), sizeof(DrawVertex) - sizeof(Pixel), isFraction: true);
    }

    private void PointAtSkin()
    {
        // The layout still has the state that the previously drawn mesh left in it, so both
        // attributes are switched each time, on or off. Left on for an unskinned mesh, they would
        // read another mesh's weights.
        delegate* unmanaged<int, void> turn = _isSkinned ? Gl.EnableVertexAttribArray : Gl.DisableVertexAttribArray;
        turn(FirstSkinAttribute);
        turn(FirstSkinAttribute + 1);
        if (!_isSkinned)
            return;

        Gl.BindBuffer(Gl.ArrayBuffer, _skin);
        // The integers arrive in the shader as floats, 7 as 7.0, because this kind of pointer
        // converts them.
        Describe(FirstSkinAttribute, SkinWeights.Slots, Gl.UnsignedInt, sizeof(SkinWeights), 0);
        Describe(FirstSkinAttribute + 1, SkinWeights.Slots, Gl.Float, sizeof(SkinWeights), sizeof(int) * SkinWeights.Slots);
    }

    private void UploadIndices(IReadOnlyList<int[]> submeshes)
    {
        // Filled through the array target, because binding to the index target would change
        // whichever vertex array is bound.
        Gl.BindBuffer(Gl.ArrayBuffer, _indices);
        // Passing null only reserves room for all submeshes; the loop then fills it piece by
        // piece.
        Gl.BufferData(Gl.ArrayBuffer, submeshes.Sum(indices => indices.Length) * sizeof(int), null, Gl.StaticDraw);
        int next = 0;
        foreach (int[] indices in submeshes)
        {
            fixed (int* first = indices)
                Gl.BufferSubData(Gl.ArrayBuffer, next * sizeof(int), indices.Length * sizeof(int), first);

            // Submeshes lie end to end: with 6 and 9 indices they become (0, 6) and (6, 9), so the
            // whole mesh is 0 to 15. Draw relies on there being no gaps.
            _submeshes.Add((next, indices.Length));
            next += indices.Length;
        }
    }

    private void UploadVertices(Mesh mesh)
    {
        // Normals that do not match the vertices one for one are computed anew, on a copy, so that
        // drawing does not alter the caller's mesh.
        if (mesh.Normals.Length != mesh.VertexCount)
        {
            mesh = mesh.Copy();
            mesh.ComputeNormals();
        }

        // The pool may hand out a longer array with old contents, so each used element is written
        // in full and only the first VertexCount are uploaded.
        DrawVertex[] vertices = ArrayPool<DrawVertex>.Shared.Rent(mesh.VertexCount);
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            Pixel color = i < mesh.Colors.Length ? mesh.Colors[i] : Pixel.White;
            vertices[i] = new DrawVertex(mesh.Positions[i], mesh.Normals[i], i < mesh.Uvs.Length ? mesh.Uvs[i] : default, color);
        }

        Gl.Upload<DrawVertex>(Gl.ArrayBuffer, _vertices, vertices.AsSpan(0, mesh.VertexCount), Gl.StaticDraw);
        ArrayPool<DrawVertex>.Shared.Return(vertices);
    }
}
