/*
 * Builds the older workshop window and the card that stands for one map in it. The two are
 * registered apart: the window by its type, the card by an address. The window's panel component
 * receives the grid's transform and the nodes for waiting, failure and damage, so it can switch
 * between them.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older workshop's list of maps.</summary>
internal static class OlderWorkshopWindow
{
    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UIWorkshopWindowOld>(Build);
        // The address is the type's name, so renaming UIMapSaveButton changes the key under which
        // the card is found.
        Assets.ByAddress.Register(nameof(UIMapSaveButton), Card);
    }

    private static SceneObject Build()
    {
        // Made first because CardGrid writes into one of its fields through out. The layer below
        // is then tied to it by AsPanel, and the window gets the same instance.
        var panel = new UIMapSavesPanel();
        Node grid = LocationWindows.CardGrid(out panel._adaptiveGridCellSize);
        Node waiting = Ui.Spinner().At(Spot.Center);
        Node failed = Ui.Empty(Icons.Offline, "No maps", "The workshop has nothing to offer.").Fill().Hidden();
        Node noData = Ui.Note("No data was received.").At(Spot.Bottom).Hidden();
        Node damaged = Ui.Badge("That map's file is damaged.", Theme.Danger).At(Spot.Bottom).Hidden();
        (panel._buttonsRoot, panel._waitingForResponce, panel._loadingFailed) = (((SceneObject)grid).Transform, waiting, failed);
        (panel._noData, panel._fileDamagedPanel) = (noData, damaged);

        // The nodes share one layer over the list. The spinner alone starts visible among the
        // notices; the other three are hidden until something shows them.
        return Ui.Window("Workshop", 920f, Ui.Layer(Ui.List(grid).Fill(), waiting, failed, noData, damaged).Grow().AsPanel(panel))
            .Tall(520f).Above(MenuOrder.Window)
            .AsWindow(new UIWorkshopWindowOld { _savesPanel = panel });
    }

    private static SceneObject Card()
    {
        ButtonNode card = Ui.Card();
        var map = new UIMapSaveButton { _saveName = card.Caption, _savePreview = card.Icon };
        Node placeholder = Ui.Icon(Icons.Picture).At(Spot.Center);
        map._loadingPreviewPanel = placeholder;
        // The three buttons sit in the same corner with the same gap, so they cover one another
        // unless just one is shown.
        return card.Holding(
                placeholder,
                Ui.Button("Download", Icons.Download).Small().AsButton(out map._downloadButton).At(Spot.TopRight, Theme.Gap),
                Ui.Button("Wait", Icons.Spinner).Small().AsButton(out map._loadingButton).At(Spot.TopRight, Theme.Gap),
                Ui.Button("Play map", Icons.Play).Small().Primary().As(out map._playButton).At(Spot.TopRight, Theme.Gap))
            .AsButton(map);
    }
}
