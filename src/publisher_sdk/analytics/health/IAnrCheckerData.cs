namespace OstrelSDK.Module.Analytics;

/// <summary>One report of the watchdog.</summary>
public interface IAnrCheckerData
{
    string GetDevice();

    string GetTitle();

    string GetStackTrace();
}
