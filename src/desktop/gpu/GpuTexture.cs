namespace Tarnwick.Desktop.Gpu;

using Tarnwick.Engine.Rendering;

/// <summary>An image in GPU memory, with its smaller versions.</summary>
internal sealed unsafe class GpuTexture : IDisposable
{
    private const int SlantSamples = 8;

    public GpuTexture(Texture texture, bool isFine)
    {
        Gl.BindTexture(Gl.Texture2D, Id);
        fixed (Pixel* pixels = texture.Pixels)
            Gl.TexImage2D(Gl.Texture2D, 0, Gl.Rgba8, texture.Width, texture.Height, 0, Gl.Rgba, Gl.UnsignedByte, pixels);

        Gl.GenerateMipmap(Gl.Texture2D);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, texture.Repeats ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, texture.Repeats ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, texture.IsSmooth ? Gl.Linear : Gl.Nearest);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, isFine ? Gl.LinearBlendedMips : Gl.LinearNearestMip);

        // Only tiling textures are laid on the ground, where it shows. Mesa's software filter can take minutes over one horizon.
        if (isFine && !Gl.IsSoftware && texture.Repeats && texture.IsSmooth)
            Gl.TexParameteri(Gl.Texture2D, Gl.Anisotropy, SlantSamples);
    }

    public uint Id { get; } = Gl.NewTexture();

    public void Dispose() => Gl.Delete(Gl.DeleteTextures, Id);
}
