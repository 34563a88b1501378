/*
 * Connects the three buttons to their editors each time the window opens. A press goes to
 * EditorLaunch.StartEditor, which opens the loading window without waiting for it and then asks
 * for the editor's scene. The actions read the scenes service at the press, so Construct must have
 * run by then.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The main menu's choice of the three editors.</summary>
public sealed class UIChooseEditorsWindows : UIServiceWindow
{
    [Authored] internal UIButton _mapEditorButton = null!;
    [Authored] internal UIButton _stickmanEditorButton = null!;
    [Authored] internal UIButton _craftEditorButton = null!;

    private GameScenesService _gameScenesService = null!;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_mapEditorButton, () => _gameScenesService.StartEditor(SceneTag.MapEditor, UIService));
        OnClick(_stickmanEditorButton, () => _gameScenesService.StartEditor(SceneTag.StickmansEditor, UIService));
        OnClick(_craftEditorButton, () => _gameScenesService.StartEditor(SceneTag.CraftEditor, UIService));
    }
}
