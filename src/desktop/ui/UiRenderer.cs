namespace Tarnwick.Desktop.UI;

using Tarnwick.Desktop.Gpu;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Draws the canvases over the finished scene: one vertex upload a frame, and one call for each batch.</summary>
internal sealed unsafe class UiRenderer
{
    private const int AtlasUnit = 1;
    private const int PictureUnit = 0;
    private const int FloatsPerAttribute = 4;

    private readonly UiPainter _painter = new();
    private readonly ShaderProgram _shader = new("ui", []);
    private readonly uint _layout = Gl.NewVertexArray();
    private readonly uint _vertices = Gl.NewBuffer();
    private readonly uint _atlas = Gl.NewTexture();
    private readonly Func<Texture, uint> _textureId;

    public UiRenderer(Func<Texture, uint> textureId)
    {
        _textureId = textureId;

        Gl.BindTexture(Gl.Texture2D, _atlas);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.R8, MaskAtlas.Size, MaskAtlas.Size, 0, Gl.Red, Gl.UnsignedByte, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);

        // The shader reads a vertex as four vectors of four floats.
        const int AttributeBytes = FloatsPerAttribute * sizeof(float);
        Gl.BindVertexArray(_layout);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        for (int attribute = 0; attribute < sizeof(UiVertex) / AttributeBytes; attribute++)
        {
            Gl.EnableVertexAttribArray(attribute);
            Gl.VertexAttribPointer(attribute, FloatsPerAttribute, Gl.Float, 0, sizeof(UiVertex), attribute * AttributeBytes);
        }

        Gl.BindVertexArray(0);
    }

    /// <param name="rehearses">Also has the shader made ready for every kind of picture.</param>
    public void Draw(int width, int height, bool rehearses)
    {
        // Painting comes first, as a picture made on demand may itself need the graphics card.
        _painter.PaintFrame();
        if (_painter.Batches.IsEmpty)
            return;

        UploadAtlas();
        _shader.Use();
        _shader.Set("screen", new Vector4(width, height, 0f, 0f));
        _shader.Set("atlas", AtlasUnit);
        _shader.Set("picture", PictureUnit);
        Gl.BindVertexArray(_layout);
        Gl.Upload(Gl.ArrayBuffer, _vertices, _painter.Vertices);

        // A mirrored rectangle winds the other way.
        Gl.Disable(Gl.Culling);
        Gl.Enable(Gl.ScissorTest);
        foreach (UiBatch batch in _painter.Batches)
            Draw(batch);

        if (rehearses)
            DrawEveryKindUnseen(_painter.Batches[0]);

        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.Culling);
        Gl.BindVertexArray(0);
        Gl.UseProgram(0);
    }

    /// <summary>Mesa compiles the shader again by whether a picture repeats, and by which of its sides are powers of two.</summary>
    private void DrawEveryKindUnseen(UiBatch batch)
    {
        Texture[] kinds = [new(4, 4), new(4, 4) { Repeats = false }, new(4, 3) { Repeats = false }, new(3, 3) { Repeats = false }];
        foreach (Texture picture in kinds)
            Draw(batch with { Picture = picture, Clip = default });
    }

    private void UploadAtlas()
    {
        Gl.ActiveTexture(Gl.Texture0 + AtlasUnit);
        Gl.BindTexture(Gl.Texture2D, _atlas);
        if (_painter.Atlas.TakeChangedRows() is (var first, > 0 and var count))
        {
            fixed (byte* rows = &_painter.Atlas.Pixels[first * MaskAtlas.Size])
                Gl.TexSubImage2D(Gl.Texture2D, 0, 0, first, MaskAtlas.Size, count, Gl.Red, Gl.UnsignedByte, rows);
        }

        Gl.ActiveTexture(Gl.Texture0 + PictureUnit);
    }

    private void Draw(UiBatch batch)
    {
        Gl.BindTexture(Gl.Texture2D, batch.Picture is null ? _atlas : _textureId(batch.Picture));

        var corner = Vector2.Round(batch.Clip.Min);
        Vector2 size = Vector2.Round(batch.Clip.Max) - corner;
        Gl.Scissor((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
        Gl.DrawVertices(batch.FirstVertex, batch.VertexCount);
    }
}
