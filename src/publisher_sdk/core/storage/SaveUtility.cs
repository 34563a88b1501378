namespace OstrelSDK.Module.Core;

/// <summary>Remembers that something was reported, by its hash and not by its value.</summary>
public static class SaveUtility
{
    private const uint HashSeed = 2166136261;
    private const uint HashPrime = 16777619;

    public static bool HashExists(string key) => Preferences.Has(key);

    public static int GetHash(string key) => Preferences.GetInt(key, 0);

    public static void SaveHash(string key, string value) => Preferences.SetInt(key, HashOf(value));

    public static bool IsHashSaved(string key, string value) => HashExists(key) && GetHash(key) == HashOf(value);

    /// <summary>The same in every run, which a string's own hash code is not.</summary>
    public static int HashOf(string value) => (int)value.Aggregate(HashSeed, (hash, character) => (hash ^ character) * HashPrime);
}
