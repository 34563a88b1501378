namespace OstrelSDK.Module.Core;

/// <summary>An asset that is loaded by its path on first use. While it is missing, each use tries again. Nothing uses it.</summary>
public sealed class ResourceAsset<T>(string path) where T : class
{
    public T? Value => field ??= ResourcesUtility.Load<T>(path);
}
