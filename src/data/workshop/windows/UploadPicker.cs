/*
 * Builds the window that lists the player's saved maps, stickmen and crafts as cards, with a tab
 * for each kind. Build makes the grid, the busy sign and the tabs first, because the window, the
 * map panel and the upload component all hold references to them. The map panel comes after the
 * window, whose cross it takes, and DeleteQuestion then fills two more fields of that same panel.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The player's own maps, stickmen and crafts, to choose one to share.</summary>
internal static class UploadPicker
{
    public static SceneObject Build()
    {
        Node<ScrollView> cards = Ui.ScrollGrid(164f, 164f);
        Node busy = SavedEntryCards.Busy(out UIPanel loading);
        cards.With(new UIEntitiesGrid { _contentRoot = cards.Body.Transform, _loadingPanel = loading }, out UIEntitiesGrid grid);
        Node tabs = CatalogueParts.CategoryRow(
            grid,
            [("Maps", ResourceTag.LocalMapEditor), ("Stickmen", ResourceTag.LocalStickman), ("Crafts", ResourceTag.LocalVehicleCraft)],
            out UIEntitiesCategoryPanel categories);

        WindowNode window = Ui.Window("What will you share?", 920f,
                cards,
                Ui.Note("Whatever you have saved in an editor is listed here. Open the menu in a card's corner, and choose Share."))
            .WithTools(tabs).Tall(520f);
        var maps = new UIMapEditorLoadSavePanel
        {
            _standaloneModeIsEnabled = true,
            _root = cards.Body.Transform,
            _entitiesGrid = grid,
            _categotyPanel = categories,
            _closeButton = window.Cross,
            _loadingPanel = loading,
            _previewPlaceholder = MapMaterials.Of(MapMaterials.GridFloor).Texture!,
        };

        // DeleteQuestion runs while this argument is evaluated, so the map panel has its delete
        // button and its question panel before the finished window is returned.
        window.CoveredBy(Ui.Layer(DeleteQuestion(maps)).Fill().AsPanel(maps), busy);
        return window.Above(MenuOrder.Window)
            .AsWindow(new UIModioUploadWindow { _entitiesCategoryPanel = categories, _mapEditorLoadSavePanel = maps });
    }

    private static Node DeleteQuestion(UIMapEditorLoadSavePanel maps)
    {
        WindowNode question = Ui.Dialog(
            "Delete this map?",
            "It cannot be brought back.",
            Ui.Button("Delete map", Icons.Trash).Danger().AsButton(out maps._deleteSaveButton));
        // AsPanel assigns _deleteSavePanel before the arguments of OnClick are read, so the
        // handler receives the new panel. The lambda is static and must be given the panel as an
        // argument.
        question.AsPanel(out maps._deleteSavePanel).CloseButton.OnClick(maps._deleteSavePanel, static panel => panel.Hide());
        return question;
    }
}
