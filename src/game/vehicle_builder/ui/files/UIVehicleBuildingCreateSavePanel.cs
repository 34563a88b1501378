/*
 * Takes a name for the craft and saves under it. The button and the text field both lead to
 * Submit, which sends a bad name back to the field, a taken one to _saveExistPanel and any other
 * to Save. The vehicle building block is held for as long as the panel is shown.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Asks for the craft's name, and saves it.</summary>
public sealed class UIVehicleBuildingCreateSavePanel : UIBuilderPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _createSaveButton = null!;
    [Authored] internal TextField _saveNameField = null!;
    [Authored] internal SceneObject _badNameNotice = null!;
    [Authored] internal UIPanel _saveExistPanel = null!;

    private FileManagementService _fileManagementService = null!;
    private InputService _inputService = null!;
    private CraftFileCommands _commands = null!;

    public void Construct(FileManagementService fileManagementService, InputService inputService, UIFactory uiFactory) =>
        (_fileManagementService, _inputService, _commands) = (fileManagementService, inputService, new(fileManagementService, uiFactory));

    /// <summary>
    /// Does not check the name, since the rewrite panel calls it for a name already known to be
    /// taken. After a failure this panel stays, so the player can try again.
    /// </summary>
    public void Save()
    {
        if (_commands.Save(_saveNameField.Text))
            Hide();
    }

    protected override void WhenShown()
    {
        _inputService.AddVehicleBuildingBlock();
        UndoWhenHidden(_inputService.RemoveVehicleBuildingBlock);
        OnClick(_closeButton, Hide);
        OnClick(_createSaveButton, () => Submit(_saveNameField.Text));
        _saveNameField.Submitted += Submit;
        UndoWhenHidden(() => _saveNameField.Submitted -= Submit);
        _badNameNotice.SetActive(false);
        _saveNameField.Text = Scene.Find<VehicleBuildingDataSaver>()!.SavedName;
        _saveNameField.Focus();
    }

    private void Submit(string typed)
    {
        // The trimmed text goes back into the field because Save reads it from there: " Rover " is
        // checked and saved as "Rover".
        string name = _saveNameField.Text = typed.Trim();
        // The notice is set first and then read back as the result of the check.
        _badNameNotice.SetActive(!FileNames.IsValid(name));
        if (_badNameNotice.IsActive)
            _saveNameField.Focus();
        else if (_fileManagementService.IsVehicleSaveNameTaken(name))
            _saveExistPanel.Show();
        else
            Save();
    }
}
