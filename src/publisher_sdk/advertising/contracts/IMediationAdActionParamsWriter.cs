/*
 * Joins the setters for an ad's parameters with the read-only view of a mediated ad, so one object
 * can be filled in and then passed to listeners.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Fills in the parameters of a mediated ad's event.</summary>
public interface IMediationAdActionParamsWriter : IAdActionParamsWriter, IMediationAdActionParams
{
    void SetMediationName(string? name);

    void SetAdNetworkName(string? name);

    void SetAdFormatName(string? name);

    void SetCountryCode(string? code);

    void SetRevenue(double revenue);

    void SetImpressionParameter(string key, object? value);
}
