/*
 * Starts the network once and passes it the shared data limits in a separate call, which neither
 * checks nor changes the started flag.
 */
namespace OstrelSDK.Module.FacebookAdsAdapter;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdaptersSupport;
using OstrelSDK.Module.Facebook;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;

/// <summary>Starts the mediated audience network, with its use of data limited.</summary>
public sealed class FacebookAdsAdapter : IFacebookAdsAdapter
{
    private readonly IAudienceAdapter _network = OutsideServices.Current.Audience;
    private bool _isInitialized;

    public void Initialize()
    {
        if (_isInitialized)
            return;

        Ostrel.Logger.LogInfo($"Initializing Facebook Ads Adapter: {_network.Build}");
        _network.Start();
        // Set only after Start returns, so a start that throws can be tried again by a later call.
        _isInitialized = true;
    }

    public void SetDataProcessingOptions()
    {
        Ostrel.Logger.LogInfo("Enable Facebook Audience Network LDU");
        _network.LimitDataUse(FacebookSDKConstants.Limits);
    }
}
