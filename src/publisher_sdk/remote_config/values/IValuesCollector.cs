namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Gives all remote values at once.</summary>
public interface IValuesCollector
{
    IReadOnlyDictionary<string, ConfigValue> GetAllKeyValues();
}
