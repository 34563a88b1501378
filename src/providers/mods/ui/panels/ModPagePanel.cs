namespace Tarnwick.Providers.Mods.UI;

/// <summary>One mod's own page.</summary>
public sealed class ModPagePanel : ModPanel
{
    [Authored] internal ModView _view = null!;
    [Authored] internal ModGallery _gallery = null!;

    public void Open(Mod mod)
    {
        _view.Show(mod);
        _gallery.Show(mod);
        Open();

        // What a search knew of it may be old, and lack the sizes.
        ModClient.Current.Fetch(mod.Id).Unawaited();
    }
}
