/*
 * Starts an editor from a panel whose buttons share one handler. Show attaches the handler and
 * Hide removes it, and StartEditor works out the editor from the button pressed.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The choice of the three editors, as a panel. Its buttons act only while it is shown.</summary>
public sealed class UIMainMenuEditorsPanel : UIPanel
{
    [Authored] internal UIButton _mapEditorButton = null!;
    [Authored] internal UIButton _stickmanEditorButton = null!;
    [Authored] internal UIButton _craftEditorButton = null!;

    private GameScenesService _gameScenesService = null!;
    private UIService _uiService = null!;

    private List<UIButton> Buttons => [_mapEditorButton, _stickmanEditorButton, _craftEditorButton];

    public void Construct(GameScenesService gameScenesService, UIService uiService) =>
        (_gameScenesService, _uiService) = (gameScenesService, uiService);

    public override void Show()
    {
        // Showing a panel that is already shown must not attach the handler twice, or one press
        // would start the editor twice. The test comes before the base call, while it still tells
        // the earlier state.
        if (!IsShowed)
            Buttons.ForEach(button => button.ButtonClicked += StartEditor);
        base.Show();
    }

    public override void Hide()
    {
        Buttons.ForEach(button => button.ButtonClicked -= StartEditor);
        base.Hide();
    }

    private void StartEditor(UIButton button)
    {
        // Any button other than the first two means the craft editor, so a button added to the
        // list needs its own branch here.
        SceneTag editor = button == _mapEditorButton ? SceneTag.MapEditor
            : button == _stickmanEditorButton ? SceneTag.StickmansEditor
            : SceneTag.CraftEditor;
        _gameScenesService.StartEditor(editor, _uiService);
    }
}
