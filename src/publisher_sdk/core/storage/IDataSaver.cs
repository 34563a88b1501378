/*
 * Defines typed access to stored values by key, implemented by PreferencesDataSaver and used by
 * DefaultDataServiceMigrator on both ends of a copy. Getters take the result for a missing key;
 * HasKey tells a stored 0 from an absent one.
 */
namespace OstrelSDK.Module.Core;

/// <summary>The SDK's store of small values.</summary>
public interface IDataSaver
{
    void DeleteAll();

    void DeleteKey(string key);

    void Save();

    bool HasKey(string key);

    int GetInt(string key, int noKeyValue = 0);

    float GetFloat(string key, float noKeyValue = 0f);

    bool GetBool(string key, bool noKeyValue = false);

    string GetString(string key, string noKeyValue = "");

    T? Get<T>(string key, T? noKeyResult = default);

    DateTime GetDate(string key, DateTime noKeyValue = default);

    /// <summary>
    /// In PreferencesDataSaver, forceSave calls Save right after the write.
    /// </summary>
    void SetBool(string key, bool value, bool forceSave = false);

    void SetInt(string key, int value, bool forceSave = false);

    void SetFloat(string key, float value, bool forceSave = false);

    void SetString(string key, string value, bool forceSave = false);

    void SetObject(string key, object value, bool forceSave = false);

    void SetDate(string key, DateTime value, bool forceSave = false);
}
