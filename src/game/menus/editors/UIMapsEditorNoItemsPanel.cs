/*
 * Offers the map editor when there are no maps to list. The button is live only between Show and
 * Hide, and a press opens the loading window and asks for the map editor's scene.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>What an empty list of maps shows: a button that starts the map editor.</summary>
public sealed class UIMapsEditorNoItemsPanel : UIPanel
{
    [Authored] internal UIButton _openWorkshopButton = null!;

    private GameScenesService _gameScenesService = null!;
    private UIService _uiService = null!;

    public void Construct(GameScenesService gameScenesService, UIService uiService) =>
        (_gameScenesService, _uiService) = (gameScenesService, uiService);

    public override void Show()
    {
        // Attaches once however often Show is called, so a press starts one load.
        if (!IsShowed)
            _openWorkshopButton.ButtonClicked += OpenMapEditorButtonOnButtonClicked;
        base.Show();
    }

    public override void Hide()
    {
        // Harmless when the panel was never shown, as removing an absent handler does nothing.
        _openWorkshopButton.ButtonClicked -= OpenMapEditorButtonOnButtonClicked;
        base.Hide();
    }

    private void OpenMapEditorButtonOnButtonClicked(UIButton button) => _gameScenesService.StartEditor(SceneTag.MapEditor, _uiService);
}
