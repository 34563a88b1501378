namespace Tarnwick.Data.Menus;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What lies over the HUDs, from back to front. Of two in the same place, the one opened last is in front.</summary>
internal static class MenuOrder
{
    public const int Window = 10;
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
