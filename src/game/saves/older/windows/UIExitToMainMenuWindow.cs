/// <summary>Autosaves the location and returns to the older main menu.</summary>
public sealed class UIExitToMainMenuWindow : SavingWindow
{
    [Authored] internal UIButton _saveAndExitButton = null!;

    private bool _hasSavingFailed;

    protected override void WhenOpening(object?[] parameters) => OnClick(_saveAndExitButton, SaveAndExitButtonClicked);

    /// <summary>A failed save keeps the player here once, to read why. Pressing again leaves all the same.</summary>
    private void SaveAndExitButtonClicked()
    {
        if (!HasAnythingToSave(Locations) || TrySave(name: null, LocationSaveType.FromExitMenu) || _hasSavingFailed)
            LeaveBehindLoadingScreen(() => Locations.LoadMainMenu(tryShowAds: true)).Unawaited();
        else
            _hasSavingFailed = true;
    }
}
