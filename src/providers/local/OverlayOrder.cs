namespace Tarnwick.Providers;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>
/// The order in which the SDK's and the providers' windows are drawn. All are above the game's, the loading window included.
/// </summary>
public static class OverlayOrder
{
    public const int Banner = Theme.PopupOrder - 60;
    public const int DebugPanel = Theme.PopupOrder - 50;
    public const int PrivacyWindow = Theme.PopupOrder - 40;
    public const int ConsentForm = Theme.PopupOrder - 30;
    public const int Page = Theme.PopupOrder - 20;
    public const int AdCard = Theme.PopupOrder - 10;

    /// <summary>Puts a window at its place in that order, where a change of scene does not close it.</summary>
    public static SceneObject Raise(Node window, int order)
    {
        Canvas canvas = window.SceneObject.Require<Canvas>();
        (canvas.SortOrder, canvas.SortsByItself) = (order, true);
        window.SceneObject.OutlivesScenes = true;
        return window;
    }
}
