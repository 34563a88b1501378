namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>How a request for an ad ended.</summary>
public enum AdActionResultType
{
    /// <summary>Marks a step whose result is not settled yet; never given to a caller.</summary>
    Unknown = -1,
    Error = 0,
    Success = 1,

    /// <summary>A rewarded video was closed without its reward.</summary>
    Skip = 2,
    NoInternet = 3,

    /// <summary>Refused before anything was shown.</summary>
    NotAvailable = 4,
}
