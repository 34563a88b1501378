/*
 * Chains the steps of the start, each begun by the end of the one before. Bootstrap waits for the
 * loading window and then hands OnInitialized to the SDK, to be called after its initialisation.
 * OnInitialized starts the state machine, whose Initialized event in turn loads the main menu and
 * sends the game_start event.
 */
namespace CodeBase.Infrastructure;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using OstrelSDK.Module.Core;

/// <summary>Leads from the first scene, behind the loading window, through the services' start to the main menu.</summary>
public sealed class GameBootstraper : Component
{
    private UIService _uiService = null!;
    private GameScenesService _gameSceneService = null!;
    private AnalyticsService _analyticsService = null!;
    private GameStateMachineService _gameStateMachineService = null!;

    public void Construct(
        UIService uiService,
        GameScenesService gameScenesService,
        AnalyticsService analyticsService,
        GameStateMachineService gameStateMachineService)
    {
        _uiService = uiService;
        _gameSceneService = gameScenesService;
        _analyticsService = analyticsService;
        _gameStateMachineService = gameStateMachineService;
    }

    protected override void WhenStarted() => Bootstrap().Unawaited();

    private async Task Bootstrap()
    {
        Log.Info("[INITIALIZING] Start bootstrap...");
        await _uiService.OpenWindow<UILoadingWindow>();
        Ostrel.InvokeAfterInitialize(OnInitialized);
    }

    private void OnInitialized()
    {
        // Subscribed before the graph starts, so that a report made within StartBehaviour itself
        // is still heard.
        _gameStateMachineService.Initialized += GameStateMachineServiceOnInitialized;
        _gameStateMachineService.StartBehaviour();
    }

    private void GameStateMachineServiceOnInitialized()
    {
        // Detached first, so that a repeated report cannot load the main menu and count a game
        // start again.
        _gameStateMachineService.Initialized -= GameStateMachineServiceOnInitialized;
        _gameSceneService.LoadSceneByTag(SceneTag.MainMenu);
        _analyticsService.SendGameplayEvent("game_start");
    }
}
