namespace Tarnwick.Providers.Web;

/// <summary>A page over the game, with a toolbar.</summary>
public interface IPageView
{
    event Action<ProviderError>? LoadFailed;

    /// <summary>In pixels from the top left of the screen.</summary>
    Rect Frame { get; set; }

    /// <summary>Asked when the player wants to close the view. Without it the view just closes.</summary>
    Func<bool>? MayClose { get; set; }

    void Load(string url);

    void Show();
}
