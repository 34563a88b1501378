using Tarnwick.Engine.Rendering;

/// <summary>Gets pictures into a form that can be encoded.</summary>
public static class TextureEncodeUtil
{
    /// <summary>Nothing when the file is missing or is not a picture.</summary>
    public static Texture? LoadTextureFromPng(string filePath) => Texture.TryRead(filePath);

    /// <summary>A copy whose pixels are the caller's own.</summary>
    public static Texture MakeReadable(Texture source) => source.Copy();
}
