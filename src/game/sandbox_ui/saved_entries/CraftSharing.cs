/*
 * Stages a craft's folder for upload and renames the copy on request. Stage records the copied
 * file's path in _copiedFile, which Rename needs and updates, so Stage has to run first.
 */
namespace CodeBase.UI;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;

/// <summary>The upload of a saved craft.</summary>
internal sealed class CraftSharing(UIService uiService, UIPanel loadingPanel, FileManagementService files, VehicleCraftSaveFile save)
    : SaveSharing(uiService, loadingPanel)
{
    private const string Extension = FileManagementService.VEHICLES_SAVES_FILE_EXTENTION;

    private string _copiedFile = "";

    protected override string StagingFolder => files.VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH;

    protected override async Task<ModData> Stage()
    {
        string folder = CopyDirectory(save.Directory!.FullName, StagingFolder);
        _copiedFile = Directory.GetFiles(folder, "*" + Extension).FirstOrDefault()
            ?? throw new FileNotFoundException("Failed to find temporary vehicle save file for upload.");
        // A craft without an icon gets a plain white 4 by 4 texture.
        Texture logo = await save.GetOrLoadIconTextureAsync() ?? Texture.Generate(4, 4, _ => Color.White);
        return Describe(save.SaveName, logo, folder, ModTags.Craft);
    }

    protected override string Rename(string name)
    {
        string safeName = FileNames.MakeValid(name, "Craft");
        string folder = Path.GetDirectoryName(_copiedFile)!, renamed = Path.GetFullPath(Path.Combine(StagingFolder, safeName));
        // The file moves first, while its old folder still exists: for the name New, Old/a becomes
        // Old/New and then New/New, each with the extension.
        File.Move(_copiedFile, Path.Combine(folder, safeName + Extension), overwrite: true);
        // Directory.Move throws when source and destination are the same path.
        if (renamed != folder)
            Directory.Move(folder, renamed);
        _copiedFile = Path.Combine(renamed, safeName + Extension);
        return renamed;
    }
}
