/*
 * Owns two framebuffers of the same size: one to draw into, with colour, depth and stencil and
 * perhaps several samples, and one with plain colour only. OpenGL cannot read pixels straight from
 * a multisampled framebuffer, so Read and CopyToWindow first merge the samples into the plain one.
 * Both leave other framebuffers bound than before, so whoever draws next has to bind its own.
 */
namespace Tarnwick.Desktop.Gpu;

using Tarnwick.Engine.Rendering;

/// <summary>An off-screen picture with depth and stencil, anti-aliased if it has several samples.</summary>
internal sealed unsafe class RenderTarget : IDisposable
{
    public const uint Window = 0;

    private readonly uint _framebuffer = Gl.NewFramebuffer();
    private readonly uint _resolved = Gl.NewFramebuffer();
    /// <summary>
    /// Every renderbuffer that Attach makes, kept so that Dispose can delete them.
    /// </summary>
    private readonly List<uint> _storage = [];

    public RenderTarget(int width, int height, int samples)
    {
        (Width, Height, Samples) = (width, height, samples);
        // One sample or fewer becomes 0, which means ordinary storage; 8 where the driver allows 4
        // becomes 4. The Samples property keeps the number asked for.
        samples = samples > 1 ? Math.Min(samples, Gl.Limit(Gl.MaxSamples)) : 0;
        Attach(_framebuffer, Gl.ColorAttachment, Gl.Rgba8, samples);
        Attach(_framebuffer, Gl.DepthStencilAttachment, Gl.Depth24Stencil8, samples);
        Attach(_resolved, Gl.ColorAttachment, Gl.Rgba8, 0);
    }

    public int Width { get; }

    public int Height { get; }

    public int Samples { get; }

    public uint Id => _framebuffer;

    /// <summary>
    /// Rows come in OpenGL's order, the bottom one first.
    /// </summary>
    public static Texture Read(uint framebuffer, int width, int height)
    {
        var picture = new Texture(width, height) { Repeats = false };
        Gl.BindFramebuffer(Gl.ReadFramebuffer, framebuffer);
        fixed (Pixel* pixels = picture.Pixels)
            Gl.ReadPixels(0, 0, width, height, Gl.Rgba, Gl.UnsignedByte, pixels);

        return picture;
    }

    public Texture Read()
    {
        Copy(_framebuffer, _resolved);
        return Read(_resolved, Width, Height);
    }

    // In two steps, as some drivers merge samples only into the very same pixel format.
    public void CopyToWindow()
    {
        Copy(_framebuffer, _resolved);
        Copy(_resolved, Window);
    }

    public void Dispose()
    {
        Gl.Delete(Gl.DeleteFramebuffers, _framebuffer);
        Gl.Delete(Gl.DeleteFramebuffers, _resolved);
        foreach (uint storage in _storage)
            Gl.Delete(Gl.DeleteRenderbuffers, storage);
    }

    /// <summary>
    /// Source and destination rectangles are equal, as OpenGL demands when samples are merged.
    /// Depth and stencil are not copied.
    /// </summary>
    private void Copy(uint from, uint to)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.ColorBit, Gl.Nearest);
    }

    /// <summary>
    /// Width and Height must be set before this is called, as the storage takes its size from them.
    /// </summary>
    private void Attach(uint framebuffer, int attachment, int format, int samples)
    {
        _storage.Add(Gl.NewRenderbuffer());
        Gl.BindRenderbuffer(Gl.Renderbuffer, _storage[^1]);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, format, Width, Height);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, _storage[^1]);
    }
}
