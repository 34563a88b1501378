/*
 * Takes a map name from a text field and saves the open map under it. The save button and the
 * field's submit both lead to SaveOrAsk, which either saves at once or opens the rewrite panel,
 * and that panel calls back into Save. Construct has to run before either path, as both use what
 * it stores.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Saves the map under a typed name. When that fails, it stays open and says why.</summary>
public sealed class UIMapEditorCreateSavePanel : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _createSaveButton = null!;
    [Authored] internal TextField _saveNameField = null!;
    [Authored] internal Label _problemText = null!;
    [Authored] internal UIPanel _rewriteSavePanel = null!;

    private IFileManagementService _fileManagementService = null!;
    private SceneHandler _sceneHandler = null!;
    private MapEditorController _editor = null!;

    private string TypedName => _saveNameField.Text.Trim();

    public void Construct(IFileManagementService fileManagementService, SceneHandler sceneHandler, MapEditorController editor) =>
        (_fileManagementService, _sceneHandler, _editor) = (fileManagementService, sceneHandler, editor);

    public override void Show()
    {
        _problemText.SceneObject.SetActive(false);
        base.Show();
        _saveNameField.Focus();
    }

    /// <summary>Writes over any map of the typed name.</summary>
    public void Save()
    {
        // A null Problem means the map was saved, and only then is the unsaved work settled and
        // the panel hidden. Otherwise the typed name stays in the field, ready to be corrected.
        if (_sceneHandler.MakeSave(TypedName, _editor.TakePreview(), isMapEditor: true).Problem is not { } problem)
        {
            _editor.UnsavedWork.Settle();
            Toast.Confirm($"Saved as \"{TypedName}\"");
            Hide();
            return;
        }

        _problemText.Text = problem;
        _problemText.SceneObject.SetActive(true);
        _saveNameField.Focus();
    }

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => Hide();
        _createSaveButton.ButtonClicked += _ => SaveOrAsk();
        _saveNameField.Submitted += _ => SaveOrAsk();
    }

    private void SaveOrAsk()
    {
        // The name is checked first, so only a valid one is looked up. An invalid name goes on to
        // Save without a question.
        if (FileManagementService.IsValidSaveName(TypedName) && _fileManagementService.IsMapEditorSaveFileExist(TypedName))
            _rewriteSavePanel.Show();
        else
            Save();
    }
}
