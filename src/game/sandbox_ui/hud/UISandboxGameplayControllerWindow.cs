/*
 * Draws the HUD from the sandbox controller's state. WhenOpening wires the buttons and
 * StateChanged, then ShowMode sets the first look. Later events reach SandboxOnStateChanged, which
 * calls ShowMode again only if IsActive differs from the mode last drawn. A tool click goes
 * through SetCurrentActivePanel, which disables the current tool's panel before enabling the next.
 * Construct must run before the window opens or is destroyed.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.MapEditor;
using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Gameplay.GameplayControllers;

/// <summary>The sandbox's HUD. It stays open all through a scene, and shows one tool panel at a time while the player flies.</summary>
public sealed class UISandboxGameplayControllerWindow : UIServiceWindow
{
    [Authored] internal UIHighlightedButton _switchSandboxModeButton = null!;
    [Authored] internal UIHighlightedButton _hideUIButton = null!;

    /// <summary>The tool that sandbox mode starts with.</summary>
    [Authored] internal UIHighlightedButton _initialButton = null!;
    [Authored] internal UIHighlightedButton _pauseMenuButton = null!;
    [Authored] internal UIHighlightedButton _pauseTimeButton = null!;
    [Authored] internal UIPanel _controllersPanel = null!;
    [Authored] internal UIPanel _additionalButtonsPanel = null!;
    [Authored] internal UIPanel _HUDPanel = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _toolPanels = [];

    private SandboxGameplayController _sandbox = null!;
    private UIHighlightedButton? _curentActivatedToolPanelButton;
    /// <summary>
    /// The mode that ShowMode drew last. Comparing it with IsActive tells a change of mode from a
    /// mere pause or slow-motion event.
    /// </summary>
    private bool _showsSandboxMode;

    public void Construct(SandboxGameplayController sandbox) => _sandbox = sandbox;

    public override void Close()
    {
        DisableAllPanels();
        _additionalButtonsPanel.Hide();
        base.Close();
    }

    public void SetCurrentActivePanel(UIHighlightedButton button)
    {
        // Clicking the current tool again hides and reshows its panel; it does not switch the tool
        // off.
        if (_curentActivatedToolPanelButton is { } current)
            DisablePanel(current);

        EnablePanel(button);
    }

    public void HideUIButtonOnButtonClicked(UIButton button)
    {
        // A lit button means the controls are hidden, so its old state is the new visibility: lit
        // shows the controls and then goes dark. Flipping the highlight first would invert this.
        ShowControls(_hideUIButton.IsHighlighted);
        _hideUIButton.SetHighlighted(!_hideUIButton.IsHighlighted);
    }

    protected override void WhenOpening(object?[] parameters)
    {
        // Each pass of the loop has its own button variable, so each lambda keeps the button it
        // was made for.
        foreach (UIHighlightedButton button in _toolPanels.Keys)
            OnClick(button, () => ToolButtonClicked(button));

        OnClick(_pauseMenuButton, PauseMenuButtonOnButtonClicked);
        _sandbox.StateChanged += SandboxOnStateChanged;
        UndoWhenClosed(() => _sandbox.StateChanged -= SandboxOnStateChanged);

        _additionalButtonsPanel.Show();
        // StateChanged reports only later changes, so the present mode is drawn here.
        ShowMode(_sandbox.IsActive);
    }

    /// <summary>
    /// Covers a window destroyed without being closed, which would otherwise leave its handler on
    /// the controller.
    /// </summary>
    protected override void WhenDestroyed() => _sandbox.StateChanged -= SandboxOnStateChanged;

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();

    private void ToolButtonClicked(UIHighlightedButton button) => SetCurrentActivePanel(button);

    /// <summary>
    /// In a scene with a MapEditorPlaymodeContext the pause menu is opened with HideSaves,
    /// elsewhere with no parameters.
    /// </summary>
    private void PauseMenuButtonOnButtonClicked() =>
        Show<UIPauseMenuWindow>(Scene.Find<MapEditorPlaymodeContext>() is null ? [] : [UIPauseMenuWindow.HideSaves]);

    private void SandboxOnStateChanged(bool isActive)
    {
        Log.Info($"[SandboxUI] StateChanged received | isActive: {isActive} | IsPaused: {_sandbox.IsPaused}");
        Log.Info($"[SandboxUI] ApplyVisual | IsPaused: {_sandbox.IsPaused} | IsSlowed: {_sandbox.IsSlowed} | "
            + $"IsActive: {_sandbox.IsActive} | TimeScale: {Clock.Scale}");
        // This stands before the early return because a pause leaves IsActive unchanged and would
        // otherwise never reach the button.
        _pauseTimeButton.SetHighlighted(_sandbox.IsPaused);

        // Pause and slow motion are announced the same way, and must leave the chosen tool alone.
        if (_sandbox.IsActive == _showsSandboxMode)
            return;

        ShowMode(_sandbox.IsActive);
        Log.Info(_sandbox.IsActive ? "ACTIVATED" : "DEACTIVATED");
    }

    private void ShowMode(bool isSandbox)
    {
        _showsSandboxMode = isSandbox;
        // Must come before EnablePanel below, or the initial tool's panel would be hidden again at
        // once.
        DisableAllPanels();
        _switchSandboxModeButton.SetHighlighted(isSandbox);
        // A new mode discards an earlier choice to hide the controls, so the button is cleared to
        // match.
        _hideUIButton.Unhighlight();
        ShowControls(isSandbox);
        if (isSandbox)
            EnablePanel(_initialButton);
    }

    private void ShowControls(bool areShown)
    {
        _controllersPanel.SetShown(areShown);
        _HUDPanel.SetShown(areShown);
    }

    private void EnablePanel(UIHighlightedButton button)
    {
        // The button is remembered even if it has no panel. In that case nothing is lit or shown,
        // and the next DisablePanel just forgets it.
        _curentActivatedToolPanelButton = button;
        if (!_toolPanels.TryGetValue(button, out UIPanel? panel))
            return;

        button.Highlight();
        panel.Show();
    }

    private void DisablePanel(UIHighlightedButton button)
    {
        _curentActivatedToolPanelButton = null;
        if (!_toolPanels.TryGetValue(button, out UIPanel? panel))
            return;

        button.Unhighlight();
        panel.Hide();
    }

    private void DisableAllPanels()
    {
        foreach (UIHighlightedButton button in _toolPanels.Keys)
            DisablePanel(button);
    }
}
