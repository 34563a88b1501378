/*
 * Gives provider adapters an initially empty list of ad modules, which the installer fills and the
 * controllers search by type, and a ValidateIntegration that does nothing unless overridden.
 */
namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Base of the ad providers' adapters.</summary>
public abstract class AbstractAdvertisingService : AbstractInitializable, IAdvertisingService
{
    public abstract bool IsSupportedByCurrentPlatform { get; }

    public abstract string ServiceName { get; }

    public abstract string ServiceVersion { get; }

    public List<IEventAds> SupportedAdsModules { get; } = [];

    public virtual void ValidateIntegration() { }
}
