/*
 * Asks the player before leaving for the editor that the button is set to. Press builds the
 * question from EditorName and opens a two-option window with LoadEditor as its action, which
 * starts the scene that GetSceneTag picks. Construct has to run before the first press, since both
 * services are used without a check.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

/// <summary>Leaves for an editor, once the player has confirmed that.</summary>
public sealed class UIOpenGameplayEditorButton : UIButton
{
    [Authored] internal GameplayEditorKind _editorKind;
    /// <summary>
    /// {0} receives EditorName. The text goes through string.Format, so a literal brace in it has
    /// to be doubled.
    /// </summary>
    [Authored] internal string _confirmationMessage = "Do you want to open {0}?\nMake sure to save your current progress.";

    private GameScenesService _gameScenesService = null!;
    private UIService _uiService = null!;

    private string EditorName => _editorKind switch
    {
        GameplayEditorKind.MapEditor => "the Map editor",
        GameplayEditorKind.StickmanEditor => "the Stickman editor",
        GameplayEditorKind.CraftEditor => "the Craft editor",
        _ => "this editor",
    };

    public void Construct(GameScenesService gameScenesService, UIService uiService) =>
        (_gameScenesService, _uiService) = (gameScenesService, uiService);

    public void SetEditorKind(GameplayEditorKind kind) => _editorKind = kind;

    public void LoadEditor() => _gameScenesService.StartEditor(GetSceneTag(), _uiService);

    /// <summary>
    /// None falls to the map editor's scene as well, but Press turns None away before the question
    /// is asked.
    /// </summary>
    public SceneTag GetSceneTag() => _editorKind switch
    {
        GameplayEditorKind.StickmanEditor => SceneTag.StickmansEditor,
        GameplayEditorKind.CraftEditor => SceneTag.CraftEditor,
        _ => SceneTag.MapEditor,
    };

    protected override void Press()
    {
        if (_editorKind == GameplayEditorKind.None)
        {
            Log.Error("UIOpenGameplayEditorButton: EditorKind is None — assign a valid editor kind.");
            return;
        }

        base.Press();
        string question = string.Format(System.Globalization.CultureInfo.InvariantCulture, _confirmationMessage, EditorName);
        _uiService.OpenWindow<UIBinaryOptionWindow>((Action)LoadEditor, question).Unawaited();
    }
}
