/*
 * Copies the depth and stencil of a framebuffer into a texture of its own, bound to the unit set
 * aside for depth. The texture is made anew only when the size changes.
 */
namespace Tarnwick.Desktop.Passes;

using Tarnwick.Desktop.Gpu;

/// <summary>The depth of the solid things in a picture, as a texture, so that smoke and fire can fade out where they meet them.</summary>
internal sealed unsafe class DepthCopy
{
    private readonly uint _framebuffer = Gl.NewFramebuffer();
    private readonly uint _texture = Gl.NewTexture();
    private (int Width, int Height) _size;

    /// <summary>
    /// A single pixel, so that there is a complete texture on the unit before the first copy.
    /// </summary>
    public DepthCopy() => Resize(1, 1);

    /// <summary>Leaves the source bound.</summary>
    public void TakeFrom(uint source, int width, int height)
    {
        if (_size != (width, height))
            Resize(width, height);

        Gl.BindFramebuffer(Gl.ReadFramebuffer, source);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, _framebuffer);
        // OpenGL allows a depth copy only with nearest filtering and between equal formats, so the
        // source must be Depth24Stencil8 too.
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, Gl.DepthBit | Gl.StencilBit, Gl.Nearest);
        Gl.BindFramebuffer(Gl.Framebuffer, source);
    }

    private void Resize(int width, int height)
    {
        _size = (width, height);
        Gl.ActiveTexture(Gl.Texture0 + ShaderLibrary.DepthUnit);
        Gl.BindTexture(Gl.Texture2D, _texture);
        Gl.TexImage2D(Gl.Texture2D, 0, Gl.Depth24Stencil8, width, height, 0, Gl.DepthStencil, Gl.Packed24And8, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Nearest);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Nearest);
        Gl.ActiveTexture(Gl.Texture0);

        Gl.BindFramebuffer(Gl.Framebuffer, _framebuffer);
        Gl.FramebufferTexture(Gl.Framebuffer, Gl.DepthStencilAttachment, _texture, 0);
        // There is no colour attachment, so drawing and reading colour are both turned off.
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
        Gl.BindFramebuffer(Gl.Framebuffer, RenderTarget.Window);
    }
}
