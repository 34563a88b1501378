namespace OstrelSDK.Module.Core;

/// <summary>The component of a template that is instantiated once, on first use. Nothing uses it.</summary>
public sealed class ResourceComponent<T>(string path) where T : Component
{
    public T? Instance => field ??= ResourcesUtility.LoadAndInstantiate<T>(path);
}
