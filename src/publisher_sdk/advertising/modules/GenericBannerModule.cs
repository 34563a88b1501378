namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>A banner module of one service. It loads nothing before the game asks for a banner.</summary>
public abstract class GenericBannerModule<TService> : BannerModuleImplementor where TService : class, IAdvertisingService
{
    public override string ServiceName => AdvertisingService.ServiceName;

    protected TService AdvertisingService { get; private set; } = null!;

    public override void ResolveDependencies(IServiceLocator serviceLocator)
    {
        base.ResolveDependencies(serviceLocator);
        AdvertisingService = serviceLocator.Require<TService>();
    }

    protected override bool IsAdCanBeLoaded() => IsShowRequested && base.IsAdCanBeLoaded();
}
