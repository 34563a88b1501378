/*
 * Holds the names and root folders from which the save code builds its paths, and prepares those
 * folders at start. Construct has to run before Initialize, which takes the sandbox location ids
 * from the static data service. Initialize makes the folders, lets SavePackage finish or undo
 * moves that a crash cut short, and reports itself initialized even after disk trouble.
 */
namespace CodeBase.Infrastructure.Services;

/// <summary>The one service that touches save files. It caches nothing, and leaves file errors to its callers.</summary>
public sealed partial class FileManagementService : ServiceComponent, IFileManagementService
{
    public const string DEBUG_PREFIX = "[FILE MANAGER] ";
    /// <summary>
    /// The preview also ends in .png, so lookups test this whole ending: Base.twsave.png matches,
    /// big_preview.png does not.
    /// </summary>
    public const string LOCATION_SAVES_FILE_EXTENTION = ".twsave.png";
    public const string LOCATION_SAVES_FILE_PREVIEW_EXTENTION = ".png";
    public const string SAVES_FILE_PACKAGE_EXTENTION = ".zip";
    public const string VEHICLES_SAVES_FILE_EXTENTION = ".vtwsave";
    public const string VEHICLES_SAVES_FILE_PREVIEW_EXTENTION = ".png";
    public const string AUTOSAVE_FILE_PREFIX = "AUTOSAVE";
    public const string SAVE_PREVIEW_IMAGE_PREFIX = "big_preview";

    private const string VehiclesFolder = "VEHICLES";
    private const string MapEditorFolder = "MAP_EDITOR";

    private StaticDataService _staticDataService = null!;

    /// <summary>
    /// Ends in a slash, because some callers append a location id directly.
    /// </summary>
    public string LOCATIONS_SAVES_FOLDER_ROOT_PATH => $"{Host.DataFolder}/SAVES/";

    public string VEHICLES_SAVES_FOLDER_ROOT_PATH => $"{LOCATIONS_SAVES_FOLDER_ROOT_PATH}{VehiclesFolder}/";

    public string VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH => $"{Host.DataFolder}/Temp/{VehiclesFolder}/";

    public string MAP_EDITOR_SAVES_FOLDER_ROOT_PATH => $"{LOCATIONS_SAVES_FOLDER_ROOT_PATH}{MapEditorFolder}/";

    public void Construct(StaticDataService staticDataService) => _staticDataService = staticDataService;

    public override void Initialize()
    {
        try
        {
            foreach (string locationID in SandboxLocationIDs)
                Directory.CreateDirectory(LocationFolder(locationID, isMapEditor: false));
            Directory.CreateDirectory(VEHICLES_SAVES_FOLDER_ROOT_PATH);
            // Recovery looks only at the folders directly below a root, so the roots nested in the
            // first are listed as well.
            string[] roots =
            [
                LOCATIONS_SAVES_FOLDER_ROOT_PATH, VEHICLES_SAVES_FOLDER_ROOT_PATH, MAP_EDITOR_SAVES_FOLDER_ROOT_PATH,
                StickmanDatabase.DirectoryPath,
            ];
            Array.ForEach(roots, SavePackage.RecoverFromCrash);
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            // The game can still be played; each attempt to save reports its own failure.
            Log.Warning($"{DEBUG_PREFIX}Cannot prepare the saves folder: {exception.Message}");
        }

        ReportInitialized();
    }

    public bool IsVehiclesSavesPathExist() => Directory.Exists(VEHICLES_SAVES_FOLDER_ROOT_PATH);
}
