namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Says whether a remote data class keeps, for the rest of the run, the values of the first fetch.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RemoteConfigDataAttribute(bool isPermanent) : Attribute
{
    public bool IsPermanent { get; } = isPermanent;
}
