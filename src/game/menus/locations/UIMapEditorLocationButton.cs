/*
 * Shows a saved map with its preview and name, and plays it when pressed. The services have to
 * arrive before the save file, because binding the card looks up the map editor's scene. The press
 * handler is attached when the card is created and removed when it is destroyed, so a holder need
 * not attach one.
 */
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Injection;

/// <summary>The card of a map made in the map editor. A press plays the map, whichever panel holds the card.</summary>
public class UIMapEditorLocationButton : UILocationButtonBase
{
    private StaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;

    public LocationSaveFile LocationSave { get; private set; } = null!;

    public void Construct(StaticDataService staticDataService, UIFactory uiFactory) =>
        (_staticDataService, _uiFactory) = (staticDataService, uiFactory);

    [NotInjected]
    public void Construct(LocationSaveFile locationSave)
    {
        LocationSave = locationSave;
        _locationImage.Texture = locationSave.GetLocationPreviewTexture();
        // Every map card is bound to the same scene, so SceneID does not tell maps apart;
        // LocationSave does.
        Bind(_staticDataService.GetSceneByTag(SceneTag.MapEditor)!, locationSave.SaveName);
    }

    public void OpenLocation(UIButton uiButton)
    {
        AnalyticsService.SendUIEvent(AnalyticsService.SandboxSelectionWindowEventName, "Panel", "Item", LocationSave.SaveName);
        // The save data is read at the press, and a null result ends in a message with the menus
        // still open.
        if (LocationSave.TryGetLocationSaveData() is not { } save)
        {
            _uiFactory.CreateMessageWindow("This map is damaged and cannot be played.").Unawaited();
            return;
        }

        LeaveMenus(() => GameScenesService.LoadSceneByTag(SceneTag.MapEditorPlaymode, save: save)).Unawaited();
    }

    protected override void WhenCreated() => ButtonClicked += OpenLocation;

    protected override void WhenDestroyed() => ButtonClicked -= OpenLocation;
}
