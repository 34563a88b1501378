namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Fills in the parameters of an ad's event.</summary>
public interface IAdActionParamsWriter : IAdActionParams
{
    void SetAdType(AdType adType);

    void SetActionResultType(AdActionResultType result);

    void SetError(int code, string message);

    void SetPlacement(string? placement);

    void SetCreativeId(string? creativeId);
}
