namespace OstrelSDK.Module.Debug;

using OstrelSDK.Module.Core.Data;

/// <summary>The SDK's packages in this build, for the panel to list. Nothing lists them.</summary>
public sealed class PackageData : SingletonSettingsAsset<PackageData>
{
    internal List<PackageInfo> _packages = [];

    public IReadOnlyList<PackageInfo> Packages => _packages;
}

/// <summary>One package and its version.</summary>
public sealed record PackageInfo(string Package, string DisplayName, string Version)
{
    public string DebugName => DisplayName.Replace("OstrelSDK.", "");
}
