/*
 * Builds two windows that offer the map, stickman and craft editors as tiles. Both come from the
 * private Window, which lays out the tiles, hands out their buttons and attaches the analytics.
 * Choice gives the buttons to the window component itself, while Selector gives them to a panel
 * inside the window. Exists decides which tiles are visible, and AnyExists tells whether there
 * would be any.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The two windows in which an editor is chosen. An editor is offered only if the game has its scene.</summary>
internal static class EditorWindows
{
    private const float TileWidth = 230f;

    public static bool AnyExists => Exists(SceneTag.MapEditor) || Exists(SceneTag.StickmansEditor) || Exists(SceneTag.CraftEditor);

    public static bool Exists(SceneTag editor) => StaticDataService.Instance.GetSceneByTag(editor) is not null;

    public static SceneObject Choice() => Window("Editors", out _, out UIButton map, out UIButton stickman, out UIButton craft)
        .AsWindow(new UIChooseEditorsWindows { _mapEditorButton = map, _stickmanEditorButton = stickman, _craftEditorButton = craft });

    public static SceneObject Selector()
    {
        WindowNode window = Window("What will you make?", out Node tiles, out UIButton map, out UIButton stickman, out UIButton craft);
        var panel = new UIMainMenuEditorsPanel { _mapEditorButton = map, _stickmanEditorButton = stickman, _craftEditorButton = craft };
        // AsPanel hides the row of tiles until the panel is shown, so the window component needs
        // the panel in _editorsPanel to bring them up.
        tiles.AsPanel(panel);
        return window.AsWindow(new UIEditorSelectorWindow { _editorsPanel = panel });
    }

    private static WindowNode Window(string title, out Node tiles, out UIButton map, out UIButton stickman, out UIButton craft)
    {
        tiles = Ui.Row(
                Tile(SceneTag.MapEditor, Icons.Map, "Map editor", "Shape a place of your own, then play in it.", out map),
                Tile(SceneTag.StickmansEditor, Icons.Face, "Stickman editor", "Give a stickman any face you like.", out stickman),
                Tile(SceneTag.CraftEditor, Icons.Wheel, "Craft editor", "Bolt blocks, wheels and engines together.", out craft))
            .Gap(Theme.Gap).Along(Align.Center);

        // The width is three tiles, the two gaps between them and a HugeGap at either side. It
        // stays the same when a tile is hidden.
        WindowNode window = Ui.Window(title, 3f * TileWidth + 2f * (Theme.Gap + Theme.HugeGap), tiles).Above(MenuOrder.Window);
        return window.With(new UIEditorSelectorAnalytics
        {
            _closeButton = window.Cross,
            _mapEditorButton = map,
            _stickmanEditorButton = stickman,
            _craftEditorButton = craft,
        });
    }

    /// <summary>
    /// A tile without a scene is hidden but still created, so the button fields are never left
    /// null.
    /// </summary>
    private static ButtonNode Tile(SceneTag editor, Sprite icon, string name, string detail, out UIButton button) =>
        Ui.Tile(icon, name, detail).Width(TileWidth).AsButton(out button).ShownIf(Exists(editor));
}
