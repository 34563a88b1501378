namespace Tarnwick.Data.Menus;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The sort orders of the windows that must lie over the others, whichever was made first.</summary>
internal static class MenuOrder
{
    public const int Selection = 10;
    public const int Editors = 16;
    public const int Saves = 20;
    public const int Loading = 100;
    public const int Notice = 200;
    public const int Advert = 300;
    public const int Tray = 400;

    public static TNode Above<TNode>(this TNode screen, int order) where TNode : Node
    {
        Canvas canvas = screen.SceneObject.Require<Canvas>();
        (canvas.SortsByItself, canvas.SortOrder) = (true, order);
        return screen;
    }
}
