namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;

/// <summary>Bids on an ad unit before its first load. Each request ends by itself, and leaves its result with the mediator.</summary>
public interface IAppLovinCustomAdapter
{
    bool IsInitialized { get; }

    void Initialize();
}
