/*
 * Decodes image bytes into textures and makes resized copies of them. Auto-shrinking halves square
 * power-of-two pictures until they fit a maximum, and the logo methods scale a picture into a
 * minimum and maximum size. Both go through CopyTextureWithBlit, which carries the asset name
 * over. When no change is needed they can hand back the source itself, so callers must check
 * whether they hold a second texture before disposing of either.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Decodes pictures, and brings them to the sizes that faces and mod logos must have.</summary>
public static class TextureUtility
{
    public const int AutoShrinkDefaultMaxSize = 1024;

    public static readonly (int Width, int Height) ModioLogoMinSize = (512, 288);
    public static readonly (int Width, int Height) ModioLogoMaxSize = (1024, 1024);

    private const int SmallestShrinkSize = 4;

    /// <summary>Decodes a PNG or a JPEG; gives nothing for anything else.</summary>
    public static Texture? Load(byte[] bytes, string name = "")
    {
        if (Texture.TryDecode(bytes, out Texture? texture, out _))
            texture.AssetName = name;
        return texture;
    }

    /// <summary>
    /// Judges by the extension alone, in lower case; the file is not opened.
    /// </summary>
    public static bool IsSupportedFormat(string filePath) => Path.GetExtension(filePath) is ".png" or ".jpg" or ".jpeg";

    public static Texture CopyTextureWithBlit(Texture source) => CopyTextureWithBlit(source, source.Width, source.Height);

    public static Texture CopyTextureWithBlit(Texture source, int width, int height)
    {
        Texture copy = source.Resized(width, height);
        copy.AssetName = source.AssetName;
        return copy;
    }

    /// <summary>Always square. Only a square picture whose side is a power of two is made smaller.</summary>
    public static (int Width, int Height) MakeAutoShrinkResultSize(Texture source, int maxSize = AutoShrinkDefaultMaxSize)
    {
        int side = source.Width;
        // With a maximum of 1024, a side of 4096 goes to 2048 and then 1024. A side of 3000 is no
        // power of two and stays. However small the maximum, halving stops at 4.
        while (source.Width == source.Height && int.IsPow2(side) && side > Math.Max(maxSize, SmallestShrinkSize))
            side /= 2;
        return (side, side);
    }

    /// <summary>
    /// Comparing widths is enough, because the result differs from the source's width only when a
    /// square picture was halved.
    /// </summary>
    public static bool ShouldAutoShrink(Texture source, int maxSize = AutoShrinkDefaultMaxSize) =>
        MakeAutoShrinkResultSize(source, maxSize).Width != source.Width;

    public static AutoShrinkCopyResult AutoShrinkCopy(Texture source, int maxSize = AutoShrinkDefaultMaxSize, bool forceNewTexture = false)
    {
        // Returns the source itself, marked as not new. Forcing skips this and gives a separate
        // copy even at an unchanged size.
        if (!forceNewTexture && !ShouldAutoShrink(source, maxSize))
            return new AutoShrinkCopyResult(false, source);

        (int width, int height) = MakeAutoShrinkResultSize(source, maxSize);
        return new AutoShrinkCopyResult(true, CopyTextureWithBlit(source, width, height));
    }

    /// <summary>
    /// The limits themselves are allowed: 512 by 288 and 1024 by 1024 both pass.
    /// </summary>
    public static bool ShouldResizeLogoForModio(Texture source) =>
        source.Width < ModioLogoMinSize.Width || source.Width > ModioLogoMaxSize.Width
        || source.Height < ModioLogoMinSize.Height || source.Height > ModioLogoMaxSize.Height;

    public static bool GetOrResizeLogoForModio(Texture source, out Texture result)
    {
        result = ResizeLogoForModio(source);
        // True exactly when the result is a new texture, since a source within the limits comes
        // back unchanged from the resize.
        return ShouldResizeLogoForModio(source);
    }

    /// <summary>Keeps the picture's proportions as far as the limits allow.</summary>
    public static Texture ResizeLogoForModio(Texture source)
    {
        var size = new Vector2(source.Width, source.Height);
        size *= MathF.Min(1f, MathF.Min(ModioLogoMaxSize.Width / size.X, ModioLogoMaxSize.Height / size.Y));
        // Growing comes after shrinking, so it can push the longer side past the maximum again. A
        // 4000 by 400 picture shrinks to 1024 by 102.4, grows to 2880 by 288, and the clamp below
        // cuts it to 1024 by 288, giving up its proportions.
        size *= MathF.Max(1f, MathF.Max(ModioLogoMinSize.Width / size.X, ModioLogoMinSize.Height / size.Y));
        int width = Math.Clamp(size.X.ToInt(), ModioLogoMinSize.Width, ModioLogoMaxSize.Width);
        int height = Math.Clamp(size.Y.ToInt(), ModioLogoMinSize.Height, ModioLogoMaxSize.Height);
        if (width == source.Width && height == source.Height)
            return source;

        Texture logo = CopyTextureWithBlit(source, width, height);
        // The copy already bears the source's name, so this only adds the ending.
        logo.AssetName += "_ModioLogo";
        return logo;
    }

    public readonly record struct AutoShrinkCopyResult(bool IsNewTexture, Texture Texture);
}
