namespace OstrelSDK.Module.Core;

/// <summary>Moves values from an earlier data saver into the current one.</summary>
public interface IDataServiceMigration
{
    void SetPreviousDataSaver(IDataSaver saver);

    void MigrateInt(string key);

    void MigrateFloat(string key);

    void MigrateBool(string key);

    void MigrateString(string key);

    void MigrateDateTime(string key);

    void MigrateCustomType(string key);

    void MigrateData<T>(string key);

    bool ShouldMigrateData(string savesVersion);

    void FinishedDataMigration(string savesVersion);
}
