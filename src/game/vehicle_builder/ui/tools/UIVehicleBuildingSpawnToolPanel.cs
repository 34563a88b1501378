/*
 * Runs the spawn page in two states, placing an entity or browsing the catalogue, and
 * SwitchGridView makes the change between them. Construct must run before the page is shown,
 * because WhenShown wires the buttons straight to the spawn tool. WhenShown also activates the
 * tool and listens to it, the grid and the quick panel; Release undoes this on hiding. Whether
 * snapping is on or the catalogue is open is read from the tool and the grid at each click, so the
 * page keeps no flags of its own.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;

/// <summary>The page of the spawn tool, which gives way to the catalogue while that is open.</summary>
public sealed class UIVehicleBuildingSpawnToolPanel : UIBuilderPanel
{
    [Authored] internal UIHighlightedButton _entitiesGridButton = null!;
    [Authored] internal UIButton _spawnEntityButton = null!;
    [Authored] internal UIHighlightedButton _spawnInHandButton = null!;
    [Authored] internal UIButton _clearLocationButton = null!;
    [Authored] internal UIButton _deleteEntityButton = null!;
    [Authored] internal SceneObject _rotateSpawnPointRoot = null!;
    [Authored] internal UIHighlightedButton? _snapToGridButton;
    [Authored] internal UIHighlightedButton? _rotateToLeftButton;
    [Authored] internal UIHighlightedButton? _rotateToRightButton;
    [Authored] internal UIHighlightedButton? _rotateToUpButton;
    [Authored] internal UIHighlightedButton? _rotateToDownButton;
    [Authored] internal UIVehicleBuildingEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIPanel _toolsSelectPanel = null!;
    [Authored] internal UIPanel _HUDPanel = null!;
    [Authored] internal UIPanel _mainButtonsPanel = null!;
    [Authored] internal UIPanel? _additionalButtonsPanel;
    [Authored] internal UIPanel _spawnLoading = null!;
    [Authored] internal UIPanel _spawnParametersPanel = null!;
    [Authored] internal UIVehicleBuildingQuickSpawnPanel _quickSpawnPanel = null!;

    private VehicleBuildingSpawnTool _spawnTool = null!;

    public void Construct(VehicleBuildingGameplayController controller) =>
        _spawnTool = controller.GetToolByType<VehicleBuildingSpawnTool>()!;

    protected override void WhenShown()
    {
        OnClick(_entitiesGridButton, () => SwitchGridView(!_entitiesGrid.IsShowed));
        OnClick(_snapToGridButton, () => SetSnapping(!_spawnTool.SnapToGrid));
        OnClick(_rotateToLeftButton, _spawnTool.RotateEntityViewToLeft);
        OnClick(_rotateToRightButton, _spawnTool.RotateEntityViewToRight);
        OnClick(_rotateToUpButton, _spawnTool.RotateEntityViewToUp);
        OnClick(_rotateToDownButton, _spawnTool.RotateEntityViewToDown);
        _spawnTool.BeginSpawning += _spawnLoading.Show;
        _spawnTool.EndSpawning += _spawnLoading.Hide;
        _spawnTool.CanBePlaceStateChanged += OfferSpawning;
        _entitiesGrid.ItemSelected += CloseCatalogue;
        _quickSpawnPanel.SelectedItemChanged += LightHandButton;
        // Release must match each += above, or a handler left behind would run twice per event
        // after the page is shown again.
        UndoWhenHidden(Release);

        SwitchGridView(false);
        _spawnTool.Activate();
        // Each showing starts with snapping on, whatever was chosen before.
        SetSnapping(true);
    }

    private void Release()
    {
        _spawnTool.Deactivate();
        _spawnTool.BeginSpawning -= _spawnLoading.Show;
        _spawnTool.EndSpawning -= _spawnLoading.Hide;
        _spawnTool.CanBePlaceStateChanged -= OfferSpawning;
        _entitiesGrid.ItemSelected -= CloseCatalogue;
        _quickSpawnPanel.SelectedItemChanged -= LightHandButton;
        SwitchGridView(false);
        // Closing the catalogue shows the parameters panel again, so this has to come after it.
        _spawnParametersPanel.Hide();
    }

    private void SwitchGridView(bool isCatalogue)
    {
        _entitiesGridButton.SetHighlighted(isCatalogue);
        _entitiesGrid.SetShown(isCatalogue);
        _rotateSpawnPointRoot.SetActive(!isCatalogue);
        foreach (UIButton button in new[] { _spawnEntityButton, _deleteEntityButton, _clearLocationButton })
            button.SetActive(!isCatalogue);

        // These give way to the catalogue and return when it closes; _additionalButtonsPanel may
        // be null and is then passed over.
        UIPanel?[] covered = [_mainButtonsPanel, _additionalButtonsPanel, _toolsSelectPanel, _HUDPanel, _spawnParametersPanel];
        foreach (UIPanel? panel in covered)
            panel?.SetShown(!isCatalogue);
    }

    private void CloseCatalogue()
    {
        SwitchGridView(false);
        // The hand button is judged again from what the tool now holds as its current entity.
        LightHandButton(_spawnTool.CurrentResourceEntity);
    }

    private void SetSnapping(bool on)
    {
        _spawnTool.SetSnapToGrid(on);
        _snapToGridButton?.SetHighlighted(on);
    }

    /// <summary>
    /// The tool may report a change while the catalogue is open; without the second test the spawn
    /// button would come back on top of it.
    /// </summary>
    private void OfferSpawning() => _spawnEntityButton.SetActive(_spawnTool.CanBeSpawned && !_entitiesGrid.IsShowed);

    /// <summary>
    /// Needs both a carried selection and a living Humanoid as the player's last bound
    /// interactable; if none is bound, or it is dead, the pattern fails and the light goes out.
    /// </summary>
    private void LightHandButton(IResource? selection) => _spawnInHandButton.SetHighlighted(
        SandboxSpawnerTool.IsCarried(selection) && _spawnTool.Player.LastBindedInteractable is Humanoid { IsDead: false });
}
