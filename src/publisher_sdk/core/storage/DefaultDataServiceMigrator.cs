/*
 * Copies chosen keys from a previous saver into the current one. A caller sets the previous saver,
 * asks ShouldMigrateData, migrates each key, and then calls FinishedDataMigration, which records
 * the version so that the same one is not migrated again.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Copies values key by key, once for each version of the saves.</summary>
public sealed class DefaultDataServiceMigrator : IDataServiceMigration
{
    public const string LastMigrationVersionKey = "LastDataMigrationVersion";

    private IDataSaver? _dataSaver;

    public IDataSaver? PreviousDataSaver { get; private set; }

    private IDataSaver DataSaver => _dataSaver ??= Ostrel.ServiceLocator.Require<IDataSaver>();

    public void SetPreviousDataSaver(IDataSaver saver) => PreviousDataSaver = saver;

    public void MigrateInt(string key) => Migrate(key, previous => DataSaver.SetInt(key, previous.GetInt(key)));

    public void MigrateFloat(string key) => Migrate(key, previous => DataSaver.SetFloat(key, previous.GetFloat(key)));

    public void MigrateBool(string key) => Migrate(key, previous => DataSaver.SetBool(key, previous.GetBool(key)));

    public void MigrateString(string key) => Migrate(key, previous => DataSaver.SetString(key, previous.GetString(key)));

    public void MigrateDateTime(string key) => Migrate(key, previous => DataSaver.SetDate(key, previous.GetDate(key)));

    public void MigrateCustomType(string key) => MigrateString(key);

    public void MigrateData<T>(string key)
    {
        // Switches on the default value's runtime type: default(int) is a boxed 0 and picks
        // MigrateInt, while default(string) is null and falls to the last arm, which copies the
        // raw string.
        Action<string> migrate = default(T) switch
        {
            int => MigrateInt,
            float => MigrateFloat,
            bool => MigrateBool,
            DateTime => MigrateDateTime,
            _ => MigrateCustomType,
        };
        migrate(key);
    }

    /// <summary>
    /// Savers of the same type need no copy. Otherwise a stored version "1" against a requested "2"
    /// gives true, as does a missing version.
    /// </summary>
    public bool ShouldMigrateData(string savesVersion) =>
        DataSaver.GetType() != PreviousDataSaver?.GetType() &&
        (!DataSaver.HasKey(LastMigrationVersionKey) || DataSaver.GetString(LastMigrationVersionKey) != savesVersion);

    public void FinishedDataMigration(string savesVersion) => DataSaver.SetString(LastMigrationVersionKey, savesVersion);

    /// <summary>
    /// A key the previous saver lacks is skipped, so the current value is not overwritten by a
    /// default.
    /// </summary>
    private void Migrate(string key, Action<IDataSaver> copy)
    {
        if (PreviousDataSaver?.HasKey(key) == true)
            copy(PreviousDataSaver);
    }
}
