/*
 * Switches between tool pages, each found by its button in a dictionary. Opening the window hides
 * the pages, then enables the initial one; a click on a tool button disables the current page and
 * enables the one clicked. Closing through its button returns the sandbox to character mode and
 * reopens the windows that belong to it. The field for the current button links these steps, as it
 * tells the next click which page to hide.
 */
using Sandbox = Game.Older.Sandbox;

/// <summary>The HUD of the older free camera: one tool's page at a time.</summary>
public sealed class UISandboxWindow : LocationWindow
{
    [Authored] internal UIHighlightedButton _initialButton = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, UIPanel> _toolPanels = [];
    [Authored] internal UIButton _menuButton = null!;

    /// <summary>
    /// Null when no page is current, as during opening before the initial page is enabled.
    /// </summary>
    private UIHighlightedButton? _curentActivatedToolPanelButton;
    private Sandbox _sandbox = null!;

    public void Construct(Sandbox sandbox) => _sandbox = sandbox;

    public void ToolButtonClicked(UIHighlightedButton button)
    {
        // The old page goes before the new one comes, so two tools' pages do not overlap. A click
        // on the current button therefore hides its page and shows it again.
        DisablePanel(_curentActivatedToolPanelButton);
        EnablePanel(button);
    }

    public void EnablePanel(UIHighlightedButton button)
    {
        SetShown(button, true);
        SetCurrentActivePanel(button);
    }

    public void DisablePanel(UIHighlightedButton? button)
    {
        // Clears the current button whichever button was passed in, so call this before
        // EnablePanel and not after it.
        SetCurrentActivePanel(null);
        SetShown(button, false);
    }

    public void SetCurrentActivePanel(UIHighlightedButton? button) => _curentActivatedToolPanelButton = button;

    protected override void WhenOpening(object?[] parameters)
    {
        foreach ((UIHighlightedButton button, UIPanel panel) in _toolPanels)
        {
            OnClick(button, () => ToolButtonClicked(button));
            // Whichever page is open when the window closes gets hidden, and so can put its tool
            // away.
            UndoWhenClosed(panel.Hide);
            DisablePanel(button);
        }

        EnablePanel(_initialButton);
        OnClick(_menuButton, () => Windows.OpenWindow<Game.Older.UIPauseMenuWindow>().Unawaited());
        Analytics.SendSpawnerWindowOpenedEvent();
    }

    // It stays registered, so that its pages are as they were left when it opens again.
    protected override void CloseWindowButtonClicked(UIButton uiButton)
    {
        // The sandbox leaves its free mode first, then the two windows of character mode are
        // requested, and this one closes last.
        _sandbox.ActivateCharacterMode();
        Windows.OpenWindow<UIPlayerWindow>().Unawaited();
        Windows.OpenWindow<UISandboxMainButtonsWindow>().Unawaited();
        Close();
    }

    private void SetShown(UIHighlightedButton? button, bool isShown)
    {
        // Accepts null, which is what the first switch may pass, and ignores a button that has no
        // page.
        if (button is null || !_toolPanels.TryGetValue(button, out UIPanel? panel))
            return;

        button.SetHighlighted(isShown);
        panel.SetShown(isShown);
    }
}
