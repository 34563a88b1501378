namespace OstrelSDK.Module.AppLovin;

using OstrelSDK.Module.Core.Data;

/// <summary>The versions of the mediated networks' adapters in a build. Nothing reads them.</summary>
public sealed class AdaptersData : SingletonSettingsAsset<AdaptersData>
{
    public List<AdapterInfo> Adapters { get; } = [];
}

/// <summary>One mediated network's adapter.</summary>
public sealed record AdapterInfo(string Name, string Version, string AndroidVersion, string IosVersion);
