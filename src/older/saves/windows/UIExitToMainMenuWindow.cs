using Tarnwick.Toolkit.UI;

/// <summary>Returns to the older main menu, from a sandbox by way of its autosave.</summary>
public sealed class UIExitToMainMenuWindow : LocationWindow
{
    [Authored] internal UIButton _saveAndExitButton = null!;

    /// <summary>Stands in for the other where nothing is saved, with a notice of its own.</summary>
    [Authored] internal UIButton _exitButton = null!;
    [Authored] internal SceneObject _keptNotice = null!;
    [Authored] internal SceneObject _lostNotice = null!;

    private LocationSaver _saver = null!;
    private bool _hasSavingFailed;

    public void Construct(LocationSaver saver) => _saver = saver;

    protected override void WhenOpening(object?[] parameters)
    {
        bool saves = _saver.HasAnythingToSave;
        _saveAndExitButton.SetActive(saves);
        _keptNotice.SetActive(saves);
        _exitButton.SetActive(!saves);
        _lostNotice.SetActive(!saves);
        OnClick(_saveAndExitButton, SaveAndExitButtonClicked);
        OnClick(_exitButton, Exit);
    }

    /// <summary>A failed save keeps the player here once, to read why. Pressing again leaves all the same.</summary>
    private void SaveAndExitButtonClicked()
    {
        if (_saver.MakeAutosave(LocationSaveType.FromExitMenu).Problem is not { } problem || _hasSavingFailed)
        {
            Exit();
            return;
        }

        Toast.Refuse(problem);
        _hasSavingFailed = true;
    }

    private void Exit() => LeaveBehindLoadingScreen(() => Locations.LoadMainMenu(tryShowAds: true)).Unawaited();
}
