/*
 * Ties an interstitial module to the ad service it works through: ResolveDependencies lets the
 * base take its runner and then requires the service, which ServiceName reads, so the name cannot
 * be asked for earlier.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>An interstitial module of one service.</summary>
public abstract class GenericInterstitialModule<TService> : InterstitialModuleImplementor where TService : class, IAdvertisingService
{
    public override string ServiceName => AdvertisingService.ServiceName;

    protected TService AdvertisingService { get; private set; } = null!;

    public override void ResolveDependencies(IServiceLocator serviceLocator)
    {
        base.ResolveDependencies(serviceLocator);
        AdvertisingService = serviceLocator.Require<TService>();
    }
}
