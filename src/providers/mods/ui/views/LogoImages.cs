namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Fits logos into the workshop's wide frames.</summary>
public static class LogoImages
{
    private const float LeastWideAspect = 1.3f;

    /// <summary>A wide picture fills the frame. A square one, such as a face, would lose too much that way and is shown whole.</summary>
    public static void ShowLogo(this Image image, Texture? logo)
    {
        image.Texture = logo;
        image.Fit = logo?.Width < logo?.Height * LeastWideAspect ? ImageFit.Contain : ImageFit.Cover;
    }
}
