/*
 * Runs the start of the main menu scene as one fixed sequence, from reporting the visit and
 * loading saved data to opening the title window. Bootstrap starts that sequence without waiting
 * for its end. Construct must have supplied the services by then.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Brings up the older main menu. Its camera stays off until the veil is there.</summary>
public sealed class UIMainMenuBootstraper : UIScenesBootstraper
{
    [Authored] internal Camera _camera = null!;

    private IUIService _uiService = null!;
    private IPersistanceDataService _persistanceDataService = null!;
    private IAnalyticsService _analyticsService = null!;
    private ITestingService _testingService = null!;

    public void Construct(
        IUIService uiService,
        IPersistanceDataService persistanceDataService,
        IAnalyticsService analyticsService,
        ITestingService testingService)
    {
        (_uiService, _persistanceDataService) = (uiService, persistanceDataService);
        (_analyticsService, _testingService) = (analyticsService, testingService);
    }

    public override void Bootstrap() => OpenMenu().Unawaited();

    public void DropAllData() => _testingService.DropAllData();

    protected override void WhenCreated() => _camera.IsEnabled = false;

    private async Task OpenMenu()
    {
        _analyticsService.SendPlayerInMainMenuEvent();
        // Comes before both windows, so neither opens ahead of the loaded data.
        _persistanceDataService.LoadPersistanceDataToStaticData();
        // Without the wait the camera would come on before this window has opened, and the
        // uncovered scene could be seen.
        await _uiService.OpenWindow<UIUnfadeWindow>();
        _camera.IsEnabled = true;
        await _uiService.OpenWindow<UIMainMenuWindowOld>();
    }
}
