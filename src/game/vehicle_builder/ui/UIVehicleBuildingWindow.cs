/*
 * Runs the builder's main screen, whose tool panels, help and HUD follow the active state of the
 * gameplay controller. WhenOpening raises the loading panel and wires the buttons. Open then
 * applies the controller's present state and keeps the loading panel up until the quick row and
 * the default save are ready. Later changes arrive through StateChanged and run the same method.
 * The button of the open tool panel is kept in a field, so that panel can be closed before another
 * opens.
 */
namespace CodeBase.UI.Crafts;

using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Physics;

/// <summary>The screen of the craft builder. The world stands still for as long as it is open.</summary>
public sealed partial class UIVehicleBuildingWindow : UIServiceWindow
{
    /// <summary>
    /// Real seconds for which the loading panel covers the screen at least, on opening as well as
    /// before an upload's save is recorded.
    /// </summary>
    private const float ShortestCover = 0.5f;

    [Authored] internal UIHighlightedButton _workshopButton = null!;
    [Authored] internal UIHighlightedButton _hideUIButton = null!;
    [Authored] internal UIHighlightedButton _initialButton = null!;
    [Authored] internal UIHighlightedButton _pauseMenuButton = null!;
    [Authored] internal UIPanel _controllersPanel = null!;
    [Authored] internal UIPanel? _additionalButtonsPanel;
    [Authored] internal UIPanel _HUDPanel = null!;
    [Authored] internal UIHighlightedButton _playButton = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal UIPanel _loadingPanel = null!;
    [Authored] internal UIVehicleBuildingMainButtonsPanel _mainButtonsPanel = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _toolPanels = [];
    [Authored] internal UIVehicleBuildingQuickSpawnPanel _quickSpawnPanel = null!;

    private VehicleBuildingGameplayController _building = null!;
    private PlayerManager _playerManager = null!;
    private EntityFactory _entityFactory = null!;
    private UIFactory _uiFactory = null!;
    /// <summary>
    /// The key in _toolPanels of the panel that is open, or null when none is.
    /// </summary>
    private UIHighlightedButton? _curentActivatedToolPanelButton;

    private static VehicleBuildingDataSaver? DataSaver => Scene.Find<VehicleBuildingDataSaver>();

    public void Construct(
        VehicleBuildingGameplayController building, PlayerManager playerManager, EntityFactory entityFactory, UIFactory uiFactory) =>
        (_building, _playerManager, _entityFactory, _uiFactory) = (building, playerManager, entityFactory, uiFactory);

    public override async Task Open(params object?[] parameters)
    {
        if (IsOpen)
            return;

        await base.Open();
        ActivateCraftCopy();
        // StateChanged tells of later changes only, so the present state is applied by hand.
        ApplyVisualByGameplayControllerState(_building.IsActive);

        await Wait.RealSeconds(ShortestCover);
        // Both loads run on their own, so their flags are polled each frame. A missing DataSaver
        // does not match the pattern and so does not hold the panel up.
        while (this.IsAlive() && (_quickSpawnPanel.RestoreIsInProgress || DataSaver is { DefaultSaveIsLoading: true }))
            await Wait.NextFrame;

        _loadingPanel.IfAlive()?.Hide();
    }

    public override void Close()
    {
        DisablePanel(_curentActivatedToolPanelButton);
        _additionalButtonsPanel?.Hide();
        _mainButtonsPanel.Hide();
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        _loadingPanel.Show();
        // The loop variable is new in each pass, so each handler keeps its own button.
        foreach (UIHighlightedButton button in _toolPanels.Keys)
            OnClick(button, () => EnablePanel(button));

        OnClick(_playButton, StartCraftTesting);
        OnClick(_pauseMenuButton, () => Show<UIPauseMenuWindow>(UIPauseMenuWindow.HideSaves));
        OnClick(_uploadButton, () => Upload().Unawaited());
        OnClick(_workshopButton, () => ModBrowser.Open(UIService));
        // A lit button means that the help is hidden. Clicking it while lit passes true, which
        // shows the panels and puts the light out.
        OnClick(_hideUIButton, () => ShowHelp(_hideUIButton.IsHighlighted));
        _building.StateChanged += ApplyVisualByGameplayControllerState;
        // WhenOpening subscribes anew, so without this a second opening would apply each change
        // twice.
        UndoWhenClosed(() => _building.StateChanged -= ApplyVisualByGameplayControllerState);
        _additionalButtonsPanel?.Show();
        _mainButtonsPanel.Show();
    }

    private void ApplyVisualByGameplayControllerState(bool isActive)
    {
        if (isActive)
            EnablePanel(_initialButton);
        else
            DisablePanel(_curentActivatedToolPanelButton);

        ShowHelp(isActive);
        Log.Info(isActive ? "ACTIVATED" : "DEACTIVATED");
    }

    private void ShowHelp(bool isShown)
    {
        _controllersPanel.SetShown(isShown);
        _HUDPanel.SetShown(isShown);
        _hideUIButton.SetHighlighted(!isShown);
    }

    /// <summary>
    /// The button must be a key of _toolPanels, _initialButton included, as the look-up throws for
    /// any other.
    /// </summary>
    private void EnablePanel(UIHighlightedButton button)
    {
        // Closing comes first, even for the same button, so a second click on an open tool ends
        // with its panel shown rather than toggled off.
        DisablePanel(_curentActivatedToolPanelButton);
        _curentActivatedToolPanelButton = button;
        button.Highlight();
        _toolPanels[button].Show();
    }

    private void DisablePanel(UIHighlightedButton? button)
    {
        // Null means that no panel is open, as when the window closes while the controller is
        // inactive.
        if (button is null)
            return;

        _curentActivatedToolPanelButton = null;
        button.Unhighlight();
        _toolPanels[button].Hide();
    }
}
