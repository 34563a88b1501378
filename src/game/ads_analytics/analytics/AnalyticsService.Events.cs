/*
 * Gives the game's events their names, types and payloads. Events built with P or Chain carry
 * their words as nested keys and go through SendNestedEvent, which checks the tree. The others put
 * their words in a flat map as values and reach Send with their own tray and log lines, some by
 * way of SendFlat. A word used as a key must not be blank, while one used as a value may be.
 */
namespace CodeBase.Infrastructure.Services;

using static AnalyticsEventParam;

// The names and shapes of the game's events.
public sealed partial class AnalyticsService
{
    public const string WorkshopModioWindowEventName = "ui_workshop_modio_window";
    public const string SandboxSelectionWindowEventName = "ui_sandbox_selection_window";
    public const string ModUploadWindowEventName = "ui_mod_upload_window";
    public const string MainMenuWindowEventName = "ui_main_menu_window";
    public const string MapEditorWindowEventName = "ui_mapeditor_window";
    public const string VehicleBuildingWindowEventName = "ui_vehiclebuilding_window";
    public const string StickmanCreatorWindowEventName = "ui_stickmancreator_window";
    public const string ModioProfileWindowEventName = "ui_modio_profile_window";
    public const string EditorSelectWindow = "ui_editor_select_window";
    public const string SettingsWindowEventName = "ui_settings_window";
    public const string PauseMenuWindowEventName = "ui_pause_menu_window";
    public const string SandboxWindowEventName = "ui_sandbox_window";
    public const string HumanoidControllerWindowEventName = "ui_humanoid_window";
    public const string NoAdsFreeWindow = "ui_no_ads_free_window";

    /// <summary>
    /// These strings are sent as they stand, so a changed one reaches AppMetrica as a different
    /// event.
    /// </summary>
    private const string DisableAdsEventName = "ui_disable_ads_window";
    private const string RewardRequestEventName = "reward_request";
    private const string WorkshopItemEventName = "workshop_window_item_button_pressed";
    private const string EditorStartEventName = "editor_start";

    public void SendGameplayEvent(string eventName) => SendNestedEvent(AnalyticsEventType.Gameplay, "gameplay", P(eventName));

    /// <summary>
    /// The state becomes a key below the event's name: "start" with a blank state gives start, then
    /// Unnamed, with an empty object at the end.
    /// </summary>
    public void SendGameplayEvent(string eventName, string state) =>
        SendNestedEvent(AnalyticsEventType.Gameplay, "gameplay", Chain(eventName, OrUnnamed(state)));

    /// <summary>
    /// The state is a key and is not replaced when blank; AnalyticsPayload then refuses the tree
    /// and the event is dropped.
    /// </summary>
    public void SendAuthorizationEvent(string state) => SendNestedEvent(AnalyticsEventType.Authorization, "authorization", P(state));

    public void SendModioModDownloadEvent(string state, string modName) =>
        SendNestedEvent(AnalyticsEventType.Download, "mod_download", Chain(state, OrUnnamed(modName)));

    public void SendModioModUploadEvent(string state, bool premium) =>
        SendNestedEvent(AnalyticsEventType.Upload, "mod_upload", Chain(state, premium ? "Premium" : "Free"));

    /// <summary>
    /// Three nested keys stay within the four that AnalyticsPayload lets a chain have.
    /// </summary>
    public void SendModioModBuyEvent(string premium, string state, string modName) =>
        SendNestedEvent(AnalyticsEventType.Buy, "mod_buy", Chain(premium, state, OrUnnamed(modName)));

    public void SendDisableAdsWindowButtonClickedEvent(string buttonName)
    {
        // Send makes no check of its own, so it is made here, before the lines are built.
        if (!CheckInitialized())
            return;

        string trayLine = FlatLine(DisableAdsEventName, buttonName);
        string logLine = $"'{DisableAdsEventName}' {buttonName} event sended!";
        Send(AnalyticsEventType.UI, DisableAdsEventName, new() { ["Button name"] = buttonName }, trayLine, logLine);
    }

    /// <summary>
    /// ShowRewardAds calls this with the placement once it has asked the SDK for a video, whether
    /// one was available or not; skipped and placeholder rewards are not reported.
    /// </summary>
    public void SendRewardRequest(string rewardType)
    {
        if (!CheckInitialized())
            return;

        string trayLine = FlatLine($"'{RewardRequestEventName}'", rewardType);
        string logLine = $"'{RewardRequestEventName}' {rewardType} event sended!";
        Send(AnalyticsEventType.Reward, RewardRequestEventName, new() { ["Reward type"] = rewardType }, trayLine, logLine);
    }

    /// <summary>
    /// The item's name goes only into the payload; the tray and the log show the action and the
    /// item type.
    /// </summary>
    public void SendWorkshopWindowItemButtonPressed(string actionType, string itemType, string itemName) => SendFlat(
        WorkshopItemEventName,
        new() { ["actionType"] = actionType, ["itemType"] = itemType, ["itemName"] = itemName },
        FlatLine(WorkshopItemEventName, actionType, itemType),
        $"{actionType} {itemType} ");

    /// <summary>
    /// The space after the state is for the tray and log lines only; the payload takes the state
    /// bare.
    /// </summary>
    public void SendSandboxSelectionEvent(string state) => SendFlat(
        SandboxSelectionWindowEventName, new() { ["state"] = state }, FlatLine(SandboxSelectionWindowEventName, $"{state} "), $"{state} ");

    public void SendModUploadEvent(string state, string buttonName) => SendFlat(
        ModUploadWindowEventName,
        new() { ["state"] = state, ["Button name"] = buttonName },
        FlatLine(ModUploadWindowEventName, state, buttonName),
        $"{state} {buttonName}");

    public void SendOpenEditorEvent(string editorType) => SendFlat(
        EditorStartEventName, new() { ["editorType"] = editorType }, FlatLine(EditorStartEventName, $"{editorType} "), $"{editorType} ");

    /// <summary>
    /// Without a detail the line ends after the value: editor_start and map give "editor_start:
    /// map", the name in yellow and the value in red.
    /// </summary>
    private static string FlatLine(string eventName, string value, string? detail = null) =>
        $"<color=yellow>{eventName}</color>: <color=red>{value}</color>" + (detail is null ? "" : $" <color=green>({detail})</color>");

    private void SendFlat(string eventName, Dictionary<string, object?> payload, string trayLine, string loggedValues) =>
        Send(AnalyticsEventType.UI, eventName, payload, trayLine, $"Event sent <color=yellow>{eventName} {loggedValues}</color>");

    // A name out of a file may be blank, which the key of an event may not.
    private static string OrUnnamed(string name) => string.IsNullOrWhiteSpace(name) ? "Unnamed" : name;
}
