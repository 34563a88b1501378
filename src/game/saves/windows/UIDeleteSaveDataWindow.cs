namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Asks before the save that is its parameter is deleted.</summary>
public sealed class UIDeleteSaveDataWindow : UIServiceWindow
{
    [Authored] internal UIButton _deleteSaveButton = null!;
    [Authored] internal Label _saveName = null!;

    private FileManagementService _fileManagementService = null!;
    private UIFactory _uiFactory = null!;

    public void Construct(FileManagementService fileManagementService, UIFactory uiFactory) =>
        (_fileManagementService, _uiFactory) = (fileManagementService, uiFactory);

    protected override void WhenOpening(object?[] parameters)
    {
        if (parameters is not [LocationSaveFile save, ..])
        {
            SceneObject.SetActive(false);
            throw new ArgumentException("The first parameter must be the save to delete.", nameof(parameters));
        }

        _saveName.Text = save.SaveName;
        OnClick(_deleteSaveButton, () => Delete(save));
    }

    private void Delete(LocationSaveFile save)
    {
        try
        {
            _fileManagementService.DeleteLocationSaveFile(save);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileManagementService.DEBUG_PREFIX}Failed to delete save '{save.SaveName}': {exception.Message}");
            _uiFactory.CreateMessageWindow($"The save could not be deleted. {exception.Message}").Unawaited();
        }

        Dismiss();
    }
}
