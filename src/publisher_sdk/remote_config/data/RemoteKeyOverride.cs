namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Gives a field a remote key other than its name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RemoteKeyOverride(string? key) : Attribute
{
    public string? Key { get; } = key;
}
