using CodeBase.Gameplay.Crafts;

/// <summary>What the older generation keeps between runs: a few preferences, and the way to the save files.</summary>
[Shared]
public interface IPersistanceDataService
{
    /// <summary>Raised after the selected skin is saved.</summary>
    event Action? PersistanceDataChanged;

    /// <summary>Copies the stored progress into the task descriptors.</summary>
    void LoadPersistanceDataToStaticData();

    void ClearLocationSaves();

    /// <summary>Deletes every preference, the settings too.</summary>
    void ClearData();

    void SaveLocationData(LocationSaveData saveData, bool needScreenshot);

    void SaveVehicleCraftData(VehicleCraftSaveData saveData);

    void SaveTaskStatus(string taskID, int value, GameplayTaskState gameplayTaskState);

    void SaveSelectedPlayerSkin(SkinID skinID);

    SkinID GetSelectedPlayerSkin();

    bool IsItFirstLaunch();

    void SetNotFirstLaunch();

    VehicleCraftSaveData GetDefaultVehicleCraftSaveData();
}
