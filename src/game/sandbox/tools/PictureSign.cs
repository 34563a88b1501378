namespace CodeBase.Gameplay.Sandbox;

using Tarnwick.Engine.Rendering;

/// <summary>A square sign in the world that shows a picture.</summary>
public static class PictureSign
{
    /// <summary>The middle of a picture that is not square fills the sign. Without a picture the sign is hidden.</summary>
    public static void ShowPicture(this Visual sign, Texture? picture)
    {
        sign.IsEnabled = picture is not null;
        if (picture is null)
            return;

        (Material material, Vector2 size) = (sign.OwnMaterial(), new Vector2(picture.Width, picture.Height));
        (material.Texture, material.TextureScale) = (picture, new Vector2(MathF.Min(size.X, size.Y)) / size);
        material.TextureOffset = (Vector2.One - material.TextureScale) / 2f;
    }
}
