/*
 * Fills a single grid with buttons for the scenes of the chosen category. Each category button
 * picks its scenes from the static data, and all three end in InstantiateLocationButtons, which
 * filters them, replaces the cards and fits the grid. Opening starts with the sandbox scenes.
 * Construct must have supplied both services by then.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Three categories of scenes over one grid, which each change of category builds anew.</summary>
public sealed class UISceneSelectionWindow : UIServiceWindow
{
    [Authored] internal UIButton _sandboxesButton = null!;
    [Authored] internal UIButton _workshopButton = null!;
    [Authored] internal UIButton _mapEditorButton = null!;
    [Authored] internal Transform _locationButtonsRoot = null!;
    [Authored] internal AdaptiveGridCellSize _adaptiveGridCellSize = null!;

    private List<UILocationButton> _locationButtons = [];
    private StaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;

    public void Construct(StaticDataService staticDataService, UIFactory uiFactory) =>
        (_staticDataService, _uiFactory) = (staticDataService, uiFactory);

    protected override void WhenOpening(object?[] parameters)
    {
        // Brings the grid back to its origin, so a position left from earlier use does not carry
        // over.
        _locationButtonsRoot.LocalPosition = Vector3.Zero;
        OnClick(_sandboxesButton, ShowSandboxLocations);
        OnClick(_workshopButton, ShowWorkshopLocations);
        OnClick(_mapEditorButton, ShowMapEditorLocations);
        ShowSandboxLocations();
    }

    /// <summary>
    /// A scene must pass all three tests: a visible scene that is not excluded is still left out if
    /// it lacks the Scene tag. A null scene fails the pattern, so its tags are not read.
    /// </summary>
    private static bool IsListed(SceneEntity scene) =>
        scene is { ResourceState: not ResourceState.Hidden, Excluded: false } && scene.ResourceTags.Contains(ResourceTag.Scene);

    private void ShowSandboxLocations() => InstantiateLocationButtons(_staticDataService.GetAllSandboxScenesData()).Unawaited();

    private void ShowWorkshopLocations() => ShowWorkshopScenes(SceneTag.WorkshopSandbox);

    private void ShowMapEditorLocations() => ShowWorkshopScenes(SceneTag.MapEditor);

    /// <summary>
    /// Workshop and map editor scenes come from the same list and differ only in their tag.
    /// </summary>
    private void ShowWorkshopScenes(SceneTag tag) =>
        InstantiateLocationButtons(_staticDataService.GetAllWorkshopScenesData().Where(scene => scene.SceneTag == tag)).Unawaited();

    private async Task InstantiateLocationButtons(IEnumerable<SceneEntity> scenes)
    {
        // The old cards go before the wait, so scenes of the previous category are not on offer
        // while the new ones are made.
        LocationCards.Destroy(_locationButtons);
        _locationButtons =
            await LocationCards.Make(scenes.Where(IsListed), scene => _uiFactory.CreateSandboxLocationButton(scene, _locationButtonsRoot));
        // The handler is the card's own method, so the subscription ties the card to nothing else
        // and needs no undoing here.
        _locationButtons.ForEach(card => card.ButtonClicked += card.OpenLocation);
        LocationCards.Show(_locationButtons);
        _adaptiveGridCellSize.UpdateCellSize();
    }
}
