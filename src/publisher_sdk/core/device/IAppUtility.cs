namespace OstrelSDK.Module.Core;

/// <summary>Reads the values that the consent provider stores, and can end the process on purpose.</summary>
public interface IAppUtility
{
    string GetCachedStringValue(string key);

    /// <returns>-1 when the key is absent.</returns>
    int GetCachedIntValue(string key);

    void ForceCrash(string message);
}
