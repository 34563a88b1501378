/*
 * Loads one shared asset through Instance and gives access to the SDK's sections. Each section
 * sits in an internal field with a read-only property over it, so code outside the assembly can
 * reach a section but not replace it. The asset can also be passed on as an ordinary object, as
 * SettingsInstaller does.
 */
namespace OstrelSDK.Module.Core.Data;

using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Engine.Rendering;

/// <summary>The SDK's configuration, one section for each module.</summary>
public sealed class Settings : Asset
{
    /// <summary>
    /// Set by the first load that succeeds and reused until a runtime reset.
    /// </summary>
    private static Settings? _instance;

    /// <summary>
    /// Unlike the sections, this has no default and may be null, and outside code can assign it.
    /// </summary>
    public Texture? AppIconTexture;

    /// <summary>
    /// Sections are created together with the asset, so a Settings built in code can be read before
    /// anything is assigned.
    /// </summary>
    internal CoreSettings _coreSettings = new();
    internal PrivacyPolicySettings _privacyPolicySettings = new();
    internal LoggingSettings _loggingSettings = new();
    internal AnalyticsSettings _analyticsSettings = new();
    internal FacebookSDKSettings _facebookSDKSettings = new();
    internal GameAnalyticsSettings _gameAnalyticsSettings = new();
    internal AppMetricaSettings _appMetricaSettings = new();
    internal FirebaseSettings _firebaseSettings = new();
    internal AppsFlyerSettings _appsFlyerSettings = new();
    internal QuentaSettings _quentaSettings = new();
    /// <summary>
    /// Subscribers to this section's event belong to this one object; a newly created section
    /// starts without them.
    /// </summary>
    internal AdvertisingSettings _advertisingSettings = new();
    internal IronSourceSettings _ironSourceSettings = new();
    internal AppLovinSdkSettings _appLovinSdkSettings = new();
    internal CrossPromoSettings _crossPromoSettings = new();
    internal RemoteConfigSettings _remoteConfigSettings = new();
    internal AdMobSettings _adMobSettings = new();
    internal AmazonSettings _amazonSettings = new();

    /// <summary>
    /// A static constructor runs once per type, so the handler is registered once. Clearing the
    /// reference makes the next use of Instance load again.
    /// </summary>
    static Settings() => Runtime.OnReset(() => _instance = null);

    /// <summary>Null while the asset is missing; the next use looks again.</summary>
    public static Settings? Instance => _instance ??= ResourcesUtility.Load<Settings>(OstrelConstants.SettingsAssetName);

    /// <summary>
    /// Answers the live section, not a copy, so a change made to it is seen by all who hold it.
    /// </summary>
    public CoreSettings CoreSettings => _coreSettings;

    public PrivacyPolicySettings PrivacyPolicySettings => _privacyPolicySettings;

    public LoggingSettings LoggingSettings => _loggingSettings;

    public AnalyticsSettings AnalyticsSettings => _analyticsSettings;

    public FacebookSDKSettings FacebookSDKSettings => _facebookSDKSettings;

    public GameAnalyticsSettings GameAnalyticsSettings => _gameAnalyticsSettings;

    public AppMetricaSettings AppMetricaSettings => _appMetricaSettings;

    public FirebaseSettings FirebaseSettings => _firebaseSettings;

    public AppsFlyerSettings AppsFlyerSettings => _appsFlyerSettings;

    public QuentaSettings QuentaSettings => _quentaSettings;

    public AdvertisingSettings AdvertisingSettings => _advertisingSettings;

    public IronSourceSettings IronSourceSettings => _ironSourceSettings;

    public AppLovinSdkSettings AppLovinSdkSettings => _appLovinSdkSettings;

    public CrossPromoSettings CrossPromoSettings => _crossPromoSettings;

    public RemoteConfigSettings RemoteConfigSettings => _remoteConfigSettings;

    public AdMobSettings AdMobSettings => _adMobSettings;

    public AmazonSettings AmazonSettings => _amazonSettings;
}
