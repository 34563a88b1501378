namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data;

/// <summary>The defaults that ship with the game.</summary>
public sealed class RemoteConfigDefaults : FolderSettingsAsset<RemoteConfigDefaults>, IRemoteConfigDefaults
{
    internal List<KeyValue> _pairs = [];

    public override string SettingsFolder => "RemoteConfig";

    /// <summary>Of two pairs with one key, the first holds.</summary>
    public IReadOnlyDictionary<string, ConfigValue> GetDefaults()
    {
        ReportDuplicates();
        return _pairs.DistinctBy(pair => pair.Key).ToDictionary(pair => pair.Key, pair => new ConfigValue(pair.Value));
    }

    /// <summary>For build tools: completes the pairs, checks them and saves the asset.</summary>
    public void Validate()
    {
        AddRemotesData();
        ReportDuplicates();
        SaveAsset();
    }

    /// <summary>Adds the compiled default of every remote field that has no pair yet.</summary>
    public void AddRemotesData()
    {
        foreach (Type type in RemoteDataTypes.Load())
        {
            RemoteDataTypes.RequireDataClass(type);
            object? data = Activator.CreateInstance(type);
            foreach ((string key, System.Reflection.FieldInfo field) in
                     RemoteFields.Of(type).Where(remote => !_pairs.Exists(pair => pair.Key == remote.Key)))
                _pairs.Add(new KeyValue(key, ValueUtility.TextOf(field.GetValue(data))));
        }
    }

    private static void SaveAsset() => Ostrel.Logger.LogError("Saving assets at build runtime is not allowed.");

    private void ReportDuplicates()
    {
        if (_pairs.DistinctBy(pair => pair.Key).Count() < _pairs.Count)
            Ostrel.Logger.LogError("There are keys duplicate in default remotes!");
    }

    public readonly record struct KeyValue(string Key, string Value);
}
