/*
 * Turns gameplay and ad events into named field sets and reports them to the Progress and Social
 * providers. The public methods choose the event name, the fields and usually a log title, then
 * pass through Send, which reports to Progress, then to Social, then writes the log if there is a
 * title. Ads go through SendAd, which adds a separate ad report to Progress. The game start event
 * has its own path, because Social may not have started yet. No state is kept here between calls.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Services;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;
using Fields = Dictionary<string, object?>;

/// <summary>Reports straight to two providers, past the publisher's SDK.</summary>
public sealed partial class AnalyticsService : ServiceComponent, IAnalyticsService
{
    internal const string LogPrefix = "[ANALYTICS SERVICE] ";

    private const string DaysSinceRegistration = "days_since_reg";
    /// <summary>
    /// Sent as the value of fields that this class does not count, so the providers still receive
    /// the key.
    /// </summary>
    private const int NotCounted = -1;

    /// <summary>
    /// Looked up at each use and not cached, so a change of OutsideServices.Current takes effect at
    /// the next report.
    /// </summary>
    private static IProviderSet Providers => OutsideServices.Current;

    public void SendMissionStartEvent(string missionName) =>
        Send("mission_start", Level(missionName), "MissionLevelStart", $" Mission name: {missionName}");

    public void SendMissionCompleteEvent(string missionName, int spendedTime) =>
        SendMissionEnd("mission_complete", "MissionLevelComplete", missionName, spendedTime);

    public void SendMissionFailedEvent(string missionName, int spendedTime) =>
        SendMissionEnd("mission_failed", "MissionLevelFailed", missionName, spendedTime);

    public void SendMissionLeaveEvent(string missionName, int spendedTime) =>
        SendMissionEnd("mission_leave", "MissionLevelLeave", missionName, spendedTime);

    public void SendSandboxStartEvent(string sandboxName) =>
        Send("sandbox_start", Level(sandboxName), "SandboxLevelStart", $" Sandbox name: {sandboxName}");

    public void SendSandboxEndEvent(string sandboxName, int spendedTime) => Send(
        "sandbox_end", Level(sandboxName, spendedTime), "SandboxLevelExit", $" Sandbox name: {sandboxName} Spended time: {spendedTime}");

    public void SendSpawnerWindowOpenedEvent() => Send("spawner_opened", null, "SandboxSpawnerWindowOpened");

    public void SendEntitySpawnedEvent(string entityName) =>
        Send("entity_spawned", new Fields { ["entityName"] = entityName }, "EntitySpawned", $" Spawned entity: {entityName}");

    public void SendPlayerInMainMenuEvent() => Send("main_menu", new Fields { [DaysSinceRegistration] = NotCounted }, "MainMenu");

    /// <summary>The one event that can come before the social network's reporter has started.</summary>
    public void SendGameStartEvent()
    {
        const string Name = "game_start";

        // Progress gets the event in any case; Social gets it only once started, a check that the
        // common Send does not make. The log line is written either way.
        var fields = new Fields { ["count"] = NotCounted, [DaysSinceRegistration] = NotCounted };
        Providers.Progress.ReportDesign(Name, fields);
        if (Providers.Social.IsStarted)
            Providers.Social.Report(Name, fields);
        LogSent("GameStart");
    }

    public void AdsTriggered(string adType, string placement, string result, bool internet, string adNetwork) =>
        SendAd("video_ads_triggered", "AdsTriggered", AdStep.Request, new Ad(adType, placement, result, internet, adNetwork));

    public void AdsStarted(string adType, string placement, string result, bool internet, string adNetwork) =>
        SendAd("video_ads_started", "AdsStarted", AdStep.Show, new Ad(adType, placement, result, internet, adNetwork));

    public void AdsComplete(string adType, string placement, string result, bool internet, string adNetwork) =>
        SendAd("video_ads_ended", "AdsCompleted", AdStep.RewardReceived, new Ad(adType, placement, result, internet, adNetwork));

    /// <summary>
    /// The two-argument Send reports to both providers without a log line, and null stands for no
    /// extra fields.
    /// </summary>
    public void SendAdsDisabled() => Send("ads_disabled", null);

    public void SendDevSupported() => Send("dev_supported", null);

    private static Fields Level(string name) => new() { ["level"] = name, [DaysSinceRegistration] = NotCounted };

    private static Fields Level(string name, int seconds) =>
        new() { ["level"] = name, ["time_spent"] = seconds, [DaysSinceRegistration] = NotCounted };

    /// <summary>
    /// For "Harbor" and 95 seconds, a completed mission sends mission_complete with level Harbor
    /// and time_spent 95, and logs "'MissionLevelComplete' event sended! Mission name: Harbor
    /// Spended time: 95" after the prefix.
    /// </summary>
    private static void SendMissionEnd(string name, string title, string mission, int seconds) =>
        Send(name, Level(mission, seconds), title, $" Mission name: {mission} Spended time: {seconds}");

    private static void SendAd(string name, string title, AdStep step, Ad ad)
    {
        Send(name, ad.Fields, title, $" Ads type: {ad.Type}");
        // Besides the general event above, Progress gets a typed ad report, which carries the step
        // and the kind but not the result or the internet flag.
        Providers.Progress.ReportAd(step, ad.Kind, ad.Network, ad.Placement);
    }

    private static void Send(string name, Fields? fields, string title, string details = "")
    {
        Send(name, fields);
        LogSent(title, details);
    }

    private static void Send(string name, Fields? fields)
    {
        Providers.Progress.ReportDesign(name, fields);
        Providers.Social.Report(name, fields);
    }

    /// <summary>
    /// The details are appended directly, which is why callers begin them with a space.
    /// </summary>
    private static void LogSent(string title, string details = "") => Note($"'{title}' event sended!{details}");

    private static void Note(string text) => Log.Info(LogPrefix + text);

    private readonly record struct Ad(string Type, string Placement, string Result, bool Internet, string Network)
    {
        /// <summary>
        /// The match is exact and case-sensitive: "rewarded" gives RewardedVideo, while "Rewarded"
        /// gives Undefined. The ad_type field still carries the text as it came.
        /// </summary>
        public AdKind Kind => Type switch
        {
            "interstitial" => AdKind.Interstitial,
            "rewarded" => AdKind.RewardedVideo,
            "banner" => AdKind.Banner,
            _ => AdKind.Undefined,
        };

        public Fields Fields => new()
        {
            ["ad_type"] = Type,
            ["placement"] = Placement,
            ["result"] = Result,
            ["internet"] = Internet,
            ["ad_network"] = Network,
        };
    }
}
