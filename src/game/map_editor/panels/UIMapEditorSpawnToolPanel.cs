/*
 * Ties the spawner tool to the panel: Show activates it, and Hide or destruction deactivates it.
 * Construct has to run first, as it supplies the tool and the factory that everything else uses.
 * WhenStarted then connects the buttons and the tool's events, and WhenDestroyed disconnects the
 * tool's. Clicks on modes and steps go through SetMode and SetStep, which light the chosen button
 * and pass the choice to the tool. ItemInjected rebuilds the sliders when the tool takes another
 * item.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Factories;
using Tarnwick.Engine.UI;

/// <summary>Keeps the spawner tool on while it is shown, and holds its catalogue, placement modes, turning steps and sliders.</summary>
public sealed partial class UIMapEditorSpawnToolPanel : UIPanel
{
    [Authored] internal UIHighlightedButton _entitiesGridButton = null!;
    [Authored] internal UIButton _spawnEntityButton = null!;
    [Authored] internal UIMapEditorEntitiesGrid _entitiesView = null!;
    [Authored] internal UIQuickSpawnPanel? _quickSpawnPanel;
    [Authored] internal UIPanel _spawnLoading = null!;
    [Authored] internal UIHighlightedButton _basicSpawnMode = null!;
    [Authored] internal UIHighlightedButton _snapToGridButton = null!;
    [Authored] internal UIHighlightedButton _snapToNormalsButton = null!;
    [Authored] internal UIHighlightedButton _boxCastModeButton = null!;
    [Authored] internal UIHighlightedButton _rotate90Degrees = null!;
    [Authored] internal UIHighlightedButton _rotate45Degrees = null!;
    [Authored] internal UIHighlightedButton _rotate15Degrees = null!;
    [Authored] internal UIHighlightedButton _rotateVerticalButton = null!;
    [Authored] internal UiGroup _parametersCanvasGroup = null!;

    private MapEditorSpawnerTool _spawnerTool = null!;
    private UIFactory _uiFactory = null!;

    /// <summary>
    /// Both the click handlers and the highlighting walk this list, so a mode added here gets both.
    /// </summary>
    private (UIHighlightedButton Button, SpawnMode Mode)[] Modes =>
    [
        (_basicSpawnMode, SpawnMode.Basic), (_snapToGridButton, SpawnMode.Grid),
        (_snapToNormalsButton, SpawnMode.Normals), (_boxCastModeButton, SpawnMode.BoxCast),
    ];

    /// <summary>
    /// The order matters, as Construct takes the first entry, 90 degrees, as the starting step.
    /// </summary>
    private (UIHighlightedButton Button, float Degrees)[] Steps =>
        [(_rotate90Degrees, 90f), (_rotate45Degrees, 45f), (_rotate15Degrees, 15f)];

    public void Construct(MapEditorController controller, UIFactory uiFactory)
    {
        (_spawnerTool, _uiFactory) = (controller.GetToolByType<MapEditorSpawnerTool>()!, uiFactory);
        SetMode(SpawnMode.BoxCast);
        SetStep(Steps[0].Degrees);
    }

    public override void Show()
    {
        _spawnEntityButton.SetActive(true);
        // Hidden before the tool is activated, because CreateSliders turns it on again once its
        // rows are made.
        _resetParamsButton.SetActive(false);
        _entitiesGridButton.Unhighlight();
        // The quick spawn panel is optional. While this panel is shown, its choices go to the
        // catalogue's handler; Hide replaces that handler with null.
        _quickSpawnPanel?.SetResourceSelectedHandler(_entitiesView.SelectResourceFromQuickSpawn, applyToCurrentSelection: true);
        _spawnerTool.Activate();
        _entitiesView.Show();
        base.Show();
    }

    public override void Hide()
    {
        _quickSpawnPanel?.SetResourceSelectedHandler(null, applyToCurrentSelection: false);
        _spawnerTool.Deactivate();
        _entitiesView.Hide();
        base.Hide();
    }

    protected override void WhenStarted()
    {
        // Each handler captures its own choice, so every button keeps the mode it was paired with.
        Array.ForEach(Modes, choice => choice.Button.ButtonClicked += _ => SetMode(choice.Mode));
        Array.ForEach(Steps, choice => choice.Button.ButtonClicked += _ => SetStep(choice.Degrees));
        _resetParamsButton.ButtonClicked += _ => ResetParams();
        // The sliders give way while the catalogue's grid is open and return when it closes.
        _entitiesView.EntitiesGrid.OnOpened += () => _parametersCanvasGroup.SetShown(false);
        _entitiesView.EntitiesGrid.OnClosed += () => _parametersCanvasGroup.SetShown(true);

        _spawnerTool.BeginSpawning += _spawnLoading.Show;
        _spawnerTool.EndSpawning += _spawnLoading.Hide;
        _spawnerTool.OnItemInjected += ItemInjected;
        // The tool may have taken an item before the event was hooked, so its current measures are
        // shown by hand.
        ItemInjected(_spawnerTool.CurrentPrimitiveParams);
    }

    protected override void WhenDestroyed()
    {
        // These handlers would otherwise keep the tool calling into a destroyed panel.
        _spawnerTool.BeginSpawning -= _spawnLoading.Show;
        _spawnerTool.EndSpawning -= _spawnLoading.Hide;
        _spawnerTool.OnItemInjected -= ItemInjected;
        // The tool can be gone before the panel is, in which case there is nothing to deactivate.
        _spawnerTool.IfAlive()?.Deactivate();
    }

    private void SetMode(SpawnMode mode)
    {
        Array.ForEach(Modes, choice => choice.Button.SetHighlighted(choice.Mode == mode));
        _spawnerTool.SetSpawnMode(mode);
        // Basic and grid placement start from an unturned ghost, while normals and box cast keep
        // the rotation it has.
        if (mode is SpawnMode.Basic or SpawnMode.Grid)
            _spawnerTool.ResetGhostRotation();
    }

    private void SetStep(float degrees)
    {
        // Exact comparison of floats works here because the degrees come from the same list. A
        // value outside it would light no button.
        Array.ForEach(Steps, choice => choice.Button.SetHighlighted(choice.Degrees == degrees));
        _spawnerTool.RotateDegrees = degrees;
    }
}
