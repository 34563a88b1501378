/*
 * Takes a name from the text field, by button or by submit, to SaveOrAsk, which looks for a save
 * of that name. A free name goes straight to Save, while a taken one first opens a question whose
 * callback calls Save. On success Save closes the window; otherwise it shows the problem and puts
 * the focus back for another try.
 */
namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Writes a save of the location under a typed name. When that fails, it stays open and says why.</summary>
public sealed class UISaveLocationWindow : UIServiceWindow
{
    [Authored] internal UIButton _saveButton = null!;
    [Authored] internal TextField _inputField = null!;
    [Authored] internal Label _problemText = null!;
    [Authored] internal Label _caveatText = null!;

    private ILocationSaver _saver = null!;

    public void Construct(ILocationSaver saver) => _saver = saver;

    protected override void WhenOpening(object?[] parameters)
    {
        if (_saver.EnteredWith is { } pending)
            _inputField.Text = string.IsNullOrEmpty(pending.SaveName) ? "SAVE NAME" : pending.SaveName;

        _caveatText.Text = _saver.Caveat;
        OnClick(_saveButton, () => SaveOrAsk(_inputField.Text));
        _inputField.Submitted += SaveOrAsk;
        UndoWhenClosed(() => _inputField.Submitted -= SaveOrAsk);
        _inputField.Focus();
    }

    private void SaveOrAsk(string typed)
    {
        // Trimmed before the lookup, so that " Base " finds the existing save "Base" and asks
        // about it.
        string name = typed.Trim();
        if (_saver.HasSave(name))
            AskToReplace(name).Unawaited();
        else
            Save(name);
    }

    private async Task AskToReplace(string name)
    {
        string message = $"There is a save named \"{name}\". Replace it?";
        if (await UIService.OpenWindow<UIBinaryOptionWindow>((Action)(() => Save(name)), message) is not { } question)
            return;

        void Resume(UIWindow _) => _inputField.Focus();
        question.WindowClosed += Resume;
        // Detached when this window closes, so that a question which outlasts it no longer moves
        // the focus to its field.
        UndoWhenClosed(() => question.WindowClosed -= Resume);
    }

    private void Save(string name)
    {
        if (_saver.MakeSave(name).Problem is not { } problem)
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
