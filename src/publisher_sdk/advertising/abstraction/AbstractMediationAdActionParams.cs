/*
 * Holds the details of one ad event, filled in through the setters and read by listeners through
 * get-only properties. Provider subclasses inherit the storage and can also reach the impression
 * map directly. The setters check nothing, so listeners see whatever was set last.
 */
namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Base of the providers' parameter records.</summary>
public abstract class AbstractMediationAdActionParams : IMediationAdActionParamsWriter
{
    protected EventMap ImpressionParameters { get; } = [];

    public string? MediationName { get; private set; }

    public AdType AdType { get; private set; }

    /// <summary>
    /// Reads as Error until it is set, because Error is the enum's zero value; Unknown is -1.
    /// </summary>
    public AdActionResultType ActionResultType { get; private set; }

    public int ErrorCode { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public string? AdNetworkName { get; private set; }

    public string? AdFormatName { get; private set; }

    public string? CountryCode { get; private set; }

    public double Revenue { get; private set; }

    public string? Placement { get; private set; }

    public string? CreativeId { get; private set; }

    /// <summary>
    /// Only single kinds have a name of their own: InGameAds (8), or a combination such as
    /// RewardedVideo | Banner (5), logs an error at each read and gives "None".
    /// </summary>
    public string AdTypeName => AdType switch
    {
        AdType.RewardedVideo => "video",
        AdType.Interstitial => "interstitial",
        AdType.Banner => "banner",
        AdType.None => nameof(AdType.None),
        _ => NameOfUnsupported(),
    };

    public EventData GetImpressionParameters() => ImpressionParameters;

    public void SetAdType(AdType adType) => AdType = adType;

    public void SetActionResultType(AdActionResultType result) => ActionResultType = result;

    /// <summary>
    /// Sets both together so that a code is not paired with an older message. The controllers log
    /// the code only when the message is not empty.
    /// </summary>
    public void SetError(int code, string message) => (ErrorCode, ErrorMessage) = (code, message);

    public void SetPlacement(string? placement) => Placement = placement;

    public void SetCreativeId(string? creativeId) => CreativeId = creativeId;

    public void SetMediationName(string? name) => MediationName = name;

    public void SetAdNetworkName(string? name) => AdNetworkName = name;

    public void SetAdFormatName(string? name) => AdFormatName = name;

    public void SetCountryCode(string? code) => CountryCode = code;

    public void SetRevenue(double revenue) => Revenue = revenue;

    public void SetImpressionParameter(string key, object? value) => ImpressionParameters[key] = value;

    private string NameOfUnsupported()
    {
        Ostrel.Logger.LogError($"Unsupported AdType: {AdType}");
        return nameof(AdType.None);
    }
}
