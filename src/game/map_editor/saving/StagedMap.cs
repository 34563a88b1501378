namespace CodeBase.UI;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;

/// <summary>
/// A map's folder that was made for one upload. It follows the name that the player types, and is known by its path alone.
/// </summary>
internal sealed class StagedMap(LocationSaveFile save)
{
    /// <summary>A busy screen that only flashed up would look like a fault.</summary>
    public const float LeastBusySeconds = 0.5f;

    private string _folder = save.Directory.FullName;
    private string _name = save.SaveName;

    /// <summary>Opens the upload window for the map.</summary>
    /// <exception cref="InvalidOperationException">The window did not open.</exception>
    public async Task<UIUploadModWindow> Offer(UIService uiService, string description, Texture logo, UIPanel loadingPanel)
    {
        var mod = new ModData { Name = _name, Description = description, Logo = logo, FolderPath = _folder, Tag = ModTags.Map };
        UIUploadModWindow window = await uiService.OpenWindow<UIUploadModWindow>(mod, loadingPanel)
                                   ?? throw new InvalidOperationException("The upload window did not open.");
        window.PreBuildModDataModifier += Rename;
        return window;
    }

    public void Delete() => TryDeleteFolder(_folder);

    public static void TryDeleteFolder(string folder)
    {
        try
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"Could not delete {folder}: {exception.Message}");
        }
    }

    /// <summary>A name that another map has gets a number. One that cannot be a name fails the attempt, with that reason.</summary>
    private void Rename(ModDataModifierEventArgs args)
    {
        string typed = args.Name.Trim();
        if (!FileManagementService.IsValidSaveName(typed))
            throw new RefusedNameException(typed);

        string parent = Path.GetDirectoryName(_folder)!;
        string name = FileNames.FirstFree(
            typed, other => other != _name && Path.Combine(parent, other) != _folder && Path.Exists(Path.Combine(parent, other)));
        if (name == _name)
            return;

        File.Move(SaveFile(_name), SaveFile(name));
        _name = args.Data.Name = name;

        string folder = FileNames.Inside(parent, name);
        if (folder != _folder)
            Directory.Move(_folder, folder);
        _folder = args.Data.FolderPath = folder;
    }

    private string SaveFile(string name) => Path.Combine(_folder, name + FileManagementService.LOCATION_SAVES_FILE_EXTENTION);
}
