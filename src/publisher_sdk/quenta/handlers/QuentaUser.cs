/*
 * Sends two events, one when the SDK has started and one when the consent dialog closes, both
 * forced so that they are flushed at once. The foreground report is overridden to do nothing. The
 * start-up event carries totals and, through TimesOf, a breakdown per module.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Reports the start-up times and the player's consent. The collector follows the foreground by itself.</summary>
public sealed class QuentaUser(IAnalytics service) : AbstractUserAnalytics(service)
{
    public override void SendAppForeground() { }

    public override void SendOstrelSdkInited(IOstrelInitInfo initInfo)
    {
        var properties = new EventMap
        {
            [QuentaConstants.TimeSinceStartup] = initInfo.TimeSinceStartup,
            [QuentaConstants.SdkInitTime] = initInfo.InitTime,
        };

        // Sums the time that modules spent waiting on the player. With an InitTime of 5 and waits
        // of 1.5 and 0.5, the time without the player is 3; with no waits the property is left
        // out.
        float waitedForPlayer = initInfo.ModuleInfos.Values.Sum(module => module.UserDependentTime);
        if (waitedForPlayer > 0f)
            properties[QuentaConstants.SdkInitTimeNoUser] = initInfo.InitTime - waitedForPlayer;

        // Keyed by module name, so names must be unique: ToDictionary throws on a duplicate.
        if (initInfo.ModuleInfos.Count > 0)
            properties[QuentaConstants.ModulesInfo] = initInfo.ModuleInfos.Values.ToDictionary(module => module.Name, TimesOf);

        analytics.SendEvent(QuentaConstants.SdkInit, properties, force: true);
    }

    public override void SendCmpClosed(ICmpInfo info)
    {
        var properties = new EventMap
        {
            [QuentaConstants.Number] = info.Num,
            [QuentaConstants.TcfString] = info.TcfString,
            [QuentaConstants.AdditionalConsents] = info.AdditionalConsents,
            [QuentaConstants.Time] = info.Time.ToStringInvariant(2),
        };
        analytics.SendEvent(QuentaConstants.CmpChoice, properties, force: true);
    }

    private static Dictionary<string, float> TimesOf(ModuleInfo module)
    {
        var times = ValueUtility.ToDictionary(module.Records.Select(record => KeyValuePair.Create(record.Name, record.Time)));
        // Set after the records are copied, so the module's total replaces a record that has the
        // same name.
        times[QuentaConstants.InitTime] = module.InitTime;
        if (module.UserDependentTime > 0f)
            times[QuentaConstants.InitTimeNoUser] = module.InitTime - module.UserDependentTime;

        return times;
    }
}
