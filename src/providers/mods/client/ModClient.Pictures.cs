namespace Tarnwick.Providers.Mods;

using Tarnwick.Engine.Rendering;

// Logos and gallery pictures, each fetched once.
public sealed partial class ModClient
{
    private readonly Dictionary<(long Mod, int Index, PictureSize Size), Texture> _pictures = [];

    /// <summary>Picture 0 is the logo. A picture keeps its shape, and is never enlarged.</summary>
    public async Task<ModResult<Texture>> FetchPicture(Mod mod, PictureSize size, int index = 0)
    {
        if (_pictures.TryGetValue((mod.Id, index, size), out Texture? known))
            return known;

        ModResult<Texture> reply = await Ask(() => server.FetchPicture(mod.Id, index, size));
        return reply.Select(picture => _pictures[(mod.Id, index, size)] = Narrowed(picture, (int)size));
    }

    private static Texture Narrowed(Texture picture, int width) =>
        picture.Width <= width ? picture : picture.Resized(width, Math.Max(1, picture.Height * width / picture.Width));
}

/// <summary>The values are widths in pixels.</summary>
public enum PictureSize
{
    Small = 320,
    Medium = 640,
    Large = 1280,
}
