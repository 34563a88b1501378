using Game.Older;

/// <summary>
/// The builder's events for the older analytics, which has no way to send them: they only reach the log. Nothing uses it.
/// </summary>
public static class VehicleBuildingAnalyticsExtensions
{
    public static void SendVehicleBuildingStartEvent(this IAnalyticsService _, string location) => Note("start", location);

    public static void SendVehicleBuildingToolActivated(this IAnalyticsService _, string tool) => Note("tool_activated", tool);

    public static void SendVehicleBuildingEntitySpawned(this IAnalyticsService _, string entity, string category) =>
        Note("entity_spawned", $"{entity} in {category}");

    public static void SendVehicleBuildingConnectionCreated(this IAnalyticsService _, string connectionType) =>
        Note("connection_created", connectionType);

    public static void SendVehicleBuildingModeExit(this IAnalyticsService _, float timeSpent) =>
        Note("mode_exit", $"time spent: {timeSpent}");

    private static void Note(string name, string details) =>
        Log.Info($"{AnalyticsService.LogPrefix}Event sent vehicle_building_{name} {details}");
}
