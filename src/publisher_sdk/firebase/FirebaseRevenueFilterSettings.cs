namespace OstrelSDK.Module.Firebase;

using OstrelSDK.Module.Core.Data;

/// <summary>The ad networks whose revenue the provider learns of by itself, and must not count twice.</summary>
public sealed class FirebaseRevenueFilterSettings : SingletonSettingsAsset<FirebaseRevenueFilterSettings>
{
    public static readonly IReadOnlyList<string> DefaultNetworksToFilter = ["AdMob", "Google Ad Manager"];

    internal bool _revenueFilterEnabledAndroid;
    internal bool _revenueFilterEnabledIos;
    internal List<string> _networksToFilter = [.. DefaultNetworksToFilter];

    public bool RevenueFilterEnabled => _revenueFilterEnabledAndroid;

    public IReadOnlyList<string> NetworksToFilter => _networksToFilter;
}
