/*
 * Deletes the given save when the button is clicked and then closes, even after a disk error,
 * which is logged and shown in a message window, whereas any other exception passes through before
 * Dismiss is reached.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;

/// <summary>Asks before a save is deleted.</summary>
public sealed class UIDeleteSaveDataWindow : SaveConfirmationWindow
{
    [Authored] internal UIButton _deleteSaveButton = null!;

    private FileManagementService _fileManagementService = null!;
    private UIFactory _uiFactory = null!;

    public void Construct(FileManagementService fileManagementService, UIFactory uiFactory) =>
        (_fileManagementService, _uiFactory) = (fileManagementService, uiFactory);

    protected override void WhenOpening(object?[] parameters)
    {
        // Comes first because it sets Save, which the click handler reads, and because it throws
        // when the parameter is no save, so that no handler is attached then.
        base.WhenOpening(parameters);
        OnClick(_deleteSaveButton, DeleteButtonClicked);
    }

    private void DeleteButtonClicked()
    {
        try
        {
            _fileManagementService.DeleteLocationSaveFile(Save);
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Warning($"{FileManagementService.DEBUG_PREFIX}Failed to delete save '{Save.SaveName}': {exception.Message}");
            _uiFactory.CreateMessageWindow($"The save could not be deleted. {exception.Message}").Unawaited();
        }

        Dismiss();
    }
}
