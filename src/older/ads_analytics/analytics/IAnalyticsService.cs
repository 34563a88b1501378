/*
 * Gives each event an empty body, so that a service implements just the events it wants and
 * callers need no check for the rest. A class replaces a default by declaring a public method of
 * the same signature; if the two drift apart the code can still compile, but calls through the
 * interface fall back to the empty body. The defaults are reached only through a reference of this
 * interface type. DummyAnalyticsService declares none of the events, so on it they all do nothing.
 */
using CodeBase.Infrastructure.Services;

/// <summary>
/// Everything that the older game reports. An event goes nowhere unless the service takes it up, and none needs the service to be
/// initialised. Times are in seconds.
/// </summary>
[Shared]
public interface IAnalyticsService : IService
{
    void SendMissionStartEvent(string missionName) { }

    /// <summary>
    /// AnalyticsService sends spendedTime as the time_spent field, and the same holds for the
    /// failed and leave events.
    /// </summary>
    void SendMissionCompleteEvent(string missionName, int spendedTime) { }

    void SendMissionFailedEvent(string missionName, int spendedTime) { }

    void SendMissionLeaveEvent(string missionName, int spendedTime) { }

    void SendSandboxStartEvent(string sandboxName) { }

    void SendSandboxEndEvent(string sandboxName, int spendedTime) { }

    void SendSpawnerWindowOpenedEvent() { }

    void SendEntitySpawnedEvent(string entityName) { }

    void SendVehicleCraftingEntitySpawnedEvent(string entityName) { }

    void SendPlayerInMainMenuEvent() { }

    void SendGameStartEvent() { }

    void SendFistDayRetention(int hours) { }

    /// <summary>
    /// In AnalyticsService the three ad events map to the steps Request, Show and RewardReceived,
    /// in this order, and adType has to be interstitial, rewarded or banner in lower case to be
    /// recognised.
    /// </summary>
    void AdsTriggered(string adType, string placement, string result, bool internet, string adNetwork) { }

    void AdsStarted(string adType, string placement, string result, bool internet, string adNetwork) { }

    void AdsComplete(string adType, string placement, string result, bool internet, string adNetwork) { }

    void SendAdsDisabled() { }

    void SendDevSupported() { }

    void CoinsReceived(int count, CoinsReceivedType type) { }

    void GameplayTaskCompleted(string taskName) { }

    void VotingOpen() { }

    void VotingPressed(string voteItem) { }

    void SendTaskCompleteEvent(TaskID taskID) { }

    void SendTaskRewardTakedEvent(TaskID taskID, int value) { }

    void SendLocationSavedEvent(LocationSaveType locationSaveType, string locationName) { }

    void SendFirebaseLocationSaved(string locationName) { }

    void SendLocationLoadedFromSaveEvent(string locationName) { }

    /// <summary>
    /// AnalyticsService writes this to the log and sends it to no provider.
    /// </summary>
    void SendFirebaseReward3Event() { }

    void SendSandboxEntityPanelOpenedEvent(EntityType entityType) { }

    void SendSandboxSpawnPanelOpenedEvent(string panelName) { }

    void SendSandboxSpawnSubPanelOpenedEvent(string subpanelName) { }

    void SendSandboxBattleButtonPressedEvent() { }

    void SendSandboxSpawnParametersButtonPressedEvent() { }

    void SendSandboxChangeTeamButtonPressedEvent(string team) { }

    void SendSandboxCanSeePlayerButtonPressedEvent() { }

    void SendSandboxHideUIButtonPressedEvent() { }

    void SendVotingBannerClickedEvent() { }

    void SendDisableAdsWindowButtonClickedEvent(string action) { }

    void RewardWatched(string takedRewardID) { }

    void WorkshopSaveDownloadStart(string saveName) { }

    void WorkshopSaveDownloadFinish(string saveName) { }

    void WorkshopWindowOpen() { }

    void WorkshopGameplayButtonPressed() { }

    void SendPlaygroundAttractionUsed(string attractionName) { }

    void SendPlayerInVehicleBuilding() { }

    void SendSandboxWindowButtonPressed(SandboxWindowButtonID buttonID) { }

    void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID) { }
}
