/*
 * Builds one set of fields for the game start and gives it to both the progress and the social
 * provider of the current set. It keeps no state of its own between calls.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Services;
using Tarnwick.Providers;

/// <summary>Reports straight to two providers, past the publisher's SDK.</summary>
public sealed class AnalyticsService : ServiceComponent, IAnalyticsService
{
    internal const string LogPrefix = "[ANALYTICS SERVICE] ";

    private const string GameStartEvent = "game_start";
    private const int NotCounted = -1;

    public void SendGameStartEvent()
    {
        // Both fields carry -1, since nothing is counted here.
        var fields = new Dictionary<string, object?> { ["count"] = NotCounted, ["days_since_reg"] = NotCounted };
        IProviderSet providers = OutsideServices.Current;
        providers.Progress.ReportDesign(GameStartEvent, fields);
        // The social provider gets the event only if it has already started; otherwise that report
        // is skipped, not queued. The progress provider is called without such a check.
        if (providers.Social.IsStarted)
            providers.Social.Report(GameStartEvent, fields);
        Log.Info($"{LogPrefix}'GameStart' event sended!");
    }

    public void SendVehicleCraftingWindowButtonPressed(VehicleCraftingWindowButtonID buttonID) =>
        Log.Info($"{LogPrefix}Event sent vehicle_building_window_button_pressed {buttonID}");
}
