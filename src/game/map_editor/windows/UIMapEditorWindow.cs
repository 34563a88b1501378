/*
 * Drives the map editor's screen. Opening wires the buttons, hides the tool panels and shows the
 * first one; from then on a tool button swaps the current panel for its own. Playing puts the
 * tools and panels away, waits for the player and then switches the controls over. Stopping
 * releases the player and simulates a click on the first tool button, so that editing resumes by
 * the same path as a real click. Construct must come before opening.
 */
namespace CodeBase.UI.Windows;

using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;

/// <summary>The map editor's screen: one panel for each tool, the map's commands, and the switch between editing and playing.</summary>
public sealed partial class UIMapEditorWindow : UIServiceWindow
{
    [Authored] internal UIHighlightedButton _initialButton = null!;
    [Authored] internal UIButton _clearLocationButton = null!;
    [Authored] internal UIHighlightedButton _pauseMenuButton = null!;
    [Authored] internal UIButton _saveButton = null!;
    [Authored] internal UIHighlightedButton _loadButton = null!;
    [Authored] internal UIHighlightedButton _play = null!;
    [Authored] internal UIHighlightedButton _stopPlay = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _toolPanels = [];
    [Authored] internal UIMapEditorCreateSavePanel _savePanel = null!;
    [Authored] internal UIMapEditorLoadSavePanel _loadSavePanel = null!;
    [Authored] internal UIMapEditorRewriteSave _rewriteSavePanel = null!;
    [Authored] internal UIPanel _hudPanel = null!;
    [Authored] internal UIPanel _toolsButtonsRoot = null!;
    [Authored] internal UIPanel _loadingPanel = null!;

    private MapEditorController _controller = null!;
    private SceneHandler _sceneHandler = null!;
    private IFileManagementService _fileManagementService = null!;
    private UIHighlightedButton? _currentActivatedToolPanelButton;
    /// <summary>
    /// The restoring state that the loading panel was last set to.
    /// </summary>
    private bool _wasRestoring;

    public bool AnySavePanelOpened => _savePanel.IsShowed || _loadSavePanel.IsShowed || _rewriteSavePanel.IsShowed;

    public void Construct(MapEditorController controller, SceneHandler sceneHandler, IFileManagementService fileManagementService) =>
        (_controller, _sceneHandler, _fileManagementService) = (controller, sceneHandler, fileManagementService);

    public override void Close()
    {
        DisablePanels();
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        foreach (UIHighlightedButton button in _toolPanels.Keys)
            OnClick(button, () => ToolButtonClicked(button));

        OnClick(_clearLocationButton, () => Show<UIMapEditorClearMapConfirmation>());
        OnClick(_pauseMenuButton, () => Show<UIPauseMenuWindow>(UIPauseMenuWindow.HideSaves));
        OnClick(_saveButton, _savePanel.Show);
        OnClick(_loadButton, _loadSavePanel.Show);
        OnClick(_play, () => PlayAsCharacter().Unawaited());
        OnClick(_stopPlay, StopPlayAsCharacter);
        OnClick(_uploadButton, () => Upload().Unawaited());

        // Hides every panel, so it has to come before the first one is enabled.
        DisablePanels();
        SetPlayStateUI(false);
        EnablePanel(_initialButton);
    }

    // Half a map must not be played, saved or added to.
    protected override void EachFrame()
    {
        // Acts only on a change, or it would hide in the next frame the loading panel that
        // PlayAsCharacter shows. The two flags differ here, so flipping the old one gives the new
        // state.
        if (_wasRestoring != _sceneHandler.IsRestoring)
            _loadingPanel.SetShown(_wasRestoring = !_wasRestoring);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();

    private void ToolButtonClicked(UIHighlightedButton button)
    {
        // Pressing the current tool's button again hides its panel and then shows it anew.
        if (_currentActivatedToolPanelButton is { } current)
            DisablePanel(current);

        EnablePanel(button);
    }

    /// <summary>
    /// The button must be a key of _toolPanels, or the lookup throws.
    /// </summary>
    private void EnablePanel(UIHighlightedButton button)
    {
        button.Highlight();
        _toolPanels[button].Show();
        _currentActivatedToolPanelButton = button;
    }

    private void DisablePanel(UIHighlightedButton button)
    {
        button.Unhighlight();
        _toolPanels[button].Hide();
    }

    /// <summary>
    /// Leaves _currentActivatedToolPanelButton set, so the next tool click hides that panel once
    /// more before showing its own.
    /// </summary>
    private void DisablePanels()
    {
        foreach (UIHighlightedButton button in _toolPanels.Keys)
            DisablePanel(button);
    }

    private async Task PlayAsCharacter()
    {
        // Nothing is autosaved during play, and the player may well leave from there.
        _sceneHandler.MakeAutosave();
        _controller.DeactivateTools();
        DisablePanels();
        _loadingPanel.Show();
        try
        {
            await _controller.InitPlayer();
            // Only after the wait, so that the stop button doesn't appear before there is a player
            // to release.
            SetPlayStateUI(true);
        }
        catch (Exception exception) when (this.IsAlive())
        {
            // Reached only while the window is alive; once it is destroyed, the exception goes on
            // to the caller, as there is no panel left to bring back.
            Log.Exception(exception, "Failed to start playing the map");
            EnablePanel(_initialButton);
        }
        finally
        {
            // Runs after success and failure alike, and the window may have been destroyed during
            // the wait.
            _loadingPanel.IfAlive()?.Hide();
        }
    }

    private void StopPlayAsCharacter()
    {
        _controller.ReleaseCurrentPlayer();
        SetPlayStateUI(false);
        _initialButton.SimulateClick();
    }

    private void SetPlayStateUI(bool isPlaying)
    {
        _play.SetActive(!isPlaying);
        _stopPlay.SetActive(isPlaying);
        _hudPanel.SceneObject.SetActive(!isPlaying);
        _toolsButtonsRoot.SceneObject.SetActive(!isPlaying);
    }
}
