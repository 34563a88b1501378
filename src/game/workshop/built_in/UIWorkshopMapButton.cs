/*
 * Adds reporting and the start of a map to the common item card. A press is reported and logged,
 * then the base class either downloads the map or calls Use. Use leads to StartMap, which offers
 * existing saves if there are any and otherwise loads the scene.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>A built-in workshop map, which a press starts once it is downloaded.</summary>
public sealed class UIWorkshopMapButton : WorkshopItemButton<WorkshopMapEntity>
{
    private FileManagementService _fileManagementService = null!;
    private GameScenesService _gameScenesService = null!;

    protected override string ItemType => "Map";

    protected override string Placement => "DownloadWorkshopMap";

    protected override (int Stars, int Likes, int Downloads) Figures => (Entity.Stars, Entity.Likes, Entity.Downloads);

    /// <summary>
    /// Comes on top of the base class's Construct, which supplies the UI and analytics services; a
    /// press needs both to have run.
    /// </summary>
    public void Construct(FileManagementService fileManagementService, GameScenesService gameScenesService) =>
        (_fileManagementService, _gameScenesService) = (fileManagementService, gameScenesService);

    protected override void OnButtonClicked(UIButton button)
    {
        AnalyticsService.SendUIEvent(AnalyticsService.SandboxSelectionWindowEventName, "Panel", "Item", Entity.Name);
        // Logged before the base call, so it tells the state that the press found.
        Log.Info(Entity.ResourceState == ResourceState.Unlocked ? "Load" : "Download");
        base.OnButtonClicked(button);
    }

    protected override void Use() => StartMap().Unawaited();

    protected override Task<Sprite?> LoadPicture() => Entity.LoadIcon();

    private async Task StartMap()
    {
        // With saves present, the choice is left to the load window and no scene is loaded here.
        if (_fileManagementService.IsLocationHaveSaves(Entity.ID))
        {
            await UIService.OpenWindow<UILoadLocationWindow>(Entity.ID);
            return;
        }

        // Awaited, so that the loading window is up before the scene starts to load.
        await UIService.OpenWindow<UILoadingWindow>();
        _gameScenesService.LoadSceneByID(Entity.ID);
    }
}
