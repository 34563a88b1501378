/*
 * Holds what the cards for scenes and for editor maps share: the scene behind the card, its title
 * and the way out of the menus. Services arrive through Construct, then a derived card calls Bind
 * with its scene, and only after that can SceneID be read. LeaveMenus is for derived cards that
 * start a scene themselves.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>A card in a grid of places to play.</summary>
public abstract class UILocationButtonBase : UIHighlightedButton
{
    [Authored] internal Image _locationImage = null!;
    [Authored] internal Label _locationName = null!;
    [Authored] internal SceneObject? _inDevelompentRoot;

    public SceneEntity SceneEntity { get; private set; } = null!;

    public string SceneID => SceneEntity.ID;

    protected UIService UIService { get; private set; } = null!;

    protected GameScenesService GameScenesService { get; private set; } = null!;

    protected AnalyticsService AnalyticsService { get; private set; } = null!;

    public void Construct(UIService uiService, GameScenesService gameScenesService, AnalyticsService analyticsService) =>
        (UIService, GameScenesService, AnalyticsService) = (uiService, gameScenesService, analyticsService);

    protected void Bind(SceneEntity scene, string name)
    {
        SceneEntity = scene;
        // The invariant culture gives the same capitals whatever the language of the system.
        _locationName.Text = name.ToUpperInvariant();
        _inDevelompentRoot?.SetActive(false);
        Unhighlight();
    }

    /// <summary>Asks for the scene behind the loading window, and closes the menus that led here.</summary>
    protected async Task LeaveMenus(Action loadScene)
    {
        await UIService.OpenWindow<UILoadingWindow>();
        // Runs once the loading window is open. If it throws, the menus below are not closed.
        loadScene();
        UIService.CloseWindow<UISceneSelectionWindow>();
        UIService.CloseWindow<UIMainMenuWindow>();
    }
}
