namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>What travels with each event in the life of an ad.</summary>
public interface IAdActionParams
{
    AdType AdType { get; }

    AdActionResultType ActionResultType { get; }

    int ErrorCode { get; }

    string ErrorMessage { get; }

    string? Placement { get; }

    string? CreativeId { get; }

    string AdTypeName { get; }
}
