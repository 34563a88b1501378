namespace OstrelSDK.Module.Core.Data;

/// <summary>A module settings asset that a settings editor files under a fixed folder.</summary>
public abstract class FolderSettingsAsset<T> : SingletonSettingsAsset<T> where T : FolderSettingsAsset<T>, new()
{
    public abstract string SettingsFolder { get; }
}
