/*
 * Shows a mod's logo through one LazyPicture whose two callbacks both end in Display, first for
 * the loading state and then for the texture. Show either loads a mod or, for null, forgets the
 * picture and clears the view.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Shows a mod's logo once it has arrived.</summary>
public sealed class CustomModPropertyLogo : IModProperty
{
    [Authored] internal Image? _image;
    [Authored] internal PictureSize _resolution = PictureSize.Medium;
    [Authored] internal SceneObject? _loadingActive;
    [Authored] internal SceneObject? _loadedActive;

    private LazyPicture? _lazyImage;

    public void Show(Mod? mod)
    {
        // Made on the first call and then reused, so Forget reaches the same loader that an
        // earlier Load used.
        _lazyImage ??= new LazyPicture(() => Display(null, isLoading: true), logo => Display(logo, isLoading: false));
        if (mod is not null)
        {
            _lazyImage.Load(mod, _resolution);
            return;
        }

        _lazyImage.Forget();
        // Turns off both the loading and the loaded object.
        Display(null, isLoading: false);
    }

    private void Display(Texture? logo, bool isLoading)
    {
        _image?.ShowLogo(logo);
        _loadingActive?.SetActive(isLoading);
        _loadedActive?.SetActive(logo is not null);
    }
}
