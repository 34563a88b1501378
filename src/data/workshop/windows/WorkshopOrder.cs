namespace Tarnwick.Data.Workshop;

/// <summary>
/// The sort orders of the workshop's windows. All lie under the loading window, and the browser rises over an open upload window.
/// </summary>
internal static class WorkshopOrder
{
    public const int Browser = 12;
    public const int OverBrowser = 14;
    public const int Upload = 60;
    public const int Account = 70;
}
