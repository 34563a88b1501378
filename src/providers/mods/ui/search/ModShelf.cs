namespace Tarnwick.Providers.Mods.UI;

/// <summary>The lists that the browser's tabs stand for.</summary>
public enum ModShelf
{
    Featured,
    Recommended,
    Recent,
    Trending,
    Library,
    Favorites,
    Follows,
    Approved,
    InReview,
    Declined,
}
