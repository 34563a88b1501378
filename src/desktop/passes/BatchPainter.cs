/*
 * Turns the batches of a draw list into OpenGL draws, as lit or plain surfaces, as shadows or as
 * flat silhouettes. Load must come first for each list, since it fills the instance, quad and bone
 * buffers that the draws read. Each draw then picks a shader by its features, sets the uniforms
 * and ends in Draw, which takes a cached mesh or, for a batch without one, the streamed quads.
 * Shadows and silhouettes leave the depth test as the caller set it.
 */
namespace Tarnwick.Desktop.Passes;

using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;

/// <summary>Makes the draw calls of a draw list.</summary>
internal sealed unsafe class BatchPainter(ShaderLibrary shaders, GpuCache<Mesh, GpuMesh> meshes, GpuCache<Texture, GpuTexture> textures)
{
    private const int VectorsPerMark = 3;

    /// <summary>Mesa compiles every skinned shader again for a bone buffer whose size is under 256 bytes, or a power of two.</summary>
    private const int SpareBoneBytes = 256 + 16;

    private readonly uint _layout = GpuMesh.NewLayout();
    private readonly uint _instances = Gl.NewBuffer();
    private readonly uint _bones = Gl.NewBuffer();
    private readonly uint _boneTexture = Gl.NewTexture();
    private readonly GpuMesh _quads = new();

    /// <summary>Sends the data that the list's batches refer to.</summary>
    public void Load(DrawList list)
    {
        Gl.Upload(Gl.ArrayBuffer, _instances, list.Instances);
        _quads.Stream(list.QuadVertices);
        if (list.Bones.IsEmpty)
            return;

        int bytes = list.Bones.Length * sizeof(Matrix4x4);
        Gl.BindBuffer(Gl.TextureBuffer, _bones);
        // Makes room without filling it; only the bones themselves are copied in below. A bone is
        // 64 bytes, so one bone makes 64 + 272 = 336. The size is always 16 more than a multiple
        // of 64, so it is never a power of two.
        Gl.BufferData(Gl.TextureBuffer, bytes + SpareBoneBytes, null, Gl.StreamDraw);
        fixed (Matrix4x4* first = list.Bones)
            Gl.BufferSubData(Gl.TextureBuffer, 0, bytes, first);

        Gl.ActiveTexture(Gl.Texture0 + ShaderLibrary.BoneUnit);
        Gl.BindTexture(Gl.TextureBuffer, _boneTexture);
        Gl.TexBuffer(Gl.TextureBuffer, Gl.Rgba32F, _bones);
        // DrawSurface binds its texture to whichever unit is active, and counts on that being the
        // first.
        Gl.ActiveTexture(Gl.Texture0);
    }

    public void DrawSurface(in DrawBatch batch, ShaderFeatures lighting)
    {
        Material material = batch.Material;
        ShaderProgram program = shaders.Use(FeaturesOf(batch, lighting));
        SetMaterial(program, material, batch.IsSeeThrough, batch.Softness);
        if (batch.Paint is { } paint)
            SetPaint(program, paint);

        // Without a texture, whatever was bound before stays bound. FeaturesOf then asks for no
        // mapping.
        if (material.Texture is { } texture)
            Gl.BindTexture(Gl.Texture2D, textures.Get(texture).Id);

        CullBackFaces(batch);
        Gl.Switch(Gl.DepthTest, !material.DrawsOnTop);
        Draw(batch);
    }

    public void DrawShadow(in DrawBatch batch)
    {
        CullBackFaces(batch);
        DrawSilhouette(batch);
    }

    /// <summary>Draws a batch in one flat colour, shifted by the nudge: x and y in clip space, z in metres towards the eye.</summary>
    public void DrawSilhouette(in DrawBatch batch, Color color = default, Vector3 nudge = default)
    {
        // Color and nudge are set on each call, even to zero, so that a shadow does not take over
        // the shift of an outline drawn before it.
        ShaderProgram program = shaders.Use(ShaderFeatures.Silhouette | (batch.IsSkinned ? ShaderFeatures.Skinned : ShaderFeatures.None));
        program.Set("color", color.ToVector());
        program.Set("nudge", new Vector4(nudge, 0f));
        Draw(batch);
    }

    private static void CullBackFaces(in DrawBatch batch)
    {
        // Batches without a mesh are quads, which are drawn from both sides. Mirroring reverses
        // the order of a triangle's corners, so the winding that counts as the front changes with
        // it.
        Gl.Switch(Gl.Culling, !batch.Material.IsTwoSided && batch.Mesh is not null);
        Gl.FrontFace(batch.IsMirrored ? Gl.CounterClockwise : Gl.Clockwise);
    }

    private static ShaderFeatures FeaturesOf(in DrawBatch batch, ShaderFeatures lighting)
    {
        // Softened is taken out here and comes back below only for see-through quads. With Fine
        // and Softened in the lighting, a lit mesh keeps Fine alone, and a lit see-through quad
        // gets Softened alone.
        ShaderFeatures features = batch.Material.IsLit ? lighting & ~ShaderFeatures.Softened : ShaderFeatures.None;
        if (batch.IsSkinned)
            features |= ShaderFeatures.Skinned;

        if (batch.Paint is not null)
            features |= ShaderFeatures.Painted;

        if (batch.Paint?.CollapsePoint is not null)
            features |= ShaderFeatures.Collapsing;

        // Smoke piles up many layers deep, where fine shading costs the most and shows the least.
        if (batch is { Mesh: null, IsSeeThrough: true })
            features = (features & ~ShaderFeatures.Fine) | (lighting & ShaderFeatures.Softened);

        // The first match wins, so the mapping of a material without a texture does not matter.
        return features | batch.Material switch
        {
            { Texture: null } => ShaderFeatures.None,
            { Mapping: TextureMapping.World } => ShaderFeatures.WorldMapped,
            { Mapping: TextureMapping.Object } => ShaderFeatures.ObjectMapped,
            _ => ShaderFeatures.UvMapped,
        };
    }

    private static void SetMaterial(ShaderProgram program, Material material, bool isSeeThrough, float softness)
    {
        (bool isTint, bool isDentMask) = (material.VertexColors == VertexColorUse.Tint, material.VertexColors == VertexColorUse.DentMask);
        bool isAdditive = material.Blending == Blending.Additive;
        program.Set("color", material.Color.ToVector());
        program.Set("emission", ViewUniforms.Linear(material.Emission));
        program.Set("tiling", new Vector4(material.TextureScale, material.TextureOffset.X, material.TextureOffset.Y));
        program.Set("finish", new Vector4(material.Gloss, material.Metal, Flag(isTint), Flag(isDentMask)));
        program.Set("blending", new Vector4(Flag(!isSeeThrough), Flag(isAdditive), Flag(material.IsTwoSided), softness));

        static float Flag(bool isSet) => isSet ? 1f : 0f;
    }

    private static void SetPaint(ShaderProgram program, SurfacePaint paint)
    {
        // Three vectors for each mark, so two marks take six. The shader must unpack them in the
        // order in which the loop writes them.
        Span<Vector4> packed = stackalloc Vector4[paint.Marks.Length * VectorsPerMark];
        int next = 0;
        foreach (PaintMark mark in paint.Marks)
        {
            // A radius of 0 goes out as 0.00001, so the shader never gets one of zero or less.
            packed[next++] = new Vector4(mark.Center, Math.Max(mark.Radius, 1e-5f));
            packed[next++] = mark.Color.ToVector();
            packed[next++] = new Vector4(mark.Stroke, (int)mark.Shape);
        }

        program.Set("paintFill", paint.Fill.ToVector());
        program.Set("paintMarks", packed);
        program.Set("paintCount", paint.Marks.Length);
        // Left alone when there is no point, in which case FeaturesOf leaves out Collapsing too.
        if (paint.CollapsePoint is { } point)
            program.Set("collapsePoint", new Vector4(point, 1f));
    }

    private void Draw(in DrawBatch batch) => (batch.Mesh is null ? _quads : meshes.Get(batch.Mesh)).Draw(batch, _layout, _instances);
}
