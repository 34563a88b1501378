/*
 * Writes events to the log and sends them to neither provider. The methods either pass a finished
 * text to Note or give LogSent a title, which LogSent quotes and completes; both routes end in
 * Note, which puts the class's prefix in front. Being public, they take the place of the empty
 * defaults in IAnalyticsService, so a caller holding the interface reaches them.
 */
namespace Game.Older;

// The events that reach no provider, only the log.
public sealed partial class AnalyticsService
{
    public void SendVehicleCraftingEntitySpawnedEvent(string entityName) =>
        Note($"'VehicleCraftEntitySpawned' event sent! Spawned entity: {entityName}");

    public void SendFistDayRetention(int hours) => LogSent("FirstDayRetention ", $" Views count: {hours}");

    public void SendFirebaseReward3Event() => LogSent("three_rewards ");

    public void SendSandboxSpawnPanelOpenedEvent(string panelName) => Note($"Event sended {panelName}");

    public void SendSandboxSpawnSubPanelOpenedEvent(string subpanelName) => Note($"Event sended {subpanelName}");

    public void SendSandboxBattleButtonPressedEvent() => Note("Event sended spawn_battle_button_pressed");

    public void SendSandboxSpawnParametersButtonPressedEvent() => Note("Event sended spawn_parameters_button_pressed");

    public void SendSandboxChangeTeamButtonPressedEvent(string team) => Note($"Event sended {team}");

    public void SendSandboxCanSeePlayerButtonPressedEvent() => Note("Event sent spawn_parameters_can_see_player_button_pressed");

    public void SendSandboxHideUIButtonPressedEvent() => Note("Event sent spawn_hideui_button_pressed");

    public void RewardWatched(string takedRewardID) => Note("Event sended reward_watched");

    public void SendPlaygroundAttractionUsed(string attractionName) => Note($"Event sended {attractionName}");

    public void SendPlayerInVehicleBuilding() => Note("'VehicleBuilding' event sent!");

    /// <summary>
    /// The button is logged by its enum member's name, so SpawnerTool ends the line as that word,
    /// and renaming a member changes the log.
    /// </summary>
    public void SendSandboxWindowButtonPressed(SandboxWindowButtonID buttonID) =>
        Note($"Event sent sandbox_window_button_pressed {buttonID}");

    public void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID) =>
        Note($"Event sent vehicle_building_window_button_pressed {buttonID}");
}
