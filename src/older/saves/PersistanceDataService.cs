/*
 * Maps skins, the first launch flag and task progress to integer preferences, and hands location
 * and craft saves to the file service. Single values go through Store, which writes and flushes at
 * once. Task progress uses two keys per task, built from its ID, and is copied into the shared
 * task descriptors only when LoadPersistanceDataToStaticData is called.
 */
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;

/// <summary>The older store. It holds nothing itself: every read goes to the preferences.</summary>
public sealed class PersistanceDataService(
    IStaticDataService staticDataService, IFileManagementService fileManagementService, IScreenshotTaker screenshotTaker)
    : IPersistanceDataService
{
    /// <summary>
    /// The text of these keys is what is stored on the device. Changing it would leave values saved
    /// earlier unread.
    /// </summary>
    public const string ID_PLAYER_SELECTED_SKIN = "ID_SELECTED_PLAYER_SKIN";
    public const string ID_FIRST_LAUNCH = "ID_FIRST_LAUNCH";

    /// <summary>
    /// Appended to the task ID with nothing between: a task "T1" has the keys "T1value" and
    /// "T1state". Loading and saving must build them alike.
    /// </summary>
    private const string ValueSuffix = "value";
    private const string StateSuffix = "state";
    private const int PreviewHeight = 576;
    private const int PreviewWidth = 1024;

    public event Action? PersistanceDataChanged;

    public void LoadPersistanceDataToStaticData()
    {
        foreach (GameplayTask task in staticDataService.GetAllGameplayTasks())
        {
            task.CurrentValue = Preferences.GetInt(task.ID + ValueSuffix);
            task.GameplayTaskState = (GameplayTaskState)Preferences.GetInt(task.ID + StateSuffix);
        }
    }

    public void ClearLocationSaves() => fileManagementService.DeleteAllSaveFiles();

    /// <summary>
    /// Removes the skin and the first launch flag too. Task descriptors in memory keep their old
    /// progress until LoadPersistanceDataToStaticData is called.
    /// </summary>
    public void ClearData()
    {
        Preferences.RemoveAll();
        Preferences.Flush();
    }

    /// <summary>
    /// The picture is taken at once, from the main camera, with height given before width. Without
    /// a screenshot the file service receives null.
    /// </summary>
    public void SaveLocationData(LocationSaveData saveData, bool needScreenshot) =>
        fileManagementService.CreateLocationSaveFile(
            saveData, needScreenshot ? screenshotTaker.TakeScreenshot(PreviewHeight, PreviewWidth) : null);

    public void SaveVehicleCraftData(VehicleCraftSaveData saveData) => fileManagementService.CreateVehicleSaveFile(saveData);

    public void SaveTaskStatus(string taskID, int value, GameplayTaskState gameplayTaskState)
    {
        // Not flushed here, because Store flushes on the next line and takes both values with it.
        Preferences.SetInt(taskID + ValueSuffix, value);
        Store(taskID + StateSuffix, (int)gameplayTaskState);
    }

    public void SaveSelectedPlayerSkin(SkinID skinID)
    {
        Store(ID_PLAYER_SELECTED_SKIN, (int)skinID);
        // Raised after the write, so a listener that asks for the selected skin gets the new one.
        PersistanceDataChanged?.Invoke();
    }

    /// <summary>
    /// Falls back to SkinID.Player when no skin was ever saved. The enum is stored as its number,
    /// so renumbering its members would change saved choices.
    /// </summary>
    public SkinID GetSelectedPlayerSkin() => (SkinID)Preferences.GetInt(ID_PLAYER_SELECTED_SKIN, (int)SkinID.Player);

    public bool IsItFirstLaunch() => Preferences.GetInt(ID_FIRST_LAUNCH) == 0;

    public void SetNotFirstLaunch() => Store(ID_FIRST_LAUNCH, 1);

    public VehicleCraftSaveData GetDefaultVehicleCraftSaveData() =>
        FileManagementService.ReadDefaultCraft(Assets.ByPath.Load<string>(FileManagementService.DefaultCraftPath)!);

    private static void Store(string key, int value)
    {
        Preferences.SetInt(key, value);
        Preferences.Flush();
    }
}
