/*
 * Loads a mod's pictures one after another, with the first shown large and each one that arrives
 * added to the row. Clicking a choice puts its thumbnail's texture in the large frame. Every load
 * takes a new number from _request, which tells it after each wait whether it is still the current
 * one.
 */
namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>A mod's pictures: one large, and a row of small ones to choose from.</summary>
public sealed class ModGallery : Component
{
    [Authored] internal Image _picture = null!;
    [Authored] internal SceneObject _loading = null!;
    [Authored] internal List<Image> _thumbnails = [];

    /// <summary>One for each thumbnail, which lies inside it.</summary>
    [Authored] internal List<Toggle> _choices = [];

    private int _request;

    /// <summary>Raised with the whole seconds that the first picture took.</summary>
    public event Action<int>? Loaded;

    public void Show(Mod mod) => Load(mod).Unawaited();

    protected override void WhenCreated()
    {
        foreach ((Toggle choice, Image thumbnail) in _choices.Zip(_thumbnails))
            choice.Clicked += _ => _picture.ShowLogo(thumbnail.Texture);
    }

    private async Task Load(Mod mod)
    {
        (int request, float began) = (++_request, Clock.RealTime);
        _picture.Texture = null;
        _loading.SetActive(true);
        foreach ((int index, Toggle choice) in _choices.Index())
        {
            choice.SceneObject.SetActive(false);
            choice.SetQuietly(index == 0);
        }

        for (int index = 0; index < _choices.Count; index++)
        {
            Texture? picture = (await ModClient.Current.FetchPicture(mod, PictureSize.Large, index)).Value;
            // If a second mod is shown while request 1 waits, _request becomes 2 and the first
            // load stops here before it touches the new mod's pictures.
            if (request != _request || !this.IsAlive())
                return;

            if (index == 0)
                ShowFirst(picture, Clock.RealTime - began);

            // The first missing picture ends the row: with only 0 and 1 present, index 2 gives
            // null and later choices stay hidden.
            if (picture is null)
                return;

            _thumbnails[index].ShowLogo(picture);
            _choices[index].SceneObject.SetActive(true);
        }
    }

    private void ShowFirst(Texture? picture, float seconds)
    {
        _loading.SetActive(false);
        _picture.ShowLogo(picture);
        // The cast drops the fraction, so 2.9 seconds is raised as 2.
        if (picture is not null)
            Loaded?.Invoke((int)seconds);
    }
}
