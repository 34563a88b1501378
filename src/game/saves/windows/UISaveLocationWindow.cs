namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Writes a save of the location under a typed name. When that fails, it stays open and says why.</summary>
public sealed class UISaveLocationWindow : UIServiceWindow
{
    [Authored] internal UIButton _saveButton = null!;
    [Authored] internal TextField _inputField = null!;
    [Authored] internal Label _problemText = null!;

    private SceneHandler _sceneHandler = null!;
    private GameScenesService _locationsService = null!;

    public void Construct(SceneHandler sceneHandler, GameScenesService locationsService) =>
        (_sceneHandler, _locationsService) = (sceneHandler, locationsService);

    protected override void WhenOpening(object?[] parameters)
    {
        if (_locationsService.LocationSaveData is { } pending)
            _inputField.Text = string.IsNullOrEmpty(pending.SaveName) ? "SAVE NAME" : pending.SaveName;

        OnClick(_saveButton, () => Save(_inputField.Text));
        _inputField.Submitted += Save;
        UndoWhenClosed(() => _inputField.Submitted -= Save);
        _inputField.Focus();
    }

    private void Save(string name)
    {
        if (_sceneHandler.MakeSave(name).Problem is not { } problem)
        {
            Toast.Confirm($"Saved as \"{name}\"");
            Dismiss();
            return;
        }

        _problemText.Text = problem;
        _problemText.SceneObject.SetActive(true);
        _inputField.Focus();
    }
}
