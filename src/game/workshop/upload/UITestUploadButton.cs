/*
 * Takes the first saved craft, packs its folder and icon into a ModData and opens the upload
 * window with it.
 */
using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;

/// <summary>A developer's button that uploads the first saved craft.</summary>
public sealed class UITestUploadButton : UIButton
{
    private UIService _uiService = null!;
    private FileManagementService _fileManagementService = null!;

    public void Construct(UIService uiService, FileManagementService fileManagementService) =>
        (_uiService, _fileManagementService) = (uiService, fileManagementService);

    protected override void Press() => Upload().Unawaited();

    private async Task Upload()
    {
        // An empty list ends here, without a window and without the base button's Press.
        if (_fileManagementService.GetAllVehicleSaveFiles() is not [var craft, ..])
        {
            Log.Info("There is no saved craft to upload.");
            return;
        }

        // The whole folder that holds the craft is offered, not just the craft's own file.
        string folder = craft.Directory!.FullName;
        Log.Info($"Test uploading mod path: {folder}");
        var data = new ModData { Name = "Test", FolderPath = folder };
        // Without an icon the logo stays null and the window still opens.
        data.Logo = (await craft.LoadIcon())?.Texture;
        await _uiService.OpenWindow<UIUploadModWindow>(data);
        // Runs only once the awaited OpenWindow has completed.
        base.Press();
    }
}
