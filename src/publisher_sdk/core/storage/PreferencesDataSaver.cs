/*
 * Implements the SDK's store on top of Preferences. Ints, floats and strings go straight through;
 * booleans are kept as ints, dates and objects as strings. Each setter reaches SaveIf, which
 * flushes only when forceSave is set.
 */
namespace OstrelSDK.Module.Core;

using System.Globalization;
using System.Text.Json;

/// <summary>Keeps the SDK's values in the preferences.</summary>
public sealed class PreferencesDataSaver : IDataSaver
{
    public void DeleteAll() => Preferences.RemoveAll();

    public void DeleteKey(string key) => Preferences.Remove(key);

    public void Save() => Preferences.Flush();

    public bool HasKey(string key) => Preferences.Has(key);

    public int GetInt(string key, int noKeyValue = 0) => Preferences.GetInt(key, noKeyValue);

    public float GetFloat(string key, float noKeyValue = 0f) => Preferences.GetFloat(key, noKeyValue);

    /// <summary>
    /// Any stored number but 0 reads as true. The key is checked first so that a stored false (0)
    /// is not mistaken for a missing value.
    /// </summary>
    public bool GetBool(string key, bool noKeyValue = false) => HasKey(key) ? GetInt(key) != 0 : noKeyValue;

    public string GetString(string key, string noKeyValue = "") => Preferences.GetString(key, noKeyValue);

    /// <summary>
    /// A missing or empty string gives noKeyResult, and so does JSON that does not fit T, after an
    /// error is logged. Other exceptions reach the caller.
    /// </summary>
    public T? Get<T>(string key, T? noKeyResult = default)
    {
        string json = GetString(key);
        if (json.Length == 0)
            return noKeyResult;

        try
        {
            return RecordJson.Read<T>(json);
        }
        catch (JsonException)
        {
            Ostrel.Logger.LogError($"[PreferencesDataSaver] Couldn't get correct data for serializable from key \"{key}\"");
            return noKeyResult;
        }
    }

    public DateTime GetDate(string key, DateTime noKeyValue = default)
    {
        try
        {
            // Reads the number that SetDate wrote. A missing key or a text that is no long gives
            // noKeyValue; a long outside the range of dates makes FromBinary throw, which the
            // catch turns into the same result.
            return long.TryParse(GetString(key), CultureInfo.InvariantCulture, out long bits) ? DateTime.FromBinary(bits) : noKeyValue;
        }
        catch (ArgumentException)
        {
            return noKeyValue;
        }
    }

    public void SetBool(string key, bool value, bool forceSave = false) => SetInt(key, value ? 1 : 0, forceSave);

    public void SetInt(string key, int value, bool forceSave = false)
    {
        Preferences.SetInt(key, value);
        SaveIf(forceSave);
    }

    public void SetFloat(string key, float value, bool forceSave = false)
    {
        Preferences.SetFloat(key, value);
        SaveIf(forceSave);
    }

    public void SetString(string key, string value, bool forceSave = false)
    {
        Preferences.SetString(key, value);
        SaveIf(forceSave);
    }

    public void SetObject(string key, object value, bool forceSave = false) => SetString(key, RecordJson.Write(value), forceSave);

    /// <summary>
    /// ToBinary packs ticks and kind into one long, so UTC and local times stay distinct. It is
    /// stored as a string because an int is too narrow for it.
    /// </summary>
    public void SetDate(string key, DateTime value, bool forceSave = false) =>
        SetString(key, value.ToBinary().ToString(CultureInfo.InvariantCulture), forceSave);

    private void SaveIf(bool forceSave)
    {
        if (forceSave)
            Save();
    }
}
