/*
 * Keeps flags and counters as integers in Preferences, where a flag is set when its value is 1.
 * Writes end in SavePrefsState, which flushes and then raises PersistentDataChanged, so listeners
 * read the new values. Location saves go through the file service instead and raise no event here.
 * Construct has to run before those are used.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The game's small lasting flags and counters. Every write goes to disk at once and is announced.</summary>
public sealed partial class PersistentDataService : ServiceComponent
{
    public const string ID_FIRST_LAUNCH = "ID_FIRST_LAUNCH";

    private const string MainMenuTutorialKey = "ID_MAINMENU_TUTORIAL__STATE";
    private const string ResetButtonKey = "ID_RESET_BUTTON_PHASE_STATE";
    private const string RagdollButtonKey = "ID_RAGDOLL_BUTTON_PHASE_STATE";
    private const string FirstMapKey = "ID_FIRST_MAP_PRESSED";
    private const int LastButtonPhase = 3;

    /// <summary>
    /// A phase without an entry here reads as not completed, and saving it stores no value, though
    /// the flush and the event still happen.
    /// </summary>
    private static readonly Dictionary<TutorialPhase, string> TutorialKeys = new()
    {
        [TutorialPhase.Spawning] = "ID_TUTORIAL_SPAWN_PHASE_STATE",
        [TutorialPhase.Controlling] = "ID_TUTORIAL_CONTROL_PHASE_STATE",
        [TutorialPhase.Building] = "ID_TUTORIAL_BUILD_PHASE_STATE",
    };

    private FileManagementService _fileManagementService = null!;

    public event Action? PersistentDataChanged;

    public void Construct(FileManagementService fileManagementService) => _fileManagementService = fileManagementService;

    public override void Initialize()
    {
        // The download states are restored before the event and before the service reports itself
        // initialized, so listeners to either find them in place.
        DownloadRecord.All().ForEach(record => record.Restore());
        PersistentDataChanged?.Invoke();
        ReportInitialized();
    }

    public bool LoadTutorialState(TutorialPhase phase) => TutorialKeys.TryGetValue(phase, out string? key) && IsSet(key);

    public void SaveTutorialState(TutorialPhase phase, bool completed)
    {
        if (TutorialKeys.TryGetValue(phase, out string? key))
            Preferences.SetInt(key, completed ? 1 : 0);
        SavePrefsState();
    }

    public bool LoadMainMenuTutorialState() => IsSet(MainMenuTutorialKey);

    public void SaveMainMenuTutorialState(bool completed) => Store(MainMenuTutorialKey, completed ? 1 : 0);

    /// <summary>
    /// Each of the four calls flushes and raises the event by itself, so listeners run four times
    /// and see the earlier flags already cleared while later ones may still be set.
    /// </summary>
    public void DropTutorialStates()
    {
        SaveTutorialState(TutorialPhase.Building, false);
        SaveTutorialState(TutorialPhase.Spawning, false);
        SaveTutorialState(TutorialPhase.Controlling, false);
        SaveMainMenuTutorialState(false);
    }

    /// <summary>Whether the free resets are used up.</summary>
    public bool LoadResetButtonState() => Preferences.GetInt(ResetButtonKey) == LastButtonPhase;

    /// <summary>
    /// Counts one press: after a drop to 0, three calls store 1, 2 and 3, and at 3,
    /// LastButtonPhase, LoadResetButtonState gives true. The ragdoll counter works the same way
    /// under its own key.
    /// </summary>
    public void SaveResetButtonState() => Store(ResetButtonKey, Preferences.GetInt(ResetButtonKey) + 1);

    public void DropResetButtonState() => Store(ResetButtonKey, 0);

    public bool LoadRagdollButtonState() => Preferences.GetInt(RagdollButtonKey) == LastButtonPhase;

    public void SaveRagdollButtonState() => Store(RagdollButtonKey, Preferences.GetInt(RagdollButtonKey) + 1);

    public void DropRagdollButtonState() => Store(RagdollButtonKey, 0);

    public bool LoadFirstMapPressedState() => IsSet(FirstMapKey);

    public void SaveFirstMapPressedState() => Store(FirstMapKey, 1);

    public bool IsItFirstLaunch() => Preferences.GetInt(ID_FIRST_LAUNCH) == 0;

    public void SetNotFirstLaunch() => Store(ID_FIRST_LAUNCH, 1);

    /// <summary>
    /// The resource's ID is itself the preference key. For an ID that has a DownloadRecord, a
    /// stored 1 makes Restore unlock the entity when Initialize runs; this call only stores the
    /// number.
    /// </summary>
    public void SaveWorkshopSceneDownloadedStatus(string resourceID, int downloaded) => Store(resourceID, downloaded);

    /// <summary>Forgets every preference, the settings and the publisher's too.</summary>
    public void ClearData()
    {
        Preferences.RemoveAll();
        SavePrefsState();
    }

    public void SavePrefsState()
    {
        // Listeners run inside the Invoke, so a value has to be set before this method is called.
        Preferences.Flush();
        PersistentDataChanged?.Invoke();
    }

    public void SaveLocationData(LocationSaveData saveData) => _fileManagementService.CreateLocationSaveFile(saveData);

    public void ClearLocationSaves() => _fileManagementService.DeleteAllSaveFiles();

    private static bool IsSet(string key) => Preferences.GetInt(key) == 1;

    private void Store(string key, int value)
    {
        Preferences.SetInt(key, value);
        SavePrefsState();
    }
}
