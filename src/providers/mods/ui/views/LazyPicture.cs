namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.Rendering;

/// <summary>Fetches the picture of whichever mod a view shows now. An answer about an earlier one is dropped.</summary>
/// <param name="arrived">Gets nothing when there is no picture to be had.</param>
public sealed class LazyPicture(Action began, Action<Texture?> arrived)
{
    private (Mod? Mod, int Index) _wanted;

    public void Load(Mod mod, PictureSize size, int index = 0)
    {
        if (_wanted == (mod, index))
            return;

        _wanted = (mod, index);
        began();
        Fetch(mod, size, index).Unawaited();
    }

    public void Forget() => _wanted = default;

    private async Task Fetch(Mod mod, PictureSize size, int index)
    {
        ModResult<Texture> picture = await ModClient.Current.FetchPicture(mod, size, index);
        if (_wanted == (mod, index))
            arrived(picture.Value);
    }
}
