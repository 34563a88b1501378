/*
 * Saves the current location under the first unused numbered name when the button is pressed. A
 * refused save shows its problem and leaves the window open for another try. A successful one
 * plays a sound, confirms the name and closes the pause menu along with this window.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.UI;

/// <summary>Keeps the location in a new numbered save. No menu opens it: the pause menu asks for a name.</summary>
public sealed class UISandboxSaveLocationWindow : LocationWindow
{
    [Authored] internal UIButton _saveLocationButton = null!;
    [Authored] internal SoundSource _clearLocationSource = null!;

    private IFileManagementService _fileManagementService = null!;
    private LocationSaver _saver = null!;

    public void Construct(IFileManagementService fileManagementService, LocationSaver saver) =>
        (_fileManagementService, _saver) = (fileManagementService, saver);

    protected override void WhenOpening(object?[] parameters) => OnClick(_saveLocationButton, OnSaveLocationButtonClicked);

    private void OnSaveLocationButtonClicked()
    {
        string name = FirstFreeName();
        if (_saver.MakeSave(name).Problem is { } problem)
        {
            Toast.Refuse(problem);
            return;
        }

        _clearLocationSource.Play();
        Toast.Confirm($"Saved as \"{name}\"");
        Windows.CloseWindow<Game.Older.UIPauseMenuWindow>();
        Dismiss();
    }

    private string FirstFreeName()
    {
        List<LocationSaveFile> saves = _fileManagementService.GetLocationSaveFiles(Locations.CurrentLocation!.ID);
        // One more candidate than there are saves means that First cannot come up empty. With
        // "Save 1" and "Save 3" present, the candidates run from 1 to 3 and "Save 2" is returned.
        return Enumerable.Range(1, saves.Count + 1).Select(number => $"Save {number}").Except(saves.Select(save => save.SaveName)).First();
    }
}
